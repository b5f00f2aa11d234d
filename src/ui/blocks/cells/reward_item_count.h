// "Tip/RewardItem_Count": the cell of rewards and costs everywhere. An item in the frame of its quality, and a badge
// with its amount, with what the player owns of it, or with both.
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
  Ref<PomActive> pomActive;  // whose score an item of `TYPE_SCORE` counts
  bool giftlianjiflag = false;
};

class RewardItem_Count : public GridItem {
 public:
  static constexpr int TYPE_ANYTHING = 999;  // no item: a question mark

  // ---- what it shows
  void initItem(const Ref<GridItem_Data>& data) override;
  void setReward(const Ref<RewardBean>& item, callbackIntObj onTap);
  void setQuality(const Ref<RewardBean>& item);
  void setQualityFont();
  void updateCountLabel(int64_t count);
  void setShowCount(bool flag);
  void setGray(bool flag);

  // ---- choosing
  void setOpenSelectMode();
  void setSelected(bool flag);
  bool isSelecteded() const { return isSelected; }

  // ---- what the player owns
  int64_t getSum(int type, int itemId) const;
  bool isEngroy() const;  // enough

  // ---- under the finger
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
  callbackIntObj callIntObj;  // gets `id` and `bean` at a tap, and at each repeat
  int id = 0;
  Ref<RewardItem_Count_Data> temp;  // its entry, in a list

  bool updateCount = false;           // the badge follows what the player owns
  bool isShowCountAndRemain = false;  // "owned/needed"
  bool isGray = false;
  bool isSelected = false;
  bool pressflag = true;        // a finger on it brings up the bubble ...
  bool pressflag1 = false;      // ... but only after a while, and not if the list moves meanwhile
  bool giftlianjiflag = false;  // "lianji", in a row: a resting finger gives one present after the other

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
