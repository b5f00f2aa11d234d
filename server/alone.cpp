// What the floors below ask of a running game. `serve` has none: an answer that calls one of these fails, and is
// undone. A name that the linker misses is a new call up, which the server must do without.
#include "api/account.h"
#include "api/activity.h"
#include "api/avatars.h"
#include "api/connection.h"
#include "api/dispatch.h"
#include "api/family.h"
#include "api/feedback.h"
#include "api/fight.h"
#include "api/mail.h"
#include "api/pop_ups.h"
#include "api/progress.h"
#include "api/restaurant.h"
#include "api/shop.h"
#include "api/staff.h"
#include "api/store.h"
#include "api/story.h"
#include "api/tasks.h"
#include "engine/core/failure.h"

namespace game {

[[noreturn]] static void onlyInAGame() { fail("a server has no running game to ask"); }

Ref<ActiveImage> ActiveImages::create(const PomActive&) { onlyInAGame(); }
void ActiveImages::tryGetImage(const Ref<ActiveImage>&) { onlyInAGame(); }
void ActiveImages::OnDestroy(const Ref<ActiveImage>&) { onlyInAGame(); }
bool Activities::isOpen() { onlyInAGame(); }
List<Ref<UserInfo>> Activities::rankedUsers(int) { onlyInAGame(); }
double ActivityUIUnits::themeActivityDiscount(int) { onlyInAGame(); }
void Avatars::clear(const Ref<Avatar>&) { onlyInAGame(); }
Ref<Avatar> Avatars::getAvatar(int, int, int64_t, int, int, bool) { onlyInAGame(); }
void Avatars::load(const Ref<Avatar>&) { onlyInAGame(); }
void Banners::showAchieveNotify(const Ref<PomTaskAchievement>&) { onlyInAGame(); }
void Banners::showNotifyNoIcon(const std::string&) { onlyInAGame(); }
void Cover::serverChosen() { onlyInAGame(); }
Ref<FamilyAvatar> FamilyEmblems::exchange(const Ref<FamilyAvatar>&, const std::string&) { onlyInAGame(); }
bool FamilyEmblems::shows(const Ref<FamilyAvatar>&, const std::string&) { onlyInAGame(); }
Ref<FightAttr> Fight::attributesOf(StaffBean&) { onlyInAGame(); }
float Fight::powerOf(const Ref<FightAttr>&, bool) { onlyInAGame(); }
int MapEffects::depthOver(const Ptr<Role>&) { onlyInAGame(); }
bool MapEffects::standsOverhead(int) { onlyInAGame(); }
void Notices::loadPicture(const Ref<CommonContent>&, const std::string&) { onlyInAGame(); }
void PellixStatic::tellStoreOfPlayer() { onlyInAGame(); }
int RestaurantScene::flyingCoins() { onlyInAGame(); }
int RestaurantScene::flyingExperience() { onlyInAGame(); }
int RestaurantScene::flyingFriendship() { onlyInAGame(); }
bool RestaurantScene::isBeingBuilt() { onlyInAGame(); }
bool RestaurantScene::isBeingRearranged() { onlyInAGame(); }
bool Shops::isShopScreenShown() { onlyInAGame(); }
void StaffFigures::redraw(int64_t) { onlyInAGame(); }
void StaffFigures::showLevelUp(int64_t) { onlyInAGame(); }
bool Story::isFamilyLessonDue() { onlyInAGame(); }
bool Story::isTutorialRunning() { onlyInAGame(); }
void Story::responsecome(const Ref<Response>&) { onlyInAGame(); }
void Tasks::addNotify(const Ref<TaskNotify_Data>&) { onlyInAGame(); }
int Tasks::countDailyChests() { onlyInAGame(); }
void Tasks::setHaveNewMainThread() { onlyInAGame(); }
FamilyBuildUpgradeSuccess* UIHelp::showFamilyBuildUpgrade(int, int, int, bool, FamilyBuildItem*) { onlyInAGame(); }
void UIHelp::showLevelUp(const List<Ref<RewardBean>>&, int) { onlyInAGame(); }
void UIHelp::showToast(const std::string&) { onlyInAGame(); }

namespace NetSender {

bool isAppRunning = false, isReLogining = false;
int fill_OrderMenu(int, int) { onlyInAGame(); }
int getUserId() { onlyInAGame(); }
int getUserSource() { onlyInAGame(); }
int getVersionCode() { onlyInAGame(); }
void handleFreeResponse(const Ref<Response>&) { onlyInAGame(); }
bool isColudReLogin() { onlyInAGame(); }
void linkBreak(int, callbackInt) { onlyInAGame(); }
void reLogin() { onlyInAGame(); }
void sendRestaurantLevelUp(int64_t, int, int, callbackInt) { onlyInAGame(); }
void sendStaffStoryUnlock(callbackInt, int) { onlyInAGame(); }
void sendTakeOut_BuyVchieve(int, bool, callbackInt, bool) { onlyInAGame(); }
void sendTask_Common(callbackInt) { onlyInAGame(); }
void syncMonitor(int, int, int, int, int, int, callbackInt) { onlyInAGame(); }
void updateStaffHeart() { onlyInAGame(); }

}  // namespace NetSender

}  // namespace game
