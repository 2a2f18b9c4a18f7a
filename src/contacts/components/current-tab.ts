import { BehaviorSubject } from 'rxjs'

export enum Tabs {
  Contacts,
  Likes,
  Matches,
}

/** The one that the header shows as open. A screen says so when it gains focus. */
export const currentTabSubject = new BehaviorSubject(Tabs.Contacts)
