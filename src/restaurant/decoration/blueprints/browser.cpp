#include "restaurant/decoration/blueprints/browser.h"

#include "api/blueprints.h"
#include "api/feedback.h"
#include "defs/rows/restaurant.h"
#include "device/sound_eventer.h"
#include "model/player/blocks/blueprints.h"
#include "restaurant/decoration/blueprints/blueprint_manager.h"
#include "restaurant/decoration/blueprints/thumbnails.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/ui_help.h"

namespace game {

using Layouts::pageSize;

BluePrintDialog* UIHelp::showBluePrintDialog() {
  BlueImgManager::readBlueImgData();
  return open<BluePrintDialog>("BluePrint/BluePrintDialog");
}

// ---- a public list

void ChannelBluePrint::switchSortTo(int order, callbackInt callInt) {
  if (std::exchange(orderType, order) == order) return;
  page = 0;
  bluePrints.clear();
  arrive_Page = endPage = unknown;
  callInt(Callback::SUCCESS);
}

void ChannelBluePrint::getPageContent(int requestPage, callbackBlueprints returnObj) {
  page = requestPage;
  if (endPage != unknown && requestPage > endPage) return UIHelp::showToast("没有更多内容了");
  tryRequest(requestPage, std::move(returnObj));
  tryRequest(page + 1, [](const BlueprintList&) {});
}

void ChannelBluePrint::tryRequest(int requestPage, callbackBlueprints returnObj) {
  if (requestPage <= arrive_Page && !bluePrints[requestPage].empty()) return returnObj(bluePrints[requestPage]);
  if (endPage != unknown && requestPage >= endPage) return;
  const auto take = [self = Ref(this), order = orderType, requestPage, returnObj](const BlueprintList& prints) {
    if (prints.isNull() || self->orderType != order) return;
    if (prints.size() < pageSize) self->endPage = std::max(requestPage - prints.empty(), 0);
    if (prints.empty()) return;
    self->setPageBluePrint(requestPage, prints);
    returnObj(prints);
  };
  BluePrintDialog::request_BluePrint(request_Type, orderType, requestPage, take);
}

void ChannelBluePrint::setPageBluePrint(int page, const BlueprintList& prints) {
  while (bluePrints.size() <= page) bluePrints.add({});
  bluePrints[page] = prints;
  arrive_Page = std::max(arrive_Page, page);
}

void BluePrintDialog::request_BluePrint(int request_Type, int orderType, int rest_Page, callbackBlueprints callObj) {
  NetSender::send_BluePrint_Pull(request_Type, orderType, rest_Page + 1, std::move(callObj));
}

// ---- opening and closing

void BluePrintDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(528, 378);
  channel_Rest = make<ChannelBluePrint>(PomBlueprint::BLUEPRINT_TYPE_CAFE, SORT_RATE);
  channel_Room = make<ChannelBluePrint>(PomBlueprint::BLUEPRINT_TYPE_STAFFROOM, SORT_RATE);
  addSortToggles();
  setToggle(SORT_RATE);
  addTabs();
}

void BluePrintDialog::addSortToggles() {
  for (const int order : {SORT_RATE, SORT_TIME}) {
    Node* choice = obj_Sort->child("ColorItem_Color" + std::to_string(order));
    toggles.add(choice->get<Toggle>());
    touch(choice).press.add(this, [this, order](Node*, bool down) {
      if (down) setToggle(order);
    });
    SoundEventer::add_But_ClickSound(choice);
  }
}

void BluePrintDialog::addTabs() {
  const TabList tabs = plainTabs(Lan::bluePrint);
  tabItem = TopTabItem::getTopTabPrefab(topTable.get());
  topTable->setGridItems(tabs, tabItem.get(), [this](int tab) { showTab(tab); }, PomBlueprint::FROM_CAFE);
}

void BluePrintDialog::onDestroy() {
  if (getInstance() == this) instance = nullptr;
  BlueImgManager::releaseTexs();
  BlueImgManager::saveBlueImgData();
}

// ---- tabs and pages

static int mostBlueprintSlots() { return BlueprintLimitDef::datas.last()->Limit; }
static int lastPageFor(int rows) { return std::max(rows - 1, 0) / pageSize; }
static int lastCollectedPage() { return lastPageFor(ownBlueprints().markIdList.size()); }

Ref<ChannelBluePrint> BluePrintDialog::channel() const {
  if (tabIndex == PomBlueprint::FROM_CAFE) return channel_Rest;
  return tabIndex == PomBlueprint::FROM_ROOM ? channel_Room : nullptr;
}

void BluePrintDialog::showTab(int tab) {
  tabIndex = tab;
  for (int i = 0; i < grids.size(); ++i) grids[i]->node->setActive(i == tab);
  obj_Sort->setActive(bool(channel()));
  if (channel()) toggles[channel()->orderType]->setValue(true);  // each list has its own order
  if (tab == PomBlueprint::FROM_MYPRINT) return showGrid_MyPrint(0);
  if (tab == PomBlueprint::FROM_MYCOLLECT) return showGrid_CollectPrint(0);
  obj_Null->setActive(false);  // hides "nothing here" until it is known whether there are rows
  showRows(tab, {});
  channel()->getPageInit(pageShower());
}

void BluePrintDialog::setToggle(int index) {
  if (channel()) channel()->switchSortTo(index, [this](int) { showTab(tabIndex); });
}

void BluePrintDialog::turnPage(int by) {
  BlueImgManager::releaseTexs();
  if (tabIndex == PomBlueprint::FROM_MYPRINT)
    showGrid_MyPrint(std::clamp(mineBluePrintPage + by, 0, lastPageFor(mostBlueprintSlots())));
  else if (tabIndex == PomBlueprint::FROM_MYCOLLECT)
    showGrid_CollectPrint(std::clamp(collectBluePrintPage + by, 0, lastCollectedPage()));
  else if (by > 0)
    channel()->getNextPage(pageShower());
  else
    channel()->getLastPage(pageShower());
}

void BluePrintDialog::onFrame() {
  DialogBehaviour::onFrame();
  const Ref<ChannelBluePrint> list = channel();
  const bool isMine = tabIndex == PomBlueprint::FROM_MYPRINT;
  int page = isMine ? mineBluePrintPage : collectBluePrintPage;
  int last = isMine ? lastPageFor(mostBlueprintSlots()) : lastCollectedPage();
  if (list) {
    page = list->page;
    last = list->endPage;
  }
  but_Left->setActive(page > 0);
  but_Right->setActive(last == ChannelBluePrint::unknown || page < last);
  Label_Page->node->setActive(!list);
  Label_Page->setText("·" + std::to_string(page + 1) + "·");
}

// ---- rows

static Ref<BluePrintItem_Data> entryShowing(const Ref<PomBlueprint>& blueprint, int from) {
  blueprint->setFrom(from);
  const auto entry = make<BluePrintItem_Data>();
  entry->bluePrint = blueprint;
  return entry;
}

static Ref<BluePrintItem_Data> entryFetching(int id, int from) {
  const auto entry = make<BluePrintItem_Data>();
  entry->isNeedRequest = true;
  entry->request_BluePrintId = id;
  entry->request_from = from;
  entry->request_state = PomBlueprint::state_Normal;
  return entry;
}

callbackBlueprints BluePrintDialog::pageShower() {
  return [self = Ptr(this), tab = tabIndex](const BlueprintList& prints) {
    if (!self || self->tabIndex != tab) return;
    List<Ref<BluePrintItem_Data>> entries;
    for (const Ref<PomBlueprint>& blueprint : prints) entries.add(entryShowing(blueprint, tab));
    self->showRows(tab, entries);
  };
}

void BluePrintDialog::showGrid_MyPrint(int page) {
  constexpr int mine = PomBlueprint::FROM_MYPRINT;
  const GameDataBlueprintBlock& own = ownBlueprints();
  const int first = page * pageSize, open = BlueprintLimitDef::getLimitCount(own.level);
  if (first >= mostBlueprintSlots()) return;
  mineBluePrintPage = page;
  List<Ref<BluePrintItem_Data>> entries;
  for (int slot = first; slot < std::min(first + pageSize, mostBlueprintSlots()); ++slot) {
    const bool isTaken = slot < own.mineIdList.size();
    entries.add(isTaken ? entryFetching(own.mineIdList[slot], mine) : entryShowing(make<PomBlueprint>(), mine));
    if (!isTaken)
      entries.last()->bluePrint->setState(slot < open ? PomBlueprint::state_Null : PomBlueprint::state_Lock);
  }
  showRows(mine, entries);
}

void BluePrintDialog::showGrid_CollectPrint(int page) {
  const List<int> ids = ownBlueprints().markIdList;
  collectBluePrintPage = page;
  List<Ref<BluePrintItem_Data>> entries;
  for (int i = page * pageSize; i < std::min((page + 1) * pageSize, ids.size()); ++i)
    entries.add(entryFetching(ids[i], PomBlueprint::FROM_MYCOLLECT));
  showRows(PomBlueprint::FROM_MYCOLLECT, entries);
}

void BluePrintDialog::showRows(int tab, const List<Ref<BluePrintItem_Data>>& entries) {
  Grid& grid = *grids[tab];
  PlatformTools::clearChildImmediate(grid.node.get(), true);
  for (const Ref<BluePrintItem_Data>& entry : entries) {
    Node* row = addChild(grid.node.get(), itemPrefab.get());
    row->name = "Item" + std::to_string(grid.node->childCount() - 1);
    row->setActive(true);
    row->get<BluePrintItem>()->showEntry(entry);
  }
  grid.layout();
  if (tab == tabIndex) obj_Null->setActive(entries.empty());
}

// Only refreshes the tab that is shown. Any other one shows its first page anew when it is chosen.
void BluePrintDialog::refreshMineBluePrint() {
  if (instance && instance->tabIndex == PomBlueprint::FROM_MYPRINT)
    instance->showGrid_MyPrint(instance->mineBluePrintPage);
}

void BluePrintDialog::refreshCollectBluePrint() {
  if (instance && instance->tabIndex == PomBlueprint::FROM_MYCOLLECT)
    instance->showGrid_CollectPrint(std::min(instance->collectBluePrintPage, lastCollectedPage()));
}

}  // namespace game
