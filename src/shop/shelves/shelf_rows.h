// One stack on a board of the shelf dialog.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/kitchen.h"
#include "engine/text/label.h"
#include "model/beans/items.h"

namespace game {

// Picture, name and an amount that follows the player's stock. The template names its widgets.
class ShelfStackRow : public Component {
 public:
  void onEvent_Click(Node*);
  void onFrame() override;

  Ptr<UIDovPlayer> player;
  Ptr<Label> label_Title, label_Count;

 protected:
  void showStack(const std::string& name, int rarity);
  virtual Ref<PomItem> findStack() const = 0;  // the model may replace its stacks
  virtual void showActions() = 0;

 private:
  void writeCount();
  int delay_ = 0;
};

class Item_ShelfMenu : public ShelfStackRow {
 public:
  void setDishBean(int side, const Ref<MenuDefBean>& def, const Ref<StorageDish>& stack);

  int type = 0;  // side of the dialog
  Ref<MenuDefBean> def;
  Ref<StorageDish> dishBean;

 protected:
  Ref<PomItem> findStack() const override;
  void showActions() override;
};

class Item_MaterialShelf : public ShelfStackRow {
 public:
  void setMaterialBean(const Ref<ItemDefBean>& def, const Ref<StorageMaterial>& stack);

  Ref<ItemDefBean> itemDef;
  Ref<StorageMaterial> stoItem;

 protected:
  Ref<PomItem> findStack() const override;
  void showActions() override;
};

}  // namespace game
