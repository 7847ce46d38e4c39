/**
 * Title and description for three introductory slides. The texts build on each other, from
 * greeting to how the exchange works to what each side gains, so reordering the slides would break
 * the thread.
 */
export const intro = {
  slides: {
    slide1: {
      title: 'Hi there, fellow pet lover',
      description: 'Kindlewick is the wonderful way to travel that keeps pets safe & happy at home.',
    },
    slide2: {
      title: 'Helping each other travel...',
      description:
        'Our community of pet parents & sitters connect to exchange home and pet care for a free place to stay.',
    },
    slide3: {
      title: 'It’s a special exchange…',
      description:
        'Giving pet parents peace of mind while sitters experience life with amazing pets in new places.',
    },
  },
};
