import { useNavigation } from '@react-navigation/native'
import isEqual from 'fast-deep-equal'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ChoiceButton } from '@/account/components/choice-button'
import { useSaveButton } from '@/account/components/use-save-button'
import { context } from '@/context'
import { toggleItem } from '@/core/utilities/lists'
import { usePronouns, useStream } from '@/hooks'
import { bottomInset, colors, deviceWidth } from '@/resources/theme'

/** Edits the user's pronouns. The profile shows them in the order in which they were chosen. */
export const EditPronounsScreen = () => {
  const navigation = useNavigation()
  const { nouns, affiliations } = usePronouns()
  const stored = useStream(context.currentUser.selectors.pronouns$) ?? []
  const [selection, setSelection] = useState(stored)

  const save = () => {
    context.currentUser.actions.updateUser({ user: { pronouns: selection } })
    navigation.goBack()
  }
  useSaveButton(save, selection.length === 0 || isEqual(selection, stored))

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      {[nouns, affiliations].map((block, index) => (
        <View key={index === 0 ? 'nouns' : 'affiliations'} style={styles.block}>
          {block.map((pronoun, position) => (
            <ChoiceButton
              key={pronoun}
              text={pronoun}
              isChosen={selection.includes(pronoun)}
              onPress={() => setSelection((now) => toggleItem(now, pronoun))}
              style={[styles.pill, position >= 3 && position <= 5 && styles.narrow]}
            />
          ))}
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  content: { gap: 24, paddingBottom: bottomInset + 24, paddingTop: 24 },
  block: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', paddingHorizontal: 18 },
  pill: { marginBottom: 15, marginHorizontal: 6, paddingHorizontal: 4, width: (deviceWidth - 52 - 24) / 3 },
  /** The buttons in the second row are narrower than the others. */
  narrow: { width: (deviceWidth - 82 - 24) / 3 },
})
