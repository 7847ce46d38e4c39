export const maintenance = {
  title: "We're down for maintenance",
  bodyOne: "There's no need to go barking mad - it's not for long.",
  bodyTwo: 'Thanks for having the patience a Golden Retriever would be proud of.',
};
