// The game's rules count frames at a fixed rate. If drawing is slow, some of these frames aren't drawn. While a show
// runs at a higher rate, there are frames in between that are only drawn and don't count.
#pragma once

namespace game::Pace {

bool hasTimeToDraw();  // whether to draw this frame; only the main loop may ask, once a frame

// For code that counts frames: make one of these, and do the step only if it is true. It is false in frames that don't
// count for the rules. While it exists, Clock::frameTime() is the length of a frame at the fixed rate.
class RulesFrame {
 public:
  RulesFrame();
  ~RulesFrame();
  RulesFrame(const RulesFrame&) = delete;
  RulesFrame& operator=(const RulesFrame&) = delete;
  explicit operator bool() const;

 private:
  const float frameTime_;
};

}  // namespace game::Pace
