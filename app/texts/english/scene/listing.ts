/** Labels by amenity. */
export const listing = {
  amenities: {
    carRequired: 'Sitters Need A Car',
    carIncluded: 'Car Included',
    disabledAccess: 'Disabled Access',
    familyFriendly: 'Family Friendly',
    couple: 'Couple home',
    family: 'Family home',
    single: 'Single person home',
    apartment: 'Apartment',
    house: 'House',
    beach: 'Beach',
    city: 'City',
    countrySide: 'Country Side',
    mountain: 'Mountain',
    basic: 'Basic Wifi',
    highSpeed: 'High Speed Wifi',
  },
};
