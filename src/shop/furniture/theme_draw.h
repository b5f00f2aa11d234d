// The capsule machine ("robot") of a theme's showroom: its prizes, their odds, and the draws.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/shops.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class FurnitureRobot : public DialogBehaviour {
 public:
  void initList(int theme);

  void onCreate() override;
  void uiUpdate() override;  // refreshes tickets and prices

  int themeType = 0;
  Ref<ThemePoolTypeBean> typeBean;
  BUTTON_CURRENCY buttonType = BUTTON_CURRENCY::COINS;
  Rows<ThemePoolCardBean> showDatas;  // the most popular first

  Ptr<PellixButtonCurrency> buttOne, buttTen;
  Ptr<Node> buttCard, but_TenCard;  // the same buttons for draws with tickets
  Ptr<Label> label_Price, label_TenPrice;
  Ptr<Label> label_1SaleDiscount, label_10SaleDiscount;
  Ptr<Node> gongshibut;
  Ptr<GridAdapter> gridAdapter;
  Ptr<Node> obj_Item;

 private:
  PellixButtonCurrency* addDrawButton(bool ten);
  void askToDraw(bool ten);
  int priceOf(bool ten) const;  // with a running sale taken off
  void draw(bool ten, bool withTickets);
  void listCards();
  void showSale();
};

struct FurnitureRobotItem_Data : GridItem_Data {
  Ref<ThemePoolCardBean> def;
};

class FurnitureRobotItem : public GridItem {
 public:
  void setBean(const Ref<ThemePoolCardBean>& card);

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;  // refreshes how many the player owns

  Ref<ThemePoolCardBean> def;
  Ptr<Label> label_Count;
  Ptr<UIDovPlayer> paintNode;
};

class GongShiDialog : public DialogBehaviour {
 public:
  void setText(const Rows<ThemePoolCardBean>& showDatas);
  void onCreate() override;

  Ptr<Label> jilulabel;  // "jilu" means record
};

}  // namespace game
