import { useCategoryList } from '@/account/flow/faq/use-category-list'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { TopicList } from './topic-list'
import { Unread } from './unread'

/** The questions that people ask, by what they are about. */
export const ProfileFAQCategoryListScreen = () => {
  const { title, categories, hasFailed, readAgain } = useCategoryList()
  if (!categories) return <Unread hasFailed={hasFailed} onRetry={readAgain} />

  return (
    <TopicList
      title={title}
      topics={categories}
      onPress={({ title, items: answers }) => Navigator.navigate(RootRoutes.FAQAnswersList, { title, answers })}
    />
  )
}
