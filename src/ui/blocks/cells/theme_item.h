// "Friend/ThemeItem": the card of a furniture theme, in the shop, in the warehouse and among the friends.
#pragma once
#include "api/callback.h"
#include "defs/rows/shops.h"
#include "engine/text/label.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

struct ThemeItem_Data : GridItem_Data {
  Ref<ThemePoolTypeBean> def;
  bool isShop = false;
  bool isStore = false;
  std::function<void(GridItem* card)> callObj;  // called in the warehouse, instead of visiting the showroom

  static List<Ref<ThemeItem_Data>> ofShownThemes();  // sorted by `Sequence`
};

class ThemeItem : public GridItem {
 public:
  void refreshTheme();  // writes the title, with how many pieces the player owns
  void onEvent_ClickItem(Node*);

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;
  void onStart() override;

  Ref<ThemeItem_Data> temp;
  Ptr<Label> label_Title;

 private:
  void showPrice();
};

}  // namespace game
