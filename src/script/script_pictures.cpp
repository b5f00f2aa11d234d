#include "api/fight.h"
#include "defs/rows/stories.h"
#include "engine/core/log.h"
#include "engine/script/script.h"
#include "model/girls/staff_bean.h"
#include "resources/ct_global.h"
#include "resources/res_manager.h"
#include "script/fades.h"
#include "script/script_manager.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/speech/speech.h"

namespace game {

static const std::string kNoPicture = "-1", kFightsOwnGround = "bg999";
// The angle of a full swirl, and how much of it unwinds in each frame.
static constexpr float kFullSwirl = 20, kUnwinding = 0.08f;

// ---- setting a picture

// Returns the picture, null if it is missing. This is logged with the line of the script, and the story continues
// without it.
Ref<Texture> ScriptManager::found(Ref<Texture> picture, const std::string& path) const {
  constexpr int sideOfMissing = 8;
  if (picture->width() != sideOfMissing || picture->height() != sideOfMissing) return picture;
  Log::write(Log::warning, withSourceLine(pictureLine_ + "there is no picture " + path));
  return nullptr;
}

static std::string inItsSize(const std::string& path) { return path + (ResManager::halftexflag ? "_s.jpg" : ".jpg"); }

void ScriptManager::setbg(Picture* ground, const std::string& name) {
  const std::string path = inItsSize("luares/" + name);
  ground->setTexture(found(ResManager::getTexJPG(path), path));
  if (!ground->texture()) return;
  if (ResManager::halftexflag) return ResManager::MakePixelPerfectHalf(ground);
  ground->pixelPerfect();
}

void ScriptManager::setcg(Picture* ground, const std::string& name) {
  const std::string path = inItsSize("luares/cg/" + name);
  ground->setSize(CTGlobal::scrWidth, CTGlobal::scrHeight);
  ground->setUv({0, 0, 1, 1});  // the background may have been cropped to the screen's shape before
  ground->setTexture(found(ResManager::getTexJPG(path), path));
}

static float screenIsWiderBy() { return float(CTGlobal::realWidth) / CTGlobal::scrWidth; }

static void fillScreen(Picture& picture, int kind) {
  if (kind != ScriptManager::cut) picture.node->setScale(screenIsWiderBy());
  if (!AdaptiveScreen::isFixWidth()) return;
  AdaptiveUI::adjustAdapter(picture.node.get(), AdaptiveType::TYPE_BG);
  cropToShape(picture);
}

// ---- changing the three pictures

void ScriptManager::changeBG(const std::string& name, int kind) {
  const auto swap = [=, this] {
    bgtex->setTexture(nullptr);
    if (name == kFightsOwnGround) Fight::setBackgroundOverFighters(true);
    if (name == kFightsOwnGround || name == kNoPicture) return;
    cgtex->node->setActive(false);
    setbg(bgtex.get(), name);
    fillScreen(*bgtex, kind);
  };
  change(kind, *bgtex, swap, [this] { continuescript(); });
}

void ScriptManager::changeCG(const std::string& name, int kind) {
  hideDialog();
  const auto announce = [=, this] {
    if (name != kNoPicture && sslbean && !(sslbean->lookoverflag && sslbean->lingleflag))
      NotifyMessage::showNotify(name + "_icon", "新图鉴解锁");
  };
  const auto swap = [=, this] {
    bgtex->setTexture(nullptr);
    if (name != kNoPicture || kind == cut) setcg(bgtex.get(), name);
    bgtex->node->setScale(std::min(float(CTGlobal::realHeight) / CTGlobal::scrHeight, screenIsWiderBy()));
    cgtex->node->setActive(true);
    if (kind != cut) announce();
  };
  change(kind, *bgtex, swap, [=, this] {
    if (kind == cut) announce();
    cgtanflag = true;
    waitAtPicture();
  });
}

void ScriptManager::changeCG2(const std::string& name, int kind) {
  const auto swap = [=, this] {
    const std::string path = "luares/" + name + ".jpg";
    cgtex->setTexture(name == kNoPicture && kind != cut ? nullptr : found(ResManager::getTexJPG(path), path));
    if (!cgtex->texture()) return;
    cgtex->pixelPerfect();
    fillScreen(*cgtex, kind);
  };
  change(kind, *cgtex, swap, [this] { continuescript(); });
}

void ScriptManager::removeBG() {
  bgtex->setTexture(nullptr);
  bgtex->node->setActive(false);
  cgtex->node->setActive(false);
}

void ScriptManager::removeCG2() {
  cgtex->setTexture(nullptr);
  cgtex->node->setActive(false);
}

// ---- transitions

// `swap` is called while the veil hides everything, `then` when the veil is gone. After a swirl, stepSwirl() lets the
// script continue.
void ScriptManager::change(int kind, Picture& target, std::function<void()> swap, std::function<void()> then) {
  constexpr float quickly = 0.8f, slowly = 1.5f;
  pictureLine_ = lua ? lua->place() : "";
  changbgkind = kind;
  if (kind < throughBlack || kind > cut) return sleep(kAfterNothing);
  mengban->setTexture(kind == throughWhite || kind == swirl ? Texture::white() : Texture::black());
  Node* veil = mengban->node.get();
  veil->setActive(true);
  const auto swapAndShow = [this, swap, shown = target.node, kind] {
    swap();
    shown->setActive(true);
    const bool keepsBoard = kind == cut || (kind == swirl && cgtex->node->active() && shown == bgtex->node);
    if (!keepsBoard) manhuaban->node->setActive(false);
  };
  if (kind == cut) {
    swapAndShow();
    fade(veil, {1, 0, slowly}, then);
    return;
  }
  if (kind == swirl) {
    beginSwirl(target);
    then = [this] {
      changbgkind = -1;
      // The script continues when the swirl has unwound, so something must be left to unwind.
      jiaodutemp = std::max(jiaodutemp, kUnwinding);
    };
  }
  const float half = kind == swirl ? slowly : quickly;
  fade(veil, {0, 1, half}, [=] {
    swapAndShow();
    fade(veil, {1, 0, half, 0}, then);
  });
}

void ScriptManager::beginSwirl(Picture& target) {
  constexpr Vec4 screen{CTGlobal::scrWidth, CTGlobal::scrHeight, 0, 0};
  mymat = make<Look>();
  mymat->shader = "Shaders/xinniuqu";
  mymat->vectors = {
      {"_MainTex_ST", screen}, {"_MainTex_TexelSize", screen}, {"_CenterRadius", {0.5f, 0.5f, 0.8f, 0.8f}}};
  mymat->numbers["_Angle"] = jiaodu;
  target.setLook(mymat);
}

void ScriptManager::stepSwirl() {
  if (changbgkind != swirl && jiaodutemp <= 0) return;
  if (changbgkind == swirl)
    jiaodutemp = jiaodu = mengban->alpha() * kFullSwirl;
  else
    jiaodutemp = std::max(jiaodutemp - kUnwinding, 0.f);
  mymat->numbers["_Angle"] = jiaodutemp;
  bgtex->markChanged();
  cgtex->markChanged();
  if (changbgkind != swirl && jiaodutemp == 0) continuescript();
}

// ---- looking at a picture

void ScriptManager::waitAtPicture() {
  if (!cgtex->node->active()) return sleep(kAfterNothing);
  cgnojump = true;
  jumpbut->setActive(false);
  if (autorunflag) return autoSleep(kAutoPause);
  cgbut->setActive(true);
}

void ScriptManager::onclickcg(Node*) {
  if (!cgnojump) return;
  cgnojump = false;
  jumpbut->setActive(true);
  cgbut->setActive(false);
  continuescript();
}

void ScriptManager::clearPictures() {
  removeBG();
  removeCG2();
  stopTweens(mengban->node.get());
  mengban->node->setActive(false);
  cgbut->setActive(false);
  cgnojump = false;
  changbgkind = -1;
  jiaodu = jiaodutemp = 0;
  if (mymat) mymat->numbers["_Angle"] = 0;
}

}  // namespace game
