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
  // ---- set-up. Nothing is painted yet. `wzindex` (wz: place) 1 to 4 moves a copy by two pixels, for outlines.
  void create(Node* die, Ref<Playerr> agdata, int actionid, int frameid, int dpk, bool uiu);
  void create(Node* die, Ref<Playerr> agdata, int actionid, int frameid, int dpk);
  void create(Node* die, Ref<Playerr> agdata, int actionid, int frameid, int dpk, int wzindex, bool uiu);
  void create(Node* die, Ref<Playerr> agdata, int actionid, int frameid, int dpk, int wzindex);
  void create(Node* die, const std::string& agdataname, int actionid, int frameid, int dpk);
  void create2(Node* die, const std::string& agdataname, int actionid, int frameid, int dpk);  // stays where it is
  void create2(Node* die, Ref<Playerr> agdata, int actionid, int frameid, int dpk);

  // ---- choosing and playing
  void logic();                              // one step
  void setAction(int a);                     // from its beginning; painted in the next frame
  void setPaintNodeAction(int a, int loop);  // painted at once
  void setFrameSpr(int currActionId, int currentFrameID);
  void setFrameSpr(int currentFrameID);
  void setdata(PaintNode* texframe0);  // the frame that another node shows, from this node's group

  // ---- painting
  void paint();  // if something else than the last time is to be shown
  void repaint() { paint(); }
  void setFrameSpr0(int currActionId, int currentFrameID);  // paints that one, likewise
  void setFrameSpr0(int currentFrameID) { setFrameSpr0(-1, currentFrameID); }
  void paintforce();  // in any case
  void paint1();      // for scripts; black
  // A still copy below `gob`, as seen from `midpos`; `gobj1` is what this node stands on.
  void painttotex(Node* gobj1, Node* gob, Vec2 midpos) { painttotex(gobj1, gob, midpos, dp); }
  void painttotex(Node* gobj1, Node* gob, Vec2 midpos, int dp);

  // Fills a picture with the i-th module of a frame, or with black.
  void settex(Picture* tex, Module* module, const Frame& frame, int i, int offx, int offy);
  void settex1(Picture* tex, Module* module, const Frame& frame, int i, int offx, int offy);
  void yujiazai() { agdata->yujiazai(); }

  // ---- looks
  void setdepth(int v);
  void setdepth0(int v);  // one after the other from here, the first module lowest
  void setdepthandframe(int v);
  void setdepthkind(int dpk);
  void setAlpha(int v);  // 0 to 255
  void setColor(Colour c);
  void setShader(const std::string& s);
  void setBaseScale(float sx, float sy);  // for scripts
  void setCurScale(float sx, float sy);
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
