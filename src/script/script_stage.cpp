#include "defs/rows/costumes.h"
#include "defs/rows/staff.h"
#include "device/music_player.h"
#include "device/sound_player.h"
#include "engine/script/script.h"
#include "player/user_bean.h"
#include "resources/res_manager.h"
#include "script/fades.h"
#include "script/script_manager.h"
#include "staff/figure/layer_model_proxy.h"
#include "staff/figure/layer_node_new.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

enum StagePosition { inTheMiddle, onTheLeft, onTheRight };
using enum LayerModelProxy::Wear;
static constexpr int kNobody = -1, kMemories = 0;
static constexpr Colour kLit{1, 1, 1, 1};
// The colour of white in the shade. A warmer one would make the girls' skin look tanned.
static constexpr Colour kDimmed{0.9f, 0.87f, 0.88f, 1};

// ---- loading and dressing

static std::string modelFile(int personId, bool awakened) {
  return "layer2d/" + (awakened ? StaffAwakening::getStaffAwakeBean(personId)->layer2djsonfilename
                                : StaffDef::datas[personId]->layer2djsonfilename);
}

Vec3 ScriptManager::placeOf(int personId, Vec3 position) {
  return position + Vec3(0, float(StaffDef::datas[personId]->ypianyi) * 1.8f);
}

LayerModelProxy* ScriptManager::addren(int personId, int posindex) {
  const Ref<StaffBean> own = UserBean::own()->girls.getStaff(personId);
  const bool awakened = own && own->bean->isWakeUp() && !own->isSpecialAvatar();
  LayerModelProxy* girl = npcfacelayer->addren(modelFile(personId, awakened), personId,
                                               placeOf(personId, npcpos.at(size_t(posindex))), false);
  if (own)
    for (const int kind : {bodyWear, headWear, faceWear}) setCloth(girl, kind, own);
  return girl;
}

LayerModelProxy* ScriptManager::addren(int personId, int posindex, int clothid, int faceid, int headid,
                                       bool showsClothes, bool showsFace, bool showsHead, bool wakeup) {
  LayerModelProxy* girl =
      npcfacelayer->addren(modelFile(personId, wakeup), personId, placeOf(personId, npcpos.at(size_t(posindex))), false,
                           clothid, faceid, headid, showsClothes, showsFace, showsHead);
  setCloth(girl, clothid, faceid, headid, showsClothes, showsFace, showsHead);
  return girl;
}

void ScriptManager::setCloth(LayerModelProxy* model, int wear, const Ref<StaffBean>& girl) {
  if (wear < bodyWear || wear > faceWear) return;
  int id = girl->getFacewearId();
  if (wear == bodyWear) id = girl->getClothesId();
  if (wear == headWear) id = girl->getHeadwearId();
  if (id != -1) setCloth(model, wear, LayerModelProxy::costumeRow(wear, id), girl);
}

void ScriptManager::setCloth(LayerModelProxy* model, int wear, const Ref<DressDefBean>& def,
                             const Ref<StaffBean>& bean) {
  const UserStaff& girl = *bean->bean;
  bool shows = girl.showFaceWear;
  if (wear == bodyWear) shows = girl.showBodyWear;
  if (wear == headWear) shows = girl.showHeadWear;
  if (!def || !shows) return model->ResetTex(bean, false);
  model->putOn(wear, def);
}

void ScriptManager::setCloth(LayerModelProxy* model, int clothid, int faceid, int headid, bool showsClothes,
                             bool showsFace, bool showsHead) {
  if (clothid != -1 && showsClothes) model->putOn(bodyWear, LayerModelProxy::costumeRow(bodyWear, clothid));
  if (headid != -1 && showsHead) model->putOn(headWear, LayerModelProxy::costumeRow(headWear, headid));
  if (faceid != -1 && showsFace) model->putOn(faceWear, LayerModelProxy::costumeRow(faceWear, faceid));
}

// ---- coming and going

void ScriptManager::addNPC(int personId, int replacedId) {
  enter(replacedId, [=, this](int posindex) { return addren(personId, posindex); });
}

void ScriptManager::addNPC(int personId, int replacedId, int clothid, int faceid, int headid, bool showsClothes,
                           bool showsFace, bool showsHead, bool wakeup) {
  enter(replacedId, [=, this](int posindex) {
    return addren(personId, posindex, clothid, faceid, headid, showsClothes, showsFace, showsHead, wakeup);
  });
}

void ScriptManager::enter(int replacedId, Entrance load) {
  endSlide();
  const auto replace = [&](int slot, int posindex) {
    if (npcmodel[slot]->renid != replacedId) return false;
    leave(slot);
    npcmodel[slot] = load(posindex);
    return true;
  };
  if (npcmodel[1]) {
    if (!replace(0, onTheLeft)) replace(1, onTheRight);
    return sleep(kAfterNothing);
  }
  if (npcmodel[0] && replacedId == kNobody)
    return slide(*npcmodel[0], onTheLeft, [this, load, asked = lua ? lua->place() : ""] {
      try {
        npcmodel[1] = load(onTheRight);
      } catch (const Failure& failure) {  // the script's call has returned already, so the error must be reported here
        return failScript(asked + failure.what());
      }
      sleep(kSoon);
    });
  if (npcmodel[0])
    replace(0, inTheMiddle);
  else
    npcmodel[0] = load(inTheMiddle);
  sleep(kSoon);
}

void ScriptManager::removeNPC(int personId) {
  endSlide();
  const bool wereTwo = bool(npcmodel[1]);
  if (personId == kNobody) stranger->node->setActive(false);
  for (const int slot : {0, 1})
    if (npcmodel[slot] && (personId == kNobody || npcmodel[slot]->renid == personId)) leave(slot);
  if (wereTwo && npcmodel[0] && !npcmodel[1]) slide(*npcmodel[0], inTheMiddle, {});
  if (!npcmodel[0] && npcmodel[1]) slide(*npcmodel[1], inTheMiddle, [this] { std::swap(npcmodel[0], npcmodel[1]); });
  sleep(kAtOnce);
}

void ScriptManager::leave(int slot) {
  npcfacelayer->delren(npcmodel[slot]->node.get(), false);
  npcmodel[slot] = nullptr;
}

void ScriptManager::slide(LayerModelProxy& girl, int posindex, std::function<void()> then) {
  constexpr float duration = 0.5f;
  sliding_ = tween<PositionTween>(girl.node.get(), duration, placeOf(girl.renid, npcpos[posindex]));
  sliding_->delay = Fade::kUsualDelay;
  sliding_->finished.set(this, &ScriptManager::endSlide);
  afterSlide_ = std::move(then);
}

// Also ends a slide early, if the script doesn't wait for it.
void ScriptManager::endSlide() {
  const Ptr<PositionTween> slide = std::exchange(sliding_, nullptr);
  if (!slide) return;
  stopTweens(slide->node.get());
  slide->setValue(slide->to);
  const auto then = std::exchange(afterSlide_, {});
  if (then) then();
}

void ScriptManager::clearStage() {
  sliding_ = nullptr;
  npcfacelayer->delallren(true);
  npcmodel = {};
}

// ---- acting

LayerModelProxy* ScriptManager::getModelById(int personId, bool withoutDimming) {
  constexpr int behind = 0, inFront = 1;
  LayerModelProxy* speaker = nullptr;
  const bool isStranger = personId >= kFirstStranger;
  stranger->setColour(isStranger ? kLit : kDimmed);
  stranger->setDepth(isStranger ? inFront : behind);
  for (const Ptr<LayerModelProxy>& girl : npcmodel) {
    if (!girl) continue;
    const bool speaks = girl->renid == personId;
    if (speaks) speaker = girl.get();
    if (speaks || !withoutDimming) girl->setColor(speaks ? kLit : kDimmed);
    girl->setDepth(speaks ? inFront : behind);
  }
  return speaker;
}

void ScriptManager::playMotion(LayerModelProxy* girl, int motion) {
  if (girl && motion != -1) girl->GetModel()->StartMotion(LayerModel::kMotions, motion, MotionQueue::force);
}

// Returns the place of a stranger, whom the dialogue box covers from the waist down. On a tall screen the box keeps its
// size and stays at the bottom.
static Vec2 strangersPlace(bool besideGirl, const Node& stage) {
  constexpr float aside = -430, aboveBox = 220, boxTop = -238;
  return {besideGirl ? aside : 0, (boxTop - float(AdaptiveUI::pixel_OffsetY)) / stage.scale().y + aboveBox};
}

void ScriptManager::showStranger(int number) {
  const std::string path = "luares/speakers/" + std::to_string(number) + ".png";
  if (!stranger->node->active())
    stranger->node->setPosition(strangersPlace(npcmodel[0] && !npcmodel[1], *npcfacelayer->node));
  stranger->setTexture(found(ResManager::getTex11(path), path));
  stranger->node->setActive(true);
}

// Moves a stranger aside if there is one girl, and to the middle if there are two or none.
void ScriptManager::placeStranger() {
  constexpr float share = 0.2f;  // part of the way that is covered in each frame
  Node& figure = *stranger->node;
  if (!figure.active()) return;
  const Vec2 way = strangersPlace(npcmodel[0] && !npcmodel[1], *npcfacelayer->node) - Vec2(figure.position());
  figure.setPosition(Vec2(figure.position()) + way * share);
}

void ScriptManager::addEffect(int effect) {
  if (effect == kMemories) huiyi->node->setActive(true);
}

void ScriptManager::removeEffect(int effect) {
  if (effect != kMemories) return;
  huiyi->node->setActive(false);
  stranger->node->setActive(false);  // the stranger belonged to the memory
}

// ---- sound

void ScriptManager::playSound(const std::string& soundfilename) {
  SoundPlayer::getInstance()->PlayW("scriptuse/" + soundfilename, /*loop=*/false, /*usePool=*/false, 0.8f);
  sleep(kAtOnce);
}

void ScriptManager::playMusic(const std::string& musicfilename) {
  if (musicfilename == "-1")
    MusicPlayer::getInstance()->Stop();
  else
    MusicPlayer::getInstance()->Play("scriptuse/" + musicfilename, true);
  sleep(kSoon);
}

}  // namespace game
