// A close-up of one stove ("cf" is short for chufang, kitchen) in a screen. Late in each frame it copies what the stove
// on the map shows. A tap on it does the same as a tap there. Its parts have the names of those that they copy
// (restaurant/actors/role.h).
#pragma once
#include "engine/scene/node.h"

namespace game {

class FightXiaoGuo;
class JiaJu;
class Label;
class PaintNode;
class Role;
class SPaintNode;
class tiaowendian;

class UICF : public Component {
 public:
  void setcf(Ptr<JiaJu> stove);  // null hides the close-up
  void onEvent_but_Click(Node*);

  // ---- effects, by kind, sub-kind and variant
  void addxg(int kind, int subKind, int otherKind);
  void addxg2(int kind, int subKind, int otherKind);  // on the cook, unless the same effect is playing there
  void delxg2(int kind, int subKind, int otherKind);
  void xglogic();

  // ---- `copy` shows what `original` shows
  void linkpaintnode(PaintNode* copy, PaintNode* original) { linkpaintnode2(copy, original, false); }
  // With `visibleflag`, even if `original` is hidden.
  void linkpaintnode2(PaintNode* copy, PaintNode* original, bool visibleflag);
  void linkpospaintnode(PaintNode* copy, PaintNode* original);  // also at the same position and size

  void onCreate() override;
  void onLateFrame() override;
  void onHide() override { clearEffects(); }

  Ptr<Node> agroot, agroot1;                            // parents of the pictures and of the bubbles
  Ptr<Node> yingzi, but;                                // its shadow; what is tapped
  Ptr<PaintNode> shejiaopaopaintnode, paobaopaintnode;  // the bubble with the time; one that bursts
  Ptr<Label> shejiaopaolabel;
  Ptr<PaintNode> shejiaocaipaintnode;
  Ptr<tiaowendian> shejiaotiaowendian;
  Ptr<PaintNode> paopaintnode, paoiconpaintnode;  // the bubble that asks for a tap
  Ptr<PaintNode> caipaintnode, yanpaintnode;
  Array<Ptr<PaintNode>> paintnodearray;  // stove and pot
  Ptr<SPaintNode> renpaintnode;
  Ptr<Node> xgroot;
  List<Ptr<FightXiaoGuo>> xglist;
  Ptr<Role> temprole;  // a stand-in: the effects need an actor
  Ptr<JiaJu> cf;

 private:
  void showCook();
  void followCook();
  void followStove();
  void followCountdown();
  void showDozing();
  void bobPot();
  void stackParts();
  FightXiaoGuo& startEffect(Node* root, int kind, int subKind, int otherKind);
  void clearEffects();
};

}  // namespace game
