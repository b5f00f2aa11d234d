/*
 * Opens the training screen and keeps its cards, tabs and pages on one girl. The opening call, the
 * arrows, the picker and a refresh all hand their girl to setTrainStaffBean, which stores her,
 * adjusts the tabs and selects one in the table. The table's callback, onEvent_Tab, then fills the
 * cards and the chosen page. A tab's id is also the index of its page in groupList, so the tables
 * of tabs and pages have to keep the same order. Calls from other features go through the static
 * instance and do nothing while it is null.
 */
#include "staff/training/train_instance.h"

#include "api/staff.h"
#include "api/staff_cards.h"
#include "api/story.h"
#include "api/training.h"
#include "common/installation.h"
#include "engine/touch/touch.h"
#include "model/beans/lists.h"
#include "player/staff_order.h"
#include "staff/cards/card_parts.h"
#include "staff/training/awakening_page.h"
#include "staff/training/level_page.h"
#include "staff/training/quality_page.h"
#include "staff/training/skill_pages.h"
#include "staff/training/star_page.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- functions that other features call (see api/training.h)

TrainInstance* UIHelp::showStaffTrain(const Ref<StaffBean>& bean) {
  auto* screen = open<TrainInstance>(prefab_StaffTrain);
  if (!screen) return nullptr;
  screen->initpicklist();
  screen->setTrainStaffBean(bean);
  return screen;
}

void Training::showTabView(int index) {
  if (TrainInstance* screen = TrainInstance::getInstance()) screen->showTabView(index);
}

void Training::refresh() {
  TrainInstance* screen = TrainInstance::getInstance();
  // The argument is a copy of the Ref, so the parameter doesn't alias the field that
  // setTrainStaffBean assigns. As the girl is the same one, requests under way stay valid.
  if (screen && screen->staffBean) screen->setTrainStaffBean(Ref<StaffBean>(screen->staffBean));
}

// ---- set-up

void TrainInstance::onCreate() {
  instance = this;
  setFullState(true);
  setClickOutZoneClose(false);
  TopTitle::addTopTitle(this, textOf(TrainText::title), [this](int) { leave(); });

  topTable = node->child<IconTable>("ContentGroup/TopTable");
  Staff_Info = node->child("ContentGroup/Container/Staff_Info");
  obj_ArrowLeft = node->child("ArriwPanel/ArrowLeft");
  obj_ArrowRight = node->child("ArriwPanel/ArrowRight");
  touch(obj_ArrowLeft.get()).click.add(this, &TrainInstance::onEvent_ArrowLeft);
  touch(obj_ArrowRight.get()).click.add(this, &TrainInstance::onEvent_ArrowRight);
  // prepareCards hangs its parts under Staff_Info and initTrain fills topTable, so both must have
  // been looked up before these calls.
  prepareCards();
  findPages();
  initTrain();
  Story::loadlua("tut_ExpBook.lua");
}

void TrainInstance::prepareCards() {
  staffAttr = Staff_Info->child<StaffAttrCard>("StaffValue");
  staffAttr->init();
  staffShow = PrefabLoader::add<StaffShow>(Staff_Info.get(), "Staff/StaffShow", 190, 15);
  switchbut =
      PellixButton::addButton(Staff_Info.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::NEW, textOf(TrainText::anotherGirl),
                              -156, -200, [this](Node* obj) { onEvent_switch_Staff(obj); });
  switchbut->node->name = "Switch";
  staffBaseInfo = StaffStoryNode::addAcross(node.get());
  storiesBut = node->child<StoriesButton>("ContentGroup/Stories");
}

// The order of the calls to find decides each page's index in groupList, and it must match the
// Train_TYPE constants. Go by the node names here, not by the digits in the class names:
// Train_0Skill is page 4 and Train_1StarUp is page 2.
void TrainInstance::findPages() {
  const auto find = [this]<class Page>(Ptr<Page>& page, const std::string& name) {
    page = node->child<Page>("ContentGroup/Container/" + name);
    groupList.add(page->node);
  };
  find(train_LevelUp, "Train_0LevelUp");
  find(train_QualityUp, "Train_1QualityUp");
  find(train_StarUp, "Train_2StarUp");
  find(train_Awake, "Train_3Awake");
  find(train_Skill, "Train_4SkillUp");
  find(train_LevelReset, "Train_5SkillRest");
}

void TrainInstance::initTrain() {
  constexpr int kTabWidth = 192;
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  iconGroup = node->child<IconGroup>("TopIcon");
  topTable->clear();
  List<Ref<IconBaseItem_Data>> tabs;
  // The last title gets no tab: a list of six titles would give the ids 0 to 4.
  for (int id = 0; id < Lan::staffTrainTab.size() - 1; ++id) {
    const auto tab = make<TopTabItem_Data>();
    tab->itemId = id;
    tab->itemTitle = Lan::staffTrainTab[id];
    tab->width = kTabWidth;
    tab->offsetX = -8;
    tab->isNoIcon = PellixStatic::isSarftVerstion;
    if (!tab->isNoIcon) tab->icon = iconGroup->mSprite[id];
    tabs.add(tab);
  }
  // No girl is set yet at this point. If the table reports its first tab at once, onEvent_Tab
  // returns early, and setTrainStaffBean selects a tab again later.
  topTable->setGridItems(tabs, TopTab.get(), [this](int id) { onEvent_Tab(id); }, Train_TYPE_LevelUp);
}

// ---- the girl and the pages

void TrainInstance::setTrainStaffBean(const Ref<StaffBean>& staff) {
  // A late reply about the previous girl must not play her show over this girl's page.
  if (staffBean && staff != staffBean) RequestOrigin::makeAllStale();
  // The test above needs the previous girl, so the field may change only after it. From here on
  // isCommonGirl answers for the new girl.
  staffBean = staff;
  if (staffBaseInfo) staffBaseInfo->setInfo(staff);
  storiesBut->setInfo(staff);
  // Each tab is switched on or off anew, so the tabs hidden for a common girl come back with the
  // next girl who isn't common.
  for (const Ptr<IconBaseItem>& tab : topTable->GetChildList())
    tab->node->setActive(!isCommonGirl() || tab->gridData->itemId == Train_TYPE_LevelUp);
  // The page stays the same from girl to girl: with itemId 3 the next girl also opens on page 3,
  // or on page 0 if she is common.
  showTabView(itemId);
  uiUpdate();
}

// Common girls have only the page for levels, because the tables of the other pages have no column for them.
void TrainInstance::showTabView(int index) { topTable->setShowItemIndex(isCommonGirl() ? Train_TYPE_LevelUp : index); }

// The cards are shared by all pages. Their experience bonus and skill frame are therefore cleared
// before the page gets the girl, and the frame is turned on again for the skill page alone.
void TrainInstance::onEvent_Tab(int id) {
  if (!staffBean) return;
  itemId = id;
  showOnly(groupList, id);
  staffAttr->setStaffBean(staffBean);
  staffShow->setStaffBean(staffBean, 1);
  staffShow->setExpBuff(0);
  staffAttr->setskillrect(false);
  groupList[id]->get<TrainPage>()->setStaffBean(staffBean);
  if (id == Train_TYPE_Skill) staffAttr->setskillrect(true);
}

// Common girls are left out before any couldUpgrade call, as the tabs to be marked are hidden for
// them. The level tab gets no mark here. The ids serve as positions in the child list, which
// relies on initTrain adding the tabs in the order of their ids.
void TrainInstance::uiUpdate() {
  if (!staffBean || isCommonGirl()) return;
  const auto mark = [&](int id, bool could) {
    topTable->GetChildList()[id]->node->get<TopTabItem>()->setUpgradeTip(could);
  };
  mark(Train_TYPE_QualityUp, Train_2QualityUp::couldUpgrade(staffBean));
  mark(Train_TYPE_StarUp, Train_1StarUp::couldUpgrade(staffBean));
  mark(Train_TYPE_Awake, Train_3Awake::couldUpgrade(staffBean, false));
  mark(Train_TYPE_Skill, Train_0Skill::couldUpgrade(staffBean));
}

// ---- choosing another girl

static StaffList allOwnGirls() {
  const auto query = make<StaffPickList>();
  query->addType(UserStaff::TYPE_ALL);
  return query->getStaffList();
}

// The list is a snapshot. A girl who leaves the player's staff while the screen is open has to be
// taken out with removeLeftRightStaff, or the arrows can still lead to her.
void TrainInstance::initpicklist() {
  leftrightlist = StaffListOrder::orderStaffList(allOwnGirls(), StaffListOrder::STAFF_ORDER_STAR_DESC, false);
}

Ref<StaffBean> TrainInstance::getPickStaffBean(bool next) const { return neighbourOf(*staffBean, leftrightlist, next); }

void TrainInstance::removeLeftRightStaff(int64_t uid) {
  removeFirstWith(leftrightlist, [=](auto& girl) { return girl.getUid() == uid; });
}

// Without a neighbour the arrow does nothing and the current girl stays.
void TrainInstance::browse(bool next) {
  if (const Ref<StaffBean> neighbour = getPickStaffBean(next)) setTrainStaffBean(neighbour);
}

// The lambda uses the static instance instead of capturing this, because the choice may come when
// the screen is no longer there. A null choice only closes the picker.
void TrainInstance::onEvent_switch_Staff(Node*) {
  UIHelp::showStaffListGiven(allOwnGirls(), 0, GIVEN_SOLO, SHOW_TYPE_JOB, [](const Ref<Record>& picked) {
    StaffCards::closePicker();
    if (picked && instance) instance->setTrainStaffBean(picked.as<StaffBean>());
  });
}

// The girl is copied to a local first: removing the screen may end its life, so no member should
// be read after that call.
void TrainInstance::leave() {
  const Ref<StaffBean> last = staffBean;
  UIHelp::removeNotification(this);
  StaffScreen::setShowStaff(last);
}

}  // namespace game
