// Between the login and the restaurant: some servers want a real name, and let minors play only for an hour.
#include "api/account.h"
#include "api/avatars.h"
#include "api/settings.h"
#include "common/loom.h"
#include "engine/core/log.h"
#include "engine/values/texts.h"
#include "model/player/blocks/various.h"
#include "protocol/account.h"
#include "requests/arrival.h"
#include "requests/login.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"

namespace game::NetSender {

// In this order: entering clears what an earlier player has left, and would take the first answers along.
static void enterRestaurant() {
  Settings::isActiveSwitch = false;  // not before: whoever is kept out must get to the dialog with the other accounts
  UIUntils::enterGame(true, true);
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
  const ReplyScope apart;  // nobody gets in without it
  UIHelp::showCertifition(type, [response](int result) {
    if (result == Callback::SUCCESS) certificationIsAdult ? enterRestaurant() : noAdultReCert(response);
  });
}

// A tip that is closed logs him out too: logged in on the cover, he could go neither on nor back.
void noAdultReCert(const Ref<X10102Response>& response) {
  if (response->atCanLoginTime && user->gameData->baseBlock->hasMinorsTimeLeft()) return enterRestaurant();
  const auto answered = [response](int button) {
    button == Tip::TIP_CANCEL ? realNameCert(response, 1) : sendLogout(true, {});
  };
  UIHelp::showTip_NoTitle(wordsOf(response->atCanLoginTime ? RealNameText::certifyAgain : RealNameText::notAtThisHour),
                          Lan::but_confirm, wordsOf(RealNameText::isAdult), answered);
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
      reply.code = Response::SUCCESS;  // he is told in a moment
      return PellixRunnable::postRunnableDelay(
          [refusal] {
            accepted(*refusal, {{Response::ERROR_WRONG_PARAM, wordsOf(RealNameText::oddNumber)}});
          },
          1000);
    }
    user->gameData->realname2 = true;
    certificationIsAdult = reply.isAdult;
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(wordsOf(RealNameText::submitted));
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
