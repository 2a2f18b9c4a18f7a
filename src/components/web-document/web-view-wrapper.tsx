import { useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { WebView } from 'react-native-webview'
import { bottomInset, colors } from '@/resources/theme'
import { useWebViewWrapperController } from './use-web-view-wrapper-controller'
import { WebPageError } from './web-page-error'

/** A page of the product's web site inside the application. */
export const WebViewWrapper = ({ uri }: { uri: string }) => {
  const page = useRef<WebView<object>>(null)
  const { styleFix, onLoadEnd } = useWebViewWrapperController(uri, () => page.current?.reload())
  const [isRefused, setIsRefused] = useState(false)

  const tryAgain = () => {
    setIsRefused(false)
    page.current?.reload()
  }

  return (
    <View style={styles.frame}>
      <WebView<object>
        ref={page}
        source={{ uri }}
        javaScriptEnabled
        injectedJavaScript={styleFix}
        androidLayerType="software"
        startInLoadingState
        renderLoading={() => <ActivityIndicator size="large" style={styles.loading} color={colors.placeholder} />}
        renderError={() => <WebPageError onRetry={tryAgain} />}
        onHttpError={() => setIsRefused(true)}
        onLoadEnd={onLoadEnd}
      />
      {isRefused && <WebPageError onRetry={tryAgain} />}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { backgroundColor: colors.background, flex: 1, paddingBottom: bottomInset },
  loading: { ...StyleSheet.absoluteFill, backgroundColor: colors.background },
})
