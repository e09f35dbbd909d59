/** One slot of the bottom bar. */
export class NavigationMenuItem {
  constructor(
    public Id: string,
    public Route: string,
    public Title: string,
    /** The empty middle slot, under the button of the sleep diary. */
    public Placeholder: boolean,
  ) {}
}
