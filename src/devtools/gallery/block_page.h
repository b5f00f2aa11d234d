// One of each block of the interface, for those who draw and build them.
#pragma once
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class BlockPage : public Component {
 public:
  Ptr<Node> buttons, prices, heads;
  Ptr<IconTable> tabs;

  void onStart() override;

 private:
  void addButtons();
  void addTabs();
};

}  // namespace game
