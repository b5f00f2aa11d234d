#include "shop/furniture/shop_lists.h"

#include "defs/numbers/pellix_static.h"
#include "player/user_bean.h"
#include "shop/furniture/furniture_rows.h"
#include "shop/furniture/goods_rows.h"
#include "ui/blocks/cells/theme_item.h"

namespace game::ShopLists {

static bool isListed(const FurnitureDefBean& design, int type) {
  if (!design.salesType) return false;
  if (type == Statics::TYPE_F_OUTWALL && UserBean::own()->furniture.getFurnitureSumShop(type, design.Id) > 0)
    return false;
  return design.isShow();
}

GridAdapter::Entries furniture(const FurnitureRows& designs, int type) {
  const FurnitureRows sorted = DefFaction::orderFurniture(designs);
  const FurnitureRows listed = rowsWith(sorted, [=](auto& design) { return isListed(design, type); });
  GridAdapter::Entries entries;
  for (const Ref<FurnitureDefBean>& design : listed) {
    const FurnitureRows group = rowsWith(listed, [&](auto& other) {
      return design->GroupId == -1 ? &other == design.get()
                                   : other.type == design->type && other.GroupId == design->GroupId;
    });
    if (group.first() != design) continue;
    const auto entry = FurnitureCards::entryFor(type);
    entry->id = sorted.indexOf(design);
    entry->bean = design;
    entry->combinBeans = Array<Ref<FurnitureDefBean>>(group.size());
    for (int i = 0; i < group.size(); ++i) entry->combinBeans[i] = group[i];
    entries.add(entry);
  }
  return entries;
}

GridAdapter::Entries themes() {
  GridAdapter::Entries entries;
  for (const auto& entry : ThemeItem_Data::ofShownThemes()) {
    entry->isShop = true;
    entries.add(entry);
  }
  return entries;
}

GridAdapter::Entries expansions(int width, int depth) {
  constexpr int stepsShown = 2;
  GridAdapter::Entries entries;
  if (width >= PellixStatic::MAX_RESTAURANT_TILE_SUMX && depth >= PellixStatic::MAX_RESTAURANT_TILE_SUMY)
    return entries;
  int steps = 0;
  for (const auto& size : Expand_Restaurant::datas) {
    if (!size->Open) continue;
    const int wider = size->AreaXTileSum - width, deeper = size->AreaYTileSum - depth;
    if ((wider == 0 && deeper > 0) || (wider > 0 && deeper == 0)) {
      if (++steps > stepsShown) break;
      width += wider;
      depth += deeper;
    }
    if (steps == 0) continue;
    const auto entry = make<Shop_Item_ExpandData>();
    entry->bean = size;
    entry->islastUnlock = steps > 1;
    entries.add(entry);
  }
  return entries;
}

GridAdapter::Entries props() {
  GridAdapter::Entries entries;
  for (const auto& potion : P_Article::datas_potion) {
    if (!potion->SalesType) continue;
    const auto entry = make<Shop_Item_PropsData>();
    entry->id = P_Article::datas.indexOf(potion);
    entry->bean = potion;
    entries.add(entry);
  }
  return entries;
}

}  // namespace game::ShopLists
