// The buttons for a tapped stack, and the two dialogs that ask how many pieces to move or to throw away. `type` is one
// of `GoodShelfInteface`'s. `setJiaju` ("set furniture") fills a dialog; all shop dialogs call it so.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/kitchen.h"
#include "model/beans/belongings/items.h"
#include "ui/blocks/buttons/count_stepper.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// The buttons over a tapped stack. There is at most one such group.
class GoodShelf_Handle : public DialogBehaviour {
 public:
  static GoodShelf_Handle* getInstance() { return instance.get(); }
  static void closeIfOpen();

  void setJiaju(int stackType, const Ref<StorageMaterial>& stack, const Ref<ItemDefBean>& def);
  void setJiaju(int stackType, const Ref<StorageDish>& stack, const Ref<MenuDefBean>& def);

  void onEvent_but_Move(Node*);
  void onEvent_but_Drop(Node*);
  void onEvent_but_SellMaterial(Node*);

  void onCreate() override;
  void closeDilaogEvent() override { instance = nullptr; }

  static inline Ptr<GoodShelf_Handle> instance;
  int type = 0;
  Ref<StorageMaterial> matBean;
  Ref<ItemDefBean> itemBean;
  Ref<StorageDish> dishBean;
  Ref<MenuDefBean> defBean;

 private:
  void showButtons(const std::string& group);
};

// Asks for a number of pieces. Its templates are variants of "Shelf/CountDialog".
class StackCountDialog : public DialogBehaviour {
 public:
  virtual void setSelectCount(int count);
  virtual void onEvent_but_Confrim(Node*) = 0;

  void onCreate() override;
  void onLateFrame() override;

  int selectCount = 0;
  Ptr<Label> label_Name, label_Remain;
  Ptr<UIDovPlayer> player;
  Ptr<CountStepper> stepper;
  Ptr<PellixButton> confirm;

 protected:
  void showStack(const Ref<PomItem>& stack, const std::string& name, int rarity);
  int remaining() const { return stack_ ? stack_->getSum() : 0; }  // falls while guests buy the dishes

 private:
  Ref<PomItem> stack_;
};

// Moves dishes between cabinets and store. It sells nothing, despite its name.
class GoodShelf_SellDialog : public StackCountDialog {
 public:
  static int canMoveMaxCount(int formType);  // how many dishes the other side has room for

  void setJiaju(int side, const Ref<StorageDish>& stack, const Ref<MenuDefBean>& dish);
  void setSelectCount(int count) override;
  void onLateFrame() override;
  void onEvent_but_Confrim(Node*) override;

  int formType = 0;  // the side that the dishes leave
  Ref<StorageDish> dishBean;
  Ref<MenuDefBean> def;
};

class GoodShelf_DropDialog : public StackCountDialog {
 public:
  void onCreate() override;
  void setJiaju(int stackType, const Ref<StorageDish>& stack, const Ref<MenuDefBean>& def);
  void setJiaju(int stackType, const Ref<StorageMaterial>& stack, const Ref<ItemDefBean>& def);
  void onEvent_but_Confrim(Node*) override;

  void onLateFrame() override;

  int type = 0;
  Ref<StorageDish> dishBean;
  Ref<MenuDefBean> dishDef;
  Ref<StorageMaterial> matBean;
  Ref<ItemDefBean> matDef;

 private:
  void drop() const;
};

}  // namespace game
