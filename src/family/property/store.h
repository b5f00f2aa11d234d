// The family's store of building materials. Those who may build may also sell them for funds.
#pragma once
#include "api/family.h"
#include "family/family_parts.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/count_dialog.h"

namespace game {

struct FamilyStoreItem_Data : GridItem_Data {
  Ref<PomFamilyStorageItem> storageItem;
};

class FamilyStoreItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void refreshInfo();
  void uiUpdate() override;
  void onEvent_buttonSell(Node*) { UIHelp::showFamilyStoreSellDialog(storageItem, {}); }
  void onEvent_Icon(Node* pressed, bool state);

  Ptr<Label> label_Title, label_Remain, label_Desc;
  Ptr<UIDovPlayer> paintNode;
  Ref<PomFamilyStorageItem> storageItem;
};

class FamilyStoreInteface : public DialogBehaviour {
 public:
  static inline Ptr<FamilyStoreInteface> instance;
  static FamilyStoreInteface* getInstance() { return instance.get(); }

  void initShop();  // adds its only tab
  void initStore(bool isKeepPosition);
  void uiUpdate() override;

  void onCreate() override;

  Ptr<IconTable> topTable;
  Ptr<Node> obj_Item;
  Ptr<GridAdapter> grid;
  Ptr<Label> label_Limit, label_Title;
};

class FamilyStoreSellDialog : public CountDialog {
 public:
  static inline Ptr<FamilyStoreSellDialog> instance;
  static FamilyStoreSellDialog* getInstance() { return instance.get(); }

  void setArticleBean(const Ref<PomFamilyStorageItem>& stack, callbackInt done);
  void refreshInfo() override;
  void onEvent_but_Confrim(Node* button) override;

  void onCreate() override;

  Ptr<Label> label_selectPrice;
  Ref<PomFamilyStorageItem> storageItem;
};

}  // namespace game
