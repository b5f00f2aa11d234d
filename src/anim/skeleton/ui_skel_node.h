// One view of a figure, with clothes, an expression and things to hold. People, cats and effects are made of it.
#pragma once
#include "anim/skeleton/action_group.h"
#include "engine/draw/picture.h"
#include "engine/figure/skel_view.h"

namespace game {

class UISkelNode : public SkelView {
 public:
  // Adds a new view below `parent`. It is hidden until its figure plays. Its owner has to call step().
  static UISkelNode* create(Node* parent, const Ref<SActionGroup>& group, float scale);
  void setGroup(const Ref<SActionGroup>& group);

  SkelView* animation() { return this; }  // the widget is itself the `SkelView`
  bool visible() const { return node->active(); }
  void SetActive(bool active) { node->setActive(active); }
  void applydrawcall() { markChanged(); }  // only marks a change; the figure is drawn in order with the widgets

  // ---- clothes
  // Replaces all clothes with a new skin made from this one, whose name gets `ending`. Returns false, and shows
  // nothing, if the model has no such skin.
  bool wear(const std::string& skin, const std::string& ending);
  // Lays the skin over the current one: only slots that still show a part of the current skin change.
  void wearOver(const std::string& skin) { skeleton()->SetSkin(skin, false); }
  // The same, only in the layer's slots and with copies.
  void wearCopies(const std::string& skin, int layer, const std::string& ending);

  // ---- things to hold, each with the index of the slot that shows it; -1 if the model has no such slot
  Ref<Attachment> biaoqing, cai;  // expression and dish; null empties the slot
  int biaoqingslot = -1, caislot = -1;
  // Weapons; null leaves the slot as it is. zuo left, you right; dao knife, gebo arm; qiu ball, bian whip, gong bow,
  // niao bird. Knives go to the model's slots "L_tool" and "R_tool", all others to the slot of their own name.
  Ref<Attachment> zuodao, youdao, youdao1, zuogebo, zuogebo1, yougebo, yougebo1, qiu, bian0, bian1, gong;
  Ref<Attachment> niao0, niao1, niao2, niao3, pad0, pad1, pad2, pad3;
  int zuodaoslot = -1, youdaoslot = -1, youdao1slot = -1;
  int zuogeboslot = -1, zuogeboslot1 = -1, yougeboslot = -1, yougeboslot1 = -1;
  int qiuslot = -1, bian0slot = -1, bian1slot = -1, gongslot = -1;
  int niao0slot = -1, niao1slot = -1, niao2slot = -1, niao3slot = -1;
  int pad0slot = -1, pad1slot = -1, pad2slot = -1, pad3slot = -1;

  void put(int slot, const Ref<Attachment>& attachment);  // null empties the slot; slot -1 is ignored
  void dropWeapons();  // takes all weapons away, but leaves the pictures in the slots of the arms ("gebo")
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
