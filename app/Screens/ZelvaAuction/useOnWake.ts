export { useOnWake } from '@/foundation/navigation/useOnWake';
