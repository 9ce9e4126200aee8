import type { ReactNode } from 'react';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { NavBar } from '@/ui/NavBar';
import { PageUnderBar } from '@/ui/PageUnderBar';
import { BaseCard, type CustomerContacts } from './BaseCard';
import { CustomerHead, type CustomerFace } from './CustomerHead';

/** Where the bar is all there: the name of the customer has left the screen. */
const barOffset = Size(120);
const fade: [number, number][] = [
  [0, 0],
  [barOffset - 10, 0],
  [barOffset - 5, 0.9],
  [barOffset, 1],
];

interface CustomerPageProps {
  title: string;
  goBack(): void;
  face: CustomerFace;
  contacts: CustomerContacts;
  /** Stands below the phone numbers, on their card. */
  moreContacts?: ReactNode;
  /** What lies below that card: other cards and rows, ten apart. */
  children: ReactNode;
}

/** The page of a customer. His screen has no other bar: `renderNavBar` draws nothing. */
export const CustomerPage = ({
  title,
  goBack,
  face,
  contacts,
  moreContacts,
  children,
}: CustomerPageProps) => (
  <PageUnderBar
    fade={fade}
    bar={<NavBar title={title} leftIconName="return" onLeftButtonPress={goBack} />}
    contentContainerStyle={[{ gap: 10 }, basestyle.bottomPadding]}
  >
    <CustomerHead {...face} goBack={goBack} />
    <BaseCard {...contacts}>{moreContacts}</BaseCard>
    {children}
  </PageUnderBar>
);
