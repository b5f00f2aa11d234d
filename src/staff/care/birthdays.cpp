#include "staff/care/birthdays.h"

#include "api/staff_room.h"
#include "defs/rows/global.h"
#include "defs/rows/sensitive_words.h"
#include "defs/rows/staff.h"
#include "device/jni_handler.h"
#include "device/sound_eventer.h"
#include "engine/values/texts.h"
#include "model/girls/girl_care.h"
#include "model/player/blocks/staff.h"
#include "model/rules/goal_rules.h"
#include "player/user_bean.h"
#include "requests/writing.h"
#include "resources/res_manager.h"
#include "staff/care/care_requests.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// Opens a window about a girl's birthday. It leaves the left side free and dims the screen only a little, so that the
// girl can be seen beside it.
template <class Window>
static void openBesideGirl(const char* name, Vec3 place, const Ref<StaffBean>& girl) {
  constexpr float kDimming = 0.12f;
  auto* window = UIHelp::open<Window>(name, true, kDimming);
  if (!window) return;
  window->node->setPosition(place);
  window->setStaff(girl);
}

void UIHelp::showBirthDayInfo(const Ref<StaffBean>& bean) {
  openBesideGirl<birthdayinfo>("Birthday/birthdayinfo", {300, 16}, bean);
}
void UIHelp::showBirthDayXin(const Ref<StaffBean>& bean) {
  openBesideGirl<birthdayxin>("Birthday/birthdayxin", {424, 14}, bean);
}
void UIHelp::showBirthDayHuiXin(const Ref<StaffBean>& bean) {
  openBesideGirl<birthdayhuixin>("Birthday/birthdayhuixin", {424, 14}, bean);
}

// ---- what the days before the birthday bring

static constexpr const char* kBirthdayCommissions = "STAFFBIRTHDAY_TASK_NUMBER_VALUE";

static std::string birthdayRules(const StaffBean& girl) {
  const std::pair<const char*, std::string> blanks[] = {
      {"\\n", "\n"},
      {"[#staffname]", girl.getName()},
      {"[#staffbirthday]", girl.def->getBirthDayStr()},
      {"[#birthdaybefore]", girl.getbirthmonth()},
      {"[#time]", GlobalDef::getValueString(kBirthdayCommissions)},
      {"[#sale]", GlobalDef::getValueString("STAFFBIRTHDAY_DRESS_SALE_VALUE")},
      {"[#date]", std::to_string(girl.getbirthlastday())}};
  std::string rules = GlobalDef::getValueString(girl.isbirthday() ? "STAFFBIRTHDAY_RULE_TODAYTEXT_VALUE"
                                                                  : "STAFFBIRTHDAY_RULE_TEXT_VALUE");
  for (const auto& [blank, words] : blanks) rules = replaced(rules, blank, words);
  return rules;
}

static std::string commissionsSoFar(int done) {
  if (UserBean::own()->getRestaurantLevel() < GoalRules::kCommissionLevel)
    return UIUntils::levelText(GoalRules::kCommissionLevel) + " 开放";
  return "已完成" + std::to_string(done) + "/" + GlobalDef::getValueString(kBirthdayCommissions) + "次";
}

void birthdayinfo::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(461, 315);
  PellixButton::addButton(xinnode.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, "送信", 0, 0,
                          [this](Node*) { UIHelp::showBirthDayXin(bean); });
}

void birthdayinfo::setStaff(const Ref<StaffBean>& girl) {
  bean = girl;
  infolabel->setText(birthdayRules(*bean));

  const GameData& data = *UserBean::own()->gameData;
  const Ref<PomStaffBirthday> thisYear = data.staffBlock->getBirthday(bean->getId());
  const bool commissionsAreDone = hasDoneBirthdayCommissions(data, bean->getId());
  weituonode->setActive(!commissionsAreDone);
  weituowannode->setActive(commissionsAreDone);
  weituolabel->setText(commissionsSoFar(thisYear ? thisYear->taskSum : 0));

  const bool hasWritten = thisYear && thisYear->hasReply;
  xinnode->parent()->setActive(!bean->isbirthday());
  xinnode->setActive(!hasWritten);
  xinwannode->setActive(hasWritten);
}

// ---- letters

void BirthdayLetter::onCreate() {
  setShowAnim(true);
  bg->setTexture(ResManager::getTex11("bg/shengrixinshoubg.png"));
  touch(but_Send.get()).click.set(this, &BirthdayLetter::onEvent_Send);
  SoundEventer::add_But_ClickSound(but_Send.get());
}

void birthdayxin::onCreate() {
  BirthdayLetter::onCreate();
  touch(label_Input->node.get()).click.set(this, &birthdayxin::onEvent_Input);
  SoundEventer::add_But_ClickSound(label_Input->node.get());
}

std::string birthdayxin::written() const {
  const std::string& shown = label_Input->emojiText;
  return shown.starts_with(colorDefulat) ? shown.substr(colorDefulat.size()) : shown;
}

void birthdayxin::onEvent_Input(Node*) {
  JniHandler::getInstance()->editField(written(), kLongestLetter, [sheet = label_Input](const std::string& text) {
    if (sheet) sheet->setText(colorDefulat + text, /*emojiEnable=*/true, /*currencyEnable=*/false);
  });
}

void birthdayxin::onEvent_Send(Node*) {
  if (!hasWrittenOrExplain(written())) return;
  const callbackInt arrived = closeAfterSuccess(this, [] {
    if (const Ptr<birthdayinfo> info = birthdayinfo::instance) info->setStaff(Ref<StaffBean>(info->bean));
    StaffRoom::refreshMenu();
  });
  NetSender::sendStaffBirthdayLetter(arrived, bean->getId(), SensitiveWords::replaceIllegalWord2Level(written()));
}

void birthdayhuixin::setStaff(const Ref<StaffBean>& girl) { words->setText("　　" + girl->def->Reply); }

}  // namespace game
