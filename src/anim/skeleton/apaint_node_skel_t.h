// A figure with two views of any model: the cats.
#pragma once
#include "anim/skeleton/two_sided.h"

namespace game {

class APaintNodeSkelT : public TwoSided {
 public:
  void create1(Node* parent, const std::string& atlas, const std::string& frontModel, const std::string& backModel);
  void setSkin(const std::string& skinname0);
  void setEmo(int id);  // cats have no expressions: -1 takes one away, any other is only kept

  void setGuanData(APaintNodeSkelT* original, int copyIndex, Vec3 pos);  // guang: glow

  Ref<SActionGroup> zhengag, beiag;
  Ptr<APaintNodeSkelT> linkspaintnode;  // the one this copies
  std::string skinname;
  int emoid = 0;

 protected:
  Ptr<TwoSided> mirrored() const override { return linkspaintnode; }
};

}  // namespace game
