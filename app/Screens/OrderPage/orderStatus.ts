/*
 * Turns the status of an order into what a page can show: a group, a label and, for an order that
 * hasn't been stopped, a stage. One table holds the answers, `describeStatus` looks a status up in
 * it, and `canCancel` builds on that lookup, so moving a row to another stage also changes what
 * may be cancelled.
 */
import type { OrderStatus } from '@/foundation/records/orders';
import { asText } from '@/foundation/text';
import { showDate } from '@/foundation/time';

export interface Pill {
  group: 'inProgress' | 'due' | 'delivered' | 'stopped';
  label: string;
}

/** How far an order has come. */
export type Stage = 'placed' | 'invoiced' | 'shipped' | 'outForDelivery' | 'delivered';

/**
 * Several codes may share a stage: 'INTR' and 'Shipped' both give 'shipped'. The record type
 * demands a row for each `OrderStatus`, and the stopped rows carry no stage.
 */
const STATUSES: Record<OrderStatus, Pill & { stage?: Stage }> = {
  'Authorization Success': { group: 'inProgress', label: 'Success', stage: 'placed' },
  'Payment Taken': { group: 'inProgress', label: 'Payment Taken', stage: 'placed' },
  Invoiced: { group: 'inProgress', label: 'Invoiced', stage: 'invoiced' },
  'Partial Manifest': { group: 'inProgress', label: 'Partly Shipped', stage: 'shipped' },
  Manifested: { group: 'inProgress', label: 'Manifested', stage: 'shipped' },
  INTR: { group: 'inProgress', label: 'Shipped', stage: 'shipped' },
  Shipped: { group: 'inProgress', label: 'Shipped', stage: 'shipped' },
  OOD: { group: 'inProgress', label: 'OOD', stage: 'outForDelivery' },
  'Out of Delivery': { group: 'inProgress', label: 'Out of Delivery', stage: 'outForDelivery' },
  DLDV: { group: 'delivered', label: 'Delivered', stage: 'delivered' },
  DLVD: { group: 'delivered', label: 'Delivered', stage: 'delivered' },
  Delivered: { group: 'delivered', label: 'Delivered', stage: 'delivered' },
  Cancelled: { group: 'stopped', label: 'Cancelled' },
  'Authorization Failed': { group: 'stopped', label: 'Authorization Failed' },
  returned: { group: 'stopped', label: 'returned' },
};

/** Nothing for a status that the client doesn't know. */
export const describeStatus = (status: OrderStatus) =>
  Object.hasOwn(STATUSES, status) ? STATUSES[status] : undefined;

/**
 * 'Payment Taken' is still at 'placed' and gives true; 'Invoiced' is past it and gives false. A
 * stopped or unknown status has no stage to compare, so it gives false too.
 */
export const canCancel = (status: OrderStatus) => describeStatus(status)?.stage === 'placed';

export const showOrderDate = (date: string | undefined) => showDate(date, 'MM/dd/yyyy');

/** "Placed on 03/09/2024", or nothing when the value is missing. */
export const labelled = (label: string, value: string | number | null | undefined) =>
  asText(value) && `${label}${value}`;
