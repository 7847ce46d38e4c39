import { actionSheet } from './actionSheet';
import { analytics } from './analytics';
import { animal } from './animal';
import { animals } from './animals';
import { animalsCount } from './animalsCount';
import { app } from './app';
import { button } from './button';
import { conversations } from './conversations';
import { date } from './date';
import { email } from './email';
import { error } from './error';
import { label } from './label';
import { modal } from './modal';
import { placeholder } from './placeholder';
import { popup } from './popup';
import { scene } from './scene';
import { text } from './text';
import { title } from './title';
import { toast } from './toast';
import { upgrade } from './upgrade';
import { validators } from './validators';

export const LANGUAGE_CODE = 'en-GB';
/** @public */
export const LANGUAGE_NAME = 'English';

export const englishTexts = {
  animal,
  animals,
  animalsCount,
  app,
  button,
  upgrade,
  conversations,
  date,
  email,
  error,
  analytics,
  label,
  modal,
  placeholder,
  actionSheet,
  popup,
  scene,
  text,
  title,
  toast,
  validators,
};
