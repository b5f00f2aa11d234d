// The game's connection: chooses the server, queues requests and passes the replies to their callbacks. Main thread
// only.
#pragma once
#include <deque>

#include "engine/scene/handlers.h"
#include "model/beans/server.h"
#include "net/netty_callback.h"
#include "net/tcp_client.h"

namespace game {

class ClientHelper {
 public:
  static ClientHelper* getInstance();

  // ---- requests. Each is encoded immediately, so later changes of the object aren't sent.
  void sendMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback);
  // For requests that can wait. They are sent after all others, and only two are pending at a time.
  void sendMessageSecond(const Ref<Request>& model, const Ref<NettyCallback>& callback);
  // Dropped if there is no connection.
  void sendImmediatelyMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback);
  void addCallback(const Ref<NettyCallback>& callback, const std::string& name);
  // Returns the pending callback of an identical request, or null. For a setting only the latest pending request
  // counts: after another value the same one must be sent again.
  Ref<NettyCallback> callbackFor(const std::string& question, bool isSetting) const;
  // Returns the requests of one class that have no reply yet, the earliest first. So what is being ordered or changed
  // needs no list of its own. While a reply is handled, its request is no longer among them.
  template <class Wanted>
  List<Ref<Wanted>> pending() const {
    List<Ref<Wanted>> found;
    for (const Ref<NettyCallback>& callback : callbacks_)
      if (const auto request = callback->request.as<Wanted>()) found.add(request);
    return found;
  }
  void clearAllProtocal();  // drops all waiting requests without calling their callbacks
  void sendLostAgain();     // after a re-login: repeats the requests that were lost with the last link

  // ---- the connection
  PellixSyncTcpClient tcpClient;
  Ref<ServerDefBean> lastConnectServer;
  void connect(const std::string& host, int port);  // returns at once; requests wait for the link
  void closeLink(int closeCode);
  // Connects to the chosen server; unless forced, only if there is no link to it.
  void initLinkGame(bool isForceReLink);
  void initGameClient();  // for scripts; to the server of the last link, unless the link is up
  // Whether all requests sent over this link have their reply.
  bool isAllAnswered() const { return unanswered_.empty(); }
  // Returns the number of the earliest request that has no reply yet, whether it has been sent or not. If there is
  // none, the number of the next request.
  // `orWhatCanWait` includes the requests of sendMessageSecond().
  int firstUnanswered(bool orWhatCanWait = true) const;
  void linkBreak();  // called when the link is lost: logs in again, or returns to the cover

  // ---- events of each request, for code that watches what the player's taps lead to. The int is the request's number.
  Handlers<int, const std::string&> requestMade;  // a request was made; also gets its class
  Handlers<> replyArrived;                        // its reply has come ...
  Handlers<const Response&> replyProcessed;       // ... and has been processed

  // ---- servers
  List<Ref<ServerDefBean>> serverList;  // in the order in which their status pages have answered
  Ref<ServerDefBean> bestServer;
  bool isServerReady();  // whether `serverList` has any; if not, asks for the list, at most every 3 s
  Ref<ServerDefBean> getBestServer();
  void setBestServer(const Ref<ServerDefBean>& server) { bestServer = server; }
  void setServers(const List<Ref<ServerDefBean>>& servers);
  List<Ref<ServerDefBean>> getServers() const { return serverList; }
  // Fetches the server's status page. `done` gets whether the server answered.
  void pingIp(const Ref<ServerDefBean>& server, std::function<void(bool isReachable)> done);
  static std::string pagesOf(const Ref<ServerDefBean>& server);  // address of the server's pages, without a path
  static bool shouldUseUrl();  // whether this platform uses a server's URL instead of its host address
  void initLinkLogin();        // connects to the two servers that have the list, by turns
  void sendRequestServer();

  // ---- for testers: the list with the servers that are hidden from players
  void sendRequestAllTestServer(std::function<void(const List<Ref<ServerDefBean>>&)> callObj);
  void testConnection();  // for scripts

  // ---- state that other code reads and resets
  static inline int commonCurrencyMaxId = -1;  // `msgId` of the newest reply whose currencies were taken over
  static inline bool couldSend = false;
  static inline bool isLink = false;
  static inline int reviceMsgCount = 0;       // messages received since the game came back to the foreground
  static inline int64_t lastReviceTime = -1;  // server time; for scripts
  static inline bool isForceReLink = false;   // whether the last link was lost, or a new one was asked for
  static inline int reconnectTime = 0;        // attempts to log in again since the link was lost
  static inline std::string publicKey;

  void step();  // once a frame

 private:
  struct Parcel {
    std::string message;
    std::string label;  // the request's class and numbers, for the log
    Ref<NettyCallback> callback;
    int timesSent = 0;
    bool canWait = false;  // sent by sendMessageSecond()
  };
  enum class LinkTarget { none, toList, toGame };  // what the link leads to: a server with the list, or the game's

  ClientHelper();
  Parcel pack(const Ref<Request>& model, const Ref<NettyCallback>& callback);
  // Over the current link, whatever it leads to.
  void sendGetServerMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback);
  void post(std::deque<Parcel>& queue, const Ref<Request>& model, const Ref<NettyCallback>& callback);
  void write(const Parcel& parcel);
  void sendWaiting();
  void sendAll(std::deque<Parcel>& queue, int most);
  void reviceMessage(std::string message);
  void processMessages();
  void dispatch(const std::string& message);
  void keepOrDropUnanswered();
  void dropCallbacks(const std::deque<Parcel>& parcels);
  void refuseWaitingRequests();
  void refuse(const Parcel& parcel, const std::string& why);
  bool notifyCallback(const Ref<Response>& response);
  void takeCurrency(const Response& response);
  void connectHandler(ConnectEvent event, const std::string& text);
  void dataHandler(NetEventType event);
  void connectToGame(const Ref<ServerDefBean>& server);
  bool isLinkedToGame() const;
  // Tells the player that no server with the list answers, once both have been tried.
  void reportNoServer() const;
  void takeList(const List<Ref<ServerDefBean>>& servers);
  // Gives up the chosen server because it can't be reached, and removes it from `serverList` unless it is the only one.
  // Its status page may answer all the same.
  void removeServer(const Ref<ServerDefBean>& server);
  void probe(const Ref<ServerDefBean>& listed, int triesLeft);

  std::deque<Parcel> immediate_, sendRequest0_, sendRequest1_;
  std::deque<Parcel> unanswered_, lost_;  // requests without reply, sent over this link or over one that broke
  std::deque<std::string> reviceQueue_;   // whole messages, decoded when their turn comes
  std::vector<Ref<NettyCallback>> callbacks_;
  LinkTarget linkTarget_ = LinkTarget::none;
  bool linkLoginTimes_ = false;  // whether the main server with the list was asked last, so that the backup is next
  std::string listHost_;         // where the list was asked for last
  int unansweredListRequests_ = 0;
  int pendingStatusPages_ = 0;          // listed servers whose status page is still awaited
  std::optional<double> askedForList_;  // by `Clock::time`, which doesn't go back when the device's clock is set
};

}  // namespace game
