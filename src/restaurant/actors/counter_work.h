// A friend's girl at a take-out counter, as its bubble shows her.
#pragma once
#include "engine/core/core.h"

namespace game {

class JiaJu;
struct PomWork;

namespace CounterWork {

enum State { hidden = -1, offered, appliedFor, atWork, done };  // `JiaJu::dagongsta`

bool hasRunOut(const PomWork& work);                  // her two hours are over, or nobody has answered in a day
void show(JiaJu& counter, const Ref<PomWork>& work);  // as it stands now, with the picture of who sent her
void hide(JiaJu& counter);

}  // namespace CounterWork

}  // namespace game
