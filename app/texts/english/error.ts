const notLoaded = 'There was an error. Please check your connection.';

/** The keys of `api` are messages of failed requests. */
export const error = {
  general: 'There was an error: %s',
  scene: 'Sorry, something went wrong on this screen.',
  messageNotSent: 'Your message could not be sent.',
  planNotSwitched: 'Your plan could not be switched. Please give it another go.',
  sceneNotLoaded: 'This screen could not be loaded. Please check your connection.',
  notLoaded,
  notAvailable: 'Sorry, this isn’t available. It may have been removed.',
  api: {
    'timeout of 15000ms exceeded': notLoaded,
    'Network Error': notLoaded,
    'Unexpected answer': notLoaded,
    'phone: This field may not be null.': 'Please enter a valid phone number',
    INVALID_EMAIL: 'Please enter valid email address',
    _: 'There was an error with your request: %s',
  },
};
