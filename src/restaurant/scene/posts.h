// How many of the player's girls each kind of work has room for. Cats take none.
#pragma once
#include "api/callback.h"

namespace game {

class JiaJu;
class MapLayer;
class People;
struct PomWork;
struct StaffBean;
struct UserStaff;

namespace Posts {

enum Place { restaurant, kitchen, staffRoom };  // the first counts cooks, waitresses and those with leaflets

bool isFull(Place place);
bool refuses(Place place);  // the same, and the player is told
bool hasRoomFor(int workType);
int slotOf(int workType);  // in `MapLayer::worktypetrans`; that of a rest for what has none

// ---- whatever takes girls from their posts asks here first, and clears their stoves in the end
// `then` runs at once, or once he agrees to lose what they have on the fire. If that is nothing, he is asked `usual`
// instead, unless it is empty: never two questions.
void ifTheyMayLeave(const List<Ref<StaffBean>>& girls, const std::function<void()>& then,
                    const std::string& usual = "");
void ifSheMayLeave(const Ref<StaffBean>& girl, const std::function<void()>& then, const std::string& usual = "");
bool hasWorkToLose(const StaffBean& girl);  // a batch or research that ends if she leaves, ordered ones included
void noteHisWord(int64_t uid);              // he has agreed to it elsewhere
void clearHerStove(int64_t uid);  // she has left it. The log warns of what he hasn't agreed to lose, and tests fail
void leaveStove(People& cook);    // neither knows the other any more

// ---- by the server's leave, and from any scene: her figure follows if the restaurant stands
void changeJob(const Ref<StaffBean>& girl, int job, bool isAuto, callbackInt done);        // auto: she went by herself
void changeJobIfFree(const Ref<StaffBean>& girl, int job, bool isAuto, callbackInt done);  // else he is told
void leaveHome(int64_t uid);                                         // on an errand: what she was cooking is given up
void returnHome(const Ref<StaffBean>& girl, callbackInt done = {});  // to her old post, if nobody has taken it

// ---- where she belongs is for the server to say, and her record names it: cells don't, she may be on her way
Ref<StaffBean> takePost(const Ref<UserStaff>& record);       // that it has given her by itself; none if she isn't his
JiaJu* stoveOf(const MapLayer& map, const StaffBean& girl);  // none if she is no cook, or it doesn't stand there
void askForStove(const Ref<StaffBean>& cook);  // if hers is gone: older servers don't say which she has got instead

// ---- at a friend's counter
void timeShift(const Ref<PomWork>& work);  // that was agreed to: she is fetched when it ends

}  // namespace Posts

}  // namespace game
