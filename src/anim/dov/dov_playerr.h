// Plays one animation group and draws it into its own mesh. The owner calls playAction() in each tick, and paint() when
// `needRefresh` is true.
#pragma once
#include "anim/dov/dov_action_group.h"
#include "api/callback.h"

namespace game {

class DovPlayerr : public Record {
 public:
  DovPlayerr() = default;
  explicit DovPlayerr(Node* obj) : meshGroup(MeshGroupRender::on(obj)) {}  // shows the mesh on that node

  // ---- the file. Players of the same file share its group, which is read with the options of the first player.
  void init(const std::string& path, bool enableFreeRotate, bool smooth, bool longImageArray);
  void setDovPlayerr(const std::string& path) {
    init(path, DovSys::DEFAULT_ENABLE_FREE_ROTATE, /*smooth=*/false, /*longImageArray=*/false);
  }
  void setDovPlayerr(const std::string& path, bool centerRotate);
  void setDovPlayerr(const std::string& path, bool centerRotate, bool enableFreeRotate, bool smooth);
  void clear();  // also clears the group if no other `DovPlayerr` uses it
  static void clearAll();

  // ---- choosing the action. The count is how often it plays; 0 or less is endless.
  void reset();
  void setAction(int action) { setAction(action, playCount); }
  void setAction(int action, bool reset);
  void setAction(int action, int loopCount) { setAction(action, loopCount, true); }
  void setAction(int action, int loopCount, bool reset);
  void setAction1(int action, int loopCount);  // for scripts
  void setLoopCount(int count) { playCount = count; }

  // ---- playing. It doesn't stop by itself: the owner stops calling playAction() when `isEnd` is true.
  void playAction() { playAction(currActionId, playCount); }
  void playAction(int count) { playAction(currActionId, count); }
  void playAction(int id, int count);
  void playBack();   // undoes the last tick
  void endAction();  // for scripts
  void setEnd(bool end) { isEnd = end; }
  void setFps(int fps) { frame_per_mm = fps ? 1000 / fps : 0; }
  void setFinishCallback(callbackInt done) { callback = std::move(done); }
  void setLastCallback(callbackInt reached) { lastCallback = std::move(reached); }
  void notifyFinish();
  void notifyLastFrame();

  // ---- painting
  void paint();
  void paintActor(Ref<MeshGroup> mesh, float offx, float offy);  // for scripts
  void setCenterRotateMode(bool on) { centerRotate = on; }
  void setRotate(float angle) { rotateAngle = angle; }
  float getRotateAngle() const { return rotateAngle; }
  Ref<MeshGroupRender> getMeshGroup() const { return meshGroup; }

  // ---- queries. They return null for an index outside the tables.
  Ref<DovAction> getAction(int id) const;
  Ref<DovAction> getCurrAction() const { return getAction(currActionId); }
  Ref<DovFrame> getFrame(int id) const;  // by its index in the whole file
  Ref<DovFrame> getCurrFrame() const { return frameOfStep(currentFrameID); }
  // for scripts; the frame before the current one
  Ref<DovFrame> getLastFrame() const { return frameOfStep(std::max(currentFrameID - 1, 0)); }
  Ref<DovCollisionArea> getRectangle(int frameId) const { return frameOfStep(frameId)->getRectangle(); }
  int getActionSum() const { return ag->actions.size(); }
  int getFrameSum() const { return ag->frames.size(); }
  int getCurrActionFrameSum() const;
  bool isEndd() const { return isEnd; }
  bool isCurrEndd() const { return isCurrEnd; }
  bool isLastFramed() const { return isLastFrame; }
  bool clearedd() const { return cleared; }

  static inline bool autoRelease = false;  // if true, clear() does nothing and only clearAll() clears groups

  Ref<MeshGroupRender> meshGroup = make<MeshGroupRender>();
  Ref<DovActionGroup> ag;
  int currActionId = 0;
  int currentFrameID = 0;  // index in the action
  int currLast = 0;        // ms spent on that frame
  int playCount = 0;       // plays left
  // The result of the last tick.
  bool isEnd = true;        // the last play is over
  bool isCurrEnd = true;    // one play is over
  bool isLastFrame = true;  // the action went from its last frame back to the first
  bool needRefresh = true;  // the frame has changed and must be painted
  int frame_per_mm = DovSys::FRAME_PER_MM;
  bool centerRotate = false;  // whether the modules turn about the frame's origin, and not each about its own middle
  float rotateAngle = 0;
  int rotation = 0;  // an angle that paintActor() adds
  callbackInt callback, lastCallback;
  bool cleared = false;

 private:
  auto progress() { return std::tie(currActionId, currentFrameID, currLast, playCount, isEnd, isCurrEnd, isLastFrame); }
  Ref<DovFrame> frameOfStep(int step) const;
  void nextStep();
  void paintInto(const Ref<MeshGroup>& mesh, float angle);
  void _clear();

  std::tuple<int, int, int, int, bool, bool, bool> beforeTick_;
};

}  // namespace game
