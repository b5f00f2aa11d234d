// Stand-ins for the screens of a girl's room that nobody has written yet: they say so, and lead back.
#pragma once
#include "staff/room/wu_page.h"

namespace game {

class UnwrittenRoomPage : public WuPage {
 public:
  void refresh(const Ref<StaffBean>&) override;

  int page = 0;
};

class UnwrittenAlbum : public WuChooser {
 public:
  void onStart() override;
};

}  // namespace game
