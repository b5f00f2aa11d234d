// The dialog after a battle. After a victory it shows stars and rewards, after a defeat what would make the team
// stronger.
#pragma once
#include "defs/rows/fight.h"
#include "staff/cards/staff_thumb.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class FightControl;
struct X12201Response;

// "Shengli": victory; "shibai": defeat.
class FightResultInterface : public DialogBehaviour {
 public:
  static inline Ptr<FightResultInterface> instance;

  // `result` is a `FightControl::Outcome`; only a victory has a reply.
  void setResult(FightControl* control, int result, const Ref<X12201Response>& reply);

  void onEvent_Data(Node*);
  void onEvent_Retry(Node* obj);
  void onEvent_Return(Node*);

  void onCreate() override;

  Ptr<FightControl> fc;
  Ref<FightPointDefBean> fightPointDefBean;
  List<Ptr<RewardItem_Count>> rewardslist;

  // ---- set by the template
  Ptr<Node> page;
  Ptr<Picture> titletex;
  Ptr<Node> youxingnode, wuxingnode;  // with stars, without
  List<Ptr<Sprite>> xingspr;
  List<Ptr<StaffThumb>> tx;
  Ptr<Node> mvpnode;
  Ptr<Node> shujubut, fanhuibutgen;  // "figures", "return"

  Ptr<Node> shenglinode, lizinode;  // "lizi": particles, and all that celebrates with them
  List<Ptr<Picture>> winners;       // the first stands in front
  Ptr<Label> bestName;
  Ptr<Label> shenglixing, shengliqian;  // experience, coins
  Ptr<Node> grid, icon;

  Ptr<Node> shibainode, shibaibutgen;
  Ptr<Label> shibaizhanli0, shibaizhanli1;  // the team's power, and the advised one
  List<Ptr<Node>> shibaishengjibut;         // "shengji": to train; index: tab of the training screen

 private:
  void showStars(bool isWon);
  void showTeam();
  void showRewards(const RewardList& rewards);
  void markBestGirl();
  void celebrate();

  Ptr<PellixButton> back_;
};

}  // namespace game
