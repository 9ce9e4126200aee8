import type { ReactNode } from 'react';
import { LoadingViews } from '@/ui/LoadingViews';
import { TabPages } from '@/ui/tabs/TabPages';
import { typeOf, type Team, type TeamType } from './installer';

interface TeamTabsProps {
  teams: Team[];
  /** Pages change by the bar alone. */
  locked?: boolean;
  children(type: TeamType): ReactNode;
}

/** A page for each kind of team. */
export const TeamTabs = ({ teams, locked, children }: TeamTabsProps) =>
  teams.length ? (
    <TabPages
      locked={locked}
      pages={teams.map((team) => ({ title: team.typename ?? '', render: () => children(typeOf(team)) }))}
    />
  ) : (
    LoadingViews.noDataContent()
  );
