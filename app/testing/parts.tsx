import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { UiRoot } from '@/components/overlays/UiRoot';

/** For shared parts that need neither the store nor a screen. */
export const renderPart = (part: ReactElement) => render(part, { wrapper: UiRoot });
