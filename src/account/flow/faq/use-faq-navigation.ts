import { config } from '@/core/configuration'
import type { Destination } from '@/navigation/route-params'
import { AccountRoutes, AppRoutes, ContactRoutes, RootRoutes } from '@/navigation/routes'
import { useCategoryList } from './use-category-list'

/** Returns the screens that the buttons in FAQ answers open. The keys are the URIs of the buttons. */
export const useFaqNavigation = () => {
  const { categories } = useCategoryList()
  const totems = categories?.find(({ title }) => title === 'Totems')
  const { id: userId } = config.config.customerSupport

  const navigationMap: Partial<Record<string, Destination>> = {
    '/changeemail': [AccountRoutes.ChangeEmail],
    '/changepass': [AccountRoutes.ChangePassword],
    '/verifyacc': [AccountRoutes.VerifyEmail],
    '/profilesettings': [AccountRoutes.EditAccount],
    '/support': userId ? [RootRoutes.Chat, { userId }] : undefined,
    '/deleteacc': [AccountRoutes.DeleteAccountCategories],
    '/faq-totems': totems
      ? [RootRoutes.FAQAnswersList, { title: totems.title, answers: totems.items }]
      : [RootRoutes.FAQ], // the first page of the FAQ, if this category isn't known
    '/view-feed': [AppRoutes.SwipesTab],
    '/shop': [AppRoutes.ShopTab],
    '/matches': [AppRoutes.ContactsTab, { screen: ContactRoutes.Matches }],
    '/chats': [AppRoutes.ContactsTab, { screen: ContactRoutes.Contacts }],
    '/badges': [RootRoutes.Badges],
  }
  return { navigationMap }
}
