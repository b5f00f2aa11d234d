#include "family/finding/family_lists.h"

#include "api/friends.h"
#include "defs/numbers/unlock_levels.h"
#include "engine/touch/touch.h"
#include "family/family_requests.h"
#include "text/lan.h"
#include "text/names/family.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_untils.h"

namespace game {

using Families = List<Ref<PomFamily>>;

void UIHelp::showFamilyCenter(const std::string& name) {
  const auto show = [=](const Families& families) {
    if (ReplyScope::isStale()) return;  // the list may show another search by now
    auto* list = FamilyCenterInteface::getInstance();
    if (!list) list = open<FamilyCenterInteface>("TavrFamily/FamilyCenter");
    list->searchFlag = name;  // otherwise the next page would contain all families
    list->initFamily(families);
  };
  FamilyNetSender::send_Family_Search(name, true, show);
}

void UIHelp::showFamilyRank() {
  const auto show = [](const Families& families) {
    if (ReplyScope::isStale()) return;
    FamilyBrowser* list = FamilyCenterInteface::getInstance();
    if (!list) list = open<FamilyRankInteface>("TavrFamily/FamilyRankDialog");
    list->searchFlag = "";
    list->initFamily(families);
  };
  FamilyNetSender::send_Family_Search("", true, show);
}

// ---- rows of families

void FamilyListItem::initWidget() {
  touch(node.get()).click.set(this, [this](Node*) {
    if (temp->callObj) temp->callObj(temp);
  });
}

void FamilyListItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<FamilyListItem_Data>();
  setInfo();
}

void FamilyListItem::setInfo() {
  const PomFamily& family = *temp->pomFamily;
  label_Rank->setText(std::to_string(temp->id + 1));
  label_Name->setText(family.name);
  label_Job->setText(std::to_string(family.day7ActiveNum));
  label_Prestige->setText(UIUntils::levelText(family.level));
  if (label_Memeber) label_Memeber->setText(headCount(family.playerSum, family.residentLevel));
  avatar = FamilyAvatarManager::getFamilyAvatar(family.familyIcon);
}

void FamilyRankDialogItem::setInfo() {
  FamilyListItem::setInfo();
  const PomFamily& family = *temp->pomFamily;
  label_Notice->setText(family.intro.empty() ? "..." : family.intro);
  label_MemberCount->setText("(" + headCount(family.playerSum, family.level) + ")");
}

// ---- rows of members

void FamilyListMember::initWidget() {
  touch(node.get()).click.set(this, [this](Node*) { UIHelp::showPlayerInfo(temp->member->userId); });
}

void FamilyListMember::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<FamilyListMember_Data>();
  setInfo();
}

void FamilyListMember::setInfo() {
  const PomFamilyMember& member = *temp->member;
  label_Rank->setText(std::to_string(temp->id + 1));
  label_Name->setText(member.nickname);
  label_Job->setText(PomFamilyMember::getRoleType(member.roleType));
  label_Prestige->setText(std::to_string(member.reputation));
  PlayerHead::in(*headIcon).show(member.userId, 0, Avatar::SIZE_MEDIUM, member.userAvatarFrame);
}

void FamilyCenterMember::setInfo() {
  FamilyListMember::setInfo();
  label_Jobdi->setSprite("new_family_di" + std::to_string(PomFamilyMember::getRoleTypeID(temp->member->roleType)));
}

void FamilyRankMember::setInfo() {
  FamilyListMember::setInfo();
  showPost(label_Job.get(), temp->member->roleType);
}

// ---- all lists of families

GridAdapter::Entries FamilyList::entriesFor(const Families& families) {
  GridAdapter::Entries entries;
  for (const auto& family : families) {
    const auto entry = newEntry();
    entry->id = grid_Family->getDataList().size() + entries.size();
    entry->pomFamily = family;
    entry->callObj = [this](const Ref<Record>& tapped) { choose(*tapped.as<FamilyListItem_Data>()); };
    entries.add(entry);
  }
  return entries;
}

void FamilyList::initFamily(const Families& familys) {
  isFilled_ = true;
  isRequestPage = false;
  grid_Family->clear();
  grid_Family->setListData(entriesFor(familys), obj_FamilyItem.get(), runType_, true);
}

void FamilyList::onFrame() {
  DialogBehaviour::onFrame();
  if (isFilled_ && !isRequestPage && grid_Family->isEndPosition()) askForNextPage();
}

void FamilyList::askForNextPage() {
  isRequestPage = true;
  FamilyNetSender::send_Family_Search(searchFlag, false, [list = Ptr<FamilyList>(this)](const Families& page) {
    if (!list || page.empty()) return;
    list->isRequestPage = false;
    list->grid_Family->addListData(list->entriesFor(page));
  });
}

void FamilyRankDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(542, 365);
  runType_ = GRID_TYPE_READLOADPOOL;
}

// ---- lists with the chosen family beside them

void FamilyBrowser::onCreate() {
  setShowAnim(true);
  addCloseButton(645, 387);
  touch(node->child("Left/Search")).click.add(this, &FamilyBrowser::onEvent_Search);
  touch(node->child("Left/Create")).click.add(this, &FamilyBrowser::onEvent_Create);
}

void FamilyBrowser::initFamily(const Families& familys) {
  FamilyList::initFamily(familys);
  itemRect->setActive(!familys.empty());
  // Without results, hide the family that was shown before the search, so that nobody applies to it.
  node->child("Right")->setActive(!familys.empty());
  if (!familys.empty()) setShowFamily(familys.first(), grid_Family->getTransList().first()->node.get());
}

void FamilyBrowser::setShowFamily(const Ref<PomFamily>& family, Node* obj) {
  if (!obj || family == pomFamily) return;
  pomFamily = family;
  itemRect->setPosition(grid_Family->node->position() + obj->position());
  avatar = nullptr;
  FamilyNetSender::send_Family_getDetails(family->id, [family, self = Ptr<FamilyBrowser>(this)](auto& reply) {
    if (!self || self->pomFamily != family) return;
    self->response = reply.template as<X12103Response>();
    self->avatar = FamilyAvatarManager::getFamilyAvatar(self->response->familyIcon);
    self->initGroup(self->response->memberList);
  });
}

void FamilyBrowser::initGroup(List<Ref<PomFamilyMember>>& memberList) {
  exchangeSort(memberList, [](auto& one, auto& other) { return one->activeNum > other->activeNum; });
  grid_Member->clear();
  grid_Member->setListData(entriesOf(memberList), obj_MemberItem.get(), GRID_TYPE_READLOAD, true);
}

void FamilyBrowser::onFrame() {
  if (response) {
    label_Notice->setText(response->intro);
    label_FamilyCount->setText(headCount(response->memberList.size(), response->building->residentLevel));
  }
  if (pomFamily) imgNode->show(avatar, pomFamily->danLevel);
  FamilyList::onFrame();
}

void FamilyBrowser::onEvent_Search(Node*) {
  searchFlag = input_Search->text();
  isRequestPage = true;  // otherwise the first page could be requested twice
  FamilyNetSender::send_Family_Search(searchFlag, true, [self = Ptr<FamilyBrowser>(this)](const Families& found) {
    if (!self) return;
    self->grid_Family->sayWhenEmpty("没有找到叫这个名字的家族");
    self->initFamily(found);
  });
}

void FamilyBrowser::onEvent_Create(Node* button) {
  if (!ButtonState::of(button).refuses()) UIHelp::showFamilyCreateDialog();
}

void FamilyBrowser::onEvent_clickRequest(Node*) {
  if (pomFamily) FamilyNetSender::send_Family_RequestInto(pomFamily->id, {});
}

void FamilyCenterInteface::onCreate() {
  instance = this;
  FamilyBrowser::onCreate();
  auto* apply =
      PellixButton::addButton(node->child("Right"), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, textOf(MemberText::apply),
                              218, -384, [this](Node* button) { onEvent_clickRequest(button); });
  if (UserBean::own()->getRestaurantLevel() < PellixStatic::FAMILY_JOIN_UNLOCK)
    ButtonState::of(apply->node).locked(UIUntils::levelText(PellixStatic::FAMILY_JOIN_UNLOCK) + " 开放");
}

void FamilyCenterInteface::onEvent_Create(Node* button) {
  if (UserBean::own()->getRestaurantLevel() >= PellixStatic::FAMILY_CREAT_UNLOCKLV)
    return FamilyBrowser::onEvent_Create(button);
  UIHelp::showToast(filled("餐厅等级达到{0}级才可以创建家族哦~", PellixStatic::FAMILY_CREAT_UNLOCKLV));
}

GridAdapter::Entries FamilyCenterInteface::entriesOf(const List<Ref<PomFamilyMember>>& members) const {
  return memberEntries<FamilyCenterMember_Data>(members);
}

void FamilyRankInteface::onCreate() {
  instance = this;
  FamilyBrowser::onCreate();
  if (UserBean::own()->getFamilyId() > 0)
    ButtonState::of(node->child("Left/Create")).flat("你已经有家族啦，退出以后才能创建新的~");
}

GridAdapter::Entries FamilyRankInteface::entriesOf(const List<Ref<PomFamilyMember>>& members) const {
  return memberEntries<FamilyRankMember_Data>(members);
}

}  // namespace game
