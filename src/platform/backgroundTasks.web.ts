// A browser runs nothing in the background.
export {};
