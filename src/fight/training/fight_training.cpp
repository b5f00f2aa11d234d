/*
 * Holds one girl and three pages for training her, of which the chosen tab shows one. Choosing a
 * tab redraws her cards and then hands her to that page; moving to another girl keeps the tab and
 * does the same for her. After a successful training the pages call showTrainedGirl, which redraws
 * this screen and the list behind it. Tab ids double as indexes into the pages, the tab table and
 * the icons, so these must stay in the same order.
 */
#include "fight/training/fight_training.h"

#include "api/fight.h"
#include "api/staff.h"
#include "api/story.h"
#include "common/installation.h"
#include "engine/touch/touch.h"
#include "fight/training/fight_level_page.h"
#include "fight/training/fight_skill_page.h"
#include "fight/training/fight_staff.h"
#include "fight/training/weapon_page.h"
#include "model/beans/lists.h"
#include "staff/cards/card_parts.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_help.h"

namespace game {

FightStaffTrainInterface* UIHelp::showFightStaffTrain(const Ref<StaffBean>& bean, int typeId) {
  auto* screen = open<FightStaffTrainInterface>("FightStaff/FightStaffTrain");
  if (!screen) return nullptr;
  // The girl is set before the wanted tab is shown, because onEvent_Tab does nothing as long as
  // there is none.
  screen->setTrainStaffBean(bean);
  screen->showTabView(typeId);
  return screen;
}

// ---- set-up

void FightStaffTrainInterface::onCreate() {
  instance = this;
  setFullState(true);
  setClickOutZoneClose(false);
  TopTitle::addTopTitle(this, textOf(TrainText::title), [this](int) { leave(); });
  findParts();
  staffShow = PrefabLoader::add<FightStaffShow>(Staff_Info.get(), "FightStaff/FightStaffShow", 190, 15);
  staffBaseInfo = StaffStoryNode::addAcross(node.get());
  touch(obj_ArrowLeft.get()).click.add(this, &FightStaffTrainInterface::onEvent_ArrowLeft);
  touch(obj_ArrowRight.get()).click.add(this, &FightStaffTrainInterface::onEvent_ArrowRight);
  // Comes after findParts, which finds the table and the icons that the tabs need.
  initTrain();
  Story::loadlua("tut_ExpBook.lua");
}

void FightStaffTrainInterface::findParts() {
  const Node* container = node->child("ContentGroup/Container");
  topTable = node->child<IconTable>("ContentGroup/TopTable");
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  iconGroup = node->child<IconGroup>("TopIcon");
  Staff_Info = container->child("Staff_Info");
  staffAttr = Staff_Info->child<FightStaffAttrCard>("StaffValue");
  obj_ArrowLeft = node->child("ArriwPanel/ArrowLeft");
  obj_ArrowRight = node->child("ArriwPanel/ArrowRight");
  train_lv = container->child<FightStaffTrain0>("Train_0LevelUp");
  train_weapon = container->child<FightStaffTrain2>("Train_1QualityUp");
  train_skill = container->child<FightStaffTrain1>("Train_4SkillUp");
  // A page's place here is its tab id, whatever number its node's name has: "Train_4SkillUp" is
  // third and so has index 2.
  groupList = {train_lv->node, train_weapon->node, train_skill->node};
}

void FightStaffTrainInterface::initTrain() {
  List<Ref<IconBaseItem_Data>> tabs;
  for (const std::string& title : Lan::staffTrainTabfight) {
    const auto tab = make<TopTabItem_Data>();
    // The size before adding is the next free id, so the tabs get 0, 1, 2 and so on, and each
    // takes the icon with its own id.
    tab->itemId = tabs.size();
    tab->itemTitle = title;
    tab->isNoIcon = PellixStatic::isSarftVerstion;
    tab->icon = tab->isNoIcon ? nullptr : iconGroup->mSprite[tab->itemId];
    tab->offsetX = -8;
    tab->width = 192;
    tabs.add(tab);
  }
  const auto choose = [this](int id) { onEvent_Tab(id); };
  topTable->clear();
  topTable->setGridItems(tabs, TopTab.get(), choose, Train_TYPE_LevelUp);
}

void FightStaffTrainInterface::leave() {
  // Keeps the girl beyond the removal of this screen, so that the list can then show the one
  // reached with the arrows, not the one it opened with.
  const Ref<StaffBean> shown = staffBean;
  UIHelp::removeNotification(this);
  StaffScreen::setShowStaff(shown);
}

// ---- the girl and her pages

void FightStaffTrainInterface::setTrainStaffBean(const Ref<StaffBean>& staff) {
  // A late reply about the previous girl must not open a window over this girl's page.
  if (staffBean && staff != staffBean) RequestOrigin::makeAllStale();
  // Must precede showTabView and uiUpdate, which work with the member.
  staffBean = staff;
  if (staffBaseInfo) staffBaseInfo->setInfo(staff);
  for (const Ptr<IconBaseItem>& tab : topTable->GetChildList()) tab->node->setActive(true);
  showTabView(itemId);
  uiUpdate();
}

// Hides the frame around the skill first and shows it again just for the skill tab, where it
// begins with the first skill.
void FightStaffTrainInterface::showTabView(int index) {
  staffAttr->setskillrect(false);
  topTable->setShowItemIndex(index);
  if (index == Train_TYPE_Skill) staffAttr->setskillrect(true);
}

void FightStaffTrainInterface::onEvent_Tab(int id) {
  if (!staffBean) return;
  itemId = id;
  showContentView(id);
  refreshskillicon();
  // Clears the old preview before the page gets the girl. The level page draws its own from books
  // still in its slots, and clearing later would wipe that out.
  staffShow->setExpBuff(0);
  staffAttr->setskillrect(false);
  if (id < 0 || id >= groupList.size()) return;
  groupList[id]->get<TrainPage>()->setStaffBean(staffBean);
  if (id == Train_TYPE_Skill) staffAttr->setskillrect(true);
  setjiantouvisible(true);
}

void FightStaffTrainInterface::showContentView(int index) { showOnly(groupList, index); }

void FightStaffTrainInterface::refreshskillicon() {
  staffAttr->setStaffBean(staffBean);
  staffShow->setStaffBean(staffBean, 1);
}

// Static because an answer can arrive after this screen has closed; the list screen is then still
// updated. If this one is open, the page of the current tab gets the girl again and so reads her
// new values.
void FightStaffTrainInterface::showTrainedGirl() {
  if (FightStaffInterface* list = FightStaffInterface::getInstance()) list->refreshskillicon();
  if (!instance) return;
  instance->refreshskillicon();
  instance->groupList[instance->itemId]->get<TrainPage>()->setStaffBean(Ref<StaffBean>(instance->staffBean));
}

void FightStaffTrainInterface::uiUpdate() {
  const auto mark = [this](int id, bool could) {
    // The tab id is used as the index of the tab's cell in the table.
    topTable->GetChildList()[id]->node->get<TopTabItem>()->setUpgradeTip(could);
  };
  mark(Train_TYPE_Weapon, FightStaffTrain2::couldUpgrade(staffBean));
  mark(Train_TYPE_Skill, FightStaffTrain1::couldUpgrade(staffBean));
}

// ---- the other girls

void FightStaffTrainInterface::setjiantouvisible(bool shown) {
  obj_ArrowLeft->setActive(shown);
  obj_ArrowRight->setActive(shown);
}

// Goes through the girls by stars, highest first, whatever tab or order the list screen has, so
// the next girl here needn't be the next one there.
Ref<StaffBean> FightStaffTrainInterface::getPickStaffBean(bool next) const {
  const auto all = make<StaffPickList>();
  all->addType(UserStaff::TYPE_ALL);
  const auto girls = StaffListOrder::orderStaffList(all->getStaffList(), StaffListOrder::STAFF_ORDER_STAR_DESC, false);
  return neighbourOf(*staffBean, girls, next);
}

void FightStaffTrainInterface::browse(bool next) {
  // If there is no neighbour, the present girl simply stays. Otherwise the open tab is kept for
  // the new one.
  if (const Ref<StaffBean> girl = getPickStaffBean(next)) setTrainStaffBean(girl);
}

}  // namespace game
