import { DirectoryCard } from './DirectoryCard';
import type { SchoolSummary } from './directoryTypes';
import { listNameOf } from './schoolTexts';

type SchoolCardProps = { school: SchoolSummary; onPress: () => void };

/** A school in a list. */
export const SchoolCard = ({ school, onPress }: SchoolCardProps) => (
  <DirectoryCard title={listNameOf(school)} badge={school.type} onPress={onPress} />
);
