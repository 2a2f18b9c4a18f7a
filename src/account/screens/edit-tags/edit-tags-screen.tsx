import { useEffect, useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native'
import { ChoiceButton } from '@/account/components/choice-button'
import { InterestItem } from '@/account/components/interest-item'
import { useInterestTags } from '@/account/hooks/catalogues'
import { Text } from '@/components/text/text'
import { DoublePressGuard } from '@/components/touch/double-press-guard'
import { context } from '@/context'
import { useCurrentUserId, useKeyboard } from '@/hooks'
import { strings } from '@/resources/strings'
import { bottomInset, brandFontFamilyBold, colors, palette } from '@/resources/theme'
import { findMatchingTags } from './find-matching-tags'
import { TagSearchField } from './tag-search-field'
import { useSelectedInterests } from './use-selected-interests'

/** Edits the user's interests. The screen shows either the chosen interests, or a search. */
export const EditTagsScreen = () => {
  const userId = useCurrentUserId()
  const keyboard = useKeyboard()
  const tags = useInterestTags()
  const { isKnown, selection, toggle } = useSelectedInterests()
  const [query, setQuery] = useState('')
  const [isSearching, setIsSearching] = useState<boolean>() // if undefined, `isEmpty` decides
  const isEmpty = selection.length === 0
  const showsSearch = isSearching ?? isEmpty

  useEffect(() => context.interestTags.actions.fetchInterestTagsConfig(), [])
  useEffect(() => {
    if (isKnown && isEmpty) setIsSearching(true)
  }, [isKnown, isEmpty])

  const search = (typed: string) => {
    setQuery(typed)
    setIsSearching(true)
  }
  const showSelection = () => {
    setQuery('')
    setIsSearching(false)
  }
  const title = showsSearch ? strings.popular : strings['my-#tags']
  const suggestions = findMatchingTags(query, tags)

  return (
    <ScrollView
      style={styles.screen}
      contentContainerStyle={[styles.content, { paddingBottom: bottomInset + 24 + keyboard }]}
      keyboardShouldPersistTaps="handled"
    >
      <TagSearchField
        query={query}
        onChange={search}
        onClose={showsSearch && (query !== '' || !isEmpty) ? showSelection : undefined}
      />
      {!(showsSearch && query !== '') && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <DoublePressGuard style={[styles.tags, !isKnown && styles.unknown]}>
        {showsSearch
          ? suggestions.map((tag) => (
              <ChoiceButton
                key={tag}
                text={tag}
                isChosen={selection.includes(tag)}
                disabled={!isKnown}
                onPress={toggle(tag)}
                style={styles.suggestion}
              />
            ))
          : selection.map((tag, index) => (
              <InterestItem
                key={tag}
                interest={tag}
                index={index}
                userId={userId}
                disabled={!isKnown}
                onPress={toggle}
              />
            ))}
      </DoublePressGuard>
      {showsSearch && query !== '' && suggestions.length === 0 && (
        <Text style={styles.nothing}>{strings['no-such-tags']}</Text>
      )}
      {!isKnown && <ActivityIndicator color={palette.electricViolet} />}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  content: { paddingHorizontal: 20, paddingTop: 12 },
  title: { fontFamily: brandFontFamilyBold, fontSize: 22, lineHeight: 28, marginTop: 24 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 16 },
  unknown: { opacity: 0.5 },
  nothing: { color: colors.secondaryText, fontSize: 16, textAlign: 'center' },
  suggestion: { marginBottom: 10, marginRight: 10 },
})
