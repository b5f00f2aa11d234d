// A reply can come late: the player has opened another window meanwhile, or is in another scene. Such a reply is stale.
// It changes the record like any other, but while it is handled, `UIHelp::open` opens no window and returns null. So
// whoever sets a window up writes:
//
//   if (auto* dialog = UIHelp::open<GiftOpen>("GiftOpen")) dialog->setGift(gift);
//
// Rewards, questions and banners open all the same. Code that closes a window after a reply, or has something else for
// a player who has moved on, asks `ReplyScope::isStale()`.
#pragma once
#include <memory>

#include "engine/core/core.h"
#include "engine/scene/clock.h"

namespace game {

class DialogBehaviour;

// The highest window, without banners and pop-ups: those come by themselves, and may lie over it.
DialogBehaviour* topWindow();

// Where the player was when he sent a request. `ask` notes it.
class RequestOrigin {
 public:
  RequestOrigin();

  // Whether the player is in another scene, has opened another window or closed the one he was in; whether he has begun
  // something that a window would break off, such as rearranging the room or answering a question; or whether 30
  // seconds have passed, e.g. because the link broke.
  bool isStale() const;

  static void outdateAll() { ++departures; }  // the player is about to be somewhere else

 private:
  static inline int departures = 0;

  struct Place;

  int departure_ = departures;
  int64_t time_ = Clock::now();
  bool followsStaleReply_;  // the player was elsewhere already when the game sent the request
  bool isPartOfLesson_;
  std::shared_ptr<Place> place_;
};

// Exists while a reply is handled.
class ReplyScope {
 public:
  explicit ReplyScope(const RequestOrigin& origin);
  ReplyScope();  // for what opens wherever the player is, although a reply is being handled
  ~ReplyScope();
  ReplyScope(const ReplyScope&) = delete;

  // Whether the reply was stale when it came: its handler may have closed its own window since. False outside of
  // replies.
  static bool isStale() { return current && current->isStale_; }

 private:
  static inline const ReplyScope* current = nullptr;

  const ReplyScope* outer_ = current;
  bool isStale_ = false;
};

// For what opens a window later than in its reply, e.g. after an animation.
template <class Deed>
auto ifStillThere(Deed deed) {
  return [deed, origin = RequestOrigin()](const auto&... arguments) {
    if (!origin.isStale()) deed(arguments...);
  };
}

}  // namespace game
