import { DirectoryCard } from './DirectoryCard';
import type { SchoolSummary } from './directoryTypes';

type SchoolCardProps = { school: SchoolSummary; onPress: () => void };

/** A school in a list. */
export const SchoolCard = ({ school, onPress }: SchoolCardProps) => (
  <DirectoryCard title={school.short_name || school.name} badge={school.type} onPress={onPress} />
);
