// Dialogs that ask how many pieces of an item to sell or to open.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/costumes.h"
#include "defs/rows/furniture.h"
#include "defs/rows/items.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/records.h"
#include "ui/blocks/dialogs/count_dialog.h"

namespace game {

class StoreSellDialog : public CountDialog {
 public:
  static inline Ptr<StoreSellDialog> instance;
  static StoreSellDialog* getInstance() { return instance.get(); }

  void setArticleBean(const Ref<StorageItem>& item, const Ref<P_ArticleBean>& article, const Ref<DressDefBean>& dress,
                      const Ref<RoomDefBean>& room, callbackInt done);
  void setFurnitureDefBean(const Ref<StorageFurnitureSet>& set, const Ref<FurnitureDefBean>& design, callbackInt done);
  void refreshInfo() override;
  void onEvent_but_Confrim(Node* button) override;

  void onCreate() override;

  Ptr<Label> label_selectPrice;
  Ref<StorageItem> propsBean;
  Ref<P_ArticleBean> propsDef;
  Ref<DressDefBean> dressDef;
  Ref<RoomDefBean> roomDef;
  Ref<StorageFurnitureSet> furnBean;
  Ref<FurnitureDefBean> furnDef;

 private:
  int priceOfOne() const;
  List<int64_t> chosenPieces() const;

  List<int64_t> spareUids_;  // the pieces that were spare when the window opened
};

// Asks how many packages to open. Their content is fixed or drawn.
class StoreUserDialog : public CountDialog {
 public:
  static inline Ptr<StoreUserDialog> instance;
  static StoreUserDialog* getInstance() { return instance.get(); }

  void setPackageOpen(const Ref<P_PackDefBean>& package, const Ref<StorageItem>& item, callbackInt done);
  void onEvent_but_Confrim(Node* button) override;
  void onCreate() override;

  Ref<P_PackDefBean> packBean;
  Ref<StorageItem> storeItem;
};

// Asks how many packages ("bao") to open whose content the player chooses.
class MutiBaoDialog : public CountDialog {
 public:
  void setData(const Ref<StorageItem>& packages, callbackInt done);
  void onEvent_but_open(Node* button);
  void onEvent_but_Confrim(Node* button) override { onEvent_but_open(button); }
  void onCreate() override;

  Ref<StorageItem> item;
};

}  // namespace game
