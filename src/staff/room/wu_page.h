// What the screens inside a girl's room ("wu") have in common.
#pragma once
#include "api/staff_room.h"
#include "engine/scene/node.h"

namespace game {

// On the root of a page's template. The room makes it when it is first wanted, and only hides it afterwards.
class WuPage : public Component {
 public:
  virtual void refresh(const Ref<StaffBean>& staff) {}  // each time it is shown
  virtual StaffRoom::Page kind() const { return StaffRoom::Page::other; }
};

// A list of girls that fills the screen.
class WuChooser : public Component {
 public:
  static constexpr int kEntrance = -1;

  void goBack();  // out of the room if it is the entrance

  int backtowhere = kEntrance;  // else the page that opened it
  int firstPage = 0;            // where the entrance leads the first time; then to her menu
};

}  // namespace game
