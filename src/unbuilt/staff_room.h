// Stand-ins for the two pages of a girl's room that nobody has written yet, nurture and dates: they say so, and lead
// back.
#pragma once
#include "staff/room/wu_page.h"

namespace game {

class UnwrittenRoomPage : public WuPage {
 public:
  void refresh(const Ref<StaffBean>&) override;

  int page = 0;
};

}  // namespace game
