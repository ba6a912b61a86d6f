import type { Part } from './call';

// Each of these texts says what it is, so that none goes where a call takes another. A plain text fits them all.
export type GatewayKey = string & { readonly kind?: 'key' };
export type MemberToken = string & { readonly kind?: 'member' };
export type LanguageCode = string & { readonly kind?: 'language' };
export type CurrencyCode = string & { readonly kind?: 'currency' };
export type SegmentId = string & { readonly kind?: 'segment' };

/** Under which the gateway keeps what an errand is at. 0, like an empty text: there's none. */
export type ConversationToken = (string & { readonly kind?: 'conversation' }) | 0;

/**
 * The arguments that calls take, each with what it adds to the request. A name that ends in "IfAny" sends nothing for
 * an empty value. Parameter names show up where a call is made.
 */

/** The platform's gateway key, in place of the client's own */
export const key = (xKey: GatewayKey): Part => ({ headers: { 'X-Key': xKey } });

/** Taken like `key`, but these calls go out with the client's own */
export const unsentKey = (_xKey: GatewayKey): Part => ({});

export const conversation = (conversationToken: ConversationToken): Part => ({
  headers: { 'X-Conversation-Token': String(conversationToken || '') },
});

export const conversationIfAny = (conversationToken?: ConversationToken): Part =>
  conversationToken ? conversation(conversationToken) : {};

/** A guest's token is the empty text, and goes out as such. */
export const member = (loyaltyToken: MemberToken): Part => ({ headers: { 'x-loyalty-token': loyaltyToken } });

export const memberIfAny = (loyaltyToken?: MemberToken): Part => (loyaltyToken ? member(loyaltyToken) : {});

export const language = (language?: LanguageCode): Part =>
  language ? { headers: { 'Accept-Language': language.toUpperCase() } } : {};

export const currency = (currency?: CurrencyCode): Part => (currency ? rawCurrency(currency.toUpperCase()) : {});

/** As it is, and always */
export const rawCurrency = (currency: CurrencyCode): Part => ({ headers: { 'X-Currency': currency } });

export const body = <Body>(body: Body): Part => ({ body });

export const path = (value: string): Part => ({ path: `/${encodeURIComponent(value)}` });

export const segment = (segmentId: SegmentId): Part => path(segmentId);

/** One value, under one or more keys */
export const query =
  (...keys: string[]) =>
  (value: string | boolean): Part => ({ query: keys.map((key) => `${key}=${encodeURIComponent(value)}`) });
