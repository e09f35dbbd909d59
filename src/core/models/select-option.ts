/** One choice of a picker or selector: what it shows and what it stands for. */
export class SelectOption<Value extends number | string = number | string> {
  constructor(
    public Label: string,
    public Value: Value,
  ) {}
}
