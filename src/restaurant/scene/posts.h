// The posts of the player's girls: whether there is room for one more, and changes of jobs. Cats take no room.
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

enum Place { restaurant, kitchen, staffRoom };  // `restaurant` counts cooks, waitresses and girls with leaflets

bool isFull(Place place);
bool refuseIfFull(Place place);  // like `isFull`, but also tells the player why
bool hasRoomFor(int workType);
int slotOf(int workType);  // index in `MapLayer::worktypetrans`; types that it lacks count as a rest

// ---- before a girl is taken from her post: ask here first, and call `clearStoveOf` in the end
// Calls `then` at once if the girls have nothing on their stoves. Otherwise asks the player, and calls it if the player
// agrees to lose that. If nothing would be lost, asks `usual` instead, unless that is empty. So the player never gets
// two questions.
void ifAllMayLeave(const List<Ref<StaffBean>>& girls, const std::function<void()>& then, const std::string& usual = "");
void ifStaffMayLeave(const Ref<StaffBean>& girl, const std::function<void()>& then, const std::string& usual = "");
// Whether the girl has a batch or research that would end if she left, even if it is only ordered.
bool hasWorkToLose(const StaffBean& girl);
void noteLossAgreed(int64_t uid);  // the player has agreed elsewhere to lose the girl's work
// Ends the job on the stove that the girl has left. Logs a warning if the player hasn't agreed to lose it.
void clearStoveOf(int64_t uid);
void unlinkFromStove(People& cook);  // clears the links between a cook and her stove

// ---- changes that need the server's consent, in any scene. The girl's figure follows if the restaurant is shown
void changeJob(const Ref<StaffBean>& girl, int job, bool isAuto, callbackInt done);  // isAuto: the girl goes by herself
// If there is no room, tells the player.
void changeJobIfFree(const Ref<StaffBean>& girl, int job, bool isAuto, callbackInt done);
void leaveHome(int64_t uid);  // the girl goes on an errand; what she was cooking is lost
// Sends the girl back to her old post if that is free, or else to a rest.
void returnHome(const Ref<StaffBean>& girl, callbackInt done = {});

// ---- a girl's post, as her record names it. Don't derive it from her cell: she may still be on her way
// Takes over a record in which the server has given a girl a new post. Returns null if she isn't the player's.
Ref<StaffBean> applyServerPost(const Ref<UserStaff>& record);
// Returns the girl's stove. Null if she is no cook, or if the stove isn't in this restaurant.
JiaJu* stoveOf(const MapLayer& map, const StaffBean& girl);
// Asks for a new stove if hers is gone, for servers that don't send which one they have given her instead.
void askForStove(const Ref<StaffBean>& cook);

// ---- work at a friend's counter
// Starts the timer of work that was agreed to. At its end the girl comes home.
void timeShift(const Ref<PomWork>& work);

}  // namespace Posts

}  // namespace game
