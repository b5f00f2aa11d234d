/*
 * Reads ".ani" files through a cache, gives each player frames and actions of its own, and runs
 * through the steps. setPlayerPath() fills the tables but leaves the position alone, so
 * setAction() has to follow. From then on playAction() counts ticks, and updatePaint() draws the
 * current step into the player's mesh. Both do nothing once isEnd is set, which also protects a
 * player without actions from indexing an empty table.
 */
#include "anim/ani/pellix_player.h"

#include "anim/sources.h"
#include "engine/host/resources.h"
#include "engine/values/texts.h"

namespace game {

// ---- the file

std::map<std::string, Ref<PellixPlayer>>& PellixPlayer::vPlayer() {
  // Never deleted: textures in static variables outlive main().
  static auto* read = new std::map<std::string, Ref<PellixPlayer>>;
  return *read;
}

// The cache keeps a separate player, which never plays, because this one can get another file later.
void PellixPlayer::setPlayerPath(const std::string& path) {
  // "a" and "a.ani" thus share one entry of the cache.
  const std::string file = path.ends_with(".ani") ? path : path + ".ani";
  if (!vPlayer().contains(file)) {
    const auto first = make<PellixPlayer>();
    // A player enters the cache only after its file was read completely. After a failure this one
    // takes over empty tables, which also ends what it was playing, and the next call tries the
    // file again.
    if (!AnimationSources::decode(file, AnimationSources::read(file), [&](JavaReader& dis) { first->read(dis); }))
      return share(*make<PellixPlayer>());
    vPlayer()[file] = first;
  }
  share(*vPlayer()[file]);
}

template <class T>
static Array<Ref<T>> tableFor(JavaReader& in) {
  const int count = in.readInt();
  // A record takes at least one byte, so 5000 records can't fit in 300 bytes. The check comes
  // before the table is allocated.
  if (count > in.available()) fail(std::to_string(count) + " records in a short file");
  return Array<Ref<T>>(count);
}

void PellixPlayer::read(JavaReader& in) {
  texture = Array<Ref<Texture>>(in.readByte());
  shareMaterial = Array<Ref<Look>>(texture.size());
  for (int i = 0; i < texture.size(); ++i) readTexture(i, in.readUTF(false));

  // Modules, frames and actions have to be read in this order, because each kind checks its
  // indexes against the table before it.
  module = tableFor<PellixModule>(in);
  for (Ref<PellixModule>& one : module) {
    const int from = in.readInt();
    one = make<PellixModule>();
    one->read(in, texture[from], shareMaterial[from]);
  }
  frame = tableFor<PellixFrame>(in);
  for (Ref<PellixFrame>& one : frame) {
    one = make<PellixFrame>(module, meshGroup);
    one->read(in);
  }
  action = tableFor<PellixAction>(in);
  for (Ref<PellixAction>& one : action) {
    one = make<PellixAction>(frame);
    one->read(in);
  }
}

void PellixPlayer::readTexture(int i, std::string name) {
  if (name.ends_with(".png")) name = replaced(name, ".png", "");
  texture[i] = load<Texture>(name);
  // One missing picture fails the whole file, so that no module is left without its texture.
  if (!texture[i]) fail("no picture " + name);
  shareMaterial[i] = make<Look>();
  shareMaterial[i]->texture = texture[i];
}

void PellixPlayer::share(const PellixPlayer& first) {
  texture = first.texture;
  shareMaterial = first.shareMaterial;
  module = first.module;
  // The array is copied before its elements are replaced, so that the cached player keeps its own
  // frames. Modules hold no mesh and can be shared.
  frame = first.frame.copy();
  for (Ref<PellixFrame>& one : frame) {
    one = make<PellixFrame>(*one);
    one->setMeshDrawer(meshGroup);
  }
  action = first.action.copy();
  for (Ref<PellixAction>& one : action) {
    one = make<PellixAction>(*one);
    // Without this the copied action would still show the cached player's frames and draw into
    // that player's mesh.
    one->fFrame = frame;
  }
  FrameSize = frame.size();
  ActionSize = action.size();
  if (action.empty()) isEnd = true;
}

// ---- playing

void PellixPlayer::setAction(int id, int loop) {
  CurrentAction = id;
  Loop = loop;
  // reset() looks at CurrentAction, so it must come after the assignment. Step 0 is then drawn at
  // once, without waiting for a tick.
  reset();
  updatePaint();
}

void PellixPlayer::reset() {
  CurrentFrame = FrameCtime = CurrentLoop = 0;
  isEnd = action.empty() || action[CurrentAction]->framedata.empty();
}

void PellixPlayer::endAction() {
  CurrentFrame = FrameCtime = CurrentLoop = 0;
  isEnd = true;
}

void PellixPlayer::playAction() {
  if (isEnd) return;
  // A step of 3 ticks stays for two calls and is left on the third. 0 ticks last as long as 1.
  if (++FrameCtime < ticksOf(CurrentFrame)) return;
  const bool passIsOver = CurrentFrame + 1 >= action[CurrentAction]->FrameSize;
  if (passIsOver && Loop != -1) {
    // With Loop = 2 the first pass ends at CurrentLoop 0 and raises it to 1, and the second ends
    // the action. Loop = 0 also plays one pass.
    isEnd = CurrentLoop >= Loop - 1;
    if (!isEnd) ++CurrentLoop;
  }
  // After the last pass this goes back to step 0, but updatePaint() draws nothing because isEnd is
  // set. So the last step stays in the mesh.
  playAction(passIsOver ? 0 : CurrentFrame + 1);
}

void PellixPlayer::playAction(int FrameID) {
  CurrentFrame = FrameID;
  FrameCtime = 0;
  updatePaint();
}

void PellixPlayer::playFrame(int frameID) {
  if (CurrentFrame == frameID) return;
  CurrentFrame = frameID;
  // Draws without setting needRefresh, so a widget has to mark itself changed, as
  // UIPellixPlayerNode::setFrame() does.
  if (!frame.empty()) frame[frameID]->paint();
}

void PellixPlayer::updatePaint() {
  if (isEnd) return;
  const PellixAction& playing = *action[CurrentAction];
  // The action's offset is the position. Scales multiply and turns add up: 2 for the player and
  // 0.5 for the action give 1.
  playing.getFrame(CurrentFrame)
      ->paint(playing.offsetx, playing.offsety, scaleX * playing.ScaleX, scaleY * playing.ScaleY,
              rotate + float(playing.rotate), false);
  needRefresh = true;
}

void PellixPlayer::setRotate(float degrees) {
  rotate = degrees;
  // After the end the angle is only stored, and it shows the next time a step is drawn.
  updatePaint();
}

void PellixPlayer::setScale(float x, float y) {
  scaleX = x;
  scaleY = y;
  updatePaint();
}

bool PellixPlayer::isCustLastTTime(int frame) const {
  // The next tick leaves the step, so a step of 3 ticks is in its last one when FrameCtime is 2.
  return frame == CurrentFrame && ticksOf(frame) == FrameCtime + 1;
}

// ---- its state as bytes

void PellixPlayer::SaveData(JavaReader& out) const {
  // LoadData() reads the values in this same order, so both lists must change together.
  for (const int value : {CurrentAction, CurrentFrame, FrameCtime, CurrentLoop, Loop}) out.writeInt(value);
  for (const float value : {rotate, scaleX, scaleY}) out.writeFloat(value);
  out.writeBoolean(isEnd);
}

void PellixPlayer::LoadData(JavaReader& in) {
  for (int* value : {&CurrentAction, &CurrentFrame, &FrameCtime, &CurrentLoop, &Loop}) *value = in.readInt();
  for (float* value : {&rotate, &scaleX, &scaleY}) *value = in.readFloat();
  isEnd = in.readBoolean();
}

}  // namespace game
