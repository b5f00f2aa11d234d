// What he has asked for by a tap, while its answer is on the way. However late it comes, it changes the record; but it
// opens, closes and leaves something only where he has asked for it:
//
//   NetSender::sendTask_Common2(ifStillWished([](int) { UIHelp::open<TaskInteface>("Task/Task"); }));
#pragma once
#include <memory>
#include <set>

#include "engine/core/core.h"
#include "engine/scene/clock.h"

namespace game {

class DialogBehaviour;

// The highest window. Banners and what waits its turn come by themselves, and may lie over it.
DialogBehaviour* windowBeforeHim();

class Wish {
 public:
  Wish();

  // Since then he has set out or wished to, has opened another window or closed the one in which he asked, or has begun
  // something that would be broken off: to rearrange his room, or to listen to a story or a lesson.
  bool isOutdated() const;
  // Nor has he been told that it failed, or called it off. For what takes him out of his restaurant: a window that
  // opens late does no harm. In a lesson he waits for as long as it takes.
  bool isAwaited() const;

  static void outdateAll() { ++departures; }                          // he is about to be somewhere else
  static void giveUp(int64_t frame) { framesGivenUp.insert(frame); }  // on what he asked for in it

 private:
  static inline int departures = 0;
  static inline std::set<int64_t> framesGivenUp;

  struct Place;

  int departure_ = departures;
  int64_t frame_ = Clock::frame();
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
template <class Journey>
auto ifStillAwaited(Journey journey) {
  return [journey, wish = Wish()](const auto&... answer) {
    if (wish.isAwaited()) journey(answer...);
  };
}

}  // namespace game
