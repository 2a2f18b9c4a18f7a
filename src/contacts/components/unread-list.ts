import { strings } from '@/resources/strings'

/** What a list says in place of "nobody yet" while it can't be read. It fills by itself after that. */
export const unreadList = {
  title: strings['unread-list-title'],
  subtitle: strings['unread-list-subtitle'],
}
