// The restaurant's main screen, and the party.
#pragma once
#include "engine/core/core.h"

namespace game {

class OffLineInterface;
class PartyTime;
class TakePhotoInteface;

namespace UIHelp {

PartyTime* startPartyTime();
TakePhotoInteface* showTakePhoto();
OffLineInterface* showOffLine(int sellMenu, int sellMoney);

}  // namespace UIHelp

}  // namespace game
