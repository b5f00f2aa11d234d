// How many of the player's girls each kind of work has room for. Cats take none.
#pragma once
#include "engine/core/core.h"

namespace game {

class People;
struct PomWork;
struct StaffBean;

namespace Posts {

enum Place { restaurant, kitchen, staffRoom };  // the first counts cooks, waitresses and those with leaflets

bool isFull(Place place);
bool refuses(Place place);  // the same, and the player is told
bool hasRoomFor(int workType);

// `then` runs at once, or once he agrees to lose what she has on the fire.
void ifSheMayLeave(const StaffBean& girl, const std::function<void()>& then);
void leaveStove(People& cook);  // neither knows the other any more

// ---- by the server's leave, and from any scene: her figure follows if the restaurant stands
void changeJob(const Ref<StaffBean>& girl, int job, bool isAuto, callbackInt done);        // auto: she went by herself
void changeJobIfFree(const Ref<StaffBean>& girl, int job, bool isAuto, callbackInt done);  // else he is told
void leaveHome(int64_t uid);                                         // on an errand: what she was cooking is given up
void returnHome(const Ref<StaffBean>& girl, callbackInt done = {});  // to her old post, if nobody has taken it

// ---- at a friend's counter
void timeShift(const Ref<PomWork>& work);  // that was agreed to: she is fetched when it ends

}  // namespace Posts

}  // namespace game
