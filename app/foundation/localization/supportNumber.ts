import { AppContact } from '@/foundation/constants/retailer';

/** The customer-service number as texts write it: without the country code. */
export const supportNumber = AppContact.customerService.replace(/^1-/, '');
