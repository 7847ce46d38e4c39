export type DestructiveQuestion = {
  title: string;
  message: string;
  /** The caption of the red choice. */
  button: string;
  cancelButton: string;
  /** The colour of the other one; the system's blue unless given. */
  tintColor?: string;
};

/** The sheet of iOS that rises from the bottom. Android has none. */
export type ActionSheet = {
  /** Gives whether the member chose the destructive answer. */
  confirm(question: DestructiveQuestion): Promise<boolean>;
};
