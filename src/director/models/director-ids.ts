/**
 * Two kinds of numbers that travel side by side, in an order that differs from call to call; as types of their own
 * they can't be swapped by mistake.
 */
export type DirectorId = number & { readonly kind?: 'director' };
export type TrackId = number & { readonly kind?: 'track' };
