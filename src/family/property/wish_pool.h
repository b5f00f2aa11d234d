// The wish pool ("hope"): the player pays medals for a random gift. The price rises with each wish of the day.
#pragma once
#include "engine/touch/buttons.h"
#include "family/property/log_dialog.h"

namespace game {

class FamilyHopePoolInteface : public FamilyLogDialog {
 public:
  void refresh();
  void onEvent_button(Node* button);
  static std::string getrewardsstr(const std::string& rewards, int index);

  void onCreate() override;
  void uiUpdate() override;

  Ptr<Node> hopebut, helpbut;
  Ptr<Label> butlabel;
  Ptr<Picture> icon;
  int xunzhangnum = 0;  // price of the next wish in medals ("xunzhang")
  Ref<Fm_WishDefBean> wishdefbean;

 private:
  std::string actionText(const PomFamilyLog& entry, int index) const override {
    return getrewardsstr(entry.rewards, index);
  }
};

// Lists the possible gifts: rare ones, common ones, and those of the next level.
class FamilyHopeHelp : public DialogBehaviour {
 public:
  void refresh();

  void onCreate() override;
  void onStart() override;

  Ptr<Node> label, label1, label2;
  Ptr<Grid> grid, grid1, grid2;
  Ptr<Node> icon, butgen;

 private:
  float fill(Grid& cells, const RewardList& rewards) const;  // returns their height
};

}  // namespace game
