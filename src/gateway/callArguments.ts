import type { Part } from './call';

/**
 * The arguments that calls take, each with what it adds to the request. A name that ends in "IfAny" sends nothing for
 * an empty value. Parameter names show up where a call is made.
 */

/** The platform's gateway key, in place of the client's own */
export const key = (xKey: string): Part => ({ headers: { 'X-Key': xKey } });

/** Taken like `key`, but these calls go out with the client's own */
export const unsentKey = (_xKey: string): Part => ({});

/** Before the first search there's no conversation: its token is the number 0 then. */
type Token = string | number;

export const conversation = (conversationToken: Token): Part => ({
  headers: { 'X-Conversation-Token': String(conversationToken || '') },
});

export const conversationIfAny = (conversationToken?: Token): Part =>
  conversationToken ? conversation(conversationToken) : {};

/** A guest's token is the empty text, and goes out as such. */
export const member = (loyaltyToken: string): Part => ({ headers: { 'x-loyalty-token': loyaltyToken } });

export const memberIfAny = (loyaltyToken?: string): Part => (loyaltyToken ? member(loyaltyToken) : {});

export const language = (language?: string): Part =>
  language ? { headers: { 'Accept-Language': language.toUpperCase() } } : {};

export const currency = (currency?: string): Part => (currency ? rawCurrency(currency.toUpperCase()) : {});

/** As it is, and always */
export const rawCurrency = (currency: string): Part => ({ headers: { 'X-Currency': currency } });

export const body = <Body>(body: Body): Part => ({ body });

export const path = (value: string): Part => ({ path: `/${encodeURIComponent(value)}` });

export const segment = (segmentId: string): Part => path(segmentId);

/** One value, under one or more keys */
export const query =
  (...keys: string[]) =>
  (value: string | boolean): Part => ({ query: keys.map((key) => `${key}=${encodeURIComponent(value)}`) });
