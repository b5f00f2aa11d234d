// Cells of the training pages, for work and for fights: the girl in training, what the training costs, and what could
// be spent.
#pragma once
#include "anim/ui_dov_player.h"
#include "api/callback.h"
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "model/beans/belongings/items.h"
#include "model/girls/staff_bean.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

// The girl's head, e.g. "StaffTrain/HeadIcon".
class TrainStaffIcon : public Component {
 public:
  void setStaffBean(const Ref<StaffBean>& staff);
  void onCreate() override { player = node->child<UIDovPlayer>("IconPlayer"); }

  Ptr<UIDovPlayer> player;
};

// One material, with how many the player has and needs, e.g. "StaffTrain/Material". Hidden if there is no material.
class Train_MaterialItem : public GridItem {
 public:
  void setMaterial(const Ref<RewardBean>& material);
  bool isEnough() const;
  void setIsUpdate(bool flag) { isUpdate = flag; }
  void setJustShow(bool flag) { isJustShow = flag; }
  Label* getLabel() const { return label_Count.get(); }  // for scripts

  void onEvent_Icon(Node* obj, bool state);

  void initWidget() override;
  void uiUpdate() override;
  void onCreate() override { initWidget(); }

  Ptr<Label> label_Count;
  Ptr<UIDovPlayer> paintNode;
  Ref<RewardBean> reward;
  List<Ptr<Node>> bgs;      // by quality
  bool isUpdate = true;     // whether to count again in every frame
  bool isJustShow = false;  // whether to show only how many are needed

 private:
  void refreshInfo();
};

// Base of the cells for one item, or for one girl with her level, stars, quality and rarity. The template of a cell for
// items can omit the parts for girls.
class MaterialCell : public GridItem {
 public:
  Ptr<UIDovPlayer> player;
  List<Ptr<Node>> bgs;  // by quality
  Ptr<Sprite> staffbg, staffrare;
  Ptr<Label> label_Lv;
  Ptr<Node> item_Star;
  List<Ptr<Node>> itemstarsList;

 protected:
  void findCellParts();
  void showUnit(const Ref<PomItem>& unit, int64_t girlOfPicture, int depth);  // `unit`: null for an empty cell
  void showLevelOf(const StaffBean& girl);
  void showFrameOf(const StaffBean& girl);
  void showStarsOf(const StaffBean& girl);
};

struct ExpBookSelectorItem_Data : GridItem_Data {
  enum Type { common, girlForStar };  // girlForStar: a girl who may be spent on another girl's star

  callbackObj callObj;  // gets the `ExpBookChoice` of a tapped cell
  Ref<PomItem> item;    // one unit
  int type = common;
};

// A cell with one unit that can be ticked, e.g. "StaffTrain/Choice".
class ExpBookSelectorItem : public MaterialCell {
 public:
  static inline const Array<std::string> staffbgnames = {
      "dianyuan_bai",      "dianyuan_lv",       "dianyuan_lan",      "dianyuan_zi",       "dianyuan_huang",
      "dianyuan_color6_0", "dianyuan_color7_0", "dianyuan_color8_0", "dianyuan_color9_0", "dianyuan_color10_0"};

  void setCallBack(callbackObj call, const Ref<PomItem>& item);
  void setSelected(bool flag);

  void onEvent_clickItem(Node*);

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;

  Ptr<Node> obj_Select;
  bool isSelected = false;
  Ref<PomItem> bean;
  Ref<ExpBookSelectorItem_Data> temp;
  callbackObj callObj;
};

// Passes a cell to a callback, because callbacks take only records.
struct ExpBookChoice : Record {
  Ptr<ExpBookSelectorItem> row;
};

// The units that the player ticked in a selector, in the order of the ticks.
struct PickedMaterials : Record {
  List<Ref<PomItem>> items;
};

Ref<PomItem> unitOf(const PomItem& stack);
Ref<PomItem> unitOf(const StaffBean& girl);
List<Ref<PomItem>> unitsOf(const List<Ref<StorageItem>>& stacks);
List<Ref<PomItem>> unitsOfBooks(int type);                  // all books that the player has, the lowest id first
bool isSameUnit(const PomItem& one, const PomItem& other);  // whether both are from the same stack, or the same girl

}  // namespace game
