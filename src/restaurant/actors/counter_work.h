// The part-time work of a friend's girl at a take-out counter, as the counter's bubble shows it.
#pragma once
#include "engine/core/core.h"

namespace game {

class JiaJu;
struct PomWork;

namespace CounterWork {

enum State { hidden = -1, offered, appliedFor, atWork, done };  // values of `JiaJu::dagongsta`

// Whether the girl's two hours are over, or the offer has had no answer for a day.
bool hasRunOut(const PomWork& work);
// Shows the present state of the work, with the picture of the player who sent the girl.
void show(JiaJu& counter, const Ref<PomWork>& work);
void hide(JiaJu& counter);

}  // namespace CounterWork

}  // namespace game
