// A reply can come late: the player has opened another window meanwhile, or is in another scene. Its handler changes
// the record all the same. But it opens a window, or leads to another scene, only if the player is still where he sent
// the request. No caller has to see to that:
//
//   NetSender::sendTask_Common2([](int) { UIHelp::open<TaskInteface>("Task/Task"); });
//
// `ask` notes the origin of each request. If the player has moved on by the time of the reply, the caller's callback
// ends where it would open a window (`UIHelp::addPanel`), as if it had failed there, but nothing is logged. The handler
// of the request goes on: it has the record to change. If it opens a window itself, it asks `ReplyScope::isStale()`,
// and so does whoever closes one after a reply.
#pragma once
#include <memory>

#include "engine/core/core.h"
#include "engine/core/failure.h"
#include "engine/scene/clock.h"

namespace game {

class DialogBehaviour;

// The highest window, without banners and pop-ups: those come by themselves, and may lie over it.
DialogBehaviour* topWindow();

// Where the player is now, to be compared with later.
class RequestOrigin {
 public:
  RequestOrigin();

  // He is in another scene or on his way there, has opened another window, or has closed the one he was in.
  bool hasMovedOn() const;

  // He has moved on; or he has begun something that a window would break off: rearranging his room, carrying a girl,
  // answering a question, a story or a lesson. Or 30 seconds have passed, as when the link had to be mended.
  bool isStale() const;

  static void outdateAll() { ++departures; }  // the player is about to be somewhere else

 private:
  static inline int departures = 0;

  struct Place;

  int departure_ = departures;
  int64_t time_ = Clock::now();
  bool isPartOfLesson_;
  std::shared_ptr<Place> place_;
};

// Exists while a reply is handled.
class ReplyScope {
 public:
  explicit ReplyScope(const RequestOrigin& origin);
  ReplyScope();  // what happens now is no part of a reply, though one is being handled
  ~ReplyScope();
  ReplyScope(const ReplyScope&) = delete;

  // As it was when the reply came: its handler may have closed its own window since. False outside of replies.
  static bool isStale() { return current && current->isStale_; }
  static bool hasMovedOn() { return current && current->hasMovedOn_; }

  // Runs the callback of whoever has sent the request. If the reply is stale, the callback ends at `needFreshReply`.
  template <class Callback>
  static void run(const Callback& callback) {
    const bool before = std::exchange(isCallback, true);
    struct Finally {
      bool before;
      ~Finally() { isCallback = before; }
    } finally{before};
    try {
      callback();
    } catch (const Stale&) {
    }
  }
  static void needFreshReply();

 private:
  struct Stale : KnownFailure {
    using KnownFailure::KnownFailure;
  };
  static inline const ReplyScope* current = nullptr;
  static inline bool isCallback = false;

  const ReplyScope* outer_ = current;
  bool isStale_ = false, hasMovedOn_ = false;
};

// For what opens a window later than in its reply, e.g. after an animation.
template <class Deed>
auto ifStillThere(Deed deed) {
  return [deed, origin = RequestOrigin()](const auto&... arguments) {
    if (!origin.isStale()) deed(arguments...);
  };
}

}  // namespace game
