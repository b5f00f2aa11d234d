#include "ui/core/unwritten.h"

#include "ui/core/ui_help.h"

namespace game {

void UnwrittenScreen::onStart() {
  const std::string& name = node->name;
  title->setText(name.substr(0, name.find("(Clone)")));
}

void UnwrittenScreen::close(Node* clicked) {
  if (auto* dialog = node->get<DialogBehaviour>()) return dialog->closeDialog(clicked);
  UIHelp::destoryPanel(node.get());
}

}  // namespace game
