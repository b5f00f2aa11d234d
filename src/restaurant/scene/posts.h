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

void leaveStove(People& cook);  // neither knows the other any more

// ---- at a friend's counter
void timeShift(const Ref<PomWork>& work);    // that was agreed to: she is fetched when it ends
void bringHome(const Ref<StaffBean>& girl);  // to her old post, if nobody has taken it meanwhile

}  // namespace Posts

}  // namespace game
