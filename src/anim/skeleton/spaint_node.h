// A person: body, clothes, hat, glasses, a face and a dish in her hand.
#pragma once
#include "anim/skeleton/layers.h"
#include "anim/skeleton/two_sided.h"

namespace game {

class SPaintNode : public TwoSided {
 public:
  void create1(Node* die);
  void create2(Node* die);      // with the two views that its template has
  static void getagall();       // reads the models, if nobody has
  static void expectPicture();  // the largest of the restaurant: other threads decode it until then

  // ---- what she wears, by `Layers`
  void setSkin(const std::string& skinname0, int k);
  void setSkin(int skinid, int k) { setSkin(Layers::skinName(Layers::body, skinid), k); }
  void addSkin(const std::string& skinname0, int k);
  void addSkin(int k, int skinid);  // -1: takes it off, which shows with the next body
  // for scripts; as copies of her own, and only on the layer's slots
  void addSkin00(const std::string& skinname0, int k);
  bool slotisclothtype(const std::string& name, int k) const { return Layers::hasSlot(k, name); }  // for scripts
  void resetcloth(const SPaintNode& zhu);                                                          // zhu: the main one

  // ---- what she shows
  void setEmo(int id);                                                                // expression; -1: none
  void setLinkEmo();                                                                  // that of the one she mirrors
  void setcai(int id);                                                                // cai: dish; -1: none
  void setAlpha1(int v) { setColour({1, 203 / 255.f, 77 / 255.f, float(v) / 255}); }  // golden

  void playAction(int id, bool loop, int zb);

  // ---- copies of another. None ends it.
  void setGuanData(SPaintNode* zhu, int wzindex, Vec3 pos);  // guang: glow
  void setLinkData(SPaintNode* zhu);                         // sits at a piece of furniture
  void setHalfData(SPaintNode* half);                        // `half` shows what a desk leaves of her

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
