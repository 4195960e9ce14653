import { createContext, use, type Ref } from 'react';
import { View, type ViewInstance, type ViewProps } from 'react-native';
import { joinPresent } from '@/foundation/text';

const ItemName = createContext<string | null | undefined>(undefined);

interface ItemGroupProps extends ViewProps {
  name: string | null | undefined;
  ref?: Ref<ViewInstance>;
}

/** A card or line with buttons for its item. Browsers speak a group's name, on phones the buttons do. */
export function ItemGroup({ name, ...props }: ItemGroupProps) {
  return (
    <ItemName value={name}>
      <View role="group" aria-label={name ?? undefined} {...props} />
    </ItemName>
  );
}

/** What phones say after a control's name: its own hint and the item that it acts on. */
export const useItemHint = (hint?: string) => joinPresent([hint, use(ItemName)], ', ') || undefined;
