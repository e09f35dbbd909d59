/** What a wheel picker asks. */
export interface WheelPickerConfig {
  title?: string;
  /** The texts of each wheel, from left to right. */
  wheels: string[][];
  /** The text at which each wheel stands first. A wheel without that text begins at its top. */
  selected?: (string | undefined)[];
  /** What a screen reader calls each wheel. */
  labels?: string[];
  confirmText?: string;
  cancelText?: string;
  confirmColor?: string;
  cancelColor?: string;
  /** Takes what was chosen, by its places and by its texts. Not called when the person cancels. */
  callback?: (indexes: number[], values: string[]) => void;
}
