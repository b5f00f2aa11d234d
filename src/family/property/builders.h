// The builders' yard: the seven buildings, what their next levels cost, and the one that is being worked on.
#pragma once
#include "defs/rows/family.h"
#include "family/family_parts.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/tip.h"

namespace game {

// Asks whether to finish the upgrade that is under way at once, for funds.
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
  // Called after the player's right has been checked and, for the kitchen, the workbench's type has been chosen.
  void onEvent_Upgade();
  void onEvent_AddSpeed(Node*);

  Ptr<UIDovPlayer> icon;
  Ptr<Label> label_Title, label_Time;
  Ptr<Node> obj_Time, label_MaxLevel;
  Array<Ptr<Node>> needs;  // the costs: funds and two materials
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
  void refresh();  // keeps the rows, because an open dialog may use one of them
  void showFamilyBuildItem(const Ref<FamilyBuildItem_Data>& data);

  void onCreate() override;
  void onFrame() override;

  Ptr<GridAdapter> grid;
  Ptr<Node> obj_Item, obj_StandBy, obj_Top;
  Ptr<UIDovPlayer> topPlayer;
  Ptr<Label> top_Title, top_Time, top_CurLv, top_NextLv, top_State;
  Ptr<UIProgressNormal> progress;

  List<Ref<FamilyBuildItem_Data>> datas;
  int buildType = -1;  // the building in the top area
  Ref<Fm_UpdateData> updateData;
};

// One line of the comparison: the value before and after.
class FamilyBuildUpgradeProperty : public Component {
 public:
  void setText(const std::string& first, const std::string& second);

  Ptr<Label> label_Pro0, label_Pro1;
};

// Compares two levels of a building: as the question before an upgrade, and as the message after it.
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
  // Copied from the row, which can change while the player decides, when other members do something.
  int buildType_ = 0, level_ = 0, kitchenType_ = -1;
  Ref<Fm_UpdateData> price_;
};

// Used by both dialogs.
void showBuildingIcon(const Ptr<UIDovPlayer>& icon, int buildType, int level, int size);

}  // namespace game
