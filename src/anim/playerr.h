// Plays one action of an animation group. Keeps the current action, frame and time, and advances in fixed steps. The
// owner calls playAction() for each step and draws the current frame.
#pragma once
#include "anim/groups/action_group.h"

namespace game {

class Playerr : public Record {
 public:
  // ---- the file. Players of the same file share its group, which is read with the options of the first player.
  void init(const std::string& path, bool enableFreeRotate = true, bool longImageArray = false, bool antiAlias = false,
            Ref<Format> format = {});
  void init(const std::string& path, bool enableFreeRotate, bool longImageArray, bool antiAlias, bool smooth,
            Ref<Format> format);
  void init2(const std::string& path, bool enableFreeRotate, bool longImageArray, bool antiAlias, bool smooth,
             Ref<Format> format = {});
  void yujiazai();  // yu jia zai: preload. Loads the images of all actions, unless they belong on the scene's atlas
  void reload() { ag->reload(); }
  void removeTex();  // releases the images that this file has loaded for screens
  // for scripts; qiang: wall; releases the images of a house theme, or of all with -1
  static void removeqiangtex(int wallId);
  static void clearAll();  // empties the cache of files; each `Playerr` keeps its group

  // ---- choosing the action. The count is how often it plays; 0 or less is endless.
  void reset();
  void setAction(int action);
  void setAction(int action, bool reset);
  void setAction(int action, int loopCount);
  void setAction(int action, int loopCount, bool reset);
  void setAction1(int action, int loopCount);  // for scripts
  void setLoopCount(int count) { playCount = count; }

  // ---- playing
  void playAction() { playAction(currActionId, playCount); }
  void playAction(int count) { playAction(currActionId, count); }
  void playAction(int id, int count);  // plays one step
  void playBack();                     // undoes the last step
  void endAction();                    // for scripts
  void setFps(int fps) { frame_per_mm = fps ? 1000 / fps : 0; }
  void setLastCallback(std::function<void(int)> callback) { lastCallback = std::move(callback); }
  void notifyLastFrame();

  // ---- queries. They return null for an index outside the tables.
  Ref<Frame> getCurrFrame() const;
  Ref<Frame> getLastFrame() const;  // for scripts; the frame before the current one
  Ref<Frame> getFrame(int id) const;
  Ref<NAction> getAction(int id) const;
  Ref<NAction> getCurrAction() const { return getAction(currActionId); }
  Ref<DovCollisionArea> getRectangle(int frameId) const;
  int getActionSum() const { return ag ? ag->actions.size() : 0; }
  int getFrameSum() const { return ag ? ag->frames.size() : 0; }
  int getCurrActionFrameSum() const;
  bool isFirstFrame() const { return currLast == CTSys::FRAME_PER_MM; }  // for scripts

  // ---- areas of collision
  bool withCollisionBlock(int actionId) const { return withBlock(actionId, CollisionArea::COLLISION); }  // for scripts
  bool withHurtBlock(int actionId) const { return withBlock(actionId, CollisionArea::HURT); }            // for scripts
  using Areas = Array<Ref<CollisionArea>>;
  static bool isCollision(const Areas& collision, int offx1, int offy1, const Areas& collision2, int offx2, int offy2);
  static bool isCollision(const Areas& collision, float offx1, float offy1, int type1, const Areas& collision2,
                          float offx2, float offy2, int type2);

  Ref<ActionGroup> ag;
  int currActionId = 0;
  int currFrameId = 0;  // index in the action
  int currLast = 0;     // ms spent on that frame
  int playCount = 0;    // plays left
  // The result of the last step.
  bool isEnd = true;        // the last play is over
  bool isCurrEnd = true;    // one play is over
  bool isLastFrame = true;  // the action went from its last frame back to the first
  int lastActionId = -1, lastFrameId = -1;
  int frame_per_mm = CTSys::FRAME_PER_MM;  // ms in each step
  std::function<void(int)> lastCallback;   // called whenever the last frame begins

  // ---- stored for the owner, not used here
  void setFlip(bool on) { flip = on; }
  void setScale(float scale) { setScale(scale, scale); }
  void setScale(float x, float y) {
    scaleX = x;
    scaleY = y;
  }
  void setRotate(float angle) { rotateAngle = angle; }
  float getRotateAngle() const { return rotateAngle; }
  void setCenterRotateMode(bool on) { centerRotate = on; }
  void setColorFilterDraw(bool filter) { colorFilter = filter; }
  int cengnum = 1;  // ceng: layer. With n layers, layer i of a piece that faces direction d is frame i + d * n
  float scaleX = 1, scaleY = 1, rotateAngle = 0;
  bool flip = false, centerRotate = false, colorFilter = false;

 private:
  struct Step {
    int action = 0, frame = 0, last = 0, count = 0;
    bool end = false, currEnd = false, lastFrame = false;
  };
  void nextFrame(const NAction& action);
  bool withBlock(int actionId, int type) const;

  Step before_;
};

}  // namespace game
