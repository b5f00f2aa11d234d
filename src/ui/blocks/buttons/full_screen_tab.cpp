#include "ui/blocks/buttons/full_screen_tab.h"

#include "engine/touch/buttons.h"
#include "engine/touch/touch.h"

namespace game {

static constexpr int kSideTabDepth = 100;
static constexpr int kSideTabHeight = 70, kChosenSideTabHeight = 90;

void TTTTTT::onCreate() {
  label = node->child<Label>("TabTitle");
  label->setDepth(kSideTabDepth + 1);
  tabSprite = node->get<Sprite>();
  tabSprite->setDepth(kSideTabDepth);
  ani = node->ensure<Animator>();
  touch(node.get()).press.add(this, &TTTTTT::onEvent_Press);
  if (isSwitchImage) Ptr(node->get<Toggle>())->change.add(this, &TTTTTT::onToggle_TabEvent);
}

void TTTTTT::setItemChange(bool isSelected, callbackInt) {
  tabSprite->setSprite(spriteName[isSelected ? 1 : 0]);
  tabSprite->setHeight(isSelected ? kChosenSideTabHeight : kSideTabHeight);
}

void TTTTTT::onToggle_TabEvent() {
  const Ptr<Toggle> toggle = Toggle::current();
  Ptr(toggle->node->get<TTTTTT>())->setItemChange(toggle->value());
}

void TTTTTT::onEvent_Press(Node*, bool down) {
  ani->setController(down ? "AnimatorController/TabPressController" : "AnimatorController/TabReleaseController");
}

}  // namespace game
