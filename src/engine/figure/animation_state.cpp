/*
 * Keeps a queue of actions for each track, carries the tracks through time and writes their pose
 * into a skeleton. set() and add() only change tracks; advance() spends the seconds, calls the
 * handlers and starts what is queued; apply() reads the tracks without changing them. While `wait`
 * is 0 or more, `next` isn't empty, and its front starts when `wait` has run out.
 */
#include "engine/figure/animation_state.h"

#include <algorithm>

namespace game {

AnimationState::Track& AnimationState::track(int index) {
  if (index < 0) badIndex(index, long(tracks_.size()));
  if (size_t(index) >= tracks_.size()) tracks_.resize(size_t(index) + 1);
  return tracks_[size_t(index)];
}

void AnimationState::set(int trackIndex, int action, bool loop) {
  Track& track = this->track(trackIndex);
  track.next.clear();
  start(track, {action, loop});
}

void AnimationState::add(int trackIndex, int action, bool loop, float delay) {
  Track& track = this->track(trackIndex);
  track.next.push_back({action, loop, delay});
  // While a pass runs, advance() begins the countdown at its end. If nothing plays, no such end
  // will come, so it begins here, unless an earlier entry is already counting.
  if (track.wait < 0 && (track.action < 0 || track.ended)) track.wait = delay;
}

void AnimationState::start(Track& track, const Next& next) {
  track.wait = -1;
  ++track.turn;
  // An unknown action leaves the present one and its time alone. `turn` has risen all the same, so
  // advance() notices the call.
  if (next.action < 0 || size_t(next.action) >= data->actions.size()) {
    track.missed = true;
    return;
  }
  track.action = next.action;
  track.loop = next.loop;
  track.ended = track.missed = false;
  track.time = 0;
  track.nextEvent = 0;
}

void AnimationState::advance(float seconds) {
  if (isAdvancing_) return;
  isAdvancing_ = true;
  const size_t running = tracks_.size();  // tracks that a handler adds begin with the next call
  for (size_t i = 0; i < running; ++i) advance(i, seconds);
  isAdvancing_ = false;
}

// Goes from one event to the next: an event of the action, its end, or the start of the next action. Handlers may
// change the tracks, so the track is looked up again after each.
void AnimationState::advance(size_t trackIndex, float left) {
  // With 1.25 seconds left, a looping action of 0.5 without events completes twice and then stands
  // at 0.25.
  for (;;) {
    Track& track = tracks_[trackIndex];
    const uint32_t turn = track.turn;
    static const FigureAction none;
    const FigureAction& action = track.action < 0 ? none : data->actions[size_t(track.action)];
    const auto restarted = [&] { return tracks_[trackIndex].turn != turn; };

    if (track.missed) {
      track.missed = false;
      complete(action.name);
      if (restarted()) return;
      continue;
    }

    const bool running = track.action >= 0 && !track.ended;
    const bool eventIsNext = running && track.nextEvent < action.events.size();
    const float stop = eventIsNext ? action.events[track.nextEvent].time : action.time;
    // A track at rest has no stop of its own: left + 1 lies beyond this call, so only a waiting
    // action can come first.
    const float untilStop = running ? std::max(0.f, stop - track.time) : left + 1;
    const bool waiting = track.wait >= 0;

    // At equal times the waiting action wins, and an event of the old action at that moment isn't
    // sent.
    if (waiting && track.wait <= left && track.wait <= untilStop) {
      left -= track.wait;
      const Next next = track.next.front();
      track.next.pop_front();
      start(track, next);
      continue;
    }
    const float step = std::min(left, untilStop);
    if (waiting) track.wait -= step;
    if (untilStop > left) {
      if (running) track.time += left;
      return;
    }
    left -= step;
    track.time = stop;

    if (eventIsNext) {
      // Counted before the call: if the handler starts an action, nextEvent becomes 0 and must
      // stay so.
      const FigureAction::Event& happened = action.events[track.nextEvent++];
      event(happened.name, happened.number, happened.text);
    } else {
      if (track.loop) {
        track.time = 0;
        track.nextEvent = 0;
      } else {
        track.ended = true;
      }
      if (!waiting && !track.next.empty()) track.wait = std::max(0.f, track.next.front().delay);
      complete(action.name);
      if (action.time <= 0) return;  // an action without length completes only once in a call
    }
    // The seconds still left are dropped: the new action begins at 0 in the next call.
    if (restarted()) return;
  }
}

void AnimationState::apply(Skeleton& skeleton) const {
  skeleton.setToFirstPose();
  for (const Track& track : tracks_)
    if (track.action >= 0) apply(track, skeleton);
  skeleton.place();
}

void AnimationState::apply(const Track& track, Skeleton& skeleton) const {
  const FigureAction& action = data->actions[size_t(track.action)];
  for (const FigureKeys& curve : action.turns) skeleton.bones[size_t(curve.target)].turn += curve.at(track.time).x;
  for (const FigureKeys& curve : action.moves) {
    const Vec4 move = curve.at(track.time);
    Vec2& place = skeleton.bones[size_t(curve.target)].move;
    place = place + Vec2{move.x, move.y};
  }
  for (const FigureKeys& curve : action.sizes) {
    const Vec4 size = curve.at(track.time);
    Vec2& scale = skeleton.bones[size_t(curve.target)].size;
    scale = {scale.x * size.x, scale.y * size.y};
  }
  for (const FigureKeys& curve : action.colours) {
    const Vec4 colour = curve.at(track.time);
    skeleton.slots[size_t(curve.target)].colour = {colour.x, colour.y, colour.z, colour.w};
  }
  for (const FigureAction::Show& show : action.shows) {
    // Counts the keys already reached: times 0 and 0.5 give 2 at 0.5, so names[1] is shown. Before
    // the first key the slot keeps its attachment.
    const auto next = std::upper_bound(show.times.begin(), show.times.end(), track.time) - show.times.begin();
    if (next == 0) continue;
    Skeleton::Slot& slot = skeleton.slots[size_t(show.slot)];
    slot.overruled = true;
    slot.shown = skeleton.find(show.slot, show.names[size_t(next - 1)]);
  }
}

}  // namespace game
