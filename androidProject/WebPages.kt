package quilvara

import android.graphics.Bitmap
import android.webkit.PermissionRequest
import com.facebook.react.ReactPackage
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.uimanager.ViewManager
import com.reactnativecommunity.webview.RNCWebChromeClient
import com.reactnativecommunity.webview.RNCWebView
import com.reactnativecommunity.webview.RNCWebViewManager
import com.reactnativecommunity.webview.RNCWebViewWrapper

/** Takes the place of the package's own view for web pages. Of two with the same name, the last one counts. */
class WebPages : ReactPackage {
  override fun createViewManagers(reactContext: ReactApplicationContext): List<ViewManager<in Nothing, in Nothing>> =
    listOf(WebPageManager())
}

private class WebPageManager : RNCWebViewManager() {
  /** Some properties give the page another client. The page itself loads in the last step. */
  override fun onAfterUpdateTransaction(view: RNCWebViewWrapper) {
    val page = view.webView
    if (page.webChromeClient !is WithoutCamera) page.webChromeClient = WithoutCamera(page)
    super.onAfterUpdateTransaction(view)
  }
}

/** The package's own client gives every page what the app may use: the camera, once a passport has been scanned. */
private class WithoutCamera(page: RNCWebView) : RNCWebChromeClient(page) {
  init {
    setHasOnOpenWindowEvent(true)
  }

  override fun onPermissionRequest(request: PermissionRequest) = request.deny()

  /** As the package has it: some phones would look for one of their own, and fail */
  override fun getDefaultVideoPoster(): Bitmap = Bitmap.createBitmap(50, 50, Bitmap.Config.ARGB_8888)
}
