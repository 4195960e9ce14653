/** Patterns with the flag `g` remember where they stopped: replace with them, don't `test`. */
export const Regex = {
  regexEmail:
    /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|.(".+"))@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/,
  /** The lenient check while the shopper is still typing. */
  emailRegexNoWhiteSpace: /^[^\s@]+@[^\s@]+\.[^\s@]+$/,
  regexPassword: /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)[a-zA-Z\d@$!%*#?&]{8,12}$/,
  regexPinFourDigit: /^\d{4}$/,
  regexPhoneTenDigit: /^\d{10}$/,
  regexPasswordHasUpperCase: /[A-Z]/,
  regexPasswordHasLowerCase: /[a-z]/,
  regexPasswordHasNumber: /[0-9]/,
  regexYouTubeURL:
    /(https?:\/\/)?((www|m)\.)?(youtube\.[a-z]{2,}|youtu\.be)(\/(playlist\?|watch\?)?[\w=]+)+/,
  regexYouTubeThumbnailURL: /\/vi\/(.*)\//,
  onlyTwoDecimalPoints: /^[-+]?[0-9]+(\.[0-9]{1,2})?$/g,
  multipleDecimalPoints: /^[-+]?[0-9]+(\.[0-9]*)*?$/,
  numeric: /^[-]?\d+$/,
  multiNumeric: /^[\d]*$/,
  /** Matches what a name may not hold. */
  onlyAlphabet: /[^\p{L}\p{M}\p{Pd}\s.'’`´]/gu,
  onlyNumber: /^[0-9]+$/,
  /** Matches a text without whitespace. */
  whiteSpace: /^\S*$/,
} as const;
