import { CodeGenerator, type ConfigPlugin, withMainActivity, withMainApplication } from 'expo/config-plugins';
import { ApiConfig, LOST_REPLY } from './app/config/ApiConfig';

/** Lines that go above (0) or below (1) the first line that matches. Without one, generating the project fails. */
interface Insertion {
  tag: string;
  anchor: RegExp;
  offset: 0 | 1;
  newSrc: string;
}

const insert = (insertions: Insertion[], source: string) =>
  insertions.reduce(
    (src, insertion) => CodeGenerator.mergeContents({ src, comment: '//', ...insertion }).contents,
    source,
  );

/** The phone's library must learn of a dead connection before the app ends the request, which tells it nothing. */
const READ_TIMEOUT = ApiConfig.timeout - 1000;
/** Android calls a silent server again after 7 s, and for the last time in this span: that call must still count. */
const CONNECT_TIMEOUT = LOST_REPLY.shortestTimeout - 100;

const IN_MAIN_APPLICATION: Insertion[] = [
  {
    tag: 'kindlewick-imports',
    anchor: /^import android\.app\.Application$/,
    offset: 0,
    newSrc: `\
import com.facebook.react.modules.network.NetworkingModule
import java.net.SocketTimeoutException
import java.util.concurrent.TimeUnit
import okhttp3.Call
import okhttp3.Connection
import okhttp3.EventListener
import okhttp3.Protocol
import okhttp3.RequestBody
import okio.BufferedSink`,
  },
  {
    tag: 'kindlewick-posted-once',
    anchor: /^class MainApplication /,
    offset: 0,
    newSrc: `\
/** Is not sent again when the connection breaks: the server may have carried it out. The app looks for it. */
private class PostedOnce(private val body: RequestBody) : RequestBody() {
  override fun isOneShot() = true
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}
`,
  },
  {
    tag: 'kindlewick-taken-connections',
    anchor: /^class MainApplication /,
    offset: 0,
    newSrc: `\
/** Sees each connection before a request is written to it. For one that is closed here OkHttp 4 takes another. */
private object TakenConnections : EventListener() {
  override fun connectionAcquired(call: Call, connection: Connection) {
    val socket = connection.socket()
    val failure = runCatching {
      // Closing it drops what it still holds, which Android would go on sending for a minute or two.
      socket.setSoLinger(true, 0)
      // OkHttp reads from these all the time, and learns of their end.
      if (connection.protocol() == Protocol.HTTP_2) return
      // Many servers end an unused connection after 5 s, and OkHttp looks only after 10 s. One that lives is silent.
      // OkHttp sets this time anew for each request.
      socket.soTimeout = 1
      socket.inputStream.read()
    }.exceptionOrNull()
    if (failure !is SocketTimeoutException) runCatching { socket.close() }
  }
}
`,
  },
  {
    tag: 'kindlewick-requests',
    anchor: /^ {4}loadReactNative\(this\)$/,
    offset: 1,
    newSrc: `\
    // Asked at each request of the app's own. Pictures and other libraries have clients of their own.
    NetworkingModule.setCustomClientBuilder { client ->
      client
        // Without these a connection that has died is kept, and each new request goes down it.
        .readTimeout(${READ_TIMEOUT}, TimeUnit.MILLISECONDS)
        .writeTimeout(${READ_TIMEOUT}, TimeUnit.MILLISECONDS)
        // Without this the server's second address is never tried.
        .connectTimeout(${CONNECT_TIMEOUT}, TimeUnit.MILLISECONDS)
        .addInterceptor { chain ->
          val request = chain.request()
          val body = request.body
          val isPosted = request.method == "POST" && body != null
          chain.proceed(if (isPosted) request.newBuilder().post(PostedOnce(body)).build() else request)
        }
        .eventListener(TakenConnections)
      // A request that waits for others has no limit yet. React Native ends requests through this very dispatcher.
      client.build().dispatcher.run { maxRequestsPerHost = maxRequests }
    }`,
  },
];

const IN_MAIN_ACTIVITY: Insertion[] = [
  {
    tag: 'kindlewick-imports',
    anchor: /^import android\.os\.Build$/,
    offset: 0,
    newSrc: 'import android.content.Intent',
  },
  {
    tag: 'kindlewick-new-link',
    anchor: /^ {2}override fun onCreate\(/,
    offset: 0,
    newSrc: `\
  /** The script asks for the link that has opened the app, and may start only after this. */
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
  },
  {
    tag: 'kindlewick-old-link',
    anchor: /^ {4}super\.onCreate\(null\)$/,
    offset: 0,
    newSrc: `\
    // Android starts it anew with what first opened it: a link or a notification that was followed long ago.
    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent()`,
  },
  {
    tag: 'kindlewick-splash-screen',
    anchor: /^ {4}super\.onCreate\(null\)$/,
    offset: 1,
    newSrc: `\
    // On these versions expo-splash-screen stops taking its picture away once somebody leaves the app during the start.
    // Without its listener Android does so.
    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU) {
      splashScreen.clearOnExitAnimationListener()
    }`,
  },
];

/** What React Native and Expo leave undone in Android's own code. */
export const withAndroidCode: ConfigPlugin = (expo) =>
  withMainActivity(
    withMainApplication(expo, (application) => {
      application.modResults.contents = insert(IN_MAIN_APPLICATION, application.modResults.contents);
      return application;
    }),
    (activity) => {
      activity.modResults.contents = insert(IN_MAIN_ACTIVITY, activity.modResults.contents);
      return activity;
    },
  );
