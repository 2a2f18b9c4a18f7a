import { WebViewWrapper } from '@/components/web-document/web-view-wrapper'
import { config } from '@/core/configuration'

export const ProfileTermsScreen = () => <WebViewWrapper uri={config.config.links.terms} />
