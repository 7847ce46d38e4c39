// A browser has its own.
export {};
