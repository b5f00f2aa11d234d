// Plays an ".ani" file. Draws it into a mesh whenever the step changes.
#pragma once
#include <map>

#include "anim/ani/pellix_data.h"

namespace game {

class PellixPlayer : public Record {
 public:
  PellixPlayer() = default;
  explicit PellixPlayer(Node* obj) : meshGroup(MeshGroupRender::on(obj)) {}  // shows the mesh on that node

  // ---- the file. Each file is read once. If it is missing or damaged, this is logged, and the player draws nothing.
  void setPlayerPath(const std::string& path);
  static std::map<std::string, Ref<PellixPlayer>>& vPlayer();  // cache of the files read so far, by path

  Ref<Texture> getTexture(int id) const { return texture[id]; }
  Ref<PellixModule> getModule(int id) const { return module[id]; }  // for scripts
  Ref<PellixFrame> getFrame(int id) const { return frame[id]; }
  Ref<PellixAction> getAction(int id) const { return action[id]; }
  int getFrameCount() const { return FrameSize; }
  int getActionCount() const { return ActionSize; }
  Array<Ref<Look>> getShareMaterial() const { return shareMaterial; }

  // ---- playing. `loop` is the number of passes, -1 for endless. Afterwards the last step stays visible.
  void setAction(int id, int loop);
  void playAction();             // advances by one tick
  void playAction(int FrameID);  // goes to that step of the action
  void playFrame(int frameID);   // draws a frame by its index in the whole file, without scale and rotation
  void updatePaint();
  void reset();
  void endAction();  // for scripts
  void setEnd(bool end) { isEnd = end; }
  void setRotate(float degrees);  // for scripts
  void setScale(float x, float y);

  bool isEndd() const { return isEnd; }
  bool isCustLastTTime(int frame) const;  // whether this is the last tick of step `frame`
  bool isLastFrame() const { return isCustLastTTime(action[CurrentAction]->FrameSize - 1); }
  bool isLastTTime() const { return isCustLastTTime(action[CurrentAction]->getFrameCount() - 1); }  // for scripts
  int getCurrentActionID() const { return CurrentAction; }
  Ref<MeshGroup> getMeshGroup() const { return meshGroup; }

  void SaveData(JavaReader& out) const;  // for scripts
  void LoadData(JavaReader& in);         // for scripts; draws nothing

  Array<Ref<Texture>> texture;
  Array<Ref<Look>> shareMaterial;  // one for each texture
  Array<Ref<PellixModule>> module;
  Array<Ref<PellixFrame>> frame;  // copies of its own, because frames draw into this player's mesh
  Array<Ref<PellixAction>> action;
  int FrameSize = 0, ActionSize = 0;

  Ref<MeshGroup> meshGroup = make<MeshGroup>();
  int CurrentAction = 0;
  int CurrentFrame = -1;  // index of the current step
  int FrameCtime = 0;     // ticks spent on that step
  int CurrentLoop = 0, Loop = 0;
  float rotate = 0, scaleX = 1, scaleY = 1;
  bool needRefresh = true;  // whether it has drawn since the owner last cleared this
  bool isEnd = true;

 private:
  void read(JavaReader& in);
  void readTexture(int i, std::string name);
  void share(const PellixPlayer& first);
  int ticksOf(int step) const { return action[CurrentAction]->framedata[step][PellixAction::TICKS]; }
};

}  // namespace game
