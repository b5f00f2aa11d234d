// Dialogs and rows for the tests of the interface. A copy of a template looks up its class by name, so these classes
// need a table.
#pragma once
#include "engine/touch/collider.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

struct TestDialog : DialogBehaviour {
  static inline std::vector<std::string> diary;
  void write(const std::string& event) { diary.push_back(node->name.substr(0, 1) + event); }
  void backForce() override { write(" back"); }
  void closeDilaogEvent() override { write(" closes"); }
};
struct HidingDialog : TestDialog {
  HidingDialog() { isHideType = true; }
};
struct MovingDialog : TestDialog {
  MovingDialog() { isShowAnim = true; }
  void clickNullZone(Node* obj) override {
    write(" beside");
    TestDialog::clickNullZone(obj);
  }
};
struct MovingHidingDialog : MovingDialog {
  MovingHidingDialog() { isHideType = true; }
};

struct TestRow : GridItem {
  int shown = 0;  // id of its entry
  int bound = 0;  // how often an entry was put into it
  void initItem(const Ref<GridItem_Data>& data) override {
    if (data->id < 0) fail("a broken entry");
    shown = data->id;
    ++bound;
  }
};
struct LongRow : GridItem {  // its height is the id of its entry
  void initItem(const Ref<GridItem_Data>& data) override { node->get<Collider>()->size.y = float(data->id); }
};

}  // namespace game
