// What the operators tell everybody: a sheet of notices before the login, and a line that runs across the screen.
#pragma once
#include "engine/text/label.h"
#include "engine/touch/scroll_view.h"
#include "model/beans/server.h"
#include "protocol/pushes.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// "Cover/NoticeDialog"
class NoticeDialog : public DialogBehaviour {
 public:
  void setInfo(const List<Ref<NoticeBean>>& noticeBeans, callbackInt whenRead);
  Label* addUILabel(bool isTitle, TextAlign alignment);
  void adjustBoxCollider(Label* label);  // so that it can be dragged by the gap below it, too
  void closeDialog(Node* obj) override;
  void onCreate() override;

  Ptr<Label> label_Title;
  Ptr<ScrollView> scrollView;
  Ptr<Node> confirmObject;
  callbackInt callInt;

 private:
  int write(const std::string& text, TextAlign alignment, int top, bool isTitle = false);  // gives its height
};

// "Chat/ServerNotice". It is there while it has something to say.
class ServerNotice : public Component {
 public:
  static constexpr int mostWaiting = 20;  // a line takes some fifteen seconds: beyond that the oldest give way
  static inline Ptr<ServerNotice> instance;
  static inline Vec2 borderRect{-805, 805};  // where the run ends and begins

  static ServerNotice* getInstance();
  static void addNotice(const Ref<ServerBroadcastResponse>& msg) { getInstance()->addMessage(msg); }
  void addMessage(const Ref<ServerBroadcastResponse>& msg);
  void showNextItem();

  void onCreate() override;
  void onFrame() override;

  Ptr<Label> label_Tip;
  List<Ref<ServerBroadcastResponse>> broadCastList;
  bool isShow = false;
  int showLoop = 0, loopTimes = 0;  // passes wanted and done
  int speed = 5;                    // a frame

 private:
  void beginPass();
};

}  // namespace game
