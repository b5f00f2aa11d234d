// One place on a board of the shelf dialog, with a stack or without.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/kitchen.h"
#include "engine/text/label.h"
#include "model/beans/belongings/items.h"

namespace game {

// Picture, name and an amount that follows the player's stock.
class ShelfStackRow : public Component {
 public:
  virtual int count() const = 0;  // 0 for a free place
  virtual void onEvent_Click(Node*) = 0;

  void onCreate() override;
  void onFrame() override;

  Ptr<UIDovPlayer> player;
  Ptr<Label> label_Title, label_Count;
  Ptr<Node> obj_Up, obj_Down;  // arrows: into the cabinets; into the store

 protected:
  void showFreePlace();
  void showStack(const std::string& name, int rarity);
  virtual void findStack() = 0;  // looks the stack up anew, because replies replace the player's stacks

 private:
  void writeCount() { label_Count->setText("x" + std::to_string(count())); }
  int delay_ = 0;
};

class Item_ShelfMenu : public ShelfStackRow {
 public:
  void setDishBean(int side, const Ref<MenuDefBean>& dish, const Ref<StorageDish>& stack);
  void setStar(int star);
  int count() const override { return dishBean ? dishBean->getSum() : 0; }

  void onEvent_Click(Node*) override;
  void onEvent_Move(Node*);  // moves as many as the other side has room for

  int type = 0;  // side of the dialog
  Ref<MenuDefBean> def;
  Ref<StorageDish> dishBean;
  Array<Ptr<Node>> starObj;

 protected:
  void findStack() override;
};

class Item_MaterialShelf : public ShelfStackRow {
 public:
  void setMaterialBean(const Ref<ItemDefBean>& def, const Ref<StorageMaterial>& stack);
  int count() const override { return stoItem ? stoItem->getSum() : 0; }

  void onEvent_Click(Node*) override;

  Ref<ItemDefBean> itemDef;
  Ref<StorageMaterial> stoItem;

 protected:
  void findStack() override;
};

void showDishOnPlate(const Ptr<UIDovPlayer>& icon, const MenuDefBean& dish);
std::string largeCellFor(int rarity);  // name of the sprite

}  // namespace game
