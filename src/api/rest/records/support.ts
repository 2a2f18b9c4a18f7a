export interface FaqIndex {
  faq: { title: string; items: { title: string; items: { title: string; 'page-id': string }[] }[] }
}

export interface FaqPage {
  title: string
  text: string
  action?: { uri: string; text: string }
}
