#include "staff/screen/staff_list_dialog.h"

#include "device/sound_eventer.h"
#include "staff/cards/staff_thumb.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

void StaffListDialog::onCreate() {
  static constexpr int kOrders[] = {StaffListOrder::STAFF_ORDER_STAR_DESC, StaffListOrder::STAFF_ORDER_LEVEL_DESC,
                                    StaffListOrder::STAFF_ORDER_QUALITY_DESC};
  instance = this;
  addCloseButton(605, 394);
  const Node* container = node->child("ContentGroup/Container");
  grid_ = container->child<GridAdapter>("GridList/GridList");
  SoundEventer::add_But_ClickSound(container->child("ContentItem/StaffLimit/AddStaffLimit"));
  Node* side = container->child("ContentBG");
  card_ = PrefabLoader::add<StaffCard>(side, "UIPrefab/staffCard", -161, 76);
  card_->node->setActive(false);
  PellixButton::addButton(side, BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::select, -172, -300,
                          [this](Node* obj) { onEvent_Select(obj); });
  addTabs();
  popupList->initPopup(Lan::staffPopub);
  popupList->onPopupEvent.add(this, [this](int index) {
    if (index < std::ssize(kOrders)) filterOrder = kOrders[index];
    initList();
  });
}

void StaffListDialog::addTabs() {
  constexpr int kAwayTab = 3;
  TabList tabs = plainTabs(Lan::staffTab);
  while (tabs.size() > kAwayTab + 1) tabs.removeAt(tabs.size() - 1);
  const auto chosen = [this](int tab) {
    filterWorkType = tab == kAwayTab ? UserStaff::TYPE_OUTCAFE_WORK : UserStaff::TYPE_ALL;
    initList();
  };
  auto* strip = node->child<IconTable>("UpTabGroup/TopTable");
  strip->setGridItems(tabs, TopTabItem::getTopTabPrefab(strip), chosen, 0);
}

void StaffListDialog::initList() {
  GridAdapter::Entries entries;
  for (const Ref<StaffBean>& girl : StaffListOrder::getListFilter(filterOrder, filterWorkType, true)) {
    const auto entry = make<StaffThumb_Data>();
    entry->bean = girl;
    entry->showType = SHOW_TYPE_JOB;
    entry->callObj = [this, girl](const Ref<Record>&) {
      seleStaff = girl;
      card_->node->setActive(true);
      card_->setStaffBean(girl, 1);
    };
    entries.add(entry);
  }
  refill(*grid_, entries, PrefabLoader::getPrefab("Staff/StaffHeadCard"), GRID_TYPE_READLOAD);
}

void StaffListDialog::onEvent_Select(Node*) {
  const callbackObj chosen = callObj;
  const Ref<StaffBean> girl = seleStaff;
  UIHelp::removeNotification(this);
  if (chosen) chosen(girl);
}

}  // namespace game
