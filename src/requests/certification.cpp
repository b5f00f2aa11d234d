// The step between login and restaurant. Some servers ask for the player's real name, and let minors play for only an
// hour.
#include "api/account.h"
#include "api/avatars.h"
#include "api/settings.h"
#include "common/loom.h"
#include "engine/core/log.h"
#include "model/player/blocks/various.h"
#include "protocol/account.h"
#include "requests/arrival.h"
#include "requests/login.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/core/request_origin.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"

namespace game::NetSender {

// Enters the game before it sends any request: enterGame() clears what an earlier player has left, and would also clear
// the first replies.
static void enterRestaurant() {
  // Reset only now, because a player who isn't let in needs the dialog for choosing another account.
  Settings::isActiveSwitch = false;
  UIUntils::enterGame(/*isUseLoading=*/true, /*isFromLogin=*/true);
  for (int slot = 0; slot < user->avatarList.size(); ++slot) Avatars::load(user->getAvatar(slot));
  initDialogData();
}

void realNameAndEnterGame(const Ref<X10102Response>& response) {
  Log::write(Log::normal, filled("{0} {1}", response->needRealname ? "True" : "False", getUserSource()));
  if (response->needRealname && !response->isRealnamed) return realNameCert(response, 0);
  if (response->needRealname && !response->isAdult) return noAdultReCert(response);
  enterRestaurant();
}

void realNameCert(const Ref<X10102Response>& response, int type) {
  const ReplyScope apart;  // opens the dialog even after a late reply: without it the player can't go on
  UIHelp::showCertifition(type, [response](int result) {
    if (result == Callback::SUCCESS) {
      if (certificationIsAdult)
        enterRestaurant();
      else
        noAdultReCert(response);
    }
  });
}

// Closing the dialog also logs the player out. A player who is logged in on the cover could go neither on nor back.
void noAdultReCert(const Ref<X10102Response>& response) {
  if (response->atCanLoginTime && user->gameData->baseBlock->hasMinorsTimeLeft()) return enterRestaurant();
  const auto onAnswer = [response](int button) {
    if (button == Tip::TIP_CANCEL)
      realNameCert(response, 1);
    else
      sendLogout(true, {});
  };
  UIHelp::showTip_NoTitle(textOf(response->atCanLoginTime ? RealNameText::certifyAgain : RealNameText::notAtThisHour),
                          Lan::but_confirm, textOf(RealNameText::isAdult), onAnswer);
}

void sendCertification(const std::string& realname, const std::string& identity_card, callbackInt callInt) {
  certificationIsAdult = false;
  const auto request = make<X11504Request>();
  request->realname = realname;
  request->identity_card = identity_card;
  ask(request, [callInt](X11504Response& reply) {
    if (reply.code != Response::SUCCESS) {
      callBack(callInt, Callback::FAILED);
      const auto refusal = make<X11504Response>(reply);
      reply.wasExplained = true;  // the player gets the message a second later
      return PellixRunnable::postRunnableDelay(
          [refusal] { accepted(*refusal, {{Response::ERROR_WRONG_PARAM, textOf(RealNameText::oddNumber)}}); }, 1000);
    }
    user->gameData->realname2 = true;
    certificationIsAdult = reply.isAdult;
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(textOf(RealNameText::submitted));
  });
}

void sendBindAdult(bool adult, callbackInt callInt) {
  const auto request = make<X10113Request>();
  request->adult = adult;
  ask(request, [callInt](X10113Response& reply) {
    callBack(callInt, reply.code == Response::SUCCESS ? Callback::SUCCESS : Callback::FAILED);
    accepted(reply);
  });
}

}  // namespace game::NetSender
