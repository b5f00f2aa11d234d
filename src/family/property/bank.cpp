#include "family/property/bank.h"

#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/values/texts.h"
#include "text/names/family.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/count_stepper.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/blocks/resources/prefab_loader.h"

namespace game {

FamilyBankInteface* UIHelp::showFamilyContribute() { return open<FamilyBankInteface>("TavrFamily/FamilyBank"); }
FamilyBankQian* UIHelp::showFamilyBankQian() { return open<FamilyBankQian>("TavrFamily/FamilyBankQian"); }
FamilyBankWu* UIHelp::showFamilyBankWu() { return open<FamilyBankWu>("TavrFamily/FamilyBankWu"); }

static const Fm_ContributionBean& terms() {
  return *Fm_Contribution::datas[ownFamily().building->contributionLevel - 1];
}

static bool gaveToday(const RewardBean& item) {
  return UserBean::own()->gameData->familyBlock->hasDonated(item.type, item.id);
}

static UIDovPlayer* addIcon(Node* holder, const RewardBean& item) {
  constexpr int kSize = 180, kDepth = 100;
  UIDovPlayer* icon = PrefabLoader::addUIDovPlayer(holder, false);
  showItemIcon(icon, item, kSize, kDepth);
  return icon;
}

static PellixButton* addDonateButton(Node* holder, BUTTON_COLOR colour, std::function<void()> tapped) {
  return PellixButton::addButton(holder, BUTTON_SIZE::NORMAL, colour, textOf(FamilyText::donate), 0, 0,
                                 [tapped](Node*) { tapped(); });
}

static void sendDonation(int type, int id, int count, callbackInt done) {
  const auto answered = [=](int code) {
    done(code);
    if (code == Callback::SUCCESS && FamilyBankInteface::instance) FamilyBankInteface::instance->refresh();
  };
  FamilyNetSender::send_Family_Contribution(ownFamily().family->id, {make<StorageItem>(type, id, count)}, answered);
}

// ---- the window

void FamilyBankInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(573, 324);
  for (int i = 0; i < entry.size(); ++i) entry[i]->init(i);
  refresh();
}

void FamilyBankInteface::refresh() {
  uiUpdate();
  FamilyNetSender::send_Family_ContributionLog(ownFamily().family->id, thenShowLog());
}

void FamilyBankInteface::uiUpdate() {
  for (const auto& kind : entry) kind->refresh();
}

std::string FamilyBankInteface::getrewardsstr(const std::string& cost, const std::string& rewards) {
  return "[633d43]" + textOf(FamilyText::gave) + amountOf(cost) + "，" + textOf(FamilyText::familyGot) +
         amountOf(rewards);
}

void FamilyBankEntry::init(int i) {
  index = i;
  name->setText(textOf(FamilyText::kindsOfGifts, i));
  paintNode = addIcon(icongen.get(), *terms().gifts(i).first());
  normalUse = addDonateButton(butgen.get(), BUTTON_COLOR::NEW, [i] {
    FamilyBankInteface::selectIndex = i;
    if (i <= Fm_ContributionBean::crystals)
      UIHelp::showFamilyBankQian();
    else
      UIHelp::showFamilyBankWu();
  });
  overzi->setActive(false);
}

void FamilyBankEntry::refresh() {
  const bool isDone = !anyWith(terms().gifts(index), [](const RewardBean& gift) { return !gaveToday(gift); });
  normalUse->node->setActive(!isDone);
  overzi->setActive(isDone);
}

// ---- money

void FamilyBankQian::onCreate() {
  const int kind = FamilyBankInteface::selectIndex == Fm_ContributionBean::coins ? Fm_ContributionBean::coins
                                                                                 : Fm_ContributionBean::crystals;
  const Ref<RewardBean> least = terms().gifts(kind).first();
  currency_ = least->type;
  setShowAnim(true);
  addCloseButton(388, 223);
  normalUse = addDonateButton(butgen.get(), BUTTON_COLOR::YELLOR, [this] { donate(); });
  addStepButton(juanjiabut.get(), 1);
  addStepButton(juanjianbut.get(), -1);
  paintNode = addIcon(icongen.get(), *least);
  slider->change.add(this, &FamilyBankQian::OnChange);
  PlayerPushShowHandler::addClickShow(make<RewardBean>(Statics::TYPE_FAMILY_Funds, 0, 0), labelicon[0].get());
  PlayerPushShowHandler::addClickShow(kActivityExplained, labelicon[1].get(), nullptr);
  PlayerPushShowHandler::addClickShow(make<RewardBean>(Statics::TYPE_FAMILY_MEDAL, 0, 0), labelicon[2].get());

  const PomFamilyMember& me = *TavrFamilyData::getInstance()->getMineMemberInfo();
  titlelabel->setText(textOf(FamilyText::kindsOfGifts, kind));
  tishilabel->setText(textOf(FamilyText::onceADay, kind));
  minCount = least->getItemSum();
  maxCount = terms().most(kind) * me.donationMultiple(ServerTime::now());
  changstep = terms().Change[kind];
  slider->setValue(0);
  OnChange();
}

// Calculates the slider's position from the amount. Adding a fraction to the position for each step would add up
// rounding errors, and a step would be skipped.
void FamilyBankQian::addStepButton(Node* button, int direction) {
  touch(button).click.add(this, [this, direction](Node*) {
    const int wanted = selectCount + direction * changstep;
    if (maxCount > minCount) slider->setValue(float(wanted - minCount) / float(maxCount - minCount));
  });
  button->add<HoldToRepeat>();
  SoundEventer::add_But_ClickSound(button);
}

void FamilyBankQian::OnChange() {
  constexpr float kRounding = 0.001f;
  selectCount = minCount + changstep * int(slider->value() * float(maxCount - minCount) / float(changstep) + kRounding);
  refreshzi();
}

void FamilyBankQian::refreshzi() {
  const FamilyRules::Gain gain = FamilyRules::gainFromMoney(currency_, selectCount);
  juanlabel->setText(std::to_string(selectCount));
  for (int i = 0; i < xinxilabel.size(); ++i)
    xinxilabel[i]->setText("+" + std::to_string(i ? gain.medals : gain.funds));
}

void FamilyBankQian::donate() { sendDonation(currency_, 0, selectCount, closeAfterSuccess(this)); }

// ---- goods

void FamilyBankWu::onCreate() {
  setShowAnim(true);
  addCloseButton(376, 237);
}

void FamilyBankWu::onStart() {
  DialogBehaviour::onStart();
  const int kind = std::max<int>(FamilyBankInteface::selectIndex, Fm_ContributionBean::plainMaterials);
  const std::vector<std::string> bundles = split(terms().ContributeNumber[kind], "|");
  for (int i = 0; i < icon.size(); ++i) icon[i]->init(i, bundles.at(i));
}

void FamilyBankWuBlock::init(int i, const std::string& numstrs) {
  index = i;
  t = RewardBean::decode(std::to_string(Statics::TYPE_BUILDMATERIAL) + "_" + numstrs);
  icon->setReward(t, {});
  titlelabel->setText(t->getItemName());
  normalUse = addDonateButton(butgen.get(), BUTTON_COLOR::YELLOR, [this] {
    if (ButtonState::of(normalUse).refuses()) return;
    sendDonation(t->type, t->id, t->getItemSum(), [block = Ptr(this)](int) {
      if (block) block->refresh();
    });
  });
  refresh();
}

void FamilyBankWuBlock::refresh() {
  normalUse->node->setActive(!gaveToday(*t));
  stalabel->setActive(gaveToday(*t));
  const int held = UserBean::own()->getItemSum(t->type, t->id);
  younumlabel->setText(textOf(FamilyText::held) + std::to_string(held));
  ButtonState::of(normalUse).readyIf(held >= t->getItemSum(), t->getItemName() + "不足");
}

}  // namespace game
