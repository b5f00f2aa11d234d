// The dialog of one stage: its conditions, its monsters and its rewards. If the player has all stars, it can be won
// without a battle.
#pragma once
#include "defs/rows/fight.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class StageEnterInterface : public DialogBehaviour {
 public:
  static inline Ptr<StageEnterInterface> instance;

  void setdata(const Ref<FightPointDefBean>& stage);

  void onEvent_Depart(Node*);
  void onEvent_QuickOnce(Node*) { winAtOnce(kuai1, 1); }
  void onEvent_QuickFiveTimes(Node*) { winAtOnce(kuai5, 5); }

  void onCreate() override;

  Ref<FightPointDefBean> fightPointDefBean;
  Ptr<PellixButton> kuai1, kuai5, chufabut;  // "kuai": quick; "chufa": to set out

  // ---- set by the template
  Ptr<Label> titlelabel, tiaojianlabel, zhanlilabel, jianglititlelabel;  // name, condition, power, kind of rewards
  List<Ptr<Sprite>> mubiaotiao;            // "mubiao": goal; a star with the text of its condition
  Ptr<Node> youxingmubiao, meixingmubiao;  // with stars, without
  List<Ptr<UIDovPlayer>> touxiangicon;     // "touxiang": head
  List<Ptr<RewardItem_Count>> rewards;
  List<Ptr<Node>> butgen;                                // holders of the three buttons above
  Ptr<Node> edukuang0, edukuang1, edukuang2, edukuang3;  // "kuang": frame; what the tutorial highlights

 private:
  void showGoals();
  void showFoes();
  void showRewards();
  void winAtOnce(const Ptr<PellixButton>& button, int count);
};

}  // namespace game
