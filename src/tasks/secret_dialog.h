// The mystery ("secret") visitor: she wants goods for a reward, and rests between two orders.
#pragma once
#include "defs/rows/shops.h"
#include "tasks/goal_screens.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class SecretDialog : public DialogBehaviour {
 public:
  static void checkOrder();  // a new one has come: if she has left, the dialog closes

  void refreshAll();
  void refreshInfo();

  void onEvent_Adjust(Node*);  // he refuses
  void onEvent_Finish(Node*);
  void onEvent_Flush(Node*);  // he pays to end her rest

  void onCreate() override;
  void onStart() override;
  void uiUpdate() override;
  void onDestroy() override;

  static inline Ptr<SecretDialog> instance;
  std::string bg_Path = "NUI/secret";
  Array<std::string> infos;     // what she says while she rests
  bool isSendProtocal = false;  // her next order has been asked for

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

  Ref<MysticThreadDefBean> wish_;  // none while she rests
  int64_t askedAt_ = 0;
};

}  // namespace game
