/** The text with a capital first letter. */
export function capitalizeFirstLetter(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

/** A name as typed, in the two parts that a person has; the last name may be empty. */
export function splitName(name: string): { FirstName: string; LastName: string } {
  const [FirstName, ...others] = name.trim().split(/\s+/).map(capitalizeFirstLetter);
  return { FirstName, LastName: others.join(' ') };
}

/** Puts a typed name into the parts that a person has. */
export function formatName(name: string, user: { FirstName: string; LastName: string; FullName: string }): void {
  Object.assign(user, splitName(name));
  user.FullName = `${user.FirstName} ${user.LastName}`;
}
