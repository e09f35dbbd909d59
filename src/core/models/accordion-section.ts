/** A folding panel of a page. */
export class AccordionSection {
  constructor(
    public Title: string,
    public Alias: string,
    public DetailOpen: boolean,
    /** Taps do nothing for a moment after the last one. */
    public CoolOff = false,
  ) {}
}
