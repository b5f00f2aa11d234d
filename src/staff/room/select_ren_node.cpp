#include "staff/room/select_ren_node.h"

#include "api/staff.h"
#include "defs/rows/staff.h"
#include "defs/rules/visiting_girls.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "player/user_bean.h"
#include "resources/ct_global.h"
#include "resources/res_manager.h"
#include "restaurant/scene/map_layer.h"
#include "staff/cards/card_parts.h"
#include "staff/room/room_hearts.h"
#include "staff/room/wu_layer.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/core/ui_feedback.h"

namespace game {

bool SelectRenNode::hasACard(const StaffDefBean& row) {
  return row.Rare != StaffRareDef::STAFF_RARE_N && !isFromAnotherGame(row.Id) &&
         Date::parseDate(row.ShowTime, true) <= ServerTime::now();
}

// ---- the chooser

void SelectRenNode::onCreate() {
  constexpr float kRoomForANotch = 100;
  Node* window = grid->node->parent();
  if (AdaptiveScreen::isFixWidth()) {
    AdaptiveUI::adjustAdapter(window, AdaptiveType::TYPE_PANELCLIP_FIXWIDTH_SCALE, grid->node.get());
    AdaptiveUI::adjustAdapter(bg2.get(), AdaptiveType::TYPE_IMG_HEIGHT);
  } else {
    auto* panel = window->get<Panel>();
    if (CTGlobal::realWidth / CTGlobal::realHeight >= 2)
      panel->setBaseRegion({0, 0, panel->viewSize().x - kRoomForANotch, panel->viewSize().y});
    AdaptiveUI::adjustAdapter(window, AdaptiveType::TYPE_PANELCLIP);
  }
  AdaptiveUI::adjustAdapter(bg2.get(), AdaptiveType::TYPE_IMG_WIDTH);
  WuLayer::instance->addTopTitle(this, "店员选择", [this](int) { goBack(); });
}

void SelectRenNode::onStart() {
  if (!initover) refresh();
  initover = true;
}

void SelectRenNode::refreshdata() {
  staffList.clear();
  for (const auto& girl : UserBean::own()->girls.getStaffList(UserStaff::TYPE_NO_N, 0))
    if (!isFromAnotherGame(girl->getId())) staffList.add(girl);
  starOrderDesc(staffList);
}

void SelectRenNode::refresh() {
  Rows<StaffDefBean> others;
  staffList.clear();
  for (const auto& row : StaffDef::datas) {
    if (!hasACard(*row)) continue;
    const StaffList namesakes = UserBean::own()->girls.getStaffListById(row->Id, true);
    if (namesakes.empty())
      others.add(row);
    else
      staffList.add(namesakes[0]);
  }
  starOrderDesc(staffList);
  starOrderDesc(others);

  GridAdapter::Entries cards;
  const auto addCard = [&](const Ref<StaffBean>& girl, const Ref<StaffDefBean>& row, int place) {
    const auto card = make<TouCard_Data>();
    card->bean = girl;
    card->defBean = row;
    card->suchemeID = place;
    cards.add(card);
  };
  for (int i = 0; i < staffList.size(); ++i) addCard(staffList[i], nullptr, i);
  for (int i = 0; i < others.size(); ++i) addCard(nullptr, others[i], -1 - i);
  refill(*grid, cards, itemObject, GRID_TYPE_READLOAD);
}

void SelectRenNode::refreshlist() {
  if (initover) grid->refreshItemsData();
}

int SelectRenNode::getindex(const Ref<StaffBean>& staff) const { return std::max(0, staffList.indexOf(staff)); }

// The girl who is shown may be missing from the list: it may have been rebuilt since, or have one of her namesakes
// instead.
Ref<StaffBean> SelectRenNode::stepFrom(const Ref<StaffBean>& shown, int step) {
  const int count = staffList.size();
  if (count == 0) return nullptr;
  int place = staffList.indexOf(shown);
  if (place < 0) place = firstIndexWith(staffList, [&](const auto& girl) { return girl.getId() == shown->getId(); });
  if (place < 0) place = step > 0 ? -1 : 0;
  nowindex = (place + count + step) % count;
  return staffList[nowindex];
}

float SelectRenNode::wanchengdu(const Ref<StaffBean>& staff) {
  const auto isOfGirl = [&](const StaffStoryBean& story) { return story.StaffId == staff->getId(); };
  const int all = countWith(StaffStoryDef::datas, isOfGirl);
  const int open = countWith(UserBean::own()->girls.staffstoryList,
                             [&](const StaffStoryLockBean& story) { return !story.lockflag && isOfGirl(*story.def); });
  return all == 0 ? 0 : float(open * 100) / float(all);
}

void SelectRenNode::starOrderDesc(StaffList list) {
  exchangeSort(list, [](const auto& a, const auto& b) { return a->def->Rare > b->def->Rare; });
  exchangeSort(
      list, [](const auto& a, const auto& b) { return a->def->Rare == b->def->Rare && a->getStar() > b->getStar(); });
}

void SelectRenNode::starOrderDesc(Rows<StaffDefBean> list) {
  exchangeSort(list, [](const auto& a, const auto& b) { return a->Rare > b->Rare; });
}

Ref<Texture> SelectRenNode::portraitOf(const Ref<StaffBean>& girl) {
  const auto awakened = LayerNodeNew::shownAwakening(girl);
  return portrait(awakened ? awakened->RoomPIC : girl->def->RoomPIC, true);
}

Ref<Texture> SelectRenNode::portrait(const std::string& name, bool mayBeHalved) {
  Ref<Texture>& known = textureBuffers[name];
  if (!known) known = ResManager::getTex11("roledraw/" + (mayBeHalved ? ResManager::sizedName(name) : name));
  return known;
}

// ---- any girl's card

void GirlCard::initItem(const Ref<GridItem_Data>& data) {
  const auto card = data.as<TouCard_Data>();
  if (card->defBean)
    setStaffDefBean(card->defBean, card->suchemeID);
  else if (card->bean)
    setStaffBean(card->bean, card->suchemeID);
}

void GirlCard::setStaffBean(const Ref<StaffBean>& staff, int place) {
  bean = staff;
  index = place;
  tophei->setActive(false);
  show(*staff->def, SelectRenNode::portraitOf(staff));
}

void GirlCard::setStaffDefBean(const Ref<StaffDefBean>& row, int) {
  index = -1;
  tophei->setActive(true);
  show(*row, SelectRenNode::portrait(row->RoomPIC, false));
}

void GirlCard::show(const StaffDefBean& row, const Ref<Texture>& portrait) {
  lihui->setTexture(portrait);
  namelabel->setText(row.Name);
  pinzhi->setSprite(pingzhisprname[row.Rare]);
  pinzhi->pixelPerfect();
}

// ---- a card of the chooser

void TouCard::onCreate() {
  touch(node.get()).click.add(this, &TouCard::onEvent_button);
  touch(xinnode.get()).click.add(this, &TouCard::onEvent_buttonxin);
  for (Node* button : {node.get(), xinnode.get()}) SoundEventer::add_But_ClickSound(button);
}

void TouCard::onStart() {
  GridItem::onStart();
  CTUTools::tofan(node.get());
}

void TouCard::setStaffBean(const Ref<StaffBean>& staff, int place) {
  GirlCard::setStaffBean(staff, place);
  namelabel->setText(staff->getName());
  showStars(staff->getStar());
  for (int k = 0; k < xinxilabel.size(); ++k) {
    xinxilabel[k]->setText(replaced(Lan::xingxinqianzhui[k], "X", getvaluestring(k)));
    xinxilabel[k]->node->parent()->setActive(k == 0);
  }
  refresh();
}

void TouCard::setStaffDefBean(const Ref<StaffDefBean>& row, int place) {
  GirlCard::setStaffDefBean(row, place);
  for (const auto& line : xinxilabel) line->node->parent()->setActive(false);
  xinnode->setActive(false);
}

void TouCard::showStars(int stars) {
  for (int i = 0; i < kStarsInARow; ++i) {
    const int place = kStarsInARow - 1 - i;
    const char* kind = place < stars ? "" : "kong";
    if (place + kStarsInARow < stars) kind = "0";
    xing[i]->setSprite(std::string("dianyuan_juesebiaotixing") + kind);
    xing[i]->pixelPerfect();
  }
}

void TouCard::refresh() {
  if (index < 0) return;
  xinweituo->setActive(bool(MapLayer::haveweituo(bean)));
  xinjuqing->setActive(UserBean::own()->girls.getNewStaffStory(bean));
  xinnode->setActive(true);
  showWaitingHearts(bean, *xinsprite, *xinlabel);
}

std::string TouCard::getvaluestring(int line) const {
  return line == 0 ? std::to_string(toInt(SelectRenNode::wanchengdu(bean))) : "";
}

void TouCard::onEvent_button(Node*) {
  if (index < 0) return UIHelp::showToast(filled("{0}还没来店里，在“店员”的“召唤”里能遇见她", namelabel->text()));
  SelectRenNode& chooser = *WuLayer::instance->selectrennode;
  chooser.nowindex = index;
  const int page = std::exchange(chooser.firstPage, WuLayer::menu);
  WuLayer::instance->jinwu(bean, chooser.backtowhere == WuChooser::kEntrance ? page : chooser.backtowhere);
}

void TouCard::onEvent_buttonxin(Node*) {
  xinnum = collectHearts(bean, this, [this] {
    GiftEffect::playUnder(node.get(), bean, xinnum);
    showWaitingHearts(bean, *xinsprite, *xinlabel);
  });
}

}  // namespace game
