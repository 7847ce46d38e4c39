export const provideReview = {
  organised: {
    1: 'How organised was %(name)s?',
    _: 'How organised were %(name)s?',
  },
  petCare: {
    1: 'How pleased were you with the pet care provided by %(name)s?',
    _: 'How pleased were you with the pet care provided by %(name)s?',
  },
  reliable: {
    1: 'How reliable was %(name)s?',
    _: 'How reliable were %(name)s?',
  },
  selfSufficient: {
    1: 'How self sufficient was %(name)s?',
    _: 'How self sufficient were %(name)s?',
  },
  tidy: {
    1: 'How tidy was %(name)s?',
    _: 'How tidy were %(name)s?',
  },
  messages: {
    petCare: 'Please skip this step if there were no pets to care for.',
  },
};
