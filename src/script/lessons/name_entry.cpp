// The tutorial asks for the player's name, and for that of the restaurant.
#include "api/device.h"
#include "api/feedback.h"
#include "api/outcomes.h"
#include "api/settings.h"
#include "common/installation.h"
#include "common/logger.h"
#include "common/tool.h"
#include "defs/rules/names.h"
#include "defs/rules/service.h"
#include "engine/text/input.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "script/script_manager.h"
#include "text/ct_tools.h"
#include "text/lan.h"

namespace game {

static constexpr int kOfThePlayer = 0;

static std::string cutToWidestName(std::string name) {
  while (CTTools::getCharUnicodeLength(name) > kWidestName) {
    while ((name.back() & 0xC0) == 0x80) name.pop_back();  // the continuation bytes of a UTF-8 character
    name.pop_back();
  }
  return name;
}

static std::string randomName() {
  std::string name;
  for (const Texts& words : Lan::scriptnameList) name += words[Tool::getRandom(words.size())];
  return cutToWidestName(name);
}

void ScriptManager::wireNameEntry() {
  for (const auto& [box, gender] : {std::pair{checkboxnv, 1}, {checkboxnan, 0}})
    box->change.add(this, [this, box = box, gender = gender] {
      if (box->value()) xbkind = gender;
    });
  shurukuang->change.add(this, [this] {
    if (const std::string cut = cutToWidestName(shurukuang->text()); cut != shurukuang->text())
      shurukuang->setText(cut);
  });
  touch(shurukuangrdmbut.get()).click.add(this, [this](Node*) {
    if (shurukuangkind == kOfThePlayer) offerName(randomName());
  });
  touch(shurukuangbut.get()).click.add(this, &ScriptManager::confirmName);
}

static std::string proposedName() {
  if (PellixStatic::isSarftVerstion) return "";
  return JniRevicer::platNickName.empty() ? randomName() : cutToWidestName(JniRevicer::platNickName);
}

// Returns the name that the restaurant has already, or a proposal. A player who left the game soon after answering is
// asked again, and can keep the name.
static std::string proposedCafeName() {
  const std::string present = UserBean::own()->gameData->getCafeName();
  return present.empty() || present == kUnnamedCafe ? "绒铃餐厅" : present;
}

void ScriptManager::changeName(int whose) {
  Logger::Log("changeName k==" + std::to_string(whose));
  const bool isPlayer = whose == kOfThePlayer;
  shurukuangkind = whose;
  xingbieroot->setActive(isPlayer);
  shurukuangroot->setActive(true);
  shurukuangbut->get<Button>()->setEnabled(true);
  shurukuangrdmbut->setActive(isPlayer && !PellixStatic::isSarftVerstion);
  shurukuanglabel->setText(isPlayer ? "请输入玩家姓名" : "请输入店铺名");
  offerName(isPlayer ? proposedName() : proposedCafeName());
}

void ScriptManager::offerName(const std::string& name) {
  offeredName_ = name;
  shurukuang->setText(name);
  shurukuang->pressed(Key::all);  // so what the player types replaces it
}

// Returns what is wrong with a name, or an empty text. A name with forbidden marks passes here, because the request
// reports those.
static std::string complaintAboutName(const std::string& name, const std::string& kind) {
  const int width = CTTools::getCharUnicodeLength(name);
  if (trimmed(name).empty()) return kind + "不能为空";
  if (width > kWidestName) return kind + "长度不合法";
  return isPlainName(name) && !faultOfName(name).empty() ? "姓名不合法" : "";
}

// Called when a name was refused. If the game has offered it, another player may have it already, so the game offers
// another one. A name that the player has typed stays, to be changed.
void ScriptManager::goOnNaming() {
  if (shurukuangkind == kOfThePlayer && shurukuang->text() == offeredName_) offerName(randomName());
}

void ScriptManager::confirmName(Node*) {
  const bool isPlayer = shurukuangkind == kOfThePlayer;
  const std::string name = isPlayer ? trimmed(shurukuang->text()) : shurukuang->text();
  const std::string complaint = complaintAboutName(name, isPlayer ? "姓名" : "店名");
  if (!complaint.empty()) return UIHelp::showToast(complaint);

  const Ptr<Button> button = shurukuangbut->get<Button>();
  button->setEnabled(false);
  const auto answered = [=, me = Ptr(this), waited = stepNumber_](int code) {
    if (!me || me->stepNumber_ != waited) return;
    button->setEnabled(true);
    if (code != Callback::SUCCESS) return me->goOnNaming();
    me->shurukuangroot->setActive(false);
    me->continuescript();
  };
  if (isPlayer)
    NetSender::sendSetNickName(name, xbkind, answered);
  else
    NetSender::sendSetCafeName(name, true, answered);
  // If the request is lost with the connection, there is no reply. So the button works again after a while.
  constexpr double patience = 8;
  after(this, patience, [button] { button->setEnabled(true); });
}

}  // namespace game
