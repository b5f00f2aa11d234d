// The game's rules count frames. So where drawing is slow, some frames have to do without a picture; and while a show
// runs at a higher rate, some are only for the eye.
#pragma once

namespace game::Pace {

bool hasTimeToDraw();  // in this frame; only for the loop, which asks once

// Whatever counts frames takes its step by one of these. In frames that aren't for rules it is empty; in the others
// `Clock::frameTime` tells the usual length meanwhile.
class Step {
 public:
  Step();
  ~Step();
  Step(const Step&) = delete;
  Step& operator=(const Step&) = delete;
  explicit operator bool() const;

 private:
  const float frameTime_;
};

}  // namespace game::Pace
