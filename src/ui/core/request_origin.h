// A reply can come late: the player has opened another window meanwhile, or is in another scene. Such a reply is stale.
// It changes the record like any other, but while it is handled, `UIHelp::open` opens no window and returns null. So
// code that opens a window and fills it is written like this:
//
//   if (auto* dialog = UIHelp::open<GiftOpen>("GiftOpen")) dialog->setGift(gift);
//
// Rewards, questions and banners open all the same. Code that closes a window after a reply, or does something else if
// the player has moved on, checks `ReplyScope::isStale()`.
#pragma once
#include <memory>

#include "engine/core/core.h"
#include "engine/scene/clock.h"

namespace game {

class DialogBehaviour;

// Returns the highest window. Ignores banners and pop-ups, because they open by themselves and may lie over it.
DialogBehaviour* topWindow();

// Stores where the player was when a request was sent. `NetSender::ask` creates it.
class RequestOrigin {
 public:
  RequestOrigin();

  // Returns true if the player is in another scene, has opened another window or has closed the one from which the
  // request was sent. Windows that open or close by themselves while the request's busy sign covers the screen don't
  // count. Also returns true if the player is doing something that a window would interrupt, such as rearranging the
  // room or answering a question, or if 30 seconds have passed, e.g. because the connection broke.
  bool isStale() const;

  static void makeAllStale() { ++departures; }  // call it when the player is about to leave the present scene or page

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
  ReplyScope();  // for windows that must open even if the reply is stale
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

// Returns a function that calls `action` only if the player is still at the same place. For windows that open later
// than in the reply, e.g. after an animation.
template <class Action>
auto unlessStale(Action action) {
  return [action, origin = RequestOrigin()](const auto&... arguments) {
    if (!origin.isStale()) action(arguments...);
  };
}

}  // namespace game
