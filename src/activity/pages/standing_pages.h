// The two pages that don't belong to an activity of the server. They read the player's own record.
#pragma once
#include "engine/draw/picture.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class UIEmojiLabel;
struct FortuneCatDefBean;
struct PomFortuneCatRec;

// The fortune cat. The player makes one offering after the other, and gets back more for each.
class Mode_CatCrystal : public DialogBehaviour {
 public:
  static Ref<FortuneCatDefBean> isOpening();  // the next offering; null if there is none

  void init();
  void uiUpdate() override;
  void onEvent_Roll(Node*);
  void onCreate() override;
  void onStart() override;
  void onDestroy() override;

  Ptr<Picture> tex_BG;
  Ptr<Label> label_Vip, label_getCrystal, label_remainTime;
  Ptr<UIEmojiLabel> label_hadCrystal, label_rollFont;
  Ptr<PellixButtonCurrency> but_Spend;
  std::string bgPath = "bg/FortuneCat.png";
  List<Ref<PomFortuneCatRec>> fortuneCatRecList;  // what other players have won
  int offIndex = 0;

 private:
  void showPrice(const FortuneCatDefBean& step);
  void showCrystals();
  void scrollWins();
};

// Rewards for watching advertisements.
class Mode_AD : public Component {
 public:
  void onEvent_Covert(Node*);
  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

  Ptr<Picture> tex_BG;
  Ptr<Label> label_time, label_leiji, label_Tip;  // "leiji" means so far
  Ptr<PellixButton> button;
};

}  // namespace game
