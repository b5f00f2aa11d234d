// The mystery ("secret") visitor, who wants goods for a reward and rests between two orders.
#pragma once
#include "defs/rows/shops.h"
#include "tasks/goal_screens.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class SecretDialog : public DialogBehaviour {
 public:
  static void checkOrder();  // called when a reply has changed the order; closes the dialog if the visitor has left

  void refreshAll();
  void refreshInfo();

  void onEvent_Adjust(Node*);  // refuses the order
  void onEvent_Finish(Node*);
  void onEvent_Flush(Node*);  // ends the visitor's rest, for crystals

  void onCreate() override;
  void onStart() override;
  void uiUpdate() override;
  void onDestroy() override;

  static inline Ptr<SecretDialog> instance;
  std::string bg_Path = "NUI/secret";
  Array<std::string> infos;     // what the visitor says during the rest
  bool isSendProtocal = false;  // whether the next order was requested

  Ref<Texture> tex_Bg;
  Ptr<Label> label_Desc, label_Count0, label_Count1, label_CDTime, label_RemainTime;
  Ptr<Node> obj_Content;
  Ptr<RewardItem_Count> obj_Item0, obj_Reward0;
  Ptr<PellixButton> but_Adjust, but_Finish;
  Ptr<PellixButtonCurrency> but_Flush;

 private:
  void addButtons();
  void showOffer(int64_t left);
  void showRest(int64_t left);
  void askForNext();
  callbackInt thenRefresh();

  Ref<MysticThreadDefBean> wish_;  // null during the rest
  int64_t askedAt_ = 0;
};

}  // namespace game
