import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { type Decoration, Decorations } from './decorations'
import { QuestionTitle } from './question-title'
import { nextButtonRoom, questionBottom, questionTop } from './quiz-layout'

export interface QuestionLook {
  /** As "#rrggbb". */
  background: string
  hasLightGround?: boolean
  decorations?: readonly Decoration[]
  scrolls?: boolean
}

interface QuestionScreenProps extends QuestionLook {
  title?: string
  /** Stands over the lower edge. `false` keeps its place free. */
  footer?: ReactNode
  children?: ReactNode
}

/** What all questions have in common: a title, and below it a way to answer. */
export const QuestionScreen = (props: QuestionScreenProps) => {
  const { title, background, hasLightGround, decorations = [], scrolls = false, footer, children } = props
  const roomForFooter = footer !== undefined && styles.aboveFooter
  const content = (
    <>
      {title && <QuestionTitle text={title} inverseColor={hasLightGround} />}
      <View style={styles.answers}>{children}</View>
    </>
  )

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <Decorations pictures={decorations} />
      {scrolls ? (
        <ScrollView
          style={styles.room}
          contentContainerStyle={[styles.content, styles.scrolled, roomForFooter]}
          showsVerticalScrollIndicator={false}
          alwaysBounceVertical={false}
        >
          {content}
        </ScrollView>
      ) : (
        <View style={[styles.room, styles.content, roomForFooter]}>{content}</View>
      )}
      {footer && (
        <LinearGradient colors={[`${background}00`, background]} locations={fade} style={styles.footer}>
          {footer}
        </LinearGradient>
      )}
    </View>
  )
}

/** A list disappears behind the button, not beside it. */
const fade = [0, 0.4] as const

const styles = StyleSheet.create({
  screen: { flex: 1 },
  room: { flex: 1, marginTop: questionTop },
  content: { gap: 24, paddingBottom: questionBottom, paddingHorizontal: 20 },
  scrolled: { flexGrow: 1 },
  /** In the middle of the room that the title leaves. */
  answers: { flexGrow: 1, flexShrink: 1, gap: 24, justifyContent: 'center' },
  aboveFooter: { paddingBottom: nextButtonRoom },
  footer: {
    bottom: 0,
    left: 0,
    paddingBottom: questionBottom,
    paddingHorizontal: 20,
    paddingTop: 28,
    pointerEvents: 'box-none',
    position: 'absolute',
    right: 0,
  },
})
