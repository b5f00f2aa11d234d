// Draws the current frame of a `Playerr`: each module is a picture below the node. The owner calls logic() for each
// step. The node repaints by itself when the frame has changed.
#pragma once
#include "anim/playerr.h"
#include "engine/draw/picture.h"

namespace game {

// The alpha that a module has in its frame. A module with alpha 0 there stays invisible, whatever alpha the node gets.
class modtex : public Component {
 public:
  float a = 1;
};

class PaintNode : public Component {
 public:
  // ---- set-up. Nothing is painted yet. For an outline, copies with an `outlinePlace` of 1 to 4 are shifted a little.
  void create(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind, bool usedInUi);
  void create(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind);
  void create(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind, int outlinePlace,
              bool usedInUi);
  void create(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind, int outlinePlace);
  void create(Node* parent, const std::string& groupName, int actionid, int frameid, int depthKind);
  // The same, but the node keeps its parent and position.
  void create2(Node* parent, const std::string& groupName, int actionid, int frameid, int depthKind);
  void create2(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind);

  // ---- choosing and playing
  void logic();                                   // plays one step
  void setAction(int action);                     // from its beginning; painted in the next frame
  void setPaintNodeAction(int action, int loop);  // painted at once
  void setFrameSpr(int currActionId, int currentFrameID);
  void setFrameSpr(int currentFrameID);
  void setdata(PaintNode* other);  // shows the same action and frame as the other node, but from this node's group

  // ---- painting
  void paint();  // only if the frame has changed since the last time
  void repaint() { paint(); }
  void setFrameSpr0(int currActionId, int currentFrameID);  // the same for the given frame
  void setFrameSpr0(int currentFrameID) { setFrameSpr0(-1, currentFrameID); }
  void paintforce();  // even if the frame hasn't changed
  void paint1();      // for scripts; paints everything black
  // Adds a still copy of the pictures below `target`, with positions relative to `middle`. `ground` is the node that
  // this one stands on.
  void painttotex(Node* ground, Node* target, Vec2 middle) { painttotex(ground, target, middle, dp); }
  void painttotex(Node* ground, Node* target, Vec2 middle, int depth);

  // Make a picture show the i-th module of a frame, or plain black.
  void settex(Picture* tex, Module* module, const Frame& frame, int i, int offx, int offy);
  void settex1(Picture* tex, Module* module, const Frame& frame, int i, int offx, int offy);
  void yujiazai() { agdata->yujiazai(); }

  // ---- looks
  void setdepth(int depth);
  void setdepth0(int depth);  // gives the modules ascending depths from this one on, the first module the lowest
  void setdepthandframe(int depth);
  enum DepthKind { onPanel, onPictures };  // where depth and alpha are set: on a panel of the node, or on each picture
  void setdepthkind(int kind);
  void setAlpha(int alpha);  // 0 to 255
  void setColor(Colour colour);
  void setShader(const std::string& name);
  void setBaseScale(float x, float y);  // for scripts
  void setCurScale(float x, float y);
  void setTurn(float degrees);  // turns its pictures about the node; other children stay upright
  virtual void refresh() {}     // called after a change of alpha or colour; for scripts

  void onStart() override;
  void onFrame() override { paint(); }
  void copyFrom(const Component& source) override;

  List<Ptr<Picture>> texlist;  // one for each module of the largest frame so far
  Ref<Playerr> agdata;
  int actionid = -1, frameid = -1;  // the frame to show; with action -1, `frameid` is an index in the whole file
  int paintactionid = -1, paintframeid = -1;  // the frame painted last
  int depthkind = onPanel;
  Ptr<PaintNode> benti;         // ben ti: the node that this one belongs to
  bool initoverflag = false;    // whether it was created from a `Playerr`, without `outlinePlace`
  bool useinuiflag = false;     // uses whole images, not the scene's atlas
  Vec3 paintnodebackposbackup;  // its position when it was created
  bool lastframestop = false;   // whether it stays on the last frame at the end
  Handlers<> onFinished;        // called after each play
  std::string shader;
  float scaleX = 1, scaleY = 1;
  int dp = -1;
  int myalpha = 255;

 protected:
  bool usesPanel() const;  // whether depth and alpha are set on a panel

 private:
  void take(Ref<Playerr> player, int action, int frame);
  Ref<Frame> frameOf(int action, int frame) const;
  void show(const Frame& frame);
  Picture* textureFor(int i);

  float turn_ = 0;
};

}  // namespace game
