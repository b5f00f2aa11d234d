#include "shop/shop_tabs.h"

#include "ui/core/item_icons.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- tabs at the top. "shangdian_yeqian" means a shop's tab.

void ShopTopItem::onCreate() {
  label = node->child<Label>("TabTitle");
  flowerSprite = node->child<Sprite>("flower");
  tabSprite = node->get<Sprite>();
}

void ShopTopItem::setItemChange(bool selected, callbackInt call) {
  auto* unfold = node->get<WidthTween>();
  label->node->setActive(false);
  tabSprite->setSprite(selected ? "shangdian_yeqianz" : "shangdian_yeqian");
  tabSprite->setHeight(selected ? 96 : 85);
  unfold->finished.clear();
  if (!selected) return unfold->playBack();
  tabSprite->setWidth(136);
  unfold->finished.add(this, [this] { fadeTitleIn(); });
  unfold->play();
  if (call) call(id);
}

void ShopTopItem::fadeTitleIn() {
  label->node->setActive(true);
  auto* fade = label->node->get<AlphaTween>();
  fade->reset();
  fade->play();
}

// ---- tabs at the side. "zongxiang" means upright.

void ShopLeftItem::onCreate() {
  label = node->child<Label>("ItemTitle");
  barSprite = node->child<Sprite>("UnSelected");
  iconSprite = node->child<Sprite>("flower");
  labelTween = label->node->get<AlphaTween>();
  barTween = barSprite->node->get<WidthTween>();
  iconTween = iconSprite->node->get<PositionTween>();
}

void ShopLeftItem::onStart() { UIUntils::setLabelEffect(label.get(), 11); }

void ShopLeftItem::setToggleSelect(bool isSelected, callbackInt callInt) {
  barSprite->setSprite(isSelected ? "shangdian_zongxiang_weixuanzhong2" : "shangdian_zongxiang_weixuanzhong");
  barSprite->setHeight(isSelected ? 111 : 96);
  for (Tween* tween : std::initializer_list<Tween*>{barTween.get(), iconTween.get()}) {
    if (isSelected)
      tween->play();
    else
      tween->playBack();
  }
  label->setAlpha(0);
  label->node->setActive(isSelected);
  if (!isSelected) return;
  labelTween->reset();
  labelTween->play();
  if (callInt) callInt(id);
}

// ---- the badge

void Shop_ValueItem::setBean(int type, int value) {
  auto* sign = node->child<UIDovPlayer>("player");
  sign->setShowRectLimit(42);
  UIUntils::initPlayerNode(sign, "Icon_SecondBubble", type - 1, 0);
  sign->setDepth(100);
  node->child<Label>("Label")->setText(std::to_string(value));
}

}  // namespace game
