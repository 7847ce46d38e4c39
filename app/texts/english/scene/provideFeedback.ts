export const provideFeedback = {
  message: 'How would you rate your experience sitting for this pet parent and their pet pals?',
};
