/*
 * Replaces the global XMLHttpRequest with a small class whose requests go to the shop in memory.
 * `open` and `setRequestHeader` gather the request, `send` delivers it, and one closure ends it on
 * an answer, a failure or a timeout. Requests made through the same connection share one set, from
 * which `isIdle` tells whether any is still unanswered.
 */
import type { Shop } from '../../shop/createShop.ts';
import type { Method } from '../../shop/http/router.ts';

/** Installs an XMLHttpRequest that carries requests to a shop in this process. */
export function connectToShop(shop: Shop) {
  const openRequests = new Set<ShopRequest>();

  class ShopRequest {
    timeout = 0;
    status = 0;
    responseText = '';
    private responseHeaders = '';
    onload?: () => void;
    onerror?: () => void;
    ontimeout?: () => void;
    onloadend?: () => void;
    private method: Method = 'GET';
    private url = '';
    private headers: Record<string, string> = {};

    open(method: Method, url: string) {
      const { pathname, search } = new URL(url);
      this.method = method;
      this.url = pathname + search;
    }

    getAllResponseHeaders = () => this.responseHeaders;

    /** As in a browser, setting a header again adds to its value. */
    setRequestHeader(name: string, value: string) {
      const earlier = this.headers[name.toLowerCase()];
      this.headers[name.toLowerCase()] = earlier ? `${earlier}, ${value}` : value;
    }

    send(payload?: string) {
      const timer = setTimeout(() => end(this.ontimeout), this.timeout);
      const end = (listener?: () => void) => {
        clearTimeout(timer);
        // `delete` returns true only the first time, so the first outcome wins and later ones call
        // no listener. The request also leaves the set before its listeners run.
        if (!openRequests.delete(this)) return;
        listener?.();
        this.onloadend?.();
      };

      openRequests.add(this);
      const { method, url, headers } = this;
      shop.api.inject({ method, url, headers, payload }).then(
        ({ statusCode, headers: received, body }) => {
          // The fields are filled in before `end`, because the `onload` listener may read them at
          // once.
          this.status = statusCode;
          this.responseHeaders = `date: ${received.date}`;
          this.responseText = body;
          end(this.onload);
        },
        () => end(this.onerror),
      );
    }
  }

  Object.assign(globalThis, { XMLHttpRequest: ShopRequest });
  return { isIdle: () => openRequests.size === 0 };
}
