#include "anim/skeleton/apaint_node_skel_t.h"

namespace game {

void APaintNodeSkelT::create1(Node* die, const std::string& attachname, const std::string& modelnamea,
                              const std::string& modelnameb) {
  build(die, SActionGroup::getAGFromBuffer(attachname, modelnamea),
        SActionGroup::getAGFromBuffer(attachname, modelnameb));
}

void APaintNodeSkelT::setSkin(const std::string& skinname0) {
  skinname = skinname0;
  wear(skinname);
}

void APaintNodeSkelT::setGuanData(APaintNodeSkelT* zhu, int wzindex, Vec3 pos) {
  linkspaintnode = zhu;
  setSkin(linkspaintnode->skinname);
  glow(*zhu, wzindex, pos);
}

}  // namespace game
