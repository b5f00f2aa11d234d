// The game with a link to a server, for the tests of requests.
#pragma once
#include <gtest/gtest.h>

#include <deque>

#include "api/account.h"
#include "api/avatars.h"
#include "api/main_screen.h"
#include "common/installation.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/items.h"
#include "defs/tables.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/scene.h"
#include "net/http_get.h"
#include "net/memory_link.h"
#include "net/message_process.h"
#include "protocol/account.h"
#include "protocol/servers.h"
#include "protocol/tasks.h"
#include "requests/client_helper.h"
#include "requests/heartbeat.h"
#include "requests/login.h"
#include "requests/pushes.h"
#include "server/town/new_player.h"
#include "tests/unit/empty_tables.h"
#include "tests/unit/replaced_functions.h"
#include "ui/core/base_loading.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"
#include "ui/core/user_info.h"

namespace game::NetSender {

// The test itself answers the requests. The scenes are empty.
class RequestsTest : public LeavesTablesEmpty {
 protected:
  // The order matters: the tables must be loaded before the storage limit is read from the last
  // row of Item_LimitDef, and findTemplate is set after startTemplates so that this replacement is
  // the one in force during the test.
  void SetUp() override {
    overrideSetting("lessons", "off");
    Clock::runWithFrames(1'000'000);
    loadAllTables(Files::packaged);
    startTemplates();
    startInterface();
    // The node is static, so all lookups in all tests share one empty node, whatever name they ask
    // for.
    findTemplate = [](const std::string&) {
      static Node* empty = newTemplate("empty");
      return empty;
    };
    // A connection gets the client's end of a memory link, while the test keeps the server's end.
    // Connecting again replaces `link` and `joined`, so both describe the latest connection.
    PellixSyncTcpClient::linkInside = [this](const std::string& host, int) {
      LinkPair pair = makeMemoryLink();
      link = std::move(pair.server);
      joined = host;
      return std::move(pair.client);
    };
    // A test chooses the answer through the address: one that contains "gone" gets "online=?", any
    // other gets "online=1".
    findLocalPage = [](const std::string& address) {
      return address.find("gone") == address.npos ? "online=1" : "online=?";
    };
    functions.replace(Avatars::load, [](const Ref<Avatar>&) {});
    // Going on at once keeps the login from waiting for a cover.
    functions.replace(Cover::updateAgain, [](const std::function<void()>& then) { then(); });
    PellixStatic::MAXLevel_StorageLimit = Item_LimitDef::datas.last()->ID;
    initServer();
    client().serverList = {serverAt("home")};
    client().bestServer = nullptr;
  }
  // The static and global state set by a test outlives the fixture, so it is reset here. The
  // frames of pass(3) run while linkInside is still set, and the messages they may leave are
  // dropped by takeMessages.
  void TearDown() override {
    stopThread();
    setPaused(false);
    linkBreak(CLOSE_QUIT, {});
    client().clearAllProtocal();
    client().serverList.clear();
    client().bestServer = client().lastConnectServer = nullptr;
    pushResponseList.clear();
    pass(3);
    takeMessages();
    PellixSyncTcpClient::linkInside = nullptr;
    findLocalPage = nullptr;
    BeanInstance::getInstance()->setUserBean(nullptr);
    UIUntils::isRecordPwd = true;
    ServerTime::set(Clock::now());
    startTemplates();
  }

  static ClientHelper& client() { return *ClientHelper::getInstance(); }
  static Ref<ServerDefBean> serverAt(const std::string& host) {
    auto server = make<ServerDefBean>();
    server->Host = host;
    server->ping = 1;
    return server;
  }

  // Runs frames and moves what the client has sent into `asked` after each of them. A fraction of
  // a frame counts as a whole one, and without a link the frames still run.
  void pass(double seconds) {
    for (int i = 0; i < seconds * kFramesPerSecond; ++i) {
      Loop::frame();
      for (const Link::Event& event : link ? link->events() : std::vector<Link::Event>()) {
        if (event.kind != Link::Event::message) continue;
        JavaReader stream;
        stream.setBinaryReader(ByteSource::over(event.text));
        asked.push_back(MessageProcess::arrayToRequest(stream));
      }
    }
  }

  // Returns the next request of this class; null if none comes. Drops those before it.
  template <class Asked>
  Ref<Asked> next() {
    // Requests already waiting are looked at before time passes. After 30 tries of 0.1 seconds,
    // thus 3 seconds of game time, it gives up.
    for (int tries = 0; tries < 30; ++tries) {
      while (!asked.empty()) {
        // The cast gives null for another class, but the request is removed all the same, so tests
        // must ask for requests in the order in which they are sent.
        const auto found = asked.front().as<Asked>();
        asked.pop_front();
        if (found) return found;
      }
      pass(0.1);
    }
    return nullptr;
  }

  // Needs an open link. The message number, id and code must be in the reply before toBytes turns
  // it into bytes; the frames afterwards let the client handle it.
  void send(const Ref<Response>& reply, int msgId = 0, int code = Response::SUCCESS) {
    reply->msgType = MessageProcess::numberOf(*reply);
    reply->msgId = msgId;
    reply->code = code;
    link->send(MessageProcess::toBytes(reply));
    pass(0.2);
  }

  // Needs a login request under way, since the request is used without a check for null. Its msgId
  // goes back in the reply, and a reply without a bean gets the new player 1001.
  Ref<X10102Request> answerLogin(int code, Ref<X10102Response> reply = make<X10102Response>()) {
    const auto request = next<X10102Request>();
    if (!reply->bean) reply->bean = server::newPlayer(1001);
    send(reply, request->msgId, code);
    return request;
  }

  void beginLogin() {
    results.clear();
    sendLogin("lili", "sweet", "", 0, false, [this](int result) { results.push_back(result); });
  }
  // Takes the two requests that follow a login out of the queue and clears the messages, so that a
  // test begins after them.
  void logIn() {
    beginLogin();
    answerLogin(Response::SUCCESS);
    destroyNow(BaseLoading::loading->node.get());
    MainScreen::setLoadFinished(true);
    next<GetServerTimeRequest>();
    next<X11205Request>();
    takeMessages();
  }

  // Returns the texts of all toasts and of the question on the screen, and removes them.
  static std::string takeMessages() {
    // A toast "Saved" and a question "Quit" give "Saved|Quit?|".
    std::string words;
    for (UIToast* toast : UIHelp::getTopRoot()->all<UIToast>()) {
      words += toast->pooldat->content + "|";
      toast->finish();
    }
    if (Tip* tip = UIHelp::find<Tip>()) words += tip->tipLoop->text + "?|";
    UIHelp::removeSceneAllNotification();
    return words;
  }

  // Replaces a function: its calls only leave a line with this name and the numbers and switches among the arguments.
  template <class... Arguments>
  void watch(void (*function)(Arguments...), const std::string& name) {
    // The lambda copies the name because it outlives this call. After watch(open, "open"), a call
    // with 3, true and a text leaves "open 3 1|".
    functions.replace(function, [=, this](Arguments... arguments) {
      calls += name;
      (noteArgument(arguments), ...);
      calls += "|";
    });
  }
  template <class Argument>
  void noteArgument(const Argument& argument) {
    // The test must be made at compile time, as to_string doesn't compile for texts or objects.
    if constexpr (std::is_arithmetic_v<Argument>) calls += " " + std::to_string(argument);
  }
  // Empties the record too, so each call returns just what happened since the previous one.
  std::string called() { return std::exchange(calls, ""); }

  ReplacedFunctions functions;
  std::string calls;
  std::unique_ptr<Link> link;
  std::string joined;
  // Requests received but not yet taken by next(), the oldest first.
  std::deque<Ref<Request>> asked;
  std::vector<int> results;
};

}  // namespace game::NetSender
