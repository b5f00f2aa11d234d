// Base classes of the screens inside a girl's room ("wu").
#pragma once
#include "api/staff_room.h"
#include "engine/scene/node.h"

namespace game {

// A page; the component is on the root of the page's template. The room creates a page when it is first needed, and
// later only hides it.
class WuPage : public Component {
 public:
  virtual void refresh(const Ref<StaffBean>& staff) {}  // called each time the page is shown
  virtual StaffRoom::Page kind() const { return StaffRoom::Page::other; }
};

// A list of girls that fills the screen.
class WuChooser : public Component {
 public:
  static constexpr int kEntrance = -1;

  void goBack();  // closes the chooser; leaves the room if the player came in through the chooser

  int backtowhere = kEntrance;  // the page that opened the chooser, or `kEntrance`
  // The page that the entrance leads to the first time; after that it is the girl's menu.
  int firstPage = 0;
};

}  // namespace game
