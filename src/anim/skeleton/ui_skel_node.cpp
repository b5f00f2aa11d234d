#include "anim/skeleton/ui_skel_node.h"

namespace game {

std::string skinName(const std::string& prefix, int number) {
  return prefix + (number >= 0 && number < 10 ? "0" : "") + std::to_string(number);
}

UISkelNode* UISkelNode::create(Node* parent, const Ref<SActionGroup>& group, float scale) {
  auto* view = addChild(parent, "splayer")->add<UISkelNode>();
  view->SetActive(false);
  view->node->setScale({scale, scale, 1});
  view->setGroup(group);
  return view;
}

void UISkelNode::setGroup(const Ref<SActionGroup>& group) {
  setModel(group->skeletonData, group->loaderbean->img);
  logicflag = false;
  faceSlot_ = group->skeletonData->findSlot("Expression");
  dishSlot_ = group->skeletonData->findSlot("Dish");
}

void UISkelNode::wear(const std::string& skin) {
  const Ref<Skin> found = skeleton()->data->GetSkin(skin);
  if (!found) skeleton()->data->missSkin(skin);
  skeleton()->SetSkin(found ? found : make<Skin>(skin));
}

void UISkelNode::wearOver(const std::string& skin) { skeleton()->SetSkin(skin, false); }

void UISkelNode::dress() {
  if (faceSlot_ >= 0) skeleton()->setAttachment(faceSlot_, biaoqing);
  if (dishSlot_ >= 0) skeleton()->setAttachment(dishSlot_, cai);
}

}  // namespace game
