// The two pages that belong to no activity, and read the player's own record.
#pragma once
#include "engine/draw/picture.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class UIEmojiLabel;
struct FortuneCatDefBean;
struct PomFortuneCatRec;

// The fortune cat: a ladder of offerings, each of which it pays back with more.
class Mode_CatCrystal : public DialogBehaviour {
 public:
  static Ref<FortuneCatDefBean> isOpening();  // the next step, or none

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
  List<Ref<PomFortuneCatRec>> fortuneCatRecList;  // what others have won
  int offIndex = 0;

 private:
  void showPrice(const FortuneCatDefBean& step);
  void showCrystals();
  void scrollWins();
};

// Advertisements that pay for being watched.
class Mode_AD : public Component {
 public:
  void onEvent_Covert(Node*);
  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

  Ptr<Picture> tex_BG;
  Ptr<Label> label_time, label_leiji, label_Tip;  // "leiji": so far
  Ptr<PellixButton> button;
};

}  // namespace game
