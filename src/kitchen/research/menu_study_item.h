// The card of one dish on the research screen: what its next star brings and costs, and the button for its present
// state. The card keeps no state: in each frame it reads the dish and the chosen stove.
#pragma once
#include "ui/blocks/lists/grid_item.h"

namespace game {

class JiaJu;
class Label;
class PellixButton;
class PellixButtonCurrency;
class Sprite;
class UIDovPlayer;
class UIProgressNormal;
struct DishBean;
struct DishUpgradeSequence;

struct MenuStudyItem_Data : GridItem_Data {
  Ref<DishBean> dishBean;
};

class MenuStudyItem : public GridItem {
 public:
  // ---- showing
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setMenuDef(const Ref<DishBean>& dish);
  void uiUpdate() override;
  void setStaffStar(int star);
  void setValue(const Ref<DishBean>& dish);
  void setButton(const Ref<DishBean>& dish);
  void updateMenuStatus();

  // ---- the chosen stove
  int getMakeMenuId() const;
  Ptr<JiaJu> getKitchenJiaju() const;
  bool couldUpgrade(int need) const;  // whether its cook is skilled enough

  // ---- taps
  void onEvent_but_Study(Node*);
  void onEvent_but_AddSpeed(Node*);
  void onEvent_but_Finish(Node*);
  void onEvent_but_LassOrMax(Node*);  // "lass" stands for lack
  void onEvent_Icon(Node* icon, bool isDown);

  Ptr<Label> label_Title, label_Remain, label_Count;
  Ptr<Node> timeObject, expObject, descObject;  // one of them is shown: countdown, experience, how it is unlocked
  Ptr<UIProgressNormal> timeProgress, expProgress;
  Ptr<Label> descLabel;
  Ptr<Node> objValue1, objValue2;  // the two materials
  Ptr<Label> label_Time, label_TempelCount, label_Exp, label_MaterialCount;
  Ptr<Label> label_Mat1, label_Mat2;
  Ptr<UIDovPlayer> paintNode_Mat1, paintNode_Mat2;
  Ptr<Node> studyObject;
  Ptr<Label> label_StudyPrice;  // the cooking skill that the research needs
  Ptr<Sprite> studybutbg;
  Ptr<PellixButton> expMaxLassObject, but_Finish;
  Ptr<PellixButtonCurrency> AddSpeedObject;
  Ptr<UIDovPlayer> paintNode;
  Array<Ptr<Sprite>> starList;
  Ptr<Node> obj_Shadow;
  Ref<DishBean> dishBean;

 private:
  Node* buttonFor(const DishBean& dish) const;
  void showMaterials();
  void hurry(int price);
  void collect(const Ref<DishUpgradeSequence>& job);

  int shownStar_ = 0;  // the star whose materials are shown
};

}  // namespace game
