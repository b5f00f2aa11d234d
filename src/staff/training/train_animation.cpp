/*
 * Plays the show after a training: materials fly to the girl, she jumps, and cards tell what she
 * gained. showStaff must come first, since compareWith and the start methods read the girl, who
 * already has her new values. A start method sets the scene through begin, then timed sequences
 * and skeleton effects lead to succeed. onFrame advances the skeletons, which the effects need to
 * end, and in the level show moves the experience bar once `isPlaying` is false.
 */
#include "staff/training/train_animation.h"

#include "anim/skeleton/flourish.h"
#include "api/training.h"
#include "common/logger.h"
#include "defs/reward_bean.h"
#include "defs/rules/formulas.h"
#include "device/project_setting.h"
#include "device/sound_eventer.h"
#include "engine/draw/picture.h"
#include "engine/touch/touch.h"
#include "resources/res_manager.h"
#include "staff/cards/card_parts.h"
#include "ui/core/item_icons.h"
#include "ui/core/staff_figure.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

namespace {}

static constexpr int kOverFigure = 10;  // depth of effects above that of the panel
static constexpr int kJump = 26;        // action of the figure
static constexpr float kFlightSeconds = 2;

static void playArrival() { SoundEventer::play(SoundEventer::snd_combine_dot); }

static UIDovPlayer* showFlying(Node* place, const Ref<RewardBean>& material) {
  constexpr int kDepth = 100;
  auto* icon = place->get<UIDovPlayer>();
  // Without a material the icon keeps its picture and depth but can still be moved, so a sequence
  // that continues after the flight isn't cut short.
  if (!material) return icon;
  UIUntils::initPlayerNode(icon, material->type, material->id);
  icon->setDepth(kDepth);
  return icon;
}

StaffTrainAnimation* UIHelp::showStaffTrainAnimation() {
  return open<StaffTrainAnimation>("StaffTrain/StaffTrainAnimation");
}

// ---- opening and closing

void StaffTrainAnimation::onCreate() {
  touch(node->child("Texture")).click.set(this, &StaffTrainAnimation::closeDialog);
  paintnode = UIUntils::initPerson(node.get());
  paintnode->node->setScale(figureScale);
  panel_Awake = node->child<Panel>("Awake");
  panel_Quality = node->child<Panel>("Quality");
  panel_Skill = node->child<Panel>("Skill");
  panel_LvUp = node->child<Panel>("LvUp");
  staffStars = node->child<Panel>("StaffStar");
}

void StaffTrainAnimation::onStart() {
  constexpr int kSmoothFps = 60;
  // The other depths build on this one. With the panel at 100, the figure is at 103, the panels
  // for awakening and quality at 104, effects at 110 and the stars at 120, above the effects.
  panelDepth = node->get<Panel>()->depth();
  paintnode->setdepth(panelDepth + 3);
  paintnode->node->setPosition({0, -70});
  panel_Awake->setDepth(panelDepth + 4);
  panel_Quality->setDepth(panelDepth + 4);
  staffStars->setDepth(panelDepth + 20);
  ProjectSetting::setFps(kSmoothFps);
}

void StaffTrainAnimation::onFrame() {
  DialogBehaviour::onFrame();
  if (skelEffect) {
    // Setting the depth each frame also corrects an effect that was added before onStart read
    // `panelDepth`.
    skelEffect->setdepth(panelDepth + kOverFigure);
    skelEffect->logic();
  }
  for (const Ptr<APaintNodeSkel>& light : lvExpSkel) light->logic();
  // The array is null except in the level show, so the bar isn't touched in the others, which
  // don't set it. While lights are still flying, the bar waits.
  if (!lvExpSkel.isNull() && !isPlaying) countUp();
  paintnode->logic();
}

void StaffTrainAnimation::closeDialog(Node* obj) {
  // If the player closes the awakening before the flash has ended, the callback is made here.
  // Otherwise wakeUp has already used it up.
  callBackOnce();
  DialogBehaviour::closeDialog(obj);
  ProjectSetting::setFps(ProjectSetting::usualFps);
}

// Also reached if the show is destroyed together with its scene.
void StaffTrainAnimation::onDestroy() { ProjectSetting::setFps(ProjectSetting::usualFps); }

void StaffTrainAnimation::showStaff(const Ref<StaffBean>& staff) {
  staffBean = staff;
  girl->setTexture(UIUntils::largePictureOf(*staff));
  SoundEventer::play(SoundEventer::snd_combine_start);
}

// The gains are computed at once from the girl's present abilities, so her data must be updated
// before this call. They are kept until succeed shows them.
void StaffTrainAnimation::compareWith(const Abilities& before) { gained_ = Abilities(*staffBean).gainsSince(before); }

void StaffTrainAnimation::setCallObject(game::callbackObj call, const Ref<Record>& subject) {
  callbackObj = std::move(call);
  callobj = subject;
}

void StaffTrainAnimation::callBackOnce() {
  // The member is emptied before the call. If the callback itself closes the dialog, callBackOnce
  // is entered again but finds nothing left to call.
  const auto call = std::exchange(callbackObj, {});
  if (call) call(callobj);
}

// ---- steps that all shows share

void StaffTrainAnimation::begin(const Ptr<Panel>& part, const std::string& words) {
  isPlaying = true;
  title->setText(words);
  UIUntils::setPersonAnim(paintnode.get(), 1, staffBean);
  part->node->setActive(true);
}

APaintNodeSkel* StaffTrainAnimation::addEffect(Node* parent) {
  auto* effect = ResManager::getGameObject("allpre", "vapaintnodeskel")->get<APaintNodeSkel>();
  effect->create1(parent, "Eff", "Eff");
  effect->setdepth(panelDepth + kOverFigure);
  return effect;
}

void StaffTrainAnimation::playEffect(int action, Vec3 place, std::function<void()> whenOver) {
  // onFrame advances just the effect stored here, so a new one takes the place of the one before.
  skelEffect = addEffect(node.get());
  skelEffect->node->setPosition(place);
  skelEffect->node->setScale(effectScale);
  skelEffect->playAction(action, false);
  // The listener stays attached: another action played on the same effect calls `whenOver` again
  // when it ends.
  if (whenOver) skelEffect->zhengstate->complete.add(this, [whenOver](std::string) { whenOver(); });
}

void StaffTrainAnimation::succeed() {
  jumpForJoy();
  SoundEventer::play(SoundEventer::snd_combine_finish);
  showGains();
}

void StaffTrainAnimation::jumpForJoy() {
  constexpr float kHeight = 34, kSeconds = 0.15f;
  paintnode->playAction(kJump, true);
  // The current position is taken as the ground, so the picture must be at rest. The two hops last
  // 4 × 0.15 = 0.6 seconds; in the star show the second jump comes one second after the first,
  // when they are over.
  const Vec3 ground = girl->node->position();
  const Vec3 top = ground + Vec3{0, kHeight};
  Sequence& hops = Sequence::on(this);
  for (int hop = 0; hop < 2; ++hop) hops.move(girl->node.get(), top, kSeconds).move(girl->node.get(), ground, kSeconds);
}

void StaffTrainAnimation::showGains() {
  constexpr float kBetweenCards = 0.12f;
  // Takes the gains out of the member, so a repeated succeed shows no cards again. If there are
  // more gains than cards, the rest is left out; the cards start after 0, 0.12, 0.24 seconds and
  // so on.
  const std::vector<Gain> told = std::exchange(gained_, {});
  for (size_t i = 0; i < std::min(told.size(), size_t(gains.size())); ++i)
    gains[int(i)]->show(told[i], kBetweenCards * float(i));
}

static void pulse(const Thing* owner, Node* target, float size) {
  // Assumes the same scale in all directions, as x stands for the whole. With a usual scale of 1
  // and a size of 1.3 the target grows to 1.3 and returns to 1 within half a second.
  const float usual = target->scale().x;
  Sequence::on(owner).scale(target, usual * size, 0.3f).scale(target, usual, 0.2f);
}

// ---- a level: each material turns into a light that flies to the girl, then the experience bar fills

void StaffTrainAnimation::startLvUp(const List<Ref<PomItem>>& expBookList, int expBefore, int kind) {
  begin(panel_LvUp, "等级提升");
  expProgress = panel_LvUp->node->child<UIProgressNormal>("ExpBar");
  upgradePreExp = expBefore;
  type = kind;
  // Draws the experience from before the training, so `upgradePreExp` and `type` must be set
  // above.
  drawBar();
  lvExpSkel = Array<Ptr<APaintNodeSkel>>(expBookList.size());
  // The light of the last material ends the show, so the list must not be empty. The panel also
  // needs a BodyPath node for each material.
  for (int i = 0; i < expBookList.size(); ++i) sendLight(*expBookList[i], i, i + 1 == expBookList.size());
}

void StaffTrainAnimation::sendLight(const PomItem& material, int place, bool isLast) {
  Node* icon = panel_LvUp->node->child("BodyPath" + std::to_string(place));
  showFlying(icon, make<RewardBean>(material.type, material.id, 1));
  // The light gets the same parent as the icon, so that it can take over the icon's position and
  // follow its waypoints unconverted.
  APaintNodeSkel* light = addEffect(icon->parent());
  lvExpSkel[place] = light;
  const auto setOut = [=, this] {
    icon->setActive(false);
    light->node->setPosition(icon->position());
    light->setdepth(panelDepth + kOverFigure);
    light->playAction(Flourish::lightOnItsWay, true);
  };
  const auto arrive = [=, this] {
    light->playAction(Flourish::trainingTakes, false);
    // For the last light, the sound of success takes the place of the sound of arrival.
    if (!isLast) return playArrival();
    // From now on onFrame lets the bar count up.
    isPlaying = false;
    succeed();
    Logger::Log("升级进度条 动画+++++");
  };
  // Each light starts 0.2 seconds after the one before and needs 0.85 seconds: the first arrives
  // at 0.85, the fifth at 1.65. As all take equally long, the last in the list also arrives last.
  Sequence::on(this)
      .wait(0.2f * float(place))
      .scale(icon, 0.5f, 0.15f)
      .call(setOut)
      .along(light->node.get(), icon->get<Waypoints>()->points, 0.7f)
      .call(arrive);
}

void StaffTrainAnimation::countUp() {
  // Doesn't apply to fights, whose experience has larger values.
  constexpr int kLargestStep = 50;
  const bool forFights = type == NetSender::LEVEL_OF_FIGHTS;
  const int left = (forFights ? staffBean->getFightExp() : staffBean->getExp()) - upgradePreExp;
  if (left <= 0) return;
  // A tenth of what is left per frame, so the bar slows down towards the end. With 1200 left, 120
  // is cut to 50 for work but stays 120 for fights. With 5 left, the division gives 0 and the
  // minimum of 1 makes sure that the end is reached, without passing it.
  const int step = std::max(left / 10, 1);
  upgradePreExp += forFights ? step : std::min(step, kLargestStep);
  drawBar();
}

void StaffTrainAnimation::drawBar() {
  const UserStaff& girl = *staffBean->bean;
  const bool forFights = type == NetSender::LEVEL_OF_FIGHTS;
  const int percent = forFights ? girl.getFightLevelPercent(upgradePreExp) : girl.getLevelPercent(upgradePreExp);
  // The experience may be enough for a higher level than the girl may have: if it gives 42 and her
  // limit is 40, 40 is shown.
  const int level = forFights ? std::min(FormulaHandle::getFightLevel(upgradePreExp), girl.getFightLevelLimit())
                              : std::min(FormulaHandle::getLevel(upgradePreExp), girl.getLevelLimit());
  expProgress->setValue(float(percent) / 100);
  expProgress->showText(UIUntils::levelText(level));
}

// ---- quality and skills: the girl stands in front of her card's background

void StaffTrainAnimation::preparePlates(int shown) {
  Node* plates = node->child("StaffColor");
  plates->setActive(true);
  // The order matters, because the index of a quality selects the plate from this list.
  for (const char* name : {"W", "L", "B", "Z", "H", "C", "7", "8", "9", "10"})
    qualityList.add(plates->child(std::string("Sprite_") + name));
  for (const int index : {shown, staffBean->getQualityIndex()})  // only these two are ever visible
    qualityList[index]->get<Picture>()->setTexture(
        ResManager::getTex11("bg/dianyuan_" + std::to_string(index + 1) + "_di.png"));
  showOnly(qualityList, shown);
}

void StaffTrainAnimation::startQuality(const Ref<RewardBean>& train_Mat) {
  begin(panel_Quality, "品质提升");
  // The girl already has her new quality, so the show starts with the plate one below and changes
  // to this one when the flash has ended. The index must be at least 1.
  const int reached = staffBean->getQualityIndex();
  preparePlates(reached - 1);
  Node* icon = panel_Quality->node->child("Material0");
  qualityPath0 = icon->get<Waypoints>();
  quliatyPlayer0 = showFlying(icon, train_Mat);
  const auto changePlate = [=, this] {
    Logger::Log("完成  变换底板=================");
    succeed();
    showOnly(qualityList, reached);
    pulse(this, qualityList[reached].get(), 1.3f);
  };
  // `changePlate` is passed on by value, since it runs long after this method has returned.
  Sequence::on(this).along(icon, qualityPath0->points, kFlightSeconds).call([=, this] {
    icon->setActive(false);
    playEffect(Flourish::trainingTakes, {0, -65}, changePlate);
    playArrival();
    isPlaying = false;
  });
}

void StaffTrainAnimation::startSkillUpgreade(const Ref<RewardBean>& train_Mat) {
  begin(panel_Skill, "技能有成");
  preparePlates(staffBean->getQualityIndex());
  Node* icon = panel_Skill->node->child("Material0");
  skillPlayer = showFlying(icon, train_Mat);
  playArrival();
  // Invisible at first: the icon appears after 1.5 seconds, while the effect started below is
  // already playing.
  icon->setScale(0);
  // This sequence ends the show after 1.5 + 0.9 + 0.3 = 2.7 seconds, not the effect, which is
  // given nothing to call.
  Sequence::on(this).wait(1.5f).scale(icon, 1.5f, 0.9f).scale(icon, 0, 0.3f).call([this] {
    isPlaying = false;
    succeed();
  });
  playEffect(Flourish::strengthGathers, {0, 60});
}

// ---- a new star

void StaffTrainAnimation::startStar() {
  begin(staffStars, "星级提升");
  isPlaying = false;
  const int stars = staffBean->getStar();
  layOutStars(stars);
  // Needs the list filled by layOutStars. The new star is the last one: the fifth has index 4, and
  // the sixth starts over at index 0, on top of the first. It stays hidden until the effect has
  // ended.
  Node* gained = starList[(stars - 1) % kStarsInARow].get();
  gained->setActive(false);
  playEffect(Flourish::newStar, {0, -10}, [=, this] { flyStar(gained); });
}

// If there are more than five stars, the first five are shown as the background of the others.
void StaffTrainAnimation::layOutStars(int stars) {
  constexpr int kStep = 50;
  const std::string plain = "dianyuan_juesebiaotixing";
  // One node more than a row needs is fetched, so that the sixth star and its ground are switched
  // off here as well.
  starList = numbered(*staffStars->node, "star", kStarsInARow + 1);
  for (int i = 0; i < starList.size(); ++i) {
    Node* ground = staffStars->node->child(starList[i]->name + std::to_string(i));
    starListDI.add(ground);
    ground->setActive(i < kStarsInARow);
    ground->get<Sprite>()->setSprite(stars > kStarsInARow ? plain : "caidan_xingjikong");
    starList[i]->setActive(i < std::min(stars, kStarsInARow));
    // With seven stars, the first two places get the sprite that ends in 0, for the sixth and
    // seventh star, and the other three the plain one.
    starList[i]->get<Sprite>()->setSprite(i + kStarsInARow < stars ? plain + "0" : plain);
    // The middle star is at 0 and the row runs from -100 to 100 in steps of 50.
    for (Node* part : {ground, starList[i].get()}) part->setPosition({float((i - kStarsInARow / 2) * kStep), 0});
  }
}

void StaffTrainAnimation::flyStar(Node* star) {
  constexpr float kSwing = 90;
  Logger::Log("完成  星星跳过去=================");
  jumpForJoy();
  playArrival();
  // The destination must be read before the star is moved to its starting point.
  const Vec3 home = star->worldPosition();
  // Moved while still inactive, so that the star isn't seen in its place before it flies there.
  star->setWorldPosition({});
  star->setActive(true);
  // A sequence of its own, so that the star grows and shrinks during the flight. Both take one
  // second.
  Sequence::on(this).scale(star, 3, 0.7f).scale(star, 1, 0.3f);
  Sequence::on(this).alongInWorld(star, {{home.x - kSwing, 0.75f * home.y}, home}, 1).call([this] {
    isPlaying = false;
    succeed();
    pulse(this, staffStars->node.get(), 1.5f);
  });
}

// ---- the awakening

void StaffTrainAnimation::startAwake(const RewardList& train_Mat) {
  begin(panel_Awake, "店员觉醒");
  // begin has already shown the girl as she is now, awakened. The `false` here and for the picture
  // brings back her earlier look, which lasts until wakeUp.
  UIUntils::setPersonAnim(paintnode.get(), 1, staffBean, false);
  girl->setTexture(UIUntils::largePictureOf(*staffBean, false));
  material0Path = panel_Awake->node->child<Waypoints>("Material0");
  material1Path = panel_Awake->node->child<Waypoints>("Material1");
  const auto fly = [&](const Waypoints& way, int place, Ptr<UIDovPlayer>& player) -> Sequence& {
    Node* icon = way.node.get();
    // With fewer than two materials, a missing one is passed as null. Its icon still flies,
    // because the flight of the first leads on to wakeUp.
    player = showFlying(icon, place < train_Mat.size() ? train_Mat[place] : nullptr);
    icon->setScale(0);
    return Sequence::on(this).scale(icon, 1, 0.3f).along(icon, way.points, kFlightSeconds).call([icon] {
      icon->setActive(false);
    });
  };
  fly(*material1Path, 1, awakePlayer1);
  // Both flights take 2.3 seconds, but the continuation hangs on one of them, so that the flash
  // isn't started twice.
  fly(*material0Path, 0, awakePlayer0).call([this] {
    playEffect(Flourish::trainingTakes, {}, [this] { wakeUp(); });
    playArrival();
    isPlaying = false;
  });
}

// Called when the flash has ended. It starts the petals, and is called once more when they have ended.
void StaffTrainAnimation::wakeUp() {
  Logger::Log("变身=================");
  // The caller learns of the awakening at the moment the girl changes, not when the dialog is
  // closed.
  callBackOnce();
  UIUntils::setPersonAnim(paintnode.get(), 1, staffBean);
  girl->setTexture(UIUntils::largePictureOf(*staffBean));
  succeed();
  // The petals use the effect that showed the flash, moved to a new place, instead of a second
  // one.
  skelEffect->node->setPosition({0, 77});
  skelEffect->playAction(Flourish::wideAwake, false);
}

}  // namespace game
