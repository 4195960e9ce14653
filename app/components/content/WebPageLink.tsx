import { Text } from '@/components/basics/Text';
import { useNavigate } from '@/foundation/navigation/useNavigate';

interface WebPageLinkProps {
  /** Of the page that opens. */
  title: string;
  link: string;
  children: string;
}

/** Words within small print that open a web page, such as the terms. */
export function WebPageLink({ title, link, children }: WebPageLinkProps) {
  const { navigate } = useNavigate();
  return (
    <Text
      role="link"
      variant="captionStrong"
      tone="ink"
      onPress={() => navigate('StaticWeb', { title, link })}
    >
      {children}
    </Text>
  );
}
