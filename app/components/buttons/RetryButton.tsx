import { Button, type ButtonProps } from './Button';

/** It is tapped until it makes way, so what then takes its place spends nothing for a while. */
export function RetryButton(props: Omit<ButtonProps, 'title'>) {
  return <Button title="Try Again" retries {...props} />;
}
