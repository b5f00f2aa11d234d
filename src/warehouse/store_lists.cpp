// What each tab of the warehouse lists.
#include "api/warehouse.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/unlock_levels.h"
#include "player/user_bean.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/cells/theme_item.h"
#include "warehouse/furniture_rows.h"
#include "warehouse/props_row.h"
#include "warehouse/store_screen.h"

namespace game {

using namespace Statics;

// The outer index is the icon and the inner one is the tab, so the order here has to match that of
// the icons and of their tab titles. A tab can hold several kinds, as the last one of the third
// group does.
std::vector<int> StoreInteface::kindsOn(int icon, int tab) {
  static const std::vector<std::vector<std::vector<int>>> kinds = {
      {{TYPE_KITCHEN}, {TYPE_CONTAINER}, {TYPE_TABLE}, {TYPE_CHAIR}, {TYPE_SHELF}},
      {{TYPE_F_SECONDFLOOR}},
      {{TYPE_FLOOR},
       {TYPE_WALL},
       {TYPE_WALLDECO},
       {TYPE_DECO},
       {TYPE_F_OUTWALL},
       {TYPE_F_RAIL},
       {TYPE_F_CARPET},
       {TYPE_FUNCTION, TYPE_MONTHCARD}},
      {{TYPE_VENDING}}};
  // The casts turn a negative index into a huge one, so one comparison rejects both ends. Callers
  // rely on the empty result: refreshIconTip() asks for eight tabs of each icon, however many
  // there are.
  const bool exists = size_t(icon) < kinds.size() && size_t(tab) < kinds[size_t(icon)].size();
  return exists ? kinds[size_t(icon)][size_t(tab)] : std::vector<int>();
}

// Items and themes are handled first, because their lists don't come from the table in kindsOn().
// What remains is furniture chosen by icon and tab, without regard to a theme.
GridAdapter::Entries StoreInteface::entriesOf(int tab) {
  if (type == props) return itemsOf(tab);
  if (type != themes) return furnitureOf(kindsOn(type, tab), false);
  if (tab == 0) return themeCards();
  // furnitureOf() reads showThemeBean->Id when its second argument is true, so without a chosen
  // theme it must not be called that way.
  if (!showThemeBean) return {};
  return furnitureOf({TYPE_KITCHEN, TYPE_CONTAINER, TYPE_TABLE, TYPE_SHELF, TYPE_F_SECONDFLOOR, TYPE_FLOOR, TYPE_WALL,
                      TYPE_WALLDECO, TYPE_DECO, TYPE_F_OUTWALL, TYPE_F_RAIL, TYPE_F_CARPET, TYPE_VENDING, TYPE_CHAIR},
                     true);
}

// ---- furniture

bool StoreInteface::isInWarehouse(const StorageFurnitureSet& set) {
  if (set.type == TYPE_VENDING && set.id == 0) return false;  // this machine comes with the restaurant
  // Below this level the sets of this type stay out of the lists, the dots and isFilled() alike,
  // since all of them ask this method.
  if (set.type == TYPE_FUNCTION && UserBean::own()->getRestaurantLevel() < PellixStatic::LOCK_LV_WISHTREE) return false;
  return set.getAvailableSum() > 0;
}

// Goes through the kinds in the given order, so the cards are grouped by kind. A set whose id has
// no row in the furniture table gets no card.
GridAdapter::Entries StoreInteface::furnitureOf(const std::vector<int>& kinds, bool ofChosenTheme) const {
  GridAdapter::Entries entries;
  for (const int kind : kinds)
    for (const Ref<StorageFurnitureSet>& set : UserBean::own()->furniture.getFurnitureSetList(kind)) {
      const Ref<FurnitureDefBean> design = GameData::getFurnitureDef(kind, set->id);
      // The order of the tests matters: `design` may be null, and showThemeBean may be read only
      // for the list of a theme.
      if (design && isInWarehouse(*set) && (!ofChosenTheme || design->zhutiid == showThemeBean->Id))
        entries.add(entryFor(set, ofChosenTheme));
    }
  return entries;
}

Ref<GridItem_Data> StoreInteface::entryFor(const Ref<StorageFurnitureSet>& set, bool ofChosenTheme) const {
  const auto entry = make<StoreItem_Data>();
  entry->bean = set;
  entry->listFurnBeann = GameData::getFurnitureDefList(set->type);
  entry->obj_prefab = storeItem;
  if (set->type == TYPE_VENDING) entry->obj_prefab = item_TakeOut;
  if (set->type == TYPE_F_SECONDFLOOR) entry->obj_prefab = item_SecondEquip;
  // Among the furniture of a theme, a container gets the common card; only in its own tab does it
  // get the card for shelves.
  if (set->type == TYPE_CONTAINER && !ofChosenTheme) entry->obj_prefab = item_Shelf;
  return entry;
}

// ---- themes

GridAdapter::Entries StoreInteface::themeCards() {
  GridAdapter::Entries entries;
  for (const Ref<ThemeItem_Data>& entry : ThemeItem_Data::ofShownThemes()) {
    // The first shown theme becomes the chosen one if there is none yet. Later entries find it set
    // and leave it, so a player's earlier choice survives a reload of the cards.
    if (!showThemeBean) chooseTheme(entry->def);
    entry->isStore = true;
    entry->obj_prefab = themeItem;
    entry->callObj = [this, theme = entry->def](GridItem*) {
      chooseTheme(theme);
      // With the themes icon already open, setTypeItemID() keeps the tab strip and just moves to
      // tab 1, which now lists the furniture of this theme.
      start(this, setTypeItemID(themes, 1));
    };
    entries.add(entry);
  }
  return entries;
}

void StoreInteface::chooseTheme(const Ref<ThemePoolTypeBean>& theme) {
  showThemeBean = theme;
  // Needs the tab strip of the themes to be in place: under another icon, index 1 would rename a
  // tab that has nothing to do with themes.
  topTable->GetChildList()[1]->node->get<TopTabItem>()->setTitle(theme->Name);
}

// ---- items

static ItemList storedOn(int tab) {
  constexpr int placeOfFights = 6;
  static const std::map<int, std::vector<int>> types = {
      {StoreInteface::cans, {TYPE_POTION}},
      {StoreInteface::books, {TYPE_EXP_BOOK}},
      {StoreInteface::packages,
       {TYPE_GAME_PACKAGE, TYPE_STAFF_ROOM_ITEM, TYPE_DRESS, TYPE_HEADWEAR, TYPE_FACEWEAR, TYPE_VEHICLE}},
      {StoreInteface::materials, {TYPE_BUILDMATERIAL}},
      {StoreInteface::fights, {TYPE_FIGHT}}};
  const UserBean& player = *UserBean::own();
  if (tab == StoreInteface::others)
    return player.getStorageExpteItem(
        {TYPE_POTION, TYPE_EXP_BOOK, TYPE_GAME_PACKAGE, TYPE_STAFF_PIECE, TYPE_BUILDMATERIAL, TYPE_EXP_BOOK_FIGHT,
         TYPE_DRESS, TYPE_HEADWEAR, TYPE_FACEWEAR, TYPE_STAFF_ROOM_ITEM, TYPE_VEHICLE, TYPE_FAMILY_MEDAL},
        placeOfFights);
  ItemList items;
  // at() throws for a missing key, so the check comes first; a tab without a row in the map gives
  // an empty list.
  if (types.contains(tab))
    for (const int type : types.at(tab)) items.addAll(player.getItems(type));
  // The other tabs keep the order in which their types are listed above, so packages come before
  // dresses.
  if (tab == StoreInteface::cans) exchangeSort(items, [](auto& one, auto& other) { return one->id < other->id; });
  return items;
}

GridAdapter::Entries StoreInteface::itemsOf(int tab) const {
  GridAdapter::Entries entries;
  for (const Ref<StorageItem>& item : storedOn(tab)) {
    // isFilled() makes the same test on the count. If they differed, a tab could be announced as
    // filled and then show no cards.
    if (item->getSum() <= 0) continue;
    entries.add(StorePropsItem_Data::of(item));
    entries.last()->obj_prefab = storePropsItem;
  }
  return entries;
}

// ---- which lists aren't empty

bool StoreInteface::isFilled(int icon, int tab) {
  // For furniture, an icon or tab outside the table has no kinds, and any_of() over nothing is
  // false, so it counts as empty.
  if (icon == props) return anyWith(storedOn(tab), [](auto& item) { return item.getSum() > 0; });
  return std::ranges::any_of(kindsOn(icon, tab), [](int kind) {
    return anyWith(UserBean::own()->furniture.getFurnitureSetList(kind), [](auto& set) { return isInWarehouse(set); });
  });
}

// Needs no open screen, as it reads the player's belongings. Whatever else that tab lists counts
// too: a single dress is enough for true.
bool Warehouse::hasPackages() { return StoreInteface::isFilled(StoreInteface::props, StoreInteface::packages); }

}  // namespace game
