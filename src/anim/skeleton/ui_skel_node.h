// The view of a figure that people, cats and effects are made of: with clothes, a face and things to hold.
#pragma once
#include "anim/skeleton/action_group.h"
#include "engine/draw/picture.h"
#include "engine/figure/skel_view.h"

namespace game {

class UISkelNode : public SkelView {
 public:
  // A new view below `parent`, hidden until its figure plays. Its owner lets the time run.
  static UISkelNode* create(Node* parent, const Ref<SActionGroup>& group, float scale);
  void setGroup(const Ref<SActionGroup>& group);

  SkelView* animation() { return this; }  // the widget is its own figure
  bool visible() const { return node->active(); }
  void SetActive(bool active) { node->setActive(active); }
  void applydrawcall() { markChanged(); }  // it is drawn in its turn anyway

  // ---- what it wears
  // Instead of everything, as a skin of its own named with `ending`. False, and nothing shows, if the model lacks it.
  bool wear(const std::string& skin, const std::string& ending);
  void wearOver(const std::string& skin) { skeleton()->SetSkin(skin, false); }     // where it shows what it wore first
  void wearCopies(const std::string& skin, int layer, const std::string& ending);  // likewise, only the layer's slots

  // ---- what it holds, each with the slot that shows it; -1 where the model has none
  Ref<Attachment> biaoqing, cai;  // expression, dish: none empties the slot
  int biaoqingslot = -1, caislot = -1;
  // Weapons: none leaves the slot as it is. zuo left, you right; dao knife, gebo arm; qiu ball, bian whip, gong bow,
  // niao bird. Knives go to the model's slots "L_tool" and "R_tool", all others to that of their own name.
  Ref<Attachment> zuodao, youdao, youdao1, zuogebo, zuogebo1, yougebo, yougebo1, qiu, bian0, bian1, gong;
  Ref<Attachment> niao0, niao1, niao2, niao3, pad0, pad1, pad2, pad3;
  int zuodaoslot = -1, youdaoslot = -1, youdao1slot = -1;
  int zuogeboslot = -1, zuogeboslot1 = -1, yougeboslot = -1, yougeboslot1 = -1;
  int qiuslot = -1, bian0slot = -1, bian1slot = -1, gongslot = -1;
  int niao0slot = -1, niao1slot = -1, niao2slot = -1, niao3slot = -1;
  int pad0slot = -1, pad1slot = -1, pad2slot = -1, pad3slot = -1;

  void put(int slot, const Ref<Attachment>& attachment);  // or none; slot -1 takes nothing
  void dropWeapons();                                     // its arms keep what they show
  void dress() override;
};

// Holds the place of a layered character among the widgets.
class UISkelAni : public Component {
 public:
  Ptr<Sprite> img;

  void dispose() { destroy(node.get()); }

  void onCreate() override { img = node->get<Sprite>(); }
  void onStart() override { img->setSize(10, 10); }
};

}  // namespace game
