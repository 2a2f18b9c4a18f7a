import { useCategoryList } from '@/account/flow/faq/use-category-list'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { FaqPlaceholder } from './faq-placeholder'
import { FaqTopicList } from './faq-topic-list'

export const ProfileFAQCategoryListScreen = () => {
  const { title, categories, hasFailed, fetchAgain } = useCategoryList()
  if (!categories) return <FaqPlaceholder hasFailed={hasFailed} onRetry={fetchAgain} />

  return (
    <FaqTopicList
      title={title}
      topics={categories}
      onPress={({ title, items: answers }) => Navigator.navigate(RootRoutes.FAQAnswersList, { title, answers })}
    />
  )
}
