// What a figure is doing. Any number of figures of one model may show the same state; its time runs once.
#pragma once
#include <deque>

#include "engine/figure/skeleton.h"
#include "engine/scene/handlers.h"

namespace game {

class AnimationState : public Record {
 public:
  const Ref<SkeletonData> data;

  // Called inside advance(), in order of time. A handler may start another action: the rest of the old one is dropped.
  Handlers<std::string, int, std::string> event;  // name, number, text
  Handlers<std::string> complete;                 // at the end of every pass, looping or not

  explicit AnimationState(const Ref<SkeletonData>& data) : data(data) {}

  // An action that isn't there leaves the running one alone, and complete comes with the next advance().
  void set(int trackIndex, int action, bool loop);
  void set(int trackIndex, const std::string& action, bool loop) {
    set(trackIndex, data->FindAnimationId(action), loop);
  }
  // The same, `delay` seconds after the pass that runs now.
  void add(int trackIndex, int action, bool loop, float delay = 0);
  void add(int trackIndex, const std::string& action, bool loop, float delay = 0) {
    add(trackIndex, data->FindAnimationId(action), loop, delay);
  }

  void advance(float seconds);  // nothing if a handler calls it: one that begins anew what isn't there would never end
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
    bool ended = false;   // holds its last pose
    bool missed = false;  // was asked for an action that isn't there
    float time = 0;
    size_t nextEvent = 0;
    float wait = -1;  // until the next one begins; below 0: the pass isn't over yet
    std::deque<Next> next;
    uint32_t turn = 0;  // rises with each start
  };

  Track& track(int index);
  void start(Track& track, const Next& next);
  void advance(size_t trackIndex, float left);
  void apply(const Track& track, Skeleton& skeleton) const;

  std::vector<Track> tracks_;
  bool isAdvancing_ = false;
};

}  // namespace game
