// A figure with a front and a back view, of any model. Used for the cats.
#pragma once
#include "anim/skeleton/two_sided.h"

namespace game {

class APaintNodeSkelT : public TwoSided {
 public:
  void create1(Node* parent, const std::string& atlas, const std::string& frontModel, const std::string& backModel);
  void setSkin(const std::string& skinname0);
  void setEmo(int id);  // cats have no expressions: -1 removes one, other numbers are only stored

  // guang: glow. Makes this a copy for the outline of `original`.
  void setGuanData(APaintNodeSkelT* original, int copyIndex, Vec3 pos);

  Ref<SActionGroup> zhengag, beiag;
  Ptr<APaintNodeSkelT> linkspaintnode;  // the figure that this one copies
  std::string skinname;
  int emoid = 0;

 protected:
  Ptr<TwoSided> mirrored() const override { return linkspaintnode; }
};

}  // namespace game
