// Which actions a figure plays, and how far they are. Several figures of one model may share a state; its time still
// runs only once.
#pragma once
#include <deque>

#include "engine/figure/skeleton.h"
#include "engine/scene/handlers.h"

namespace game {

class AnimationState : public Record {
 public:
  const Ref<SkeletonData> data;

  // Called inside advance(), in order of time. If a handler starts another action, the rest of the old one is dropped.
  Handlers<std::string, int, std::string> event;  // name, number, text
  Handlers<std::string> complete;                 // at the end of every pass, whether it loops or not

  explicit AnimationState(const Ref<SkeletonData>& data) : data(data) {}

  // Starts an action. If it doesn't exist, the present one goes on, and `complete` is called in the next advance().
  void set(int trackIndex, int action, bool loop);
  void set(int trackIndex, const std::string& action, bool loop) {
    set(trackIndex, data->FindAnimationId(action), loop);
  }
  // Starts an action `delay` seconds after the present pass has ended.
  void add(int trackIndex, int action, bool loop, float delay = 0);
  void add(int trackIndex, const std::string& action, bool loop, float delay = 0) {
    add(trackIndex, data->FindAnimationId(action), loop, delay);
  }

  // Does nothing if a handler calls it: one that keeps starting a missing action would never end.
  void advance(float seconds);
  void apply(Skeleton& skeleton) const;

 private:
  struct Next {
    int action = -1;
    bool loop = false;
    float delay = 0;
  };
  struct Track {
    int action = -1;
    bool loop = false;
    bool ended = false;   // the figure stays in the last pose of the action
    bool missed = false;  // set() asked for an action that doesn't exist
    float time = 0;
    size_t nextEvent = 0;
    float wait = -1;  // seconds until the next action begins; below 0 while the present pass isn't over
    std::deque<Next> next;
    uint32_t turn = 0;  // rises each time an action starts
  };

  Track& track(int index);
  void start(Track& track, const Next& next);
  void advance(size_t trackIndex, float left);
  void apply(const Track& track, Skeleton& skeleton) const;

  std::vector<Track> tracks_;
  bool isAdvancing_ = false;
};

}  // namespace game
