#include "staff/room/room_widgets.h"

#include "defs/numbers/item_types.h"
#include "player/user_bean.h"
#include "resources/res_manager.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/button_caption.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- buttons and tabs

void whenSwitchedOn(const Component* screen, const Ptr<Toggle>& tab, std::function<void()> call) {
  tab->change.add(screen, [tab, call] {
    if (tab->value()) call();
  });
}

Label* captionOf(const Ptr<Node>& button) { return button->all<Label>(true).at(0); }

void styleCaption(const Ptr<Node>& button, int style, int size) {
  Label* caption = captionOf(button);
  UIUntils::setLabelEffect(caption, style, size);
  if (auto* words = caption->node->get<ButtonCaption>()) words->restore();
}

void captionHideButton(const Ptr<Node>& button, const Node& girl) {
  captionOf(button)->setText(textOf(girl.active() ? RoomText::hideGirl : RoomText::showGirl));
}

void toggleGirl(const Ptr<Node>& button, Node& girl) {
  girl.setActive(!girl.active());
  captionHideButton(button, girl);
}

void dressIn(const Ref<StaffBean>& girl, const List<Ref<StorageCostume>>& pieces) {
  UserBean::own()->wardrobe.removeClothes(girl);
  for (const auto& piece : pieces) UserBean::own()->wardrobe.changeClothes(girl, piece);
}

// ---- layout, lists, icons

void pinTo(AdaptiveType edge, Nodes nodes) {
  for (const Ptr<Node>& one : nodes) AdaptiveUI::adjustAdapter(one.get(), edge);
}

Ptr<Node> windowOf(const Ptr<GridAdapter>& list) { return list->node->parent(); }

PaintNode* iconOn(Node* board, const std::string& group, int depth, float scale) {
  if (const auto present = board->all<PaintNode>(true); !present.empty()) return present.front();
  auto* icon = ResManager::getGameObject("allpre", "vpaintnode")->get<PaintNode>();
  UIUntils::initPlayerNode(board, icon, group, 0, 0);
  icon->node->setScale({scale, scale, 1});
  icon->setdepth(depth);
  return icon;
}

void showCurrency(int currencyType, Node& coin, Node& crystal) {
  coin.setActive(currencyType == Statics::TYPE_COINS);
  crystal.setActive(currencyType != Statics::TYPE_COINS);
}

}  // namespace game
