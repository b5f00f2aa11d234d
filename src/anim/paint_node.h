// Draws the frame that a player stands on: each module is a picture below the node. Its owner steps it by logic(); it
// paints in each frame, if there is something new to show.
#pragma once
#include "anim/playerr.h"
#include "engine/draw/picture.h"

namespace game {

// The module's own alpha in its frame. What is invisible there stays so.
class modtex : public Component {
 public:
  float a = 1;
};

class PaintNode : public Component {
 public:
  // ---- set-up. Nothing is painted yet. `outlinePlace` 1 to 4 moves a copy by two pixels, for outlines.
  void create(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind, bool usedInUi);
  void create(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind);
  void create(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind, int outlinePlace,
              bool usedInUi);
  void create(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind, int outlinePlace);
  void create(Node* parent, const std::string& groupName, int actionid, int frameid, int depthKind);
  // stays where it is
  void create2(Node* parent, const std::string& groupName, int actionid, int frameid, int depthKind);
  void create2(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind);

  // ---- choosing and playing
  void logic();                                   // one step
  void setAction(int action);                     // from its beginning; painted in the next frame
  void setPaintNodeAction(int action, int loop);  // painted at once
  void setFrameSpr(int currActionId, int currentFrameID);
  void setFrameSpr(int currentFrameID);
  void setdata(PaintNode* other);  // the frame that another node shows, from this node's group

  // ---- painting
  void paint();  // if something else than the last time is to be shown
  void repaint() { paint(); }
  void setFrameSpr0(int currActionId, int currentFrameID);  // paints that one, likewise
  void setFrameSpr0(int currentFrameID) { setFrameSpr0(-1, currentFrameID); }
  void paintforce();  // in any case
  void paint1();      // for scripts; black
  // A still copy below `target`, as seen from `middle`; `ground` is what this node stands on.
  void painttotex(Node* ground, Node* target, Vec2 middle) { painttotex(ground, target, middle, dp); }
  void painttotex(Node* ground, Node* target, Vec2 middle, int depth);

  // Fills a picture with the i-th module of a frame, or with black.
  void settex(Picture* tex, Module* module, const Frame& frame, int i, int offx, int offy);
  void settex1(Picture* tex, Module* module, const Frame& frame, int i, int offx, int offy);
  void yujiazai() { agdata->yujiazai(); }

  // ---- looks
  void setdepth(int depth);
  void setdepth0(int depth);  // one after the other from here, the first module lowest
  void setdepthandframe(int depth);
  void setdepthkind(int kind);
  void setAlpha(int alpha);  // 0 to 255
  void setColor(Colour colour);
  void setShader(const std::string& name);
  void setBaseScale(float x, float y);  // for scripts
  void setCurScale(float x, float y);
  void setTurn(float degrees);  // its pictures about the node; what else hangs there stays upright
  virtual void refresh() {}     // after a change of alpha or colour; for scripts

  void onStart() override;
  void onFrame() override { paint(); }
  void copyFrom(const Component& source) override;

  List<Ptr<Picture>> texlist;  // one for each module that was ever shown at once
  Ref<Playerr> agdata;
  int actionid = -1, frameid = -1;            // to be shown; action -1: a frame of the group's own table
  int paintactionid = -1, paintframeid = -1;  // shown
  int depthkind = 0;                          // 0: depth and alpha are those of a panel on the node; 1: of each picture
  Ptr<PaintNode> benti;                       // ben ti: the one this belongs to
  bool initoverflag = false;                  // was made with a player, at its parent's own place
  bool useinuiflag = false;                   // uses whole images, not the scene's atlas
  Vec3 paintnodebackposbackup;                // where it was put
  bool lastframestop = false;                 // stays on the last frame
  Handlers<> onFinished;                      // after each play
  std::string shader;
  float scaleX = 1, scaleY = 1;
  int dp = -1;
  int myalpha = 255;

 protected:
  bool usesPanel() const;  // for depth and alpha

 private:
  void take(Ref<Playerr> player, int action, int frame);
  Ref<Frame> frameOf(int action, int frame) const;
  void show(const Frame& frame);
  Picture* textureFor(int i);

  float turn_ = 0;
};

}  // namespace game
