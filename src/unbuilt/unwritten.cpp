/*
 * Opens a template, labels it with the feature's name and always hands null to the opener. The
 * screen closes through its dialog if it has one.
 */
#include "unbuilt/unwritten.h"

#include "ui/core/ui_help.h"

namespace game {

std::nullptr_t showUnwritten(const std::string& templateName, const std::string& feature, const std::string& sprite) {
  const auto* dialog = UIHelp::open<DialogBehaviour>(templateName);
  // A template that has no UnwrittenScreen on its node opens with its own content, and the name
  // and icon are not used.
  if (auto* substitute = dialog->node->get<UnwrittenScreen>()) substitute->setFeature(feature, sprite);
  return nullptr;
}

void UnwrittenScreen::onCreate() {
  if (auto* dialog = node->get<DialogBehaviour>()) dialog->setShowAnim(true);
}

// With the name "商店" the message reads 「商店」还在准备中，暂未开放.
void UnwrittenScreen::setFeature(const std::string& name, const std::string& sprite) {
  title->setText(name);
  message->setText("「" + name + "」还在准备中，暂未开放");
  icon->setSprite(sprite);
}

void UnwrittenScreen::close(Node* clicked) {
  // Returns here so that the panel isn't destroyed a second time below.
  if (auto* dialog = node->get<DialogBehaviour>()) return dialog->closeDialog(clicked);
  UIHelp::destoryPanel(node.get());
}

}  // namespace game
