// A new level of the restaurant: first the celebration with its rewards, then the list of what it unlocked.
#pragma once
#include "engine/draw/picture.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/dialogs/dialog_pool.h"

namespace game {

class GridAdapter;
class PellixButton;

struct LevelUpPoolDat : BasePoolDat {
  List<Ref<RewardBean>> list;
  int lv = 0;

  void open() override;
};

// Pictures of two of the player's girls at the celebration. Girls on duty come first.
class GirlsOfTheHouse : public Component {
 public:
  void onCreate() override;

  List<Ptr<Picture>> places;  // set by the template
};

class LevelUpInteface : public DialogBehaviour {
 public:
  static inline Ptr<LevelUpInteface> instance;
  static LevelUpInteface* getInstance() { return instance.get(); }

  void setLevelPoolDat(const Ref<LevelUpPoolDat>& waiting);
  void showReward(const List<Ref<RewardBean>>& list, int lv);
  void startAnimation();
  void closeDialog(Node* obj) override;

  void onCreate() override;
  void onStart() override { startAnimation(); }

  Ptr<Node> obj_Reward;
  Ptr<Node> item;
  Ptr<GridAdapter> grid;
  Ptr<Label> label_Lv;
  Ptr<UIDovPlayer> playerRoll, playerStar, playerAnim;  // rays behind, stars in front, and the emblem
  Ref<LevelUpPoolDat> tipLoop;
  Ptr<PellixButton> button;

 private:
  void confirm();
  Routine holdEmblem();
};

struct ThingUnlockDialogLoopDat : BasePoolDat {
  int lv = 0;
  List<Ref<RewardBean>> temp;  // dishes, then furniture

  void open() override;
};

class ThingUnlockDialog : public DialogBehaviour {
 public:
  void setLevel(const Ref<ThingUnlockDialogLoopDat>& waiting);
  void initList(const List<Ref<RewardBean>>& rewards);
  void onEvent_clickItem(Node* clicked);
  // Doesn't call the base class, which would close the dialog, but leave it in the queue.
  void clickNullZone(Node* obj) override { onEvent_clickItem(obj); }

  void onCreate() override;

  Ptr<Label> label_Title;
  Ptr<GridAdapter> grid;
  Ptr<Node> obj_Item;
  Ref<ThingUnlockDialogLoopDat> dat;
};

struct ThingUnlockItem_Data : GridItem_Data {
  Ref<RewardBean> bean;
};

class ThingUnlockItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setBean(const Ref<RewardBean>& bean);

  Ptr<Label> label_Title, label_Type;
  Ptr<UIDovPlayer> player;
};

}  // namespace game
