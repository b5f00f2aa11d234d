// What he has asked for by a tap, while its answer is on the way. However late it comes, it changes the record; but it
// opens, closes and leaves something only where he has asked for it:
//
//   NetSender::sendTask_Common2(ifStillWished([](int) { UIHelp::open<TaskInteface>("Task/Task"); }));
#pragma once
#include <memory>

#include "engine/core/core.h"
#include "engine/scene/clock.h"

namespace game {

class DialogBehaviour;

// The highest window. Banners and what waits its turn come by themselves, and may lie over it.
DialogBehaviour* windowBeforeHim();

class Wish {
 public:
  Wish();

  // Since then he has set out or wished to, has opened another window or closed the one in which he asked.
  bool hasMovedOn() const;

  // So he has, or he has begun something that would be broken off: to rearrange his room, to carry a girl, to answer a
  // question, to listen to a story or a lesson. Or it was so long ago, as when his link had to be mended, that he has
  // given it up.
  bool isOutdated() const;

  static void outdateAll() { ++departures; }  // he is about to be somewhere else

 private:
  static inline int departures = 0;

  struct Place;

  int departure_ = departures;
  int64_t time_ = Clock::now();
  bool isPartOfLesson_;
  std::shared_ptr<Place> place_;
};

// For the callback of a request.
template <class Deed>
auto ifStillWished(Deed deed) {
  return [deed, wish = Wish()](const auto&... answer) {
    if (!wish.isOutdated()) deed(answer...);
  };
}

}  // namespace game
