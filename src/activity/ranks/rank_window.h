// The rankings of all players. There are four groups, each with tabs for this week, for all time, for friends, and for
// the weekly rewards.
#pragma once
#include "activity/ranks/ranked_row.h"
#include "defs/rows/shops.h"
#include "engine/scene/routine.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class UIDovPlayer;
struct RankListBean;
struct UserBean;
struct UserInfo;

// A reward for a place.
class RankReward : public Component {
 public:
  static void showAll(Node* parent, const RewardList& rewards);

  void setBean(const Ref<RewardBean>& bean);
  void onCreate() override;

  Ptr<UIDovPlayer> player;
  Ptr<Label> label_Count;
};

struct RankItem_Data : GridItem_Data {
  int listType = 0, subListType = 0;  // group and tab
  int rankid = 0;
  Ref<UserInfo> data;
};

// The row of a player. A tap visits that player.
class RankItem : public RankedRow {
 public:
  void setUserInfo(int group, int tab, int rank, const Ref<UserInfo>& player);
  void setUserInfoSelf(int group, int tab, int rank, const Ref<UserBean>& user);
  void initRewards(int group, int tab, int rank);
  void onEvent_Click(Node*);
  void initItem(const Ref<GridItem_Data>& data) override;
  void onCreate() override;

  Ptr<Node> Tran_flower, Tran_Rate, Tran_Social, Tran_Cafe, obj_Rewards;
  Ptr<Label> label_Flower, label_Rate_Up, label_Social, label_Cafe;
  Ref<UserInfo> data;  // null in the player's own row below the list
  int groundIndex = 0, typeIndex = 0;

 private:
  void showLine(int rank, int level, const std::string& name, int score);
};

struct RankItemReward_Data : GridItem_Data {
  int groundIndex = 0, typeIndex = 0;
  Ref<RankRewardBean> bean;
};

// The row with the rewards for a range of places.
class RankItemReward : public GridItem {
 public:
  void setUserInfo(int group, int tab, int id, int lowerLimit, int upperLimit, const RewardList& rewards);
  void initItem(const Ref<GridItem_Data>& data) override;
  void onCreate() override;

  Ptr<Label> label_UserName;
  Ptr<Node> obj_Rewards;
  int groundIndex = 0, typeIndex = 0;
};

class RankInteface : public DialogBehaviour {
 public:
  static inline Ptr<RankInteface> instance;
  // The ranking in which a row was last tapped; a visit goes on to the next players of this ranking.
  static inline int rankType = 0;
  static inline const Array<Array<int>> rankListType = {{1, 0, 2, 0}, {4, 3, 5, 3}, {7, 6, 8, 6}, {9, 11, 9}};
  static RankInteface* getInstance() { return instance.get(); }
  static RewardList getRankInTypeReward(int group, int tab, int rank);  // empty if there is none

  Routine setShowTabIndex(int index);  // index of the group
  void onToggle_IconEvent(int id);
  void onToggle_TopEvent(int id);
  void sendRankingRequest();
  void initList(int group, int tab, const Ref<RankListBean>& bean);
  void initListTip(int group, int tab);
  void onEvent_ButtonClose();  // for scripts

  void onCreate() override;
  void onStart() override;

  int groupIndex = 0, typeIndex = 0;
  Ptr<GridAdapter> goodGrid;
  Ptr<Node> iconTab, TopTab;
  Ptr<IconTable> iconTable, topTable;
  Ptr<IconGroup> iconGroup;
  Ptr<RankItem> userRank;
  Ptr<Node> userRankFont;  // shown instead of `userRank` below the weekly rewards
  Ptr<Label> userRankFontLabel;

 private:
  void fitToScreen();
};

}  // namespace game
