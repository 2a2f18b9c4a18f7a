import { BehaviorSubject } from 'rxjs'

export enum Tabs {
  Contacts,
  Likes,
  Matches,
}

/** The tab that the header highlights. Screens set it with `useHighlightTab`. */
export const currentTabSubject = new BehaviorSubject(Tabs.Contacts)
