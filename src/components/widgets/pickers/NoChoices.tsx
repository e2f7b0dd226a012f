import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { COMING, wayToAskAgain } from '@/core/codeLists';
import { Spinner } from '../basics/Spinner';
import { LoadFailure } from '../lists/LoadFailure';

interface NoChoicesProps {
  choices: readonly unknown[] | null | undefined;
  /** Shows once the list is there. */
  children?: ReactNode;
}

/** Stands below the rows of every picker, and shows while their list is on its way or couldn't be had. */
export function NoChoices({ choices, children }: NoChoicesProps) {
  const askAgain = choices && wayToAskAgain(choices);
  if (askAgain) return <LoadFailure onRetry={askAgain} />;
  return choices === COMING ? <Spinner size="large" style={styles.wait} /> : children;
}

const styles = StyleSheet.create({ wait: { marginTop: 32 } });
