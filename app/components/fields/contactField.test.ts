/*
 * Runs typed texts through `phoneOrEmail` and its result through both contact checks.
 */
import { firstFailure } from './checks';
import { contactChecks, phoneOrEmail } from './contactField';

/**
 * The messages are mere tags that tell which check failed.
 */
const checks = contactChecks({ invalidPhone: 'phone', invalidEmail: 'email' });

// Typed text, what is read from it, and the fault. "+1 512-555-01009" loses its +1, keeps eleven
// digits and so fails as a phone number.
it.each([
  [' ada@example.com ', 'ada@example.com', undefined],
  ['512-555-0100', '5125550100', undefined],
  ['\u202a+1 (512)\u00a0555\u20110100\u202c', '5125550100', undefined],
  ['512-555-010', '512555010', 'phone'],
  ['+1 512-555-01009', '51255501009', 'phone'],
  ['+44 20 7946 0958', '+442079460958', 'phone'],
  ['13800138000@example.com', '13800138000@example.com', undefined],
  ['512-555-0100@example.com', '512-555-0100@example.com', undefined],
  ['ada@example', 'ada@example', 'email'],
  ['512-555-0100 ext. 7', '512-555-0100 ext. 7', 'email'],
])('reads "%s" as "%s"', (typed, contact, fault) => {
  expect(phoneOrEmail(typed)).toBe(contact);
  expect(firstFailure(checks, contact, {})).toBe(fault);
});
