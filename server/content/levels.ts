/** The status levels, each from the points on that reach it. */
export const levels = [
  { Title: 'Bronze', Points: 0 },
  { Title: 'Silver', Points: 250 },
  { Title: 'Gold', Points: 750 },
  { Title: 'Platinum', Points: 1500 },
  { Title: 'Diamond', Points: 3000 },
  { Title: 'Grand Master', Points: 5000 },
  { Title: 'Sleep Guru', Points: 8000 },
];
