export const sitter = {
  applicationGuidance: {
    connect: {
      title: 'The pet parent and their home',
      text: 'Get to know %s and learn about the sit. Why not suggest a video call?',
    },
    experience: {
      title: 'Relevant experience',
      text: 'Let %s know about any pet and home care experience you have.',
    },
    pets: {
      title: 'Their pets',
      text: 'Show you care by focusing on their pets, and how you can help.',
    },
    plan: {
      title: 'Plan your trip later',
      text: "Talk about the pet parent and pet's needs first. You can talk about places you want to visit later.",
    },
    profile: {
      title: 'Your profile',
      text: "Your profile lets pet parents know all about you. Make sure you've filled it with as much information as you can.",
    },
    references: {
      title: 'References',
      text: "References are great at showing you’re trustworthy. Once you've received them they'll show on your profile.",
    },
  },
};
