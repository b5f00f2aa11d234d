// The operators' messages to all players: a dialog with notices before the login, and a line of text that runs across
// the screen.
#pragma once
#include "engine/text/label.h"
#include "engine/touch/scroll_view.h"
#include "model/beans/server.h"
#include "protocol/pushes.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// The dialog with notices, "Cover/NoticeDialog".
class NoticeDialog : public DialogBehaviour {
 public:
  void setInfo(const List<Ref<NoticeBean>>& noticeBeans, callbackInt whenRead);
  Label* addUILabel(bool isTitle, TextAlign alignment);
  void adjustBoxCollider(Label* label);  // makes it larger than the text, so that the gap below can be dragged, too
  void closeDialog(Node* obj) override;
  void onCreate() override;

  Ptr<Label> label_Title;
  Ptr<ScrollView> scrollView;
  Ptr<Node> confirmObject;
  callbackInt callInt;

 private:
  // Returns the height of the text.
  int write(const std::string& text, TextAlign alignment, int top, bool isTitle = false);
};

// The running line, "Chat/ServerNotice". It exists only while there is something to show.
class ServerNotice : public Component {
 public:
  static constexpr int mostWaiting = 20;  // each takes about 15 seconds; if there are more, the oldest is dropped
  static inline Ptr<ServerNotice> instance;
  static inline Vec2 borderRect{-805, 805};  // x at which the text ends and starts its run

  static ServerNotice* getInstance();
  static void addNotice(const Ref<ServerBroadcastResponse>& msg) { getInstance()->addMessage(msg); }
  void addMessage(const Ref<ServerBroadcastResponse>& msg);
  void showNextItem();

  void onCreate() override;
  void onFrame() override;

  Ptr<Label> label_Tip;
  List<Ref<ServerBroadcastResponse>> broadCastList;
  bool isShow = false;
  int showLoop = 0, loopTimes = 0;  // how often the line should run, and how often it has
  int speed = 5;                    // units per frame

 private:
  void beginPass();
};

}  // namespace game
