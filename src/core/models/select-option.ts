/** One choice of a picker or selector: what it shows and what it stands for. */
export class SelectOption {
  constructor(
    public Label: string,
    public Value: number | string,
  ) {}
}
