#include "script/help/help_dialog.h"

#include <charconv>

#include "api/help.h"
#include "defs/rows/tasks.h"
#include "engine/touch/collider.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- opening

// Opens the help in front of the screen that it explains. If a link in the help has opened that screen, the help is
// closed first and opened again.
HelpInteface* UIHelp::showHelpInteface() {
  HelpInteface* standing = HelpInteface::getInstance();
  if (standing && getNotifyArray().last().get() != standing)
    removeNotification(standing, /*isImClose=*/true, /*isExceptCallback=*/true);
  return open<HelpInteface>("Help/Help");
}

void HelpJumper::showHelper(int iconIndex, int tabIndex) {
  HelpInteface* help = UIHelp::showHelpInteface();
  if (help && iconIndex != -1 && tabIndex != -1) help->showIconTab(iconIndex, tabIndex);
}

void HelpJumper::jumpTo(int id) {
  if (id < 0 || id >= HelpJumpDef::datas.size()) return showHelper(-1, -1);
  const int wanted = HelpJumpDef::datas[id]->JumpID;
  for (int group = 0; group < HelpGroupDef::datas.size(); ++group)
    if (const int place = HelpGroupDef::datas[group]->ids.indexOf(wanted); place >= 0) return showHelper(group, place);
  showHelper(-1, -1);
}

void HelpInteface::closeHelp() {
  if (instance) UIHelp::removeNotification(instance.get());
}

// ---- the dialog

void HelpInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(507, 362);
  iconGridAdapter = node->child<IconTable>("IconGroup/Grid");
  iconTab = PrefabLoader::getPrefab("Unit/IconItem");
  topTable = node->child<IconTable>("ScrollViewLeft/TopTable");
  tabItem = TopTabItem::getTopTabPrefab(topTable.get());
  itemPrefab = node->child("ContentItem");
  contentGrid = node->child<TableAdapter>("ScrollView/Grid");
  addGroups();
}

void HelpInteface::addGroups() {
  List<Ref<IconBaseItem_Data>> icons;
  for (const auto& group : HelpGroupDef::datas) {
    const auto icon = make<TopIconItem_Data>();
    icon->itemId = icons.size();
    icon->itemTitle = group->Name;
    icon->playerInfo = {"Icon_Help", group->MonitorID, 0};
    icons.add(icon);
  }
  iconGridAdapter->setGridItems(icons, iconTab.get(), [this](int chosen) { showGroup(chosen); }, 0);
}

void HelpInteface::showIconTab(int iconIndex, int tabIndex) {
  if (iconIndex < 0 || iconIndex >= HelpGroupDef::datas.size()) return;
  this->iconIndex = iconIndex;
  this->tabIndex = tabIndex;
  iconGridAdapter->setShowItemIndex(iconIndex);
  if (tabIndex < 0 || tabIndex >= KindIds.size()) return;
  topTable->setShowItemIndex(tabIndex);
  // Some groups have more pages than the strip of tabs can show at once.
  topTable->scrollView->moveBy({-topTable->GetChildList()[tabIndex]->node->position().x, 0});
  topTable->scrollView->restrictWithinBounds(/*atOnce=*/true);
}

void HelpInteface::showGroup(int chosen) {
  const int asked = std::exchange(iconIndex, -1);
  KindIds = HelpGroupDef::datas[asked != -1 ? asked : chosen]->ids;
  List<Ref<IconBaseItem_Data>> tabs;
  for (const int page : KindIds) {
    const auto tab = make<TopTabItem_Data>();
    tab->itemId = tabs.size();
    tab->itemTitle = HelpDef::getHelpBean(page)->Name;
    tab->isNoIcon = true;
    tabs.add(tab);
  }
  topTable->clear();
  topTable->setGridItems(tabs, tabItem.get(), [this](int place) { showPage(place); }, 0);
  topTable->resetScrollView();
}

void HelpInteface::showPage(int place) {
  TableAdapter::Entries paragraphs;
  for (const std::string& text : HelpDef::getHelpBean(KindIds[place])->Desc) {
    const auto paragraph = make<HelpContentItem_Data>();
    paragraph->content = text;
    paragraphs.add(paragraph);
  }
  contentGrid->clear();
  contentGrid->setListData(paragraphs, itemPrefab.get());
  contentGrid->toStart();
}

// ---- a paragraph

void HelpContentItem::initWidget() {
  bg = node->child<Sprite>("BG");
  label_Content = node->child<Label>("label_Content");
  touch(label_Content->node.get()).click.set(this, &HelpContentItem::followLink);
}

static void fitColliderTo(const Widget& widget, Collider& collider) {
  const Rect area = widget.area();
  collider.centre = area.centre();
  collider.size = {area.width, area.height};
}

void HelpContentItem::initItem(const Ref<GridItem_Data>& data) {
  constexpr int margins = 40;
  label_Content->setText("[993333]" + data.as<HelpContentItem_Data>()->content);
  bg->setHeight(label_Content->height() + margins);
  fitColliderTo(*bg, *node->get<Collider>());
  fitColliderTo(*label_Content, *label_Content->node->get<Collider>());
}

void HelpContentItem::followLink(Node*) {
  const std::string link = replaced(replaced(label_Content->linkAt(Input::pointer()), "url=", ""), "/", "");
  int jump = 0;
  const auto [end, error] = std::from_chars(link.data(), link.data() + link.size(), jump);
  if (error == std::errc() && end == link.data() + link.size()) MonitorJumper::jump_ToID(jump);
}

}  // namespace game
