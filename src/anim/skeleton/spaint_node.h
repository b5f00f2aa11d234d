// A person: body, clothes, hat, glasses, a face and a dish in her hand.
#pragma once
#include "anim/skeleton/layers.h"
#include "anim/skeleton/two_sided.h"

namespace game {

class SPaintNode : public TwoSided {
 public:
  void create1(Node* parent);
  void create2(Node* parent);   // with the two views that its template has
  static void getagall();       // reads the models, if nobody has
  static void expectPicture();  // the largest of the restaurant: other threads decode it until then

  // ---- what she wears, by `Layers`
  void setSkin(const std::string& skin, int layer);
  void setSkin(int skinid, int layer) { setSkin(Layers::skinName(Layers::body, skinid), layer); }
  void addSkin(const std::string& skin, int layer);
  void addSkin(int layer, int skinid);  // -1: takes it off, which shows with the next body
  // for scripts; as copies of her own, and only on the layer's slots
  void addSkin00(const std::string& skin, int layer);
  // for scripts
  bool slotisclothtype(const std::string& name, int layer) const { return Layers::hasSlot(layer, name); }
  void resetcloth(const SPaintNode& original);

  // ---- what she shows
  void setEmo(int id);  // expression; -1: none
  void setLinkEmo();    // that of the one she mirrors
  void setcai(int id);  // cai: dish; -1: none
  void setAlpha1(int alpha) { setColour({1, 203 / 255.f, 77 / 255.f, float(alpha) / 255}); }  // golden

  void playAction(int id, bool loop, int back);

  // ---- copies of another. None ends it.
  void setGuanData(SPaintNode* original, int copyIndex, Vec3 pos);  // guang: glow
  void setLinkData(SPaintNode* original);                           // sits at a piece of furniture
  void setHalfData(SPaintNode* half);                               // `half` shows what a desk leaves of her

  Ptr<SPaintNode> linkspaintnode;     // the one this mirrors
  Ptr<SPaintNode> zuolinkspaintnode;  // zuo, "sit": the one that mirrors this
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
  void hearEvents();
};

}  // namespace game
