import { useNavigation } from '@react-navigation/native'
import { Fragment, useEffect, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet, TextInput, View } from 'react-native'
import { Button } from '@/components/button/button'
import { offerToResendReport, submitReport } from '@/components/report/submit-report'
import { SpokenText } from '@/components/text/spoken-text'
import { Text } from '@/components/text/text'
import { useKeyboard } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { strings } from '@/resources/strings'
import { bottomInset, brandFontFamily, colors, scaleSize } from '@/resources/theme'
import { sendReport } from '@/user/flow/send-report'
import { BlockTitle } from './block-title'
import { ListItem } from './list-item'

const reasons = [
  strings['report-minors'],
  strings['report-nudity'],
  strings['report-scam'],
  strings['report-abuse'],
  strings['report-technical'],
  strings['report-else'],
]

/** The form to report a person, or a problem with the application. */
export const ReportScreen = () => {
  const { userId: reportUserId, reportedContent: content } = useParams<'Report'>()
  const navigation = useNavigation()
  const form = useRef<ScrollViewInstance>(null)
  const [reportReason, setReportReason] = useState('')
  const [reportComment, setReportComment] = useState('')
  const [isReasonMissing, setIsReasonMissing] = useState(false)
  const [sending, setSending] = useState<'busy' | 'failed'>()
  const keyboard = useKeyboard()
  const hasKeyboard = keyboard > 0

  const hasFailed = sending === 'failed'

  useEffect(() => {
    if (hasKeyboard || hasFailed) form.current?.scrollToEnd()
  }, [hasKeyboard, hasFailed])

  const chooseReason = (reason: string) => {
    setReportReason(reason)
    setIsReasonMissing(false)
  }
  const submit = async () => {
    if (!reportReason) {
      setIsReasonMissing(true)
      form.current?.scrollTo({ y: 0 })
      return
    }
    setSending('busy')
    const send = () => sendReport({ reportUserId, reportReason, reportComment, content })
    const isSent = await submitReport(send)
    setSending(isSent ? undefined : 'failed')
    const isInFront = navigation.isFocused()
    if (isSent && isInFront) navigation.goBack()
    if (!isSent && !isInFront) offerToResendReport(send)
  }

  return (
    <ScrollView
      ref={form}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom: bottomInset + keyboard + PADDING }]}
    >
      <BlockTitle index={1} title={strings['report-select-reason-title']} warning={isReasonMissing} />
      <Text style={styles.subtitle}>{strings['report-select-reason-subtitle']}</Text>
      <View role="radiogroup" aria-label={strings['report-select-reason-title']} style={styles.reasons}>
        {reasons.map((reason, index) => (
          <Fragment key={reason}>
            {index > 0 && <View style={styles.divider} />}
            <ListItem title={reason} selected={reason === reportReason} onToggle={chooseReason} />
          </Fragment>
        ))}
      </View>
      <BlockTitle index={2} title={strings['report-leave-comment-title']} />
      <Text style={styles.subtitle}>{strings['report-leave-comment-subtitle']}</Text>
      <TextInput
        multiline
        allowFontScaling={false}
        aria-label={strings['report-leave-comment-title']}
        placeholder={strings['report-comment-placeholder']}
        placeholderTextColor={colors.placeholder}
        value={reportComment}
        onChangeText={setReportComment}
        style={styles.comment}
      />
      {hasFailed && <SpokenText style={styles.error}>{strings['report-error']}</SpokenText>}
      <Button title={strings.submit} busy={sending === 'busy'} onPress={submit} style={styles.submit} />
    </ScrollView>
  )
}

const PADDING = scaleSize(20)

const styles = StyleSheet.create({
  content: { padding: PADDING },
  subtitle: {
    color: colors.secondaryText,
    fontSize: scaleSize(13),
    lineHeight: scaleSize(18),
    marginTop: scaleSize(8),
  },
  reasons: { marginBottom: scaleSize(24), marginTop: scaleSize(12) },
  divider: { backgroundColor: colors.separator, height: 1 },
  comment: {
    backgroundColor: colors.surface,
    borderRadius: 10,
    color: colors.text,
    fontFamily: brandFontFamily,
    fontSize: scaleSize(16),
    height: scaleSize(95),
    marginTop: scaleSize(12),
    outlineColor: colors.activeTab,
    padding: scaleSize(12),
    textAlignVertical: 'top',
  },
  error: { color: colors.warning, fontSize: scaleSize(14), lineHeight: scaleSize(18), marginTop: scaleSize(12) },
  submit: { marginTop: scaleSize(20) },
})
