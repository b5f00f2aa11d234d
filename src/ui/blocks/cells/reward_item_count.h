// "Tip/RewardItem_Count": the usual cell for rewards and costs. It shows an item in the frame of its quality, and a
// badge with the amount, with how many the player owns, or with both.
#pragma once
#include "api/callback.h"
#include "ui/blocks/cells/reward_cells.h"

namespace game {

struct PomActive;

struct RewardItem_Count_Data : GridItem_Data {
  Ref<RewardBean> bean;
  bool updateCount = false;
  bool isShowCount = true;
  callbackIntObj callIntObj;
  bool isShowCountAndRemain = false;
  Ref<PomActive> pomActive;  // its score is the amount of an item of `TYPE_SCORE`
  bool giftlianjiflag = false;
};

class RewardItem_Count : public GridItem {
 public:
  static constexpr int TYPE_ANYTHING = 999;  // no item, but a question mark

  // ---- contents of the cell
  void initItem(const Ref<GridItem_Data>& data) override;
  void setReward(const Ref<RewardBean>& item, callbackIntObj onTap);
  void setQuality(const Ref<RewardBean>& item);
  void setQualityFont();
  void updateCountLabel(int64_t count);
  void setShowCount(bool flag);
  void setGray(bool flag);

  // ---- selecting the cell
  void setOpenSelectMode();
  void setSelected(bool flag);
  bool isSelecteded() const { return isSelected; }

  // ---- what the player owns
  int64_t getSum(int type, int itemId) const;
  bool isEngroy() const;  // whether the player has enough

  // ---- touching the cell
  void setPress(bool flag) { pressflag = flag; }
  void setPress1(bool flag) { pressflag1 = flag; }
  void onEvent_Selected(Node* obj);
  void onEvent_Icon(Node* pressed, bool state);
  void givegift();

  void onCreate() override;
  void onShow() override;
  void onFrame() override;

  Ptr<Sprite> sprite_Count;  // the badge
  Ptr<Label> label_Count;
  List<Ptr<Sprite>> bgs;  // by quality
  Ptr<Sprite> showBg;
  Ptr<UIDovPlayer> paintNode;
  Ptr<Node> obj_Selected, obj_SeleFlag;
  Ref<RewardBean> bean;
  callbackIntObj callIntObj;  // called with `id` and `bean` at a tap, and for each repeated present
  int id = 0;
  Ref<RewardItem_Count_Data> temp;  // the cell's entry if it is in a list

  bool updateCount = false;           // whether the badge shows how many the player owns
  bool isShowCountAndRemain = false;  // whether it shows "owned/needed"
  bool isGray = false;
  bool isSelected = false;
  bool pressflag = true;    // whether pressing the cell shows a bubble ...
  bool pressflag1 = false;  // ... but only after a while, and not if the list is scrolled
  // "Lianji" (in a row): whether holding the cell down gives one present after the other.
  bool giftlianjiflag = false;

 private:
  void showIcon();
  void centreIcon();
  int64_t shownAmount();
  float listOffset() const;
  void awaitBubble();

  bool isBubbleDue_ = false;
  float untilBubble_ = 0;
  float offsetAtPress_ = 0;
  bool isHeld_ = false;
  float heldFor_ = 0, sinceRepeat_ = 0;
};

}  // namespace game
