// The builders' yard: the seven buildings, what their next levels cost, and the one that is being worked on.
#pragma once
#include "defs/rows/family.h"
#include "family/family_parts.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/tip.h"

namespace game {

// Asks whether the work under way is to be finished at once, for funds.
Ref<TipPoolDat> offerToFinishBuilding();

struct FamilyBuildItem_Data : GridItem_Data {
  int buildType = 0;
};

class FamilyBuildItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void refreshInfo();
  void uiUpdate() override;

  void onEvent_Upgade(Node*);
  void onEvent_Upgade();  // once it is known that he may, and which workbench a kitchen gets
  void onEvent_AddSpeed(Node*);

  Ptr<UIDovPlayer> icon;
  Ptr<Label> label_Title, label_Time;
  Ptr<Node> obj_Time, label_MaxLevel;
  Array<Ptr<Node>> needs;  // funds and two materials
  Ptr<PellixButton> but_Upgrade;
  Ptr<PellixButtonCurrency> but_AddSpeed;

  Ref<FamilyBuildItem_Data> buildData;
  Ref<Fm_UpdateData> updateData;
  Ref<TipPoolDat> poolDat;
  int curLevel = 0, maxLevel = 12;
  int kitchenType = -1;

 private:
  void showCosts();
};

class FamilyBuildDialog : public DialogBehaviour {
 public:
  static inline Ptr<FamilyBuildDialog> instance;
  static FamilyBuildDialog* getInstance() { return instance.get(); }

  void init(bool isKeepPosition);
  void refresh();  // the rows stay: what he has opened over them goes on with one
  void showFamilyBuildItem(const Ref<FamilyBuildItem_Data>& data);

  void onCreate() override;
  void onFrame() override;

  Ptr<GridAdapter> grid;
  Ptr<Node> obj_Item, obj_StandBy, obj_Top;
  Ptr<UIDovPlayer> topPlayer;
  Ptr<Label> top_Title, top_Time, top_CurLv, top_NextLv, top_State;
  Ptr<UIProgressNormal> progress;

  List<Ref<FamilyBuildItem_Data>> datas;
  int buildType = -1;  // of the top area
  Ref<Fm_UpdateData> updateData;
};

// One line of the comparison: before, and after.
class FamilyBuildUpgradeProperty : public Component {
 public:
  void setText(const std::string& first, const std::string& second);

  Ptr<Label> label_Pro0, label_Pro1;
};

// Two levels side by side: as the question before an upgrade, and as the news after it.
class FamilyBuildUpgradeSuccess : public DialogBehaviour {
 public:
  static inline Ptr<FamilyBuildUpgradeSuccess> instance;
  static FamilyBuildUpgradeSuccess* getInstance() { return instance.get(); }

  void setInfo(int buildType, int lastLv, int nextLv, bool isNews, FamilyBuildItem* row);
  void onEvent_ClickContrim(Node* button);

  void onCreate() override;

  Ptr<Node> obj_Title;
  Ptr<Label> label_Title, label_Item0, label_Item1;
  Ptr<UIDovPlayer> catPlayer0, catPlayer1;
  Array<Ptr<FamilyBuildUpgradeProperty>> proObjs;

  bool isSuccessFinish = false;
  Ptr<FamilyBuildItem> item;

 private:
  // Kept here: the row goes on with what others do while he thinks it over.
  int buildType_ = 0, level_ = 0, kitchenType_ = -1;
  Ref<Fm_UpdateData> price_;
};

// For both dialogs.
void showBuildingIcon(const Ptr<UIDovPlayer>& icon, int buildType, int level, int size);

}  // namespace game
