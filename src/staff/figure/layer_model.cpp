/*
 * Loads one layered character from its settings file and moves and draws it each frame. init()
 * reads the settings, then the model data, the sheets and the remaining files; without model data
 * there is no puppet, and update() and Draw() leave the figure alone. Touches go to `view_`, whose
 * drag makes the head, body and eyes follow in update(). Taps and flicks only set flags and don't
 * start a motion themselves.
 */
#include "staff/figure/layer_model.h"

#include <algorithm>
#include <numbers>

#include "engine/core/log.h"
#include "engine/draw/batch.h"
#include "engine/host/resources.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"
#include "model/girls/staff_bean.h"
#include "resources/res_manager.h"
#include "staff/figure/layer_model_proxy.h"

namespace game {

static constexpr float kMotionFadeSeconds = 0.3f;

static void note(const std::string& text) { Log::write(Log::normal, text); }

ShownWear ShownWear::of(const Ref<StaffBean>& girl) {
  if (!girl) return {};
  return {girl->clothes && girl->bean->showBodyWear, girl->headwear && girl->bean->showHeadWear,
          girl->facewear && girl->bean->showFaceWear};
}

// ---- loading

LayerModel::LayerModel(LayerModelProxy* owner)
    : parent(owner), asVoice(owner->node->get<AudioSource>()), startTime_(Clock::time()) {}

void LayerModel::init(const std::string& path, std::optional<ShownWear> wear) {
  // Keeps the folder with its slash: "a/b/girl.json" gives "a/b/". Without a slash, rfind()
  // returns npos, adding 1 wraps to 0, and the folder is empty.
  modelHomeDir = path.substr(0, path.rfind('/') + 1);
  try {
    modelSetting = LayeredSettings::read(loadfromassetflag ? ResManager::getText(path) : bytesOf(path));
  } catch (const std::exception& fault) {
    return miss(path, fault);
  }
  const LayeredSettings& settings = *modelSetting;
  if (!settings.model.empty()) loadModelData(modelHomeDir + settings.model);
  // Everything below works on the puppet or is of use only with one.
  if (!puppet_) return;
  loadOwnSheets(wear);
  for (const LayeredEntry& entry : settings.expressions) loadExpression(entry.name, modelHomeDir + entry.file);
  if (!settings.physics.empty()) loadPhysics(modelHomeDir + settings.physics);
  if (!settings.pose.empty()) loadPose(modelHomeDir + settings.pose);
  for (const LayeredEntry& entry : settings.init_param) puppet_->setParam(entry.id, entry.val);
  for (const LayeredEntry& entry : settings.init_parts_visible) puppet_->setPartOpacity(entry.id, entry.val);
  // The start values must be set before this, so that they belong to the rest state.
  puppet_->keepAsRest();
  puppet_->update();
}

void LayerModel::loadOwnSheets(std::optional<ShownWear> wear) {
  if (!wear) return resetTex(ppbean);
  // Sheets that worn things will cover needn't be loaded. With only `body` set, slots 1 and 3 are
  // skipped and 0, 2 and 4 are loaded; slot 2 is never covered.
  const bool covered[slotCount] = {wear->face, wear->body, false, wear->body, wear->head};
  for (int slot = 0; slot < slotCount; ++slot)
    if (!covered[slot]) resetTex(slot, ppbean);
}

// ---- sheets

std::string LayerModel::getJsonTexFileName(int i) const {
  // The conversion to size_t turns a negative index into a huge one, so it also gives an empty
  // name. resetTex() then leaves the slot as it is.
  return size_t(i) < modelSetting->textures.size() ? modelHomeDir + modelSetting->textures[size_t(i)] : "";
}

void LayerModel::resetTex(const Ref<StaffBean>& girl) {
  for (int i = 0; i < int(modelSetting->textures.size()); ++i) resetTex(i, girl);
}

void LayerModel::resetTex(int i, const Ref<StaffBean>&) {
  if (const std::string file = getJsonTexFileName(i); !file.empty()) loadTexture1(i, file);
}

void LayerModel::ClearTex() {
  for (int slot = 0; slot < LayeredData::kSheets; ++slot) destroyTexture(slot);
  // Without this, loadTexture1() would take the destroyed sheets for loaded and skip them.
  texsfilename = {};
}

void LayerModel::setColor(Colour color) {
  if (!puppet_) return;
  for (int i = 0; i < int(modelSetting->textures.size()); ++i) puppet_->setTextureColor(i, color);
}

// ---- motions, expressions, voice

void LayerModel::StartMotion(const std::string& group, int no, int priority) {
  const std::vector<LayeredEntry>& entries = modelSetting->motions[group];
  // A negative `no` becomes huge when converted and is rejected here as well.
  if (size_t(no) >= entries.size() || entries[size_t(no)].file.empty()) return note("Motion name is invalid");
  const LayeredEntry& entry = entries[size_t(no)];
  // The place is reserved before the file is read, so a motion that may not play costs no loading.
  // From here on every way out must either start the motion or release the place.
  if (!mainMotions_.reserve(priority))
    return note("Do not play because book already playing, or playing a motion already." + entry.file);
  const Ref<LayeredMotion> motion = loadMotion(group + "_" + std::to_string(no), modelHomeDir + entry.file);
  if (!motion) {
    // Otherwise the reservation would stay and could block later motions.
    mainMotions_.release();
    return note("Failed to read the motion." + entry.file);
  }
  // Sets the same fade for every motion, whatever its file says.
  motion->fadeIn = motion->fadeOut = kMotionFadeSeconds;
  if (!loadfromassetflag && !entry.sound.empty()) {
    // Only the ending ".mp3" is cut off, because the clip is loaded by its name without it:
    // "voice/hi.mp3" becomes "voice/hi". Other names are used whole.
    const size_t length = entry.sound.ends_with(".mp3") ? entry.sound.rfind('.') : entry.sound.size();
    StartVoice(load<AudioClip>(modelHomeDir + entry.sound.substr(0, length)));
  }
  note("Start motion : " + entry.file);
  mainMotions_.start(motion, priority);
}

void LayerModel::StartRandomMotion(const std::string& name, int priority) {
  // For an empty group StartMotion() rejects whatever number comes out.
  StartMotion(name, Random::range(0, int(modelSetting->motions[name].size())), priority);
}

void LayerModel::SetExpression(const std::string& name) {
  // An unknown name changes nothing, so the current expression goes on. If a name occurs twice,
  // the first entry wins, also when it is chosen by number.
  for (const auto& [known, expression] : expressions)
    if (known == name) return expressionQueue_.start(expression);
}

void LayerModel::SetExpression(int no) {
  if (size_t(no) < expressions.size()) SetExpression(expressions[size_t(no)].first);
}

void LayerModel::SetRandomExpression() { SetExpression(Random::range(0, int(expressions.size()))); }

void LayerModel::StartVoice(const Ref<AudioClip>& clip) {
  if (!asVoice) return note("This character has no audio source for her voice");
  asVoice->clip = clip;
  asVoice->loop = false;
  asVoice->play();
}

// ---- touches

void LayerModel::TouchesBegan(Vec2 pos) {
  if (hudongflag) view_.touchesBegan(pos);
}

void LayerModel::TouchesMoved(Vec2 pos) {
  if (hudongflag) view_.touchesMoved(pos);
}

void LayerModel::TouchesEnded(Vec2 pos) {
  if (hudongflag) view_.touchesEnded(pos);
}

std::optional<Rect> LayerModel::hitArea(const std::string& name) const {
  const auto area = std::ranges::find(modelSetting->hit_areas, name, &LayeredEntry::name);
  // Empty without a puppet, for an unknown name, or if the puppet has no box for the area.
  // HitTest() treats all three as a miss.
  return puppet_ && area != modelSetting->hit_areas.end() ? puppet_->boxOf(area->id) : std::nullopt;
}

bool LayerModel::HitTest(const std::string& id, float x, float y) const {
  const auto area = hitArea(id);
  return area && area->contains({x, y});
}

bool LayerModel::TapEvent(float x, float y) {
  // The tuples hold references to the flags, so the assignment in the loop changes the members.
  // The order matters: where the face and the body overlap, only the face is flagged.
  const std::tuple<const char*, bool&, const char*> areas[] = {{"head0", dianface0eventflag, "Tapped face"},
                                                               {"head1", dianface1eventflag, "Tapped face1"},
                                                               {"body", dianbodyeventflag, "Tapped body"}};
  for (const auto& [name, flag, line] : areas) {
    if (!HitTest(name, x, y)) continue;
    motionchangeflag = flag = true;
    note(line);
    break;
  }
  return true;
}

void LayerModel::FlickEvent(float x, float y) {
  if (!HitTest("head0", x, y)) return note("Flick");
  note("Flick face");
  motionchangeflag = huaeventflag = true;
}

void LayerModel::ShakeEvent() { note("Shake Event"); }

// ---- each frame

void LayerModel::update() {
  constexpr float kLipSyncWeight = 0.8f;
  const float seconds = Clock::frameTime();
  view_.update({}, seconds);  // no acceleration: a desktop computer has no tilt sensor
  if (!puppet_) return;
  // Set again in each frame until another motion runs, so clearing the flags while idle lasts only
  // until the next update.
  if (hudongflag && mainMotions_.finished()) motionrandomchangeflag = actionendflag = true;

  // Returns to the values that the last saveParams() stored, so that what is added after that call
  // lasts for one frame only. Without this, a steady drag that adds 30 to an angle would add
  // another 30 in each frame.
  puppet_->restoreParams();
  // The eyes blink by themselves only while no motion is playing, so that the two don't compete
  // for the eyes.
  if (!mainMotions_.advance(*puppet_, seconds)) eyeBlink_.advance(*puppet_, seconds);
  puppet_->saveParams();
  expressionQueue_.advance(*puppet_, seconds);
  followAndSway();
  // Comes after followAndSway(), so that the physics react to this frame's angles.
  if (physics_) swing(*puppet_, *physics_, seconds);
  if (lipSync) puppet_->setParam("PARAM_MOUTH_OPEN_Y", lipSyncValue, kLipSyncWeight);
  if (pose_) showOneOfEach(*puppet_, *pose_);
  puppet_->update();
}

void LayerModel::followAndSway() {
  // The periods have no common multiple, so the movement never repeats itself.
  const auto wave = [&](double period) {
    // Counts from the creation of the character, so each wave starts at 0. The one with the period
    // 6.5345 reaches its peak after about 1.63 seconds.
    return float(std::sin(2 * std::numbers::pi * (Clock::time() - startTime_) / period));
  };
  const Vec2 drag = view_.drag(), tilt = view_.acceleration();
  const std::tuple<const char*, float, float> additions[] = {
      {"PARAM_ANGLE_X", drag.x * 30, 1},
      {"PARAM_ANGLE_Y", drag.y * 30, 1},
      {"PARAM_ANGLE_Z", drag.x * drag.y * -30, 1},
      {"PARAM_BODY_ANGLE_X", drag.x, 10},
      {"PARAM_EYE_BALL_X", drag.x, 1},
      {"PARAM_EYE_BALL_Y", drag.y, 1},
      {"PARAM_ANGLE_X", 15 * wave(6.5345), 0.5f},
      {"PARAM_ANGLE_Y", 8 * wave(3.5345), 0.5f},
      {"PARAM_ANGLE_Z", 10 * wave(5.5345), 0.5f},
      {"PARAM_BODY_ANGLE_X", 4 * wave(15.5345), 0.5f},
      {"PARAM_ANGLE_X", tilt.x * 90, 0.5f},
      {"PARAM_ANGLE_Z", tilt.x * 10, 0.5f},
  };
  // The same parameter may occur several times, and its contributions add up. A drag of (0.5, 0.5)
  // contributes 15 to the X angle, 15 to the Y angle and -7.5 to the Z angle, before the swaying.
  for (const auto& [name, value, weight] : additions) puppet_->addToParam(name, value, weight);
  // Runs between 0 and 1, because the wave between -1 and 1 is halved and shifted by 0.5. It is
  // set, not added.
  puppet_->setParam("PARAM_BREATH", 0.5f + 0.5f * wave(3.2345));
}

void LayerModel::Draw(Batch& batch) const {
  if (!puppet_) return;
  const Colour tint = parent->colour();
  // The opacity is applied to the figure as a whole. If each layer were faded by itself, the
  // layers underneath would show through the upper ones.
  batch.asOnePicture(tint.a, [&](Batch& to, float alpha) {
    puppet_->draw(to, bounds.width / 2, {tint.r, tint.g, tint.b, alpha}, parent->look().get());
  });
}

void LayerModel::DrawHitArea(Batch& batch) const {
  // The same scale as in Draw(), so the boxes lie on the figure: with a width of 400, an x of -0.5
  // becomes -100.
  const float size = bounds.width / 2;
  Geometry boxes;
  for (const LayeredEntry& area : modelSetting->hit_areas)
    if (const auto box = hitArea(area.name))
      boxes.quad({box->x * size, box->y * size, box->width * size, box->height * size}, {0, 0, 1, 1}, {1, 0, 0, 0.25f});
  // The boxes have only a colour, so they are drawn with the plain white texture. Areas without a
  // box were left out above.
  if (batch.setTexture(Texture::white().get())) batch.quads(boxes);
}

}  // namespace game
