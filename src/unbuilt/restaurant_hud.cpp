/*
 * Covers the weather on MapLayer, the main game HUD, and the party, photo and offline-earnings
 * entry points. The weather and HUD functions have empty bodies, so events and refreshes reach
 * them and change nothing. Only the party and photo calls lead on to a screen, through
 * showUnwritten. No state is shared between the functions, so the order of calls does not matter
 * here.
 */
#include "api/main_screen.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/scene/map_layer.h"
#include "unbuilt/unwritten.h"

namespace game {

// ---- map_weather.cpp
void MapLayer::tianheitest() {}
// darkAlpha0 is not stored, so repeated calls do not add up.
void MapLayer::settianhei(float darkAlpha0) {}
// co_return makes this a coroutine, so a caller gets a valid Routine that ends without waiting.
// With an empty body it would be an ordinary function that returns no value, which is undefined
// behaviour.
Routine MapLayer::getweather() { co_return; }
void MapLayer::initweather() {}
void MapLayer::rdmweather() {}
// wind and level are ignored and nothing is allocated, so renderRain has nothing to draw and
// releaseRain nothing to free. Snow and sakura follow the same pattern of init, draw and release.
void MapLayer::initRain(int wind, int level) {}
void MapLayer::renderRain() {}
void MapLayer::releaseRain() {}
void MapLayer::initSnow(int wind, int level) {}
void MapLayer::renderSnow() {}
void MapLayer::releaseSnow() {}
void MapLayer::initSakura(int wtype, int level) {}
void MapLayer::drawSakura() {}
void MapLayer::releaseSakura() {}

// ---- game_ui.cpp
void GameUIInteface::TeachFinish() {}
// The orientation is not recorded, so a later refresh cannot ask for it here.
void GameUIInteface::onScreen_OriChange(int screenOrient) {}
void GameUIInteface::refreshLockFightBut() {}
void GameUIInteface::doShowFixup() {}
// Has no matching state to undo, so hiding without showing first, or hiding twice, is harmless.
void GameUIInteface::doHideFixup() {}

// ---- game_ui_refresh.cpp
void GameUIInteface::setLabel_VipLv(int vipLv) {}
void GameUIInteface::refulshKitchenCount() {}
void GameUIInteface::addxg(int bk, int sk, int ok, int k) {}
// addxg queues nothing, so this has no effects to advance, however often it runs.
void GameUIInteface::xglogic() {}

// ---- game_ui_tips.cpp
void GameUIInteface::checkTipPointInUpdate() {}
// The tip refreshes from here down read no counts and switch no markers, so calling one after a
// change in mail, tasks or stock does not alter the HUD.
void GameUIInteface::refresh_Tip_Mail() {}
void GameUIInteface::refresh_Tip_Publicity() {}
void GameUIInteface::refresh_Tip_TakeOut() {}
void GameUIInteface::refresh_Tip_Fans() {}
void GameUIInteface::refresh_Tip_MaterialShop() {}
void GameUIInteface::refresh_Tip_StaffCall() {}
void GameUIInteface::refresh_Tip_StaffRoom() {}
void GameUIInteface::refresh_Tip_Task() {}
void GameUIInteface::refresh_Tip_Achieve() {}
void GameUIInteface::refresh_Tip_Store() {}
void GameUIInteface::refresh_Tip_Market() {}
// addCount is not summed: calls with 2 and then 3 leave no total of 5 anywhere.
void GameUIInteface::refresh_Tip_LeaveWord(bool isShow, int addCount) {}
void GameUIInteface::refresh_Tip_Active() {}
void GameUIInteface::refresh_Tip_Contract() {}

// ---- game_ui_buttons.cpp
void GameUIInteface::doShow_Node_Forum() {}
void GameUIInteface::doShow_Node_Management() {}
void GameUIInteface::doShow_Node_Staff() {}
void GameUIInteface::onEvent_Node_Staff_TakePhoto(Node*) {}
// The unlocked menus are not kept, so a later showMenuDialog has no list to work from.
void GameUIInteface::addMenuUnlockDialog(const List<Ref<RewardBean>>& unlockMneus) {}
void GameUIInteface::showMenuDialog() {}

// ---- game_ui_girl.cpp
void GameUIInteface::doShow_Node_StaffInfo(const Ref<StaffBean>& bean) {}
// bean is not read in this group, so null is accepted as readily as a real staff member.
void GameUIInteface::refreshTrans(const Ref<StaffBean>& bean) {}
void GameUIInteface::refreshSkillicon(const Ref<StaffBean>& bean) {}
// The button handlers below ignore the Node they receive, so the same handler could be bound to
// several buttons without a difference.
void GameUIInteface::onEvent_Node_StaffInfo_Job(Node*) {}
void GameUIInteface::onEvent_Node_StaffInfo_Power(Node*) {}
void GameUIInteface::onEvent_Node_StaffInfo_Train(Node*) {}
void GameUIInteface::onEvent_Node_StaffInfo_Cloth(Node*) {}
void GameUIInteface::onEvent_Node_StaffInfo_Gift(Node*) {}
void GameUIInteface::onEvent_Node_StaffInfo_MT(Node*) {}
void GameUIInteface::onEvent_Node_StaffInfo_TRAN(Node*) {}
void GameUIInteface::onEvent_Node_StaffInfo_xinai(Node*) {}
void GameUIInteface::onEvent_Node_StaffInfo_Move(Node*) {}
void GameUIInteface::onEvent_Node_StaffInfo_skill(Node*) {}

// ---- the party, photos, earnings while away
PartyTime* UIHelp::startPartyTime() { return showUnwritten("PartyTime/PartyTime", "派对", "icon_gift"); }
// Does not depend on startPartyTime: it stays false even just after that call, so it cannot be
// used to confirm that a party began.
bool MainScreen::isPartyTime() { return false; }
TakePhotoInteface* UIHelp::showTakePhoto() { return showUnwritten("Unit/TakePhoto", "拍照", "icon_camera"); }
// False even after showTakePhoto, for the same reason: nothing records that the screen was asked
// for.
bool MainScreen::isTakingPhoto() { return false; }
// Null whatever was sold or earned, so the caller must test it before touching the interface.
OffLineInterface* UIHelp::showOffLine(int sellMenu, int sellMoney) { return nullptr; }

}  // namespace game
