/*
 * Adds Kotlin code to the main application and the main activity while Expo generates the Android
 * project. Each of the two files has a table of insertions, which are applied one by one to the
 * file's text before Expo writes it. The code in the application sets up the HTTP client behind
 * JavaScript's requests: its timeouts, its handling of POST bodies and its check of reused
 * connections. The code in the activity decides which link JavaScript sees, and when the splash
 * screen goes. The timeouts are written into the Kotlin as numbers, so a change in `ApiConfig`
 * reaches Android only with a newly generated project.
 */
import { CodeGenerator, type ConfigPlugin, withMainActivity, withMainApplication } from 'expo/config-plugins';
import { ApiConfig, LOST_REPLY } from './app/config/ApiConfig';

/**
 * Code for the generated project. It goes above (0) or below (1) the first line that matches `anchor`. If no line matches,
 * generating the project fails.
 */
interface Insertion {
  /**
   * Names the marker comments around the inserted code, by which a later run finds and replaces
   * it. It must be unique within a file; `kindlewick-imports` occurs twice only because the tables
   * belong to different files.
   */
  tag: string;
  /**
   * Tested against one line at a time, so `^` and `$` mean the ends of that line, and the
   * indentation must fit exactly.
   */
  anchor: RegExp;
  offset: 0 | 1;
  /**
   * Inserted as it stands, so it carries its own indentation. TypeScript fills in each `${…}`; one
   * that is meant for Kotlin would have to be escaped.
   */
  newSrc: string;
}

/**
 * Each insertion searches the text that the previous one returned. Of two insertions above the
 * same anchor, the later one therefore ends up closer to it.
 */
const insert = (insertions: Insertion[], source: string) =>
  insertions.reduce(
    (src, insertion) => CodeGenerator.mergeContents({ src, comment: '//', ...insertion }).contents,
    source,
  );

/**
 * Shorter than the app's own timeout. If the app cancelled the request first, OkHttp wouldn't notice that the connection is
 * dead, and would use it again.
 */
const READ_TIMEOUT = ApiConfig.timeout - 1000;
/**
 * If a server doesn't react to a connection attempt, Android repeats the attempt. One repeat comes after 7 s, and the timeout
 * must leave time for it. It must also be shorter than `shortestTimeout`, so that a request that never got a connection
 * counts as failed, not as in doubt.
 */
const CONNECT_TIMEOUT = LOST_REPLY.shortestTimeout - 100;

/**
 * In `DeadConnectionCheck`, only a read that times out keeps an HTTP/1 connection. If the read
 * returns, whether with the end of the stream or with a stray byte, `failure` is null and the
 * socket is closed. The `return` for HTTP/2 leaves the whole function, so it skips the closing
 * too. The client built at the end is thrown away, but it shares its dispatcher with the builder,
 * so the new limit also holds for the real client.
 */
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
/**
 * A request body that OkHttp doesn't send again if the connection breaks, because the server may already have processed it.
 * The app itself checks whether the request has arrived.
 */
private class OneShotBody(private val body: RequestBody) : RequestBody() {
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
/** Closes dead connections before a request is written to them. OkHttp 4 then takes another connection. */
private object DeadConnectionCheck : EventListener() {
  override fun connectionAcquired(call: Call, connection: Connection) {
    val socket = connection.socket()
    val failure = runCatching {
      // Drops unsent data when the socket is closed. Otherwise Android would go on sending it for a minute or two.
      socket.setSoLinger(true, 0)
      // OkHttp notices by itself when an HTTP/2 connection ends.
      if (connection.protocol() == Protocol.HTTP_2) return
      // Many servers close an idle connection after 5 s, but OkHttp checks only after 10 s. So this reads for 1 ms: on a
      // live connection there is nothing to read, and the read times out. OkHttp sets the timeout anew for each request.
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
    // Called for each request that the app's JavaScript sends. Images and other libraries have their own clients.
    NetworkingModule.setCustomClientBuilder { client ->
      client
        // Without these two, OkHttp would keep a dead connection, and send each new request over it.
        .readTimeout(${READ_TIMEOUT}, TimeUnit.MILLISECONDS)
        .writeTimeout(${READ_TIMEOUT}, TimeUnit.MILLISECONDS)
        // Without this, OkHttp would never try the server's second IP address.
        .connectTimeout(${CONNECT_TIMEOUT}, TimeUnit.MILLISECONDS)
        .addInterceptor { chain ->
          val request = chain.request()
          val body = request.body
          val isPosted = request.method == "POST" && body != null
          chain.proceed(if (isPosted) request.newBuilder().post(OneShotBody(body)).build() else request)
        }
        .eventListener(DeadConnectionCheck)
      // Queued requests have no timeout yet, so none must wait in the queue. React Native cancels requests through this
      // dispatcher, so it must not be replaced.
      client.build().dispatcher.run { maxRequestsPerHost = maxRequests }
    }`,
  },
];

/**
 * The last two insertions share an anchor: offset 0 replaces an old intent before `super.onCreate`
 * runs, and offset 1 puts the splash screen code after it. The version check covers API levels 31
 * to 33; `splashScreen` doesn't exist below 31.
 */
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
  /**
   * Stores the new intent in the activity, where JavaScript reads the link that opened the app. If JavaScript hasn't started
   * yet, it would otherwise read an older link.
   */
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
    // When Android recreates the activity, it passes the intent of the first start, whose link or notification was opened
    // long ago.
    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent()`,
  },
  {
    tag: 'kindlewick-splash-screen',
    anchor: /^ {4}super\.onCreate\(null\)$/,
    offset: 1,
    newSrc: `\
    // On these versions, expo-splash-screen leaves the splash screen on if the member leaves the app during the start
    // (expo/expo#49048). Without the library's listener, Android removes it.
    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU) {
      splashScreen.clearOnExitAnimationListener()
    }`,
  },
];

/** Adds native Android code to the generated project, where React Native and Expo lack something. */
export const withAndroidCode: ConfigPlugin = (expo) =>
  withMainActivity(
    withMainApplication(expo, (application) => {
      // `contents` is the file's whole source text. This runs only when the native project is
      // generated, not whenever the configuration is read.
      application.modResults.contents = insert(IN_MAIN_APPLICATION, application.modResults.contents);
      return application;
    }),
    (activity) => {
      activity.modResults.contents = insert(IN_MAIN_ACTIVITY, activity.modResults.contents);
      return activity;
    },
  );
