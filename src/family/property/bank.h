// The bank. Once a day for each kind, a member donates coins, crystals or building materials, and gets medals for them.
#pragma once
#include "engine/touch/buttons.h"
#include "family/property/log_dialog.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_item_count.h"

namespace game {

// One kind of donation; `index` is a `Fm_ContributionBean::Kind`. gen: the "root" that holds something.
class FamilyBankEntry : public Component {
 public:
  void init(int i);
  void refresh();

  Ptr<Label> name;
  Ptr<Node> overzi;  // shown when today's donation is done
  Ptr<Node> icongen, butgen;
  Ptr<UIDovPlayer> paintNode;
  Ptr<PellixButton> normalUse;
  int index = 0;
};

class FamilyBankInteface : public FamilyLogDialog {
 public:
  static inline Ptr<FamilyBankInteface> instance;
  static inline int selectIndex = -1;  // the kind that was tapped last

  void refresh();
  static std::string getrewardsstr(const std::string& cost, const std::string& rewards);

  void onCreate() override;
  void uiUpdate() override;  // after midnight the player can donate again

  Array<Ptr<FamilyBankEntry>> entry;

 private:
  std::string actionText(const PomFamilyLog& entry, int) const override {
    return getrewardsstr(entry.costItems, entry.rewards);
  }
};

// Chooses how much money ("qian") to donate. juan: to donate; jia, jian: plus, minus; tishi: hint; xinxi: what it
// brings.
class FamilyBankQian : public DialogBehaviour {
 public:
  void OnChange();
  void refreshzi();  // updates the texts ("zi")

  void onCreate() override;

  Ptr<Node> butgen, icongen, juanjiabut, juanjianbut;
  Ptr<Label> titlelabel, juanlabel, tishilabel;
  Array<Ptr<Label>> xinxilabel;  // funds, activity, medals
  Array<Ptr<Node>> labelicon;
  Ptr<Slider> slider;
  Ptr<UIDovPlayer> paintNode;
  Ptr<PellixButton> normalUse;
  int selectCount = 0, minCount = 0, maxCount = 0, changstep = 1;

 private:
  void addStepButton(Node* button, int direction);
  void donate();

  int currency_ = 0;
};

// One bundle of a building material. younum: how many the player has.
class FamilyBankWuBlock : public Component {
 public:
  void init(int i, const std::string& numstrs);  // `numstrs` is "id_count"
  void refresh();

  Ptr<Label> titlelabel, younumlabel;
  Ptr<Node> stalabel, butgen;
  Ptr<RewardItem_Count> icon;
  Ptr<PellixButton> normalUse;
  int index = 0;
  Ref<RewardBean> t;
};

// Donates goods ("wu"): three bundles of one kind.
class FamilyBankWu : public DialogBehaviour {
 public:
  void onCreate() override;
  void onStart() override;

  Array<Ptr<FamilyBankWuBlock>> icon;
};

}  // namespace game
