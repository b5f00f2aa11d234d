// Cells that show an item: its picture in a frame whose colour shows its quality, with name and amount. The cell that
// also counts what the player owns is in reward_item_count.h.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/reward_bean.h"
#include "engine/text/label.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/scene/base_mono.h"

namespace game {

struct RewardItem_Data : GridItem_Data {
  Ref<RewardBean> bean;
};

// "Tip/RewardItem": the cell with the item's name below it.
class RewardItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setReward(const Ref<RewardBean>& item);
  void setQuality(const Ref<RewardBean>& item);
  void setLabelColor(Colour color);  // for scripts
  void onEvent_Icon(Node* pressed, bool state);

  void onCreate() override;

  Ptr<Label> titleLabel, countLabel;
  Ptr<UIDovPlayer> paintNode;
  List<Ptr<Node>> bgs;  // by quality
  Ref<RewardBean> bean;
};

// A small picture with "x3", for rows of tasks.
class ItemRewardItem : public Component {
 public:
  void setRewardBean(const Ref<RewardBean>& item);
  void onEvent_player_click(Node* pressed, bool state);

  void onCreate() override;
  void onStart() override;

  Ptr<Label> label_Count;
  Ptr<UIDovPlayer> player;
  Ref<RewardBean> bean;
};

// A picture on the sprite of the same node.
class RectIcon : public BaseMono {
 public:
  void init() override;
  void setRewardBean(const Ref<RewardBean>& item);

  Ptr<Sprite> bgSprite;
  Ptr<UIDovPlayer> iconPlayer;
  Ref<RewardBean> bean;
};

// ---- helpers for all cells that show items

inline constexpr int kQualities = 6;
inline constexpr int kStyleOfQuality[kQualities] = {30, 30, 29, 26, 28, 27};  // label style of the amount
Node* qualityFrame(const Node* cell, int quality);
void showItemIcon(const Ptr<UIDovPlayer>& icon, const RewardBean& item, int largest, int depth);
void fitAmountBadge(Sprite* badge, Label& amount, int margins, float y);  // the badge grows to the left; it may be null
void explainWhilePressed(const Ref<RewardBean>& item, Node* icon, bool down);
// Shows the icon of this currency and hides the other two.
void showCurrencySign(int currencyType, Node* coin, Node* crystal, Node* heart);

// Fills a list with one entry of the type `Entry` for each item.
template <class Entry>
void showRewardRow(GridAdapter& grid, const List<Ref<RewardBean>>& items, Node* cell) {
  const auto entries = entriesFor<Entry>(items, [](Entry& entry, const auto& item) { entry.bean = item; });
  refill(grid, entries, cell, GRID_TYPE_READLOAD);
}
void centreRow(GridAdapter& grid);  // for a list that is shorter than its window

}  // namespace game
