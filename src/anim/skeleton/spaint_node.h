// A person: body, clothes, hat, glasses, a face and a dish in her hand.
#pragma once
#include "anim/skeleton/layers.h"
#include "anim/skeleton/two_sided.h"

namespace game {

class SPaintNode : public TwoSided {
 public:
  void create1(Node* parent);
  void create2(Node* parent);  // uses the two views that its template has
  static void getagall();      // reads the models if they aren't loaded yet
  // Begins to decode the models' picture in another thread before it is needed: it is the largest of the restaurant.
  static void decodePictureAhead();

  // ---- clothes. The numbers of layers are those of `Layers`.
  void setSkin(const std::string& skin, int layer);
  void setSkin(int skinid, int layer) { setSkin(Layers::skinName(Layers::body, skinid), layer); }
  void addSkin(const std::string& skin, int layer);
  void addSkin(int layer, int skinid);  // -1 takes the layer off, which shows when the body is set again
  // for scripts; puts on copies of the parts, and only in the layer's slots
  void addSkin00(const std::string& skin, int layer);
  // for scripts
  bool slotisclothtype(const std::string& name, int layer) const { return Layers::hasSlot(layer, name); }
  void resetcloth(const SPaintNode& original);

  // ---- expression and dish
  void setEmo(int id);  // expression; -1: none
  void setLinkEmo();    // copies the expression of the figure that this one copies
  void setcai(int id);  // cai: dish; -1: none
  void setAlpha1(int alpha) { setColour({1, 203 / 255.f, 77 / 255.f, float(alpha) / 255}); }  // golden

  void playAction(int id, bool loop, int back);

  // ---- copying another figure. Null ends it.
  // guang: glow. Makes this a copy for the outline of `original`.
  void setGuanData(SPaintNode* original, int copyIndex, Vec3 pos);
  void setLinkData(SPaintNode* original);  // for a copy that sits at a piece of furniture
  void setHalfData(SPaintNode* half);      // `half` shows the part of this figure that a desk leaves visible

  Ptr<SPaintNode> linkspaintnode;     // the figure that this one copies
  Ptr<SPaintNode> zuolinkspaintnode;  // zuo, "sit": the figure that copies this one
  Ptr<SPaintNode> halfspaintnode;
  bool halfflag = false;
  Array<std::string> skinname = Array<std::string>(4);  // body, clothes, hat, glasses
  int emoid = 0;

  static inline Ref<SActionGroup> zhengag, beiag, fightag;
  static inline List<Ref<Attachment>> bqlist;  // expressions

 protected:
  void follow() override;
  Ptr<TwoSided> mirrored() const override { return linkspaintnode; }
  Ptr<TwoSided> half() const override { return halfspaintnode; }

 private:
  void addEventHandlers();
};

}  // namespace game
