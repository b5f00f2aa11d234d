#include "staff/cards/staff_show.h"

#include "common/installation.h"
#include "common/tool.h"
#include "defs/rows/staff.h"
#include "device/sound_eventer.h"
#include "engine/motion/tween.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "model/girls/staff_formulas.h"
#include "player/bean_instance.h"
#include "resources/res_manager.h"
#include "staff/cards/card_parts.h"
#include "staff/cards/card_requests.h"
#include "ui/core/staff_figure.h"

namespace game {

static const Vec3 kFigurePlace{0, -135};
static constexpr int kFigureDepth = 120, kLightDepth = 200, kSparkleDepth = 300;
static constexpr int kHeartsToRename = 3;

static const std::string kOrnaments = "Anim_UI";
static constexpr int kWingAction = 7, kSparkleAction = 8, kRosetteAction = 9;
static const Array<int> kLightActions = {10, 12, 13, 14, 11, 17, 18, 19, 20, 21};  // action of the lights, by quality
static constexpr int kLightFrames = 5;
static constexpr int kForEver = -1;

// ---- set-up

void StaffShow::onCreate() {
  findParts();
  prepareRarity();
  if (reviseTran) {
    touch(reviseTran.get()).click.set(this, &StaffShow::onEvent_Rename);
    SoundEventer::add_But_ClickSound(reviseTran.get());
  }
  if (suonode) touch(suonode.get()).click.set(this, &StaffShow::onEvent_Lock);
  iconHandler = PlayerPushShowHandler::addClickShow(int(Explained::favour), love.get(), staffBean);
  paintnode = makeFigure();
  paintnode->node->setScale(figureScale);
}

APaintNodeSkel* StaffShow::makeFigure() { return UIUntils::initPerson(node.get()); }

void StaffShow::findParts() {
  label_StaffName = node->child<Label>("Name/StaffName");
  reviseTran = node->find("ReviseName");
  love = node->child("Love");
  label_HeartValue = love->child<Label>("Panel/Label_Value");
  heart1 = love->child("Panel/Sprite1");
  powerProgress = node->child<UIProgressNormal>("PowerBar");
  expProgress = node->child<UIProgress>("ExpBar");
  label_Lv = node->child<Label>("ExpBar/Panel2/Exp_LvLabel");
  label_LvMax = node->child<Label>("ExpBar/Panel/MaxFlag");
  starList = numbered(*node, "Star/star", kStarsInARow + 1);
  for (int i = 0; i < starList.size(); ++i)
    starListDI.add(node->child("Star/" + starList[i]->name + std::to_string(i)));
  aerbeisi = node->child<Picture>("Color/Sprite_H");
  aerbeisiguang = node->child<Picture>("Color/Sprite_H/Sprite_H (1)");
  obj_Star = node->child("Stars");
  portrait = node->child<StaffPortrait>("Portrait");
}

static UIDovPlayer* ornament(UIDovPlayer* player, int depth) {
  player->setText(kOrnaments);
  player->setDepth(depth);
  return player;
}

void StaffShow::prepareRarity() {
  const Node* rarity = node->child("Quality");
  for (const char* name : {"N", "R", "SR", "SSR", "UR"}) {
    PlayerPushShowHandler::addClickShow(int(Explained::firstRarity) + rareList.size(), rarity->child(name), nullptr);
    rareList.add(rarity->child(name));
  }
  ssrPlayerD = ornament(rarity->child<UIDovPlayer>("DI"), rosetteDepth);
  ssrStar = ornament(rarity->child<UIDovPlayer>("DISTAR"), kSparkleDepth);
  obj_Fly = rarity->child("Fly");
  player_FlyLeft = ornament(obj_Fly->child<UIDovPlayer>("FlyLeft"), rosetteDepth - 1);
  player_RightLeft = ornament(obj_Fly->child<UIDovPlayer>("FlyRight"), rosetteDepth - 1);
  player_FlyLeft->setAction(kWingAction, kForEver);
  player_RightLeft->setAction(kWingAction, kForEver);
  player_RightLeft->node->setScale({-1, 1, 1});
}

// When a dialog opens, it sorts the depths of its panels. A card that is added to an open dialog isn't sorted, so it
// sets the depth itself.
void StaffShow::onStart() {
  Panel* window = love->child<Panel>("Panel");
  window->setDepth(std::max(window->depth(), Ptr(Panel::of(node.get()))->depth() + 1));
}

// ---- the girl

void StaffShow::setStaffBean(const Ref<StaffBean>& staff, int layer) {
  staffBean = staff;
  iconHandler->setStaffBean(staff);
  UIUntils::setPersonAnim(paintnode.get(), layer, staff);
  paintnode->node->setPosition(kFigurePlace);
  paintnode->setdepth(kFigureDepth);
  paintnode->node->setActive(!portrait->node->active() || !portrait->show(staff));
  refreshInfo();
  setStaffRare(staff->def->Rare - 1);
}

void StaffShow::onFrame() {
  paintnode->logic();
  if (const Panel* panel = Panel::of(node.get())) paintnode->setAlpha(toInt(panel->alpha() * 255));
  refreshInfo();
}

void StaffShow::refreshInfo() {
  if (!staffBean) return;
  label_StaffName->setText(staffBean->getName());
  setStaffStar(staffBean->getStar());
  setStaffQuality(staffBean->getQualityIndex());
  setFavor();
  showAllLightStars();

  expProgress->node->setActive(type == STAFFSHOW::EXP);
  powerProgress->node->setActive(type == STAFFSHOW::POWER);
  if (suonode && type != STAFFSHOW::EXP) suonode->setActive(false);
  if (suonode) showLock();
  switch (type) {
    case STAFFSHOW::EXP: setExp(); break;
    case STAFFSHOW::POWER: setPowerEnergy(); break;
    case STAFFSHOW::None: love->setActive(false); break;
  }
  if (reviseTran) reviseTran->setActive(staffBean->getFavorabilityHeartSum() >= kHeartsToRename && !isVisiting());
}

// ---- stars, quality, rarity

void StaffShow::setStaffStar(int value) {
  constexpr int kStep = 50;
  for (int i = 0; i < starList.size(); ++i) {
    const bool inRow = i < kStarsInARow;
    starListDI[i]->setActive(inRow);
    starList[i]->setActive(inRow && i < value);
    if (!inRow) continue;
    const Vec3 place{float((i - kStarsInARow / 2) * kStep), 0};
    starListDI[i]->setPosition(place);
    starList[i]->setPosition(place);
    // "juese biaoti xing": the star of a character's title.
    starList[i]->get<Sprite>()->setSprite(i + kStarsInARow < value ? "dianyuan_juesebiaotixing0"
                                                                   : "dianyuan_juesebiaotixing");
  }
}

void StaffShow::showStarAnim(int star) { dropIntoPlace(starList[(star - 1) % kStarsInARow].get()); }

void StaffShow::dropIntoPlace(Node* star) {
  constexpr float kFirstSize = 4, kSeconds = 0.3f;
  star->setScale(kFirstSize);
  ScaleTween* drop = tween<ScaleTween>(star, kSeconds, Vec3(1, 1, 1));
  drop->finished.set(this, [drop] { destroy(drop); });
}

void StaffShow::setStaffQuality(int qualityIndex) {
  if (aerbeisiindex == qualityIndex) return;
  aerbeisiindex = qualityIndex;
  const std::string name = "bg/dianyuan_" + std::to_string(qualityIndex + 1);
  aerbeisi->setTexture(ResManager::getTex11(name + "_di.png"));
  aerbeisiguang->setTexture(ResManager::getTex11(name + "_guang.png"));
}

void StaffShow::showAllLightStars() {
  const int quality = staffBean->getQualityIndex();
  if (lightIndex == quality) return;
  lightIndex = quality;
  for (UIDovPlayer* light : obj_Star->all<UIDovPlayer>(true)) {
    ornament(light, kLightDepth)->setAction(kLightActions[quality], kForEver);
    // A random frame, so that the lights don't twinkle together.
    light->player->currFrameId = Tool::getRandom(kLightFrames);
  }
}

void StaffShow::setStaffRare(int rareIndex) {
  showOnly(rareList, rareIndex);
  ssrPlayerD->setActionFrame(kRosetteAction, rareIndex);
  ssrStar->setAction(kSparkleAction, kForEver);
  obj_Fly->setActive(rareIndex + 1 >= StaffRareDef::STAFF_RARE_SSR);
}

// ---- favour, level, energy

float StaffShow::heightOfFilling(float progress) {
  constexpr float kOneHeart = 0.2f, kHeartHeight = 50;
  if (progress >= 1) return 0;
  while (progress > kOneHeart) progress -= kOneHeart;
  return progress / kOneHeart * kHeartHeight - kHeartHeight;
}

void StaffShow::setFavor(const Ref<StaffBean>& bean) {
  goalYLove = heightOfFilling(bean->getFavorablityProgress());
  heart1->setPosition({goalXLove, goalYLove});
  label_HeartValue->setText("x" + std::to_string(bean->getFavorabilityHeartSum()));
}

void StaffShow::setExpBuff(float buff) { expProgress->setValueBuff(buff); }

void StaffShow::setExp() {
  showLevel(staffBean->getLevel(), FormulaHandle::getStaff_LevelLimit(staffBean->bean), staffBean->getLevelPercent());
}

void StaffShow::showLevel(int level, int limit, int percent) {
  label_LvMax->node->setActive(level >= limit);
  expProgress->setValue(float(percent) / 100);
  const int shown = toInt(float(level) + std::max(expProgress->getbuffShowValue(), 0.0f));
  label_Lv->setText((PellixStatic::isSarftVerstion ? "" : "Lv.") + std::to_string(shown));
}

void StaffShow::setPowerEnergy() { powerProgress->showCount(staffBean->getEnergy(), staffBean->getEnergyLimit()); }

// ---- name and lock

void StaffShow::onEvent_Rename(Node*) { askForName(staffBean, label_StaffName); }

void StaffShow::showLock() {
  const bool hasLock = staffBean->getWorkTypeOnShow() != UserStaff::TYPE_BORROWED;
  suo->setActive(hasLock && staffBean->bean->lockFlag);
  kaisuo->setActive(hasLock && !staffBean->bean->lockFlag);
}

void StaffShow::onEvent_Lock(Node*) {
  if (!suo->active() && !kaisuo->active()) return;  // no lock is visible, so none can be tapped
  const Ref<UserStaff> girl = staffBean->bean;
  NetSender::sendLockStaff(girl, !girl->lockFlag);
}

}  // namespace game
