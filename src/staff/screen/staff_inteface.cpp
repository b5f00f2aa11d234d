#include "staff/screen/staff_inteface.h"

#include "api/staff.h"
#include "api/story.h"
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "engine/core/log.h"
#include "player/user_bean.h"
#include "restaurant/scene/cached_comfort.h"
#include "staff/cards/wide_list.h"
#include "text/lan.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

namespace {
constexpr int kTabFilters[] = {UserStaff::TYPE_ALL, UserStaff::TYPE_INCAFE_WORK, UserStaff::TYPE_STAFFROOM,
                               UserStaff::TYPE_OUTCAFE_WORK, UserStaff::TYPE_SUIPIAN};

struct OfferedOrder {
  int order;
  SHOW_TYPE view;
};
constexpr OfferedOrder kOfferedOrders[] = {{StaffListOrder::STAFF_ORDER_Rare_DESC, SHOW_TYPE_JOB},
                                           {StaffListOrder::STAFF_ORDER_Power_DESC, SHOW_TYPE_POWER},
                                           {StaffListOrder::STAFF_ORDER_Heart_DESC, SHOW_TYPE_HEART},
                                           {StaffListOrder::STAFF_ORDER_STAR_DESC, SHOW_TYPE_JOB},
                                           {StaffListOrder::STAFF_ORDER_QUALITY_DESC, SHOW_TYPE_JOB}};

constexpr const char* kGirlSide = "ContentGroup/Container/ContentBG";
}  // namespace

// ---- functions that other features call (see api/staff.h)

StaffInteface* UIHelp::showStaff() {
  Log::write(Log::normal, "打开店员房间");
  auto* screen = open<StaffInteface>(prefab_Staff);
  if (!screen) return nullptr;
  TutoriaInteface::object_StaffSetting = screen->node;
  Log::write(Log::normal, "打开店员房间结束");
  return screen;
}

void StaffScreen::showTab(int index) {
  StaffInteface* screen = UIHelp::showStaff();
  if (screen) start(screen, screen->setShowTabIndex(index));
}

void StaffScreen::setShowStaff(const Ref<StaffBean>& bean) {
  StaffInteface* screen = StaffInteface::getInstance();
  if (!screen) return;
  screen->initList();
  start(screen, screen->setShowStaff(bean));
}

void StaffScreen::removeStaffFormList(int64_t staffUid) {
  if (StaffInteface* screen = StaffInteface::getInstance()) screen->removeStaffFormList(staffUid);
}

void StaffScreen::changeWorkType(const Ref<StaffBean>& staff, int targetWorkType) {
  StaffInteface::changeWorkType(staff, targetWorkType);
}

void StaffScreen::refreshShowStaff() { StaffInteface::refreshShowStaff(); }

StaffList StaffScreen::listedGirls() {
  const StaffInteface* screen = StaffInteface::getInstance();
  return screen ? screen->listedGirls() : StaffList();
}

// ---- set-up

void StaffInteface::onCreate() {
  constexpr int kStoriesX = -386, kStoriesBelow = 539;
  instance = this;
  setFullState(true);
  setClickOutZoneClose(false);
  topTitle = TopTitle::addTopTitle(this, textOf(StaffText::title), [this](int) { leave(); });
  // Activated now, so that its parts are created before the first girl is shown.
  node->child("ContentGroup")->setActive(true);
  Node* side = node->child(kGirlSide);
  findList();
  adaptToScreen();
  prepareGirl(side);
  bindActions();
  staffBaseInfo = StaffStoryNode::addTo(node.get(), kStoriesX, int(side->position().y) - kStoriesBelow);
  addTabs();
}

void StaffInteface::findList() {
  topTable = node->child<IconTable>("ContentGroup/UpTabGroup/TopTable");
  iconGroup = node->child<IconGroup>("ContentGroup/UpTabGroup/TopIcon");
  const Node* container = node->child("ContentGroup/Container");
  staffGrid = container->child<GridAdapter>("GridList/GridList");
  // One row beyond each edge; the usual range would build 44 cards.
  staffGrid->buffRange = 2 * staffGrid->cellHeight;
  itemRect = container->child("GridList/Rect");
  itemStaff = PrefabLoader::getPrefab("Staff/StaffHeadCard");
  obj_StaffLimit = container->child("StaffLimit");
  label_StaffShow = obj_StaffLimit->child<Label>("Label");
  obj_CatCount = container->child("CatCount");
  label_CatCount = obj_CatCount->child<Label>("Label");

  // Borrowed girls can arrive after the screen has opened.
  staffGrid->refillOnChange([this] { initList(/*keepsPlace=*/true); }, UserBean::own()->girls.borrowedStaffList);

  popupList->initPopup(Lan::staffListPopub);
  popupList->setOptionIndex(getPopupIndex(filterOrder));
  popupList->onPopupEvent.add(this, [this](int index) {
    if (index >= 0 && index < std::ssize(kOfferedOrders)) filterOrder = kOfferedOrders[index].order;
    initList();
  });
  popupList1->initPopup(Lan::staffListPopub1);
  popupList1->setOptionIndex(filterOrder1);
  popupList1->onPopupEvent.add(this, [this](int index) {
    filterOrder1 = index;
    initList();
  });
}

void StaffInteface::adaptToScreen() {
  using enum AdaptiveType;
  AdaptiveUI::adjustAdapter(node->child("bg/bg_huawen"), TYPE_BG);
  if (AdaptiveScreen::isFixHeight()) {
    AdaptiveUI::adjustAdapter(node->child(kGirlSide), TYPE_LEFT_1z4);
    widenStaffList(node->child("ContentGroup"), staffGrid.get());
  }
  if (!AdaptiveScreen::isFixWidth()) return;
  for (const Ptr<Node>& part : {topTable->node, popupList->node, popupList1->node, obj_StaffLimit, obj_CatCount})
    AdaptiveUI::adjustAdapter(part.get(), TYPE_TOP);
  AdaptiveUI::adjustAdapter(node->child(kGirlSide), TYPE_TOP);
  AdaptiveUI::adjustAdapter(staffGrid->node->parent(), TYPE_PANELCLIP);
  AdaptiveUI::adjustAdapter(node->child("ContentGroup/Container/ContentItem"), TYPE_IMG_HEIGHT);
}

void StaffInteface::addTabs() {
  const TabList tabs = pictureTabs(Lan::staffTab, iconGroup.get(), {.offsetX = -7, .scale = 0.9f, .width = 140});
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  topTable->setGridItems(tabs, TopTab.get(), [this](int itemId) { onToggle_TopEvent(itemId); }, 0);
}

// ---- tabs and sort orders

void StaffInteface::onToggle_TopEvent(int itemId) {
  if (itemId >= 0 && itemId < std::ssize(kTabFilters)) filterWorkType = kTabFilters[itemId];
  initList();
}

Routine StaffInteface::setShowTabIndex(int index) {
  co_await frameDrawn();
  topTable->setShowItemIndex(index);
}

int StaffInteface::getPopupIndex(int order) {
  const OfferedOrder* found = std::ranges::find(kOfferedOrders, order, &OfferedOrder::order);
  return found == std::end(kOfferedOrders) ? 0 : int(found - kOfferedOrders);
}

SHOW_TYPE StaffInteface::showTypeOf(int order) {
  const OfferedOrder& offered = kOfferedOrders[getPopupIndex(order)];
  return offered.order == order ? offered.view : SHOW_TYPE_NONE;
}

// ---- pieces of girls

// Null if the girl or her pieces are missing in the tables.
static Ref<StaffDefBean> girlMadeOf(const StorageItem& piece) {
  const Ref<P_ChipBean> chip = piece.id < P_Chip::datas.size() ? P_Chip::datas[piece.id] : nullptr;
  return chip && chip->StaffID < StaffDef::datas.size() ? StaffDef::datas[chip->StaffID] : nullptr;
}

static bool makesAGirl(StorageItem& piece) { return piece.getSum() >= girlMadeOf(piece)->ComposePiece; }

// Sorts with exchangeSort() instead of a library function, because players know the order that it gives to equal
// pieces.
static void exchangePieces(ItemList& pieces, bool (*yields)(StorageItem& earlier, StorageItem& later)) {
  exchangeSort(pieces, [=](auto& later, auto& earlier) { return yields(*earlier, *later); });
}

// Pieces that are enough for a girl come first; then they are sorted by rarity.
static ItemList piecesInOrder() {
  ItemList pieces = rowsWith(UserBean::own()->getItems(Statics::TYPE_STAFF_PIECE),
                             [](StorageItem& piece) { return girlMadeOf(piece) && piece.getSum() > 0; });
  exchangePieces(pieces, [](StorageItem& a, StorageItem& b) { return !makesAGirl(a) && makesAGirl(b); });
  exchangePieces(pieces, [](StorageItem& a, StorageItem& b) {
    return makesAGirl(a) == makesAGirl(b) && girlMadeOf(a)->Rare < girlMadeOf(b)->Rare;
  });
  return pieces;
}

// ---- the list

Ref<StaffThumb_Data> StaffInteface::entryOf(const Ref<StaffBean>& girl) {
  const auto entry = make<StaffThumb_Data>();
  entry->bean = girl;
  entry->showType = showTypeOf(filterOrder);
  entry->isTipStarUpgrade = entry->marksNewStory = true;
  entry->callObj = [this, girl](const Ref<Record>&) { setShowStaff(girl, cardOf(girl)); };
  return entry;
}

Ref<StaffThumb_Data> StaffInteface::entryOf(const Ref<StorageItem>& piece) {
  const auto entry = make<StaffThumb_Data>();
  entry->pieceBean = piece;
  entry->callObj = [screen = Ptr(this), itself = entry.get()](const Ref<Record>&) {
    UIHelp::showStaffCombine(Ref<StaffThumb_Data>(itself), [screen](int) {
      if (screen) screen->initList();
    });
  };
  return entry;
}

void StaffInteface::initList(bool keepsPlace) {
  // Caches the effects of the furniture, which are needed for every girl in the staff room.
  const CachedComfort still;
  StaffList girls = StaffListOrder::getListFilter(filterOrder, filterWorkType, false);
  if (filterWorkType == UserStaff::TYPE_ALL && filterOrder1 != 0)
    girls =
        rowsWith(girls, [](auto& girl) { return girl.def->Rare == StaffRareDef::STAFF_RARE_UR + 1 - filterOrder1; });

  GridAdapter::Entries entries;
  for (const Ref<StaffBean>& girl : girls) entries.add(entryOf(girl));
  if (filterWorkType == UserStaff::TYPE_SUIPIAN)
    for (const Ref<StorageItem>& piece : piecesInOrder()) entries.add(entryOf(piece));
  refill(*staffGrid, entries, itemStaff, GRID_TYPE_READLOADPOOL, keepsPlace);
  if (keepsPlace && girls.contains(seleStaff)) return refreshShowStaff();

  selectFirst(girls);
  if (!girls.empty()) staffGrid->resetPosition();  // the list of pieces keeps its place, because it selects no girl
  updateStaffLimit();
}

// If the list is empty, the selected girl stays on the card. If nobody is selected, any girl is shown there, because
// the buttons beside the card need one.
void StaffInteface::selectFirst(const StaffList& listed) {
  itemRect->setActive(!listed.empty());
  const StaffList girls =
      listed.empty() && !seleStaff ? StaffListOrder::getListFilter(filterOrder, UserStaff::TYPE_ALL, false) : listed;
  if (!girls.empty()) setShowStaff(girls[0], cardOf(girls[0]));
}

StaffList StaffInteface::listedGirls() const {
  StaffList girls;
  for (const Ref<GridItem_Data>& entry : staffGrid->getDataList()) {
    const Ref<StaffThumb_Data> card = entry.as<StaffThumb_Data>();
    girls.add(card && !card->pieceBean ? card->bean : nullptr);
  }
  return girls;
}

Node* StaffInteface::cardOf(const Ref<StaffBean>& girl) const {
  const int slot = girl ? listedGirls().indexOf(girl) : -1;
  const Ptr<GridItem> row = slot < 0 ? nullptr : staffGrid->getTransList()[slot];
  return row ? row->node.get() : nullptr;
}

void StaffInteface::removeStaffFormList(int64_t bean_id) {
  StaffList girls = listedGirls();
  int slot = girls.size() - 1;
  while (slot >= 0 && !(girls[slot] && girls[slot]->getUid() == bean_id)) --slot;
  if (slot >= 0) {
    staffGrid->removeItem(Ref<GridItem_Data>(staffGrid->getDataList()[slot]));
    girls.removeAt(slot);
  }
  if (girls.empty()) {
    seleStaff = nullptr;  // she was the last in the list, and may have left the player
    return selectFirst(girls);
  }
  const Ref<StaffBean> neighbour = girls[std::clamp(slot, 0, girls.size() - 1)];
  if (Node* card = cardOf(neighbour)) setShowStaff(neighbour, card);
}

std::string StaffInteface::headCount() const {
  using S = UserStaff;
  const UserBean& player = *UserBean::own();
  const auto outOf = [&](const Array<int>& works, int limit) {
    return std::to_string(player.girls.getStaffSum(works)) + "/" + std::to_string(limit);
  };
  switch (filterWorkType) {
    case S::TYPE_ALL: return outOf({S::TYPE_ALL}, player.gameData->getMaxStaffSum());
    case S::TYPE_INCAFE_WORK:
      return outOf({S::TYPE_WAITER, S::TYPE_COOK, S::TYPE_PROMOTER}, player.gameData->getMaxWorkStaffSum());
    case S::TYPE_STAFFROOM: return outOf({S::TYPE_STAFFROOM}, player.gameData->getMaxRestStaffSum());
    default: return std::to_string(listedGirls().size());
  }
}

void StaffInteface::updateStaffLimit() {
  const bool upstairs = filterWorkType == UserStaff::TYPE_STAFFROOM;
  obj_StaffLimit->setActive(filterWorkType != UserStaff::TYPE_SUIPIAN);
  label_StaffShow->setText(headCount());
  obj_CatCount->setActive(upstairs || filterWorkType == UserStaff::TYPE_INCAFE_WORK);
  label_CatCount->setText(std::to_string(UserBean::own()->girls.getCatCount(upstairs)));
  kuobut->setActive(filterWorkType == UserStaff::TYPE_ALL);
  popupList1->node->setActive(filterWorkType == UserStaff::TYPE_ALL);
}

}  // namespace game
