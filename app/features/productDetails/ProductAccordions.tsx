/*
 * Stacks up to two accordions between dividers. One divider opens the block and each accordion
 * brings the one below it, so neighbours never share a doubled line whichever of the two is
 * missing.
 */
import { isValidElement, type ReactElement } from 'react';
import { View } from 'react-native';
import { Divider } from '@/components/basics/Divider';
import { Accordion } from '@/components/content/Accordion';
import { HtmlText } from '@/components/content/HtmlText';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { ProductSpecificationGroup } from '@/foundation/records/common';
import { cleanHTML } from '@/foundation/text';
import { ProductSpecificationsWidget } from './ProductSpecificationsWidget';

/**
 * The two forms of description part at isValidElement: an element is drawn as it comes, while a
 * text goes through cleanHTML first.
 */
interface ProductAccordionsProps {
  /** HTML, or a view of the caller's own. */
  description?: string | ReactElement | null;
  features?: ProductSpecificationGroup[] | null;
}

/** The description and the specifications, each only where the product has it. */
export function ProductAccordions({ description, features }: ProductAccordionsProps) {
  const { localize } = useLocalization();
  // An empty text and an empty list count as missing too. Without this return, a product with
  // neither would still show the opening divider.
  if (!description && !features?.length) return null;

  return (
    <View>
      <Divider />
      {description ? (
        <>
          <Accordion title={localize.fPCProductDetail.productDescription}>
            {isValidElement(description) ? description : <HtmlText html={cleanHTML(description)} />}
          </Accordion>
          <Divider />
        </>
      ) : null}
      {features?.length ? (
        <>
          <Accordion title="Product Specifications">
            <ProductSpecificationsWidget specifications={features} />
          </Accordion>
          <Divider />
        </>
      ) : null}
    </View>
  );
}
