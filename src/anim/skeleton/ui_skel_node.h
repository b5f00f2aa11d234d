// The view of a figure that people, cats and effects are made of: with clothes, a face and a dish to carry.
#pragma once
#include "anim/skeleton/action_group.h"
#include "engine/figure/skel_view.h"

namespace game {

// "Clo_" and 7 make "Clo_07".
std::string skinName(const std::string& prefix, int number);

class UISkelNode : public SkelView {
 public:
  // A new view below `parent`, hidden until its figure plays. Its owner lets the time run.
  static UISkelNode* create(Node* parent, const Ref<SActionGroup>& group, float scale);
  void setGroup(const Ref<SActionGroup>& group);

  void wear(const std::string& skin);      // instead of everything; an unknown one leaves nothing
  void wearOver(const std::string& skin);  // where the figure shows what it wore first

  Ref<Attachment> biaoqing;  // expression
  Ref<Attachment> cai;       // dish

  bool visible() const { return node->active(); }
  void SetActive(bool v) { node->setActive(v); }
  void dress() override;

 private:
  int faceSlot_ = -1, dishSlot_ = -1;
};

}  // namespace game
