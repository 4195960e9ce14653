/** Sixteen digits and the three dashes between their groups. */
export const CARD_NUMBER_LENGTH = 19;

export const formatCreditCardNumber = (text: string) =>
  text.replace(/\D/g, '').replace(/\d{4}(?=\d)/g, '$&-');
