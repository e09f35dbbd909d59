/** What the button of a lesson says, by how far the person has got with it. */
export function lessonLabel({ Status }: { Status?: number }): string {
  if (Status === 0) return 'Resume lesson';
  return Status === 2 ? 'Retake lesson' : 'Go!';
}
