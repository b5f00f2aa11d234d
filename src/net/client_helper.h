// The game's connection: which server, what waits to be sent, who waits for a reply. Main thread only.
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

  // ---- requests. Each is encoded at once: what changes later stays at home.
  void sendMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback);
  void sendMessageSecond(const Ref<Request>& model, const Ref<NettyCallback>& callback);  // when nothing else waits
  void sendImmediatelyMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback);  // lost if there's no way
  void addCallback(const Ref<NettyCallback>& callback, const std::string& name);
  // Who waits for the reply to this very request, if anybody does. Of a setting only the latest counts.
  Ref<NettyCallback> waitingFor(const std::string& question, bool isSetting) const;
  void clearAllProtocal();  // whatever waits is forgotten, its callbacks never run
  void sendLostAgain();     // after a re-login: what the last link swallowed on its way to the server

  // ---- the link
  PellixSyncTcpClient tcpClient;
  Ref<ServerDefBean> lastConnectServer;
  void connect(const std::string& host, int port);  // returns at once; requests wait for the link
  void closeLink(int closeCode);
  void initLinkGame(bool isForceReLink);  // to the chosen server, unless the link is up
  void initGameClient();                  // for scripts; to the server of the last link, unless the link is up
  bool isAllAnswered() const { return unanswered_.empty(); }  // of what was sent over this link
  // The number of the earliest request, sent or not, that still waits for its answer; the next one's if none does.
  int firstUnanswered(bool orWhatCanWait = true) const;  // what goes when nothing else waits
  void linkBreak();                                      // the link was lost: log in again, or back to the cover

  // ---- for whoever watches what his taps lead to: each request by its number
  Handlers<int, const std::string&> asked;  // and its class
  Handlers<> answering;                     // its answer has come ...
  Handlers<const Response&> answered;       // ... and is taken over

  // ---- servers
  List<Ref<ServerDefBean>> serverList;  // in the order in which they answered
  Ref<ServerDefBean> bestServer;
  bool isServerReady();  // asks for the list, at most every 3 s, until there is one
  Ref<ServerDefBean> getBestServer();
  void setBestServer(const Ref<ServerDefBean>& server) { bestServer = server; }
  void setServers(const List<Ref<ServerDefBean>>& servers);
  List<Ref<ServerDefBean>> getServers() const { return serverList; }
  // Asks for its status page. `done` hears whether it answered.
  void pingIp(const Ref<ServerDefBean>& server, std::function<void(bool answered)> done);
  static std::string pagesOf(const Ref<ServerDefBean>& server);  // where the addresses of its web pages begin
  static bool shouldUseUrl();  // which of a server's two addresses holds on this platform
  void initLinkLogin();        // to one of the two places that have the list, in turns
  void sendRequestServer();

  // ---- for testers: the list with the servers that players don't see
  void sendRequestAllTestServer(std::function<void(const List<Ref<ServerDefBean>>&)> callObj);
  void testConnection();  // for scripts

  // ---- what others read and reset
  static inline int commonCurrencyMaxId = -1;  // the newest reply whose currencies were taken over
  static inline bool couldSend = false;
  static inline bool isLink = false;
  static inline int reviceMsgCount = 0;       // since the game came back to the foreground
  static inline int64_t lastReviceTime = -1;  // server time; for scripts
  static inline bool isForceReLink = false;   // the last link was lost, or another one ordered
  static inline int reconnectTime = 0;        // silent attempts to log in again
  static inline std::string publicKey;

  void step();  // once a frame

 private:
  struct Parcel {
    std::string message;
    std::string label;  // for the log
    Ref<NettyCallback> callback;
    int timesSent = 0;
    bool canWait = false;  // of the second queue
  };
  enum class Way { none, toList, toGame };  // whom the link leads to

  ClientHelper();
  Parcel pack(const Ref<Request>& model, const Ref<NettyCallback>& callback);
  void sendGetServerMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback);  // over the link as it is
  void post(std::deque<Parcel>& queue, const Ref<Request>& model, const Ref<NettyCallback>& callback);
  void write(const Parcel& parcel);
  void sendWaiting();
  void sendAll(std::deque<Parcel>& queue, int most);
  void reviceMessage(std::string message);
  void readWhatCame();
  void dispatch(const std::string& message);
  void giveUpOnLink();
  void forgetAskers(const std::deque<Parcel>& parcels);
  void refuseQuestions();
  void refuse(const Parcel& parcel, const std::string& why);
  bool notifyCallback(const Ref<Response>& response);
  void takeCurrency(const Response& response);
  void connectHandler(ConnectEvent event, const std::string& text);
  void dataHandler(NetEventType event);
  void connectToGame(const Ref<ServerDefBean>& server);
  bool isOnItsWayToGame() const;
  void tellOfSilence() const;  // once neither of the two places with the list has answered
  void takeList(const List<Ref<ServerDefBean>>& servers);
  void passOver(const Ref<ServerDefBean>& server);  // its status page may answer all the same
  void probe(const Ref<ServerDefBean>& listed, int triesLeft);

  std::deque<Parcel> atOnce_, sendRequest0_, sendRequest1_;
  std::deque<Parcel> unanswered_, lost_;  // sent over this link; over one that broke
  std::deque<std::string> reviceQueue_;   // whole messages, decoded when their turn comes
  std::vector<Ref<NettyCallback>> callbacks_;
  Way way_ = Way::none;
  bool linkLoginTimes_ = false;  // the backup's turn
  std::string listHost_;         // where the list was asked for last
  int listsAwaited_ = 0;
  int awaitedAnswers_ = 0;              // of listed servers
  std::optional<double> askedForList_;  // by `Clock::time`, which no setting of the device's clock turns back
};

}  // namespace game
