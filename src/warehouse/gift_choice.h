// Opens packages from which the player chooses one thing.
#pragma once
#include "defs/reading/cells.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class GiftChoice : public DialogBehaviour {
 public:
  Ptr<GridAdapter> gridAdapter;
  Ptr<Node> obj_Item;
  Ref<RewardBean> bean;  // the package
  callbackInt callInt;
  int selectId = -1;

 protected:
  template <class Entry>
  void offer(const Ref<RewardBean>& package, callbackInt done, std::function<void(int place)> tapped);
  void take(int packages);

 private:
  RewardList contents() const;
  void send(int packages);
};

class GiftOpen : public GiftChoice {
 public:
  void setGiftBean(const Ref<RewardBean>& package, callbackInt done, int packages);
  void setSelectIndex(int index);
  void onEvent_clickContrim(Node*);
  void onCreate() override;

  int sum = 1;
};

// For girls or their shards. Each has a card, and one package is opened at a time.
class GiftStaffPiece : public GiftChoice {
 public:
  void setGiftBean(const Ref<RewardBean>& package, callbackInt done);
  void onEvent_clickContrim(Node*) { take(1); }
  void onCreate() override;
};

struct GiftStaffPieceItem_Data : GridItem_Data {
  Ref<RewardBean> bean;
  callbackIntObj callIntObj;
};

class GiftStaffPieceItem : public GridItem {
 public:
  // Index: rarity ("pingzhi").
  static inline const Array<std::string> pingzhisprname = {"n", "n", "R", "SR", "SSR", "UR"};

  void setStaffPieceBean(const Ref<RewardBean>& reward);

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void onDestroy() override;

  Ptr<Label> label_Name;
  Ptr<Sprite> rareSprite;
  Ptr<Picture> tex_Role;
  Ref<GiftStaffPieceItem_Data> temp;
  std::string role;  // path of the girl's picture
};

}  // namespace game
