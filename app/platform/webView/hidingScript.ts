/** CSS selectors of what a page must not show inside the app. */
interface Unwanted {
  /** The first match of each leaves the layout. */
  hideFirst?: string[];
  /** Every match leaves the layout. */
  hideAll?: string[];
  /** The first match of each becomes invisible and keeps its space. */
  makeInvisible?: string[];
}

const LATE_PASS_MS = 1000;

/**
 * A script for a web view that hides parts of the page: once its content has loaded, whenever it
 * inserts a node, and once more after a second. A part that the page lacks is skipped.
 */
export function hidingScript({ hideFirst = [], hideAll = [], makeInvisible = [] }: Unwanted) {
  return `(function () {
  function style(selectors, count, property, value) {
    selectors.forEach(function (selector) {
      Array.from(document.querySelectorAll(selector)).slice(0, count).forEach(function (element) {
        element.style.setProperty(property, value, 'important');
      });
    });
  }
  function hide() {
    style(${JSON.stringify(hideFirst)}, 1, 'display', 'none');
    style(${JSON.stringify(hideAll)}, Infinity, 'display', 'none');
    style(${JSON.stringify(makeInvisible)}, 1, 'visibility', 'hidden');
  }
  hide();
  document.addEventListener('DOMContentLoaded', hide);
  new MutationObserver(hide).observe(document, { childList: true, subtree: true });
  setTimeout(hide, ${LATE_PASS_MS});
})();
true;`;
}
