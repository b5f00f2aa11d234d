// A costume's card, "uis/costumecard", in all lists of a girl's room: shop, wardrobe and baskets ("lan").
#pragma once
#include "anim/paint_node.h"
#include "defs/rows/costumes.h"
#include "engine/text/label.h"
#include "model/beans/belongings/storage_furniture.h"
#include "ui/blocks/cells/drag_cards.h"

namespace game {

struct CrossDockItem1_Data : GridItem_Data {
  Ref<DressDefBean> dressDef;
  Ref<StorageCostumeSet> costumeBean;  // only in the wardrobe
  Ref<StaffBean> staffBean;
  int listType = 0;  // a `StaffBean::WEAR_...`
  CROSSTYPE crossType = TYPE_BUY;
  int num = 0;  // how many; only in a basket
};

class CrossDockItem1 : public CostumeCard {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setShopContent(const Ref<DressDefBean>& row, const Ref<StaffBean>& girl, int type, int count);
  void setStoreContent(const Ref<DressDefBean>& row, const Ref<StaffBean>& girl, const Ref<StorageCostumeSet>& copies,
                       int type);
  void updataUI(CROSSTYPE kind, int type);
  void updatestate();  // refreshes only the mark for what the girl wears

  void onEvent_button(Node* button);
  void onEvent_buttonTry(Node*);

  void onCreate() override;

  // ---- set by the template
  Ptr<Label> nameValue, numlabel;
  Ptr<Node> banzi;                         // "board", under the icon
  Ptr<Node> qiannode, zuanicon, qianicon;  // qian: money, zuan: crystal
  Ptr<Label> qianlabel;
  Ptr<Label> yongyoulabel;  // "owned"
  Ptr<Node> stanode;
  Ptr<Label> statelabel;
  Ptr<Node> buybut, delbut;
  Ptr<Node> shuxingnode0, shuxingnode1, shuxingnode2;  // "attributes": cooking, service, charm
  Ptr<Node> newnode;                                   // mark for a special offer

  Ptr<PaintNode> paintNode;
  Ref<StaffBean> staffBean;
  Ref<CrossDockItem1_Data> mydata;
  int num = 0;
  int listType = 0;

 private:
  void showInShop();
  void showInWardrobe();
  void showInBasket();
  void showPrice();
  void showOffers();
  void showAsWorn(bool worn);
  bool isOwned() const;
  bool isSelectedInShop() const;
};

}  // namespace game
