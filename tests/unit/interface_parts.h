// Dialogs and rows for the tests of the interface; templates are copied by class, so these need a table.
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
  int shown = 0;  // entry
  int bound = 0;  // how often
  void initItem(const Ref<GridItem_Data>& data) override {
    if (data->id < 0) fail("a broken entry");
    shown = data->id;
    ++bound;
  }
};
struct LongRow : GridItem {  // as long as its entry's id
  void initItem(const Ref<GridItem_Data>& data) override { node->get<Collider>()->size.y = float(data->id); }
};

}  // namespace game
