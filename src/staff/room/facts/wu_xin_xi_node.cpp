/*
 * Shows one girl's facts in three tabs, with a separate panel for her stories. `refresh` stores
 * the girl, fills everything and resets both groups of toggles, while `refreshlist` updates only
 * what a finished story can change. The girl herself belongs to `WuLayer`: `showGirl` reads the
 * mode toggles and switches the room's moving figure or still picture. The remaining buttons open
 * the album or the large picture, or hide parts of the screen.
 */
#include "staff/room/facts/wu_xin_xi_node.h"

#include "api/teaching.h"
#include "common/installation.h"
#include "defs/rows/staff.h"
#include "player/user_bean.h"
#include "staff/room/facts/fact_cards.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "text/ctu_tools.h"
#include "text/names/staff.h"
#include "ui/blocks/lists/entries.h"

namespace game {

// ---- set-up

void WuXinXiNode::onCreate() {
  // Kept because `toggleButtons` has to hide the title along with the side panels.
  titlenode = WuLayer::instance->addTopTitle(this, "信息", [this](int) { goBack(); });
  whenSwitchedOn(this, typecheck0, [this] { showTab(node0); });
  whenSwitchedOn(this, typecheck1, [this] { showTab(node1); });
  whenSwitchedOn(this, typecheck2, [this] { showTab(node2); });
  // The three modes share one handler, as `showGirl` reads from the toggles which mode is on.
  for (const auto& mode : {typecheck00, typecheck11, typecheck22}) whenSwitchedOn(this, mode, [this] { showGirl(); });
  for (const auto& toggle : {typecheck0, typecheck1, typecheck2, typecheck00, typecheck11, typecheck22})
    SoundEventer::add_But_ClickSound(toggle->node.get());
  addClickHandler(this, &WuXinXiNode::onEvent_buttonnew,
                  {huanrenbut, cangrenbut, canguibut, canguibut1, fangdajingbut});
  addClickHandler(this, &WuXinXiNode::onEvent_button, {jqbut});
  // Both closing buttons share the handler of `jqbut`, which treats a sender other than `jqbut` as
  // a request to close. They differ only in their sound.
  addClickHandler(this, &WuXinXiNode::onEvent_button, {tipqxbut}, SoundEventer::add_But_ClickClose);
  addClickHandler(this, &WuXinXiNode::onEvent_button, {tipqxbigbut}, nullptr);
  for (const auto& button : {huanrenbut, cangrenbut, canguibut}) styleCaption(button, 4, 30);
  styleCaption(jqbut, 12);
  adaptToScreen();
}

void WuXinXiNode::onStart() { CTUTools::tofan(node.get()); }

void WuXinXiNode::adaptToScreen() {
  pinTo(AdaptiveType::TYPE_RIGHT, {rightnode});
  pinTo(AdaptiveType::TYPE_LEFT, {leftnode});
  // Without a fixed width, pinning the two side panels is all that is done.
  if (!AdaptiveScreen::isFixWidth()) return;
  const Ptr<Node> sheet = node0->child("Sheet");
  pinTo(AdaptiveType::TYPE_IMG_HEIGHT, {rightbg, rightbg1, sheet});
  pinTo(AdaptiveType::TYPE_TOP,
        {node0, rightkuai01, rightkuai02, xxlabel1->node, xxlabel2->node, typecheck0->node, typecheck1->node,
         typecheck2->node, typecheck00->node, typecheck11->node, typecheck22->node});
  pinTo(AdaptiveType::TYPE_PANELCLIP, {windowOf(grid), windowOf(grid1)});
  pinTo(AdaptiveType::TYPE_DOWN, {sheet, jqbut, huanrenbut, cangrenbut, canguibut, fangdajingbut});
  // Comes last because it reads the sheet's position and height, which the pinning above may
  // change.
  standOnEdge(*node0->child<Sprite>("Foot"), *sheet->get<Sprite>());
}

// The ornament stands on the sheet's lower edge, and shows only if the screen is tall enough for it.
void WuXinXiNode::standOnEdge(Sprite& ornament, const Sprite& sheet) {
  constexpr float rim = 10;
  // The offset counts twice: with an offset of 60 there are 120 to spare, enough for an ornament
  // 100 high.
  ornament.node->setActive(2 * AdaptiveUI::pixel_OffsetY >= ornament.height());
  // For a sheet at y = 0 with height 800 this gives 0 - 400 + 10 = -390, which is 10 above its
  // lower edge. The cast keeps the half of an odd height.
  ornament.node->setPosition({0, sheet.node->position().y - float(sheet.height()) / 2 + rim});
}

void WuXinXiNode::goBack() {
  // `backtowhere` is static, so it must be set for the current visit before "back" is used. Any
  // value but the menu leads to the album, which then gets the entrance as its own way back.
  if (backtowhere == WuLayer::menu) return WuLayer::instance->setSta(WuLayer::menu);
  WuLayer::instance->selectrennode2->open(WuChooser::kEntrance);
}

// ---- showing

void WuXinXiNode::refresh(const Ref<StaffBean>& staff) {
  // Must be stored first, since the methods below read the girl from here.
  staffBean = staff;
  showProfile();
  showStoryDot();
  listPictures();
  listLines();
  typecheck0->setValue(true);
  // Must come before `typecheck22` is hidden: a hidden toggle would stay on.
  typecheck00->setValue(true);
  // The awakened picture is offered only for a girl who is awake and not of the rarity UR.
  typecheck22->node->setActive(staff->def->Rare != StaffRareDef::STAFF_RARE_UR && staff->bean->isWakeUp());
  captionHideButton(cangrenbut, *WuLayer::instance->rennode);
}

void WuXinXiNode::refreshlist() {
  storyGrid->refreshItemsData();
  showStoryDot();
  // The list is built anew because a finished story may have unlocked pictures.
  listPictures();
  // While a teaching script runs, only the magnifier is adjusted, and the room's figure and
  // picture are left alone.
  if (Teaching::scriptrunflag) return fangdajingbut->setActive(!typecheck00->value());
  showGirl();
}

void WuXinXiNode::showTab(const Ptr<Node>& content) {
  // Comparing each content with the chosen one leaves exactly one of the three visible.
  for (const auto& one : {node0, node1, node2}) one->setActive(one == content);
  if (content == node2) grid1->toStart();
}

void WuXinXiNode::showProfile() {
  const StaffDefBean& row = *staffBean->def;
  const std::string voice = textOf(RoomText::voice) + row.声优;
  const std::string lines[] = {row.Name,
                               voice,
                               textOf(RoomText::breed) + row.品种,
                               textOf(RoomText::character) + row.性格,
                               textOf(RoomText::likes) + row.喜好,
                               textOf(RoomText::height) + row.身高,
                               textOf(RoomText::birthday) + row.getBirthDayStr(),
                               row.简介};
  // The lines go to the labels by position, so `xxlabels` needs at least eight entries in the same
  // order as the array above.
  for (size_t i = 0; i < std::size(lines); ++i) xxlabels[i]->setText(lines[i]);
  for (const auto& label : {xxlabel1, xxlabel2}) label->setText(voice);
}

void WuXinXiNode::listLines() {
  Rows<Staff_DialogBean> lines = Staff_DialogDef::getDialogs(staffBean->getId());
  Staff_DialogDef::initC_OrderDef(lines);
  const auto cards = entriesFor<SoundCard_Data>(lines, [&](auto& card, const auto& line) {
    card.bean = line;
    // Places run downwards from -1: id 0 gives -1 and id 3 gives -4.
    card.suchemeID = -1 - card.id;
  });
  refill(*grid, cards, itemObject, GRID_TYPE_READLOAD);
}

void WuXinXiNode::listPictures() {
  const Rows<Staff_CGBean> pictures = Staff_CGDef::getCGs(staffBean->getId());
  SelectRenNode2::starOrderDesc2(pictures);
  refill(*grid1, CGCard::entriesOf(pictures, -1, -1), itemObject1, GRID_TYPE_READLOAD);
}

void WuXinXiNode::showGirl() {
  // The toggle for the awakened picture can still be on when the girl isn't awake. Nothing is
  // changed then, as the awakened picture doesn't apply to her.
  if (typecheck22->value() && !staffBean->bean->isWakeUp()) return;
  WuLayer& room = *WuLayer::instance;
  const bool moves = typecheck00->value();
  room.npcfacelayer->node->setActive(moves);
  room.npclihuilayer->setActive(!moves);
  fangdajingbut->setActive(!moves);
  // The moving figure needs no still picture, so none is loaded for it.
  if (moves) return;
  const std::string& picture = typecheck22->value() ? StaffAwakening::getStaffAwakeBean(staffBean->getId())->SummonPIC
                                                    : staffBean->def->SummonPIC;
  room.initlihui(PellixStatic::roleRoot + picture);
}

// ---- the girl's stories

void WuXinXiNode::showStoryDot() { hongdian->setActive(UserBean::own()->girls.getNewStaffStory(staffBean)); }

List<Ref<StaffStoryLockBean>> WuXinXiNode::initC_OrderDef(const List<Ref<StaffStoryLockBean>>& stories) const {
  // The player's list holds stories of different girls, so it is narrowed down by the girl's id.
  return rowsWith(stories, [&](const StaffStoryLockBean& story) { return story.def->StaffId == staffBean->getId(); });
}

void WuXinXiNode::initBuyList() {
  // Built again at each opening, so the rows follow the current list of stories.
  const auto rows = entriesHolding(initC_OrderDef(UserBean::own()->girls.staffstoryList), &StoryItem_Data::bean);
  refill(*storyGrid, rows, storyItem);
}

void WuXinXiNode::onEvent_button(Node* button) {
  const bool opens = button == jqbut.get();
  if (opens) {
    jglistnode->setActive(true);
    initBuyList();
  }
  // Opening and closing both go through the room layer; the flag tells it which of the two is
  // meant.
  WuLayer::instance->addtan(jglistnode.get(), opens);
  // Checked after closing as well, since stories may have been seen in between.
  showStoryDot();
}

// ---- the other buttons

void WuXinXiNode::onEvent_buttonnew(Node* button) {
  WuLayer& room = *WuLayer::instance;
  if (button == fangdajingbut.get()) return room.showlihui(staffBean, typecheck22->value());
  // The album is told to lead back to this page, unlike in `goBack`, where it leads to the
  // entrance.
  if (button == huanrenbut.get()) return room.selectrennode2->open(WuLayer::information);
  if (button == cangrenbut.get()) return toggleGirl(cangrenbut, *room.rennode);
  // What remains is `canguibut` or `canguibut1`, and both do the same.
  toggleButtons();
}

void WuXinXiNode::toggleButtons() {
  // The visibility of `canguibut1` is itself the state: if it is hidden, the buttons are showing
  // and this tap hides them. No separate flag has to be kept in step.
  const bool hide = !canguibut1->active();
  // The caption names what the next tap will do, not the present state.
  captionOf(canguibut)->setText(textOf(hide ? RoomText::showButtons : RoomText::hideButtons));
  canguibut1->setActive(hide);
  for (const auto& one : {leftnode, rightnode, titlenode}) one->setActive(!hide);
  WuLayer::instance->setButtonsHidden(hide);
}

}  // namespace game
