/** A page in a frame keeps its cookies in the browser, where only its own site can remove them. */
export function clearWebCookies() {}
