// Plays one group into a mesh of its own. Its owner ticks it, and paints it when `needRefresh` says so.
#pragma once
#include "anim/dov/dov_action_group.h"
#include "api/callback.h"

namespace game {

class DovPlayerr : public Record {
 public:
  DovPlayerr() = default;
  explicit DovPlayerr(Node* obj) : meshGroup(MeshGroupRender::on(obj)) {}  // shows on that node

  // ---- the file; players of one file share its group. The first to ask decides how it is read.
  void init(const std::string& path, bool enableFreeRotate, bool smooth, bool longImageArray);
  void setDovPlayerr(const std::string& path) { init(path, DovSys::DEFAULT_ENABLE_FREE_ROTATE, false, false); }
  void setDovPlayerr(const std::string& path, bool centerRotate);
  void setDovPlayerr(const std::string& path, bool centerRotate, bool enableFreeRotate, bool smooth);
  void clear();  // the last player of a file ends its group
  static void clearAll();

  // ---- choosing. The count says how often the action plays; 0 and less: for ever.
  void reset();
  void setAction(int action) { setAction(action, playCount); }
  void setAction(int action, bool reset);
  void setAction(int action, int loopCount) { setAction(action, loopCount, true); }
  void setAction(int action, int loopCount, bool reset);
  void setAction1(int action, int loopCount);  // for scripts
  void setLoopCount(int count) { playCount = count; }

  // ---- playing. It doesn't stop by itself: whoever sees `isEnd` stops ticking.
  void playAction() { playAction(currActionId, playCount); }
  void playAction(int count) { playAction(currActionId, count); }
  void playAction(int id, int count);
  void playBack();   // takes the last tick back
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

  // ---- asking; none outside the tables
  Ref<DovAction> getAction(int id) const;
  Ref<DovAction> getCurrAction() const { return getAction(currActionId); }
  Ref<DovFrame> getFrame(int id) const;  // of the whole file
  Ref<DovFrame> getCurrFrame() const { return frameOfStep(currentFrameID); }
  // for scripts; the one before
  Ref<DovFrame> getLastFrame() const { return frameOfStep(std::max(currentFrameID - 1, 0)); }
  Ref<DovCollisionArea> getRectangle(int frameId) const { return frameOfStep(frameId)->getRectangle(); }
  int getActionSum() const { return ag->actions.size(); }
  int getFrameSum() const { return ag->frames.size(); }
  int getCurrActionFrameSum() const;
  bool isEndd() const { return isEnd; }
  bool isCurrEndd() const { return isCurrEnd; }
  bool isLastFramed() const { return isLastFrame; }
  bool clearedd() const { return cleared; }

  static inline bool autoRelease = false;  // clear() leaves the groups to clearAll()

  Ref<MeshGroupRender> meshGroup = make<MeshGroupRender>();
  Ref<DovActionGroup> ag;
  int currActionId = 0;
  int currentFrameID = 0;  // place in the action
  int currLast = 0;        // ms spent there
  int playCount = 0;       // plays left
  // What the last tick brought.
  bool isEnd = true;        // the last play is over
  bool isCurrEnd = true;    // one play is over
  bool isLastFrame = true;  // the last frame gave way to the first
  bool needRefresh = true;  // another frame is to be shown
  int frame_per_mm = DovSys::FRAME_PER_MM;
  bool centerRotate = false;  // the modules go round the frame's origin; else each turns where it is
  float rotateAngle = 0;
  int rotation = 0;  // added by paintActor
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
