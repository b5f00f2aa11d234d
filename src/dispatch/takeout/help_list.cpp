#include "dispatch/takeout/help_list.h"

#include "api/teaching.h"
#include "dispatch/takeout/takeout_requests.h"
#include "model/beans/people/user_info.h"
#include "text/lan.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

TakeHelpInteface* UIHelp::showTakeOutHelpList(const List<Ref<PomTakeoutFriendOrderItemBean>>& takeoutOrderItems) {
  if (Teaching::smallteachflag) return nullptr;
  const auto affordable = rowsWith(takeoutOrderItems, [](auto& item) { return !isShortOf(item); });
  if (affordable.empty()) return nullptr;
  auto* list = open<TakeHelpInteface>("TakeOut/TakeHelpList");
  if (list) list->setMenuItemBean(affordable);
  return list;
}

// ---- the list

void TakeHelpInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  item = node->child("Item");
  grid = node->child<GridAdapter>("Scroll View/Grid");
  label_Limit = node->child<Label>("Num/Label");
  addCloseButton(523, 314);
}

void TakeHelpInteface::initList(const Requests& requests) {
  const auto entries = entriesHolding(requests, &TakeHelpItem_Data::bean);
  refill(*grid, entries, item, GRID_TYPE_READLOAD);
  uiUpdate();
}

void TakeHelpInteface::uiUpdate() {
  constexpr int most = Statics::TAKEOUT_HELP_MAX;
  if (UserBean::own()) label_Limit->setText(filled("{0}/{1}", most - ownTakeOut().helpDailyTimes->times, most));
}

void TakeHelpInteface::removeNode(TakeHelpItem* row) {
  if (!instance) return;
  instance->grid->removeItem(row);
  if (instance->grid->getDataList().empty()) instance->closeDialog(nullptr);
}

void TakeHelpInteface::closeDialog(Node* obj) {
  DialogBehaviour::closeDialog(obj);
  instance = nullptr;
}

// ---- one request

void TakeHelpItem::onCreate() {
  constexpr float sideBySide = 0.8f;
  imgNode = node->child<ImgNode>("headIcon/ImgNode");
  label_Content = node->child<Label>("Label_Tip");
  label_Count = node->child<Label>("Label_Count");
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), false);
  but_Ingore = PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::PAPER, "忽略", 268, 0,
                                       [this](Node* obj) { onEvent_Ignore(obj); });
  but_help = PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, "帮助", 420, 0,
                                     [this](Node* obj) { onEvent_Help(obj); });
  but_Ingore->node->setScale(sideBySide);
  but_help->node->setScale(sideBySide);
  touch(but_Ingore->node.get()).series = "ignore";
}

void TakeHelpItem::setBean(const Ref<PomTakeoutFriendOrderItemBean>& request) {
  bean = request;
  const auto goods = make<RewardBean>(bean->type, bean->id, bean->sum);
  label_Content->setText(filled("[444444]您的好友[db7573]【{0}】[444444]请求您帮助完成[00a3ff]【{1}】",
                                bean->info->nick_name, goods->getItemName() + "×" + std::to_string(bean->sum)));
  showItemIcon(paintNode, *goods, 90, 8);
  paintNode->node->setPosition({73, 0});
  label_Count->setText("x" + std::to_string(bean->sum));
  PlayerHead::in(*imgNode).showPlayer(bean->info->userId, 0, Avatar::SIZE_MEDIUM);
}

callbackInt TakeHelpItem::thenRemoveRow() {
  return [row = Ptr(this)](int) {
    if (row) TakeHelpInteface::removeNode(row.get());
  };
}

void TakeHelpItem::onEvent_Help(Node*) {
  NetSender::sendTakeOut_HelpRequest(false, bean->userId, bean, thenRemoveRow());
}
void TakeHelpItem::onEvent_Ignore(Node*) { NetSender::sendTakeOut_GiveUpHelp(bean->userId, bean, thenRemoveRow()); }

}  // namespace game
