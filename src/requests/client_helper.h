// The game's connection: chooses the server, queues requests and passes the replies to their callbacks. Main thread
// only. What concerns the list of servers is in server_list.cpp.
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
  Ref<NettyCallback> callbackFor(const std::string& duplicateKey, bool isSetting) const;
  // Returns the requests of one class that have no reply yet, the earliest first. So what is being ordered or changed
  // needs no list of its own. While a reply is handled, its request is no longer among them.
  template <class Wanted>
  List<Ref<Wanted>> pending() const {
    List<Ref<Wanted>> found;
    for (const Ref<NettyCallback>& callback : callbacks_)
      if (const auto request = callback->request.as<Wanted>()) found.add(request);
    return found;
  }
  void clearAllProtocal();  // drops all pending requests without calling their callbacks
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
  // Closes the link, which is lost or useless, and logs in again. If nobody is logged in, refuses the pending requests.
  void linkBreak();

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
  static bool shouldUseUrl();  // whether this platform uses a server's URL instead of its address
  void initLinkLogin();        // connects to the two servers that have the list, by turns
  void sendRequestServer();

  // ---- for testers: the list with the servers that are hidden from players
  void sendRequestAllTestServer(std::function<void(const List<Ref<ServerDefBean>>&)> callObj);
  void testConnection();  // for scripts

  // ---- the state of the connection
  static inline bool isLink = false;           // whether the link is up
  static inline int reconnectTime = 0;         // attempts to log in again since the link was lost
  static inline int reviceMsgCount = 0;        // messages received since the game came back to the foreground
  static inline int commonCurrencyMaxId = -1;  // `msgId` of the newest reply whose currencies were taken over

  // ---- more about it, for scripts
  static inline bool couldSend = false;       // whether a login over this link has had a reply
  static inline bool isForceReLink = false;   // whether the last link was lost, or a new one was asked for
  static inline int64_t lastReviceTime = -1;  // server time of the last message
  static inline std::string publicKey;        // from the reply to the login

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

  // ---- sending a request
  void post(std::deque<Parcel>& queue, const Ref<Request>& model, const Ref<NettyCallback>& callback);
  Parcel pack(const Ref<Request>& model, const Ref<NettyCallback>& callback);
  void sendWaiting();
  void sendAll(std::deque<Parcel>& queue, int most);
  void write(const Parcel& parcel);
  // Over the current link, whatever it leads to.
  void sendGetServerMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback);

  // ---- handling its reply
  void reviceMessage(std::string message);
  void processMessages();
  void dispatch(const std::string& message);
  bool notifyCallback(const Ref<Response>& response);
  void takeCurrency(const Response& response);

  // ---- requests that can't get a reply, because the link broke
  void keepOrDropUnanswered();
  void refusePendingRequests();
  void refuse(const Parcel& parcel, const std::string& why);
  void dropCallbacks(const std::deque<Parcel>& parcels);

  // ---- the link
  void connectToGame(const Ref<ServerDefBean>& server);
  bool isLinkedToGame() const;
  void connectHandler(ConnectEvent event, const std::string& text);
  void dataHandler(NetEventType event);

  // ---- the list of servers
  // Tells the player that no server with the list answers, once both have been tried.
  void reportNoServer() const;
  void takeList(const List<Ref<ServerDefBean>>& servers);
  // Gives up the chosen server because it can't be reached, and removes it from `serverList` unless it is the only one.
  // Its status page may answer all the same.
  void removeServer(const Ref<ServerDefBean>& server);
  void probe(const Ref<ServerDefBean>& listed, int triesLeft);

  std::deque<Parcel> immediate_, main_, second_;  // requests that wait to be sent, one queue for each `SendPath`
  std::deque<Parcel> unanswered_, lost_;          // requests without reply, sent over this link or over one that broke
  std::deque<std::string> received_;              // whole messages, decoded when their turn comes
  std::vector<Ref<NettyCallback>> callbacks_;     // of all requests without reply
  LinkTarget linkTarget_ = LinkTarget::none;
  bool linkLoginTimes_ = false;  // whether the main server with the list was asked last, so that the backup is next
  std::string listHost_;         // where the list was asked for last
  int unansweredListRequests_ = 0;
  int pendingStatusPages_ = 0;          // listed servers whose status page is still awaited
  std::optional<double> askedForList_;  // by `Clock::time`, which doesn't go back when the device's clock is set
};

}  // namespace game
