import type { ReactNode } from 'react';
import { Body } from '../design/Body';
import { Spacer } from '../design/Spacer';
import { Title } from '../design/Title';
import { Size } from '../design/tokens';

type Props = { title: string; text?: string; children?: ReactNode };

/** A heading above a text or any other content, with space below for the next section. */
export const TitledSection = ({ title, text, children }: Props) => (
  <Spacer bottom={Size.Padding.Big}>
    <Title darkGrey>{title}</Title>
    <Spacer top={Size.Padding.Tiny} />
    {text ? <Body darkGrey>{text}</Body> : null}
    {children}
  </Spacer>
);
