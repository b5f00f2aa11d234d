// The girl in her room: her figure, her clothes and her lines.
#include "api/story.h"
#include "api/teaching.h"
#include "common/installation.h"
#include "defs/rows/costumes.h"
#include "defs/rows/staff.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "model/girls/outfits.h"
#include "resources/res_manager.h"
#include "staff/room/wu_layer.h"
#include "text/chance.h"
#include "ui/blocks/speech/speech.h"
#include "ui/core/user_info.h"

namespace game {

static constexpr int kBubbleFrames = 100;
static const std::string kNothing = "-1";  // stands in the table of lines for "no text" or "no voice"

// ---- the girl's figure

void WuLayer::loadFigure() {
  npcfacelayer->delallren(true);
  nowren = npcfacelayer->addren(LayerNodeNew::modelPath(nowppbean), nowppbean);
  sethudong(true);
  setCloth(LayerModelProxy::bodyWear, nowppbean->clothes, nowppbean);
  setCloth(LayerModelProxy::headWear, nowppbean->headwear, nowppbean);
  setCloth(LayerModelProxy::faceWear, nowppbean->facewear, nowppbean);
}

void WuLayer::initlayer2d2() {
  loadFigure();
  greet();
}

void WuLayer::setCloth(int wear, const Ref<StorageCostume>& costume, const Ref<StaffBean>& staff) {
  if (costume) setCloth(wear, LayerModelProxy::costumeRow(wear, costume->id), staff);
}

void WuLayer::setCloth(int wear, const Ref<DressDefBean>& row, const Ref<StaffBean>& staff) {
  if (!nowren || wear < LayerModelProxy::bodyWear || wear > LayerModelProxy::faceWear) return;
  const bool shown[] = {staff->bean->showBodyWear, staff->bean->showHeadWear, staff->bean->showFaceWear};
  if (row && shown[wear])
    nowren->putOn(wear, row);
  else
    resetRen(false);
}

void WuLayer::resetRen(bool all) {
  if (nowren) nowren->ResetTex(nowppbean, all);
}

void WuLayer::sethudong(bool interactive) {
  if (nowren) nowren->sethudong(interactive);
}

void WuLayer::dressAs(const Ref<StaffBean>& staff) {
  resetRen(false);
  for (int slot = 0; slot < kWearSlots; ++slot) setCloth(slot, *staff.*kWearKinds[slot].worn, staff);
}

void WuLayer::setnowreninscript(bool inScript) {
  if (!inScript) return LayerNodeNew::placeInRoom(nowren->node.get(), nowppbean);
  constexpr float kOffsetOnStage = 1.8f;
  nowren->node->setPosition(Story::middleOfStage() + Vec3(0, float(nowppbean->getDef()->ypianyi) * kOffsetOnStage));
  nowren->node->setScale(LayerNodeNew::sizeOnStage(nowppbean->getId()));
}

void WuLayer::clearren() {
  for (int slot = 0; slot < LayerModel::slotCount; ++slot) nowren->GetModel()->destroyTexture(slot);
}

void WuLayer::jiaren() {
  const Ref<LayerModel> model = nowren->GetModel();
  for (int slot = 0; slot < LayerModel::slotCount; ++slot)
    if (const std::string file = model->getTexFileName(slot); !file.empty()) model->loadTexture2(slot, file);
}

// ---- when the girl speaks

void WuLayer::greet() {
  nototal = CTTools::rd.Next(10);
  setrandomdh(greeting);
}

// Starts the next line when the motion of the last one has ended. Every third line is a greeting.
void WuLayer::chatter() {
  const bool ended = std::exchange(LayerModel::actionendflag, false);
  const bool pausing = pauseFrames_ > 0;
  if (pausing) --pauseFrames_;
  if (pausing ? pauseFrames_ > 0 : !ended) return;
  nowdhkindplaytime = nowdhkind == idle ? nowdhkindplaytime + 1 : 0;
  setrandomdh(nowdhkindplaytime > 1 ? greeting : idle);
}

void WuLayer::answerTouches() {
  const bool hair = std::exchange(LayerModel::dianface0eventflag, false);
  const bool face = std::exchange(LayerModel::dianface1eventflag, false);
  const bool body = std::exchange(LayerModel::dianbodyeventflag, false);
  LayerModel::huaeventflag = false;
  if (nowdhkind != idle) return;
  if (hair)
    setrandomdh(hairTouched);
  else if (face)
    setrandomdh(faceTouched);
  else if (body)
    setrandomdh(bodyTouched);
}

void WuLayer::watchBubble() {
  placeBubble();
  --delay;
  if (nowvoicelenght >= 0) return;
  if (ac) {
    ac->release();
    ac = nullptr;
  }
  if (delay < 0) dhnode->setActive(false);
}

// ---- saying one line

void WuLayer::setrandomdh(int kind) {
  const auto lines = Staff_DialogDef::getDialogs(nowppbean->getId(), kind);
  // A kind without lines counts as idle, so that the girl still reacts to touches.
  nowdhkind = lines.empty() ? idle : kind;
  if (!lines.empty()) setdh(lines[nototal++ % lines.size()]);
}

void WuLayer::setdh(const Ref<Staff_DialogBean>& line) {
  constexpr float kVolume = 1.2f;
  if (!Teaching::scriptisrun()) perform(*line, nowvoicelenght <= 0, kVolume);
}

void WuLayer::setdh(int kind, int index) {
  constexpr int kLinesOfAGirl = 20, kKindsWithWords = 3;
  if (Teaching::scriptisrun()) return;
  const int place = index + dhstartindex.at(size_t(kind));
  if (kind >= kKindsWithWords) return startMotion(place);
  const int row = place + nowppbean->getId() * kLinesOfAGirl;
  Log::write(Log::normal, std::to_string(kind) + " " + std::to_string(index) + " " + std::to_string(row));
  perform(*Staff_DialogDef::datas[row], true, 1);
}

void WuLayer::perform(const Staff_DialogBean& line, bool withBubble, float volume) {
  startMotion(line.MotionID);
  if (withBubble && line.Dialogue != kNothing) {
    dhnode->setActive(true);
    dhlabel->setText(line.Dialogue);
    delay = kBubbleFrames;
  }
  if (!PellixStatic::isSarftVerstion) {
    Log::write(Log::normal, "playsound=" + line.DialogueVoice);
    if (line.DialogueVoice != kNothing)
      Play("scriptuse/" + line.DialogueVoice, /*loop=*/false, /*usePool=*/false, volume);
  }
  if (canguiflag) dhnode->setActive(false);
}

// If no motion can be played, its end can't start the next line. `pauseFrames_` then delays that line, which would
// otherwise come in the next frame.
void WuLayer::startMotion(int no) {
  const Ref<LayerModel> model = nowren ? nowren->GetModel() : nullptr;
  if (model) model->StartMotion(LayerModel::kMotions, no, MotionQueue::force);
  pauseFrames_ = model && model->isMoving() ? 0 : 2 * kBubbleFrames;
  LayerModel::actionendflag = false;
}

void WuLayer::Play(const std::string& name, bool, bool, float volume) {
  if (!UIUntils::cv_Switch || nowvoicelenght > 0) return;
  ac = nextTake(soundPath + name);
  if (!ac) return;
  auto* voice = node->ensure<AudioSource>();
  voice->clip = ac;
  voice->setVolume(volume);
  voice->play();
  nowvoicelenght = ac->length();
  Log::write(Log::normal, "加载到该音效====" + general(nowvoicelenght));
}

}  // namespace game
