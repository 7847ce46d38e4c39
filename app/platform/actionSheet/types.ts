export type DestructiveQuestion = {
  title: string;
  message: string;
  /** The label of the red button. */
  button: string;
  cancelButton: string;
  /** The colour of the cancel button. The system's blue by default. */
  tintColor?: string;
};

/** The action sheet of iOS, which slides up from the bottom. Android has none. */
export type ActionSheet = {
  /** Resolves to true if the member pressed the red button. */
  confirm(question: DestructiveQuestion): Promise<boolean>;
};
