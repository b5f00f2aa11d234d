/*
 * Keeps exactly one of two nodes active, starting with the one for "off"; a tap flips the state
 * first, so the handlers get the new state.
 */
#include "ui/blocks/buttons/push_button.h"

#include "engine/touch/touch.h"

namespace game {

void UIPushButton::onCreate() {
  touch(node.get()).click.set(this, &UIPushButton::onEvent_but_Switch);
  setSelectedState(false);
}

void UIPushButton::setSelectedState(bool flag) {
  isSelected = flag;
  obj_On->setActive(flag);
  obj_Off->setActive(!flag);
}

void UIPushButton::setTitle(const std::string& text) {
  if (label_Title) label_Title->setText(text);
}

void UIPushButton::onEvent_but_Switch(Node*) {
  setSelectedState(!isSelected);
  onSelectedChange(node.get(), isSelected);
}

}  // namespace game
