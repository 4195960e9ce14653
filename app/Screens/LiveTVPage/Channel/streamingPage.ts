/*
 * Counts each load in a subframe as part of the streaming page, but in the top frame only its
 * exact address.
 */
import { AppConfiguration } from '@/foundation/configuration';
import type { LoadRequest } from '@/platform/webView/webViewProps';

export const STREAMING_PAGE = `${AppConfiguration.deepLinkBseUrl}/LiveStreaming`;

export const belongsToStreamingPage = ({ url, isTopFrame }: LoadRequest) =>
  !isTopFrame || url === STREAMING_PAGE;

/**
 * '/p/1000001' gives '1000001'; a link without such digits gives undefined.
 */
export const skuInLink = (url: string) => /\/p\/(\d+)/.exec(url)?.[1];
