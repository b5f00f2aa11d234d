// Pages of the gallery: pop-ups, reward cells and bars.
#pragma once
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/core/small_widgets.h"

namespace game {

// Has a button for each pop-up, named after it.
class PopUpPage : public Component {
 public:
  Ptr<Node> questions, notices, banners, celebrations;  // one card for each group of buttons
  Ptr<Node> signs;                                      // each of its children explains itself when it is pressed

  void onStart() override;

 private:
  void addQuestions();
  void addNotices();
  void addBanners();
  void addCelebrations();
  void explainSigns();
};

class RewardPage : public Component {
 public:
  Ptr<GridAdapter> everyType;
  Ptr<Node> qualities, modes;  // cells are laid out in them
  Ptr<ItemRewardItem> small;
  Ptr<RectIcon> square;

  void onStart() override;

 private:
  void addModes();
};

class BarPage : public Component {
 public:
  Ptr<UIProgressNormal> plain;
  Ptr<UIProgress> gaining, striped;
  Ptr<UIProgressPanel> clipped;
  Ptr<UIProgressBuff> area;
  Ptr<PercentDianGroup> marked;
  Ptr<laohuji> digits;
  Ptr<tiaowendian> dots;
  Ptr<skilliconquan> ring;
  Ptr<Node> skillIcon;

  void play();  // starts all bars anew

  void onStart() override;

 private:
  void coolSkill();
  int rounds_ = 0;
};

}  // namespace game
