/** Members of the partner health fund, as its own records have them. */
export const fundMembers = [
  { membershipId: '40017731', firstName: 'Alma', dateOfBirth: '1979-08-02' },
  { membershipId: '40022906', firstName: 'Jack', dateOfBirth: '1991-11-23' },
  { membershipId: '40031158', firstName: 'Priya', dateOfBirth: '1984-02-29' },
];
