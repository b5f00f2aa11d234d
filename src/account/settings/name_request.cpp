// The request for changing the player's own name.
#include "api/feedback.h"
#include "api/settings.h"
#include "defs/rules/service.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "protocol/profile.h"
#include "requests/net_sender.h"
#include "text/names/general.h"
#include "ui/core/ui_untils.h"

namespace game::NetSender {

bool checkNickNameVaile(std::string name) { return !trimmed(UIUntils::withoutColours(std::move(name))).empty(); }

static void payForOwnName(const SetNickNameResponse& reply) {
  if (user->subItem(Statics::TYPE_CONSUMABLE, kRenameCard, 1)) return;
  if (reply.currencyType == Statics::TYPE_CRYSTALS) user->subCrystals(reply.price);
  if (reply.currencyType == Statics::TYPE_COINS) user->subCoins(reply.price);
}

void sendSetNickName(const std::string& nickName, int gender, callbackInt callInt, int agreedPrice) {
  if (!checkNickNameVaile(nickName)) {
    UIHelp::showToast("名字不能为纯颜色值");
    return callBack(callInt, Callback::FAILED);
  }
  const auto request = make<SetNickNameRequest>();
  request->newNickName = UIUntils::removeUiSymbolsEffect(nickName, true);
  request->gender = gender;
  request->agreedPrice = agreedPrice;
  ask(request, [=](SetNickNameResponse& reply) {
    if (!accepted(reply, {{SetNickNameResponse::ERROR_NEED_MORE_CAT, textOf(GeneralText::noRenamingCard)},
                          {SetNickNameResponse::ERROR_ILLEGAL_WORDS, textOf(GeneralText::illegalWords)}}))
      return callBack(callInt, Callback::FAILED);
    user->getUserData()->nick_name = request->newNickName;
    user->getUserData()->gender = gender;
    payForOwnName(reply);
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game::NetSender
