// The feeding box in front of the restaurant. Friends put dried fish into it. The more fish it has, the better are the
// rewards when the player takes it away.
#pragma once
#include "activity/trees/tree_parts.h"
#include "defs/rows/shops.h"
#include "model/beans/belongings/wish.h"
#include "ui/blocks/cells/progress.h"

namespace game {

class UIDovPlayer;

// A reward and its chance.
class FishBoxItemPercent : public Component {
 public:
  // `lv` counts from 0.
  static void showLevel(const Array<Ptr<FishBoxItemPercent>>& cells, const CatBoxDefBean& box, int lv);
  static std::string asPercent(float chance);

  void setRewardBean(const Ref<RewardBean>& reward, float percent);
  void onCreate() override;

  Ptr<Label> label_Count;
  Ptr<UIDovPlayer> player;
  Ptr<UIProgressNormal> progress;
  Ref<RewardBean> bean;

 private:
  void showAmount(Sprite& badge, int quality);
};

class FishBoxInterface : public TreesDialog {
 public:
  void setlog(const List<Ref<PomCatBoxLog>>& loglist);
  static Ref<UserInfoBean> getfriendinfo(int friendid);

  void onEvent_Help();
  void onEvent_AutoRefish();
  void onEvent_Claim();

  void onCreate() override;
  void onStart() override;

  Ptr<PercentDianGroup> diangroup;
  Ptr<Label> nownumlabel, toplimitlabel, nowlvlabel;
  Ptr<Node> helpbut;
  Array<Ptr<FishBoxItemPercent>> items;
  Ptr<Node> rewardItem;  // template of a feeder's row
  Ptr<GridAdapter> grid;
  Ptr<Node> butgen;
  Ptr<PellixButton> but;
  Ptr<Node> obj_Ad, Checkmark;  // the box to tick for feeding friends back; its tick
  Ptr<Label> label_Ad;          // the player's fish in stock
  Ref<CatBoxDefBean> cbdb;

 private:
  void takeBoxAway();
  void showAutoRefish();
};

struct FishBoxTouItem_Data : FriendTouItem_Data {
  int64_t time = 0;
  bool beReturn = false;
};

class FishBoxTouItem : public FriendTouItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;

  Ptr<Label> timelabel;
  Ptr<Node> gou;  // "gou" means tick: this friend was fed back
};

// The dialog with the rewards of each level.
class FishBoxHelpInterface : public TreesDialog {
 public:
  void setIndex(int index);
  void onCreate() override {
    setShowAnim(true);
    addCloseButton(263, 306);
  }

  Ptr<Node> item, grid;
};

class FishBoxHelpItem : public Component {
 public:
  void setdata(const Ref<CatBoxDefBean>& row, int lv);

  Ptr<Label> title, yunumlabel;  // "yu" means fish
  Array<Ptr<FishBoxItemPercent>> items;
};

}  // namespace game
