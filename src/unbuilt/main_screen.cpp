/*
 * Opens the party and photo screens through showUnwritten, while showOffLine returns null for any
 * figures and showMenuDialog does nothing.
 */
#include "api/main_screen.h"

#include "unbuilt/unwritten.h"

namespace game {

PartyTime* UIHelp::startPartyTime() { return showUnwritten("PartyTime/PartyTime", "派对", "icon_gift"); }
TakePhotoInteface* UIHelp::showTakePhoto() { return showUnwritten("Unit/TakePhoto", "拍照", "icon_camera"); }
OffLineInterface* UIHelp::showOffLine(int, int) { return nullptr; }

void MainScreen::showMenuDialog() {}

}  // namespace game
