#include "staff/cards/card_parts.h"

#include "api/feedback.h"
#include "defs/rows/staff.h"
#include "engine/text/label.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/girls/staff_bean.h"
#include "staff/cards/card_requests.h"
#include "ui/core/name_prompt.h"

namespace game {

List<Ptr<Node>> numbered(const Node& parent, const std::string& name, int count) {
  List<Ptr<Node>> nodes;
  for (int i = 0; i < count; ++i) nodes.add(parent.child(name + std::to_string(i)));
  return nodes;
}

void showOnly(const List<Ptr<Node>>& nodes, int index) {
  for (int i = 0; i < nodes.size(); ++i) nodes[i]->setActive(i == index);
}

const char* starSprite(int stars, int slot) {
  if (slot + kStarsInARow < stars) return "blueprint_Starnew0";
  return slot < stars ? "blueprint_Starnew" : "blueprint_Starnew2";
}

Ref<StaffBean> neighbourOf(const StaffBean& girl, const StaffList& girls, bool next) {
  const int place = firstIndexWith(girls, [&](auto& one) { return one.getUid() == girl.getUid(); });
  if (place < 0) return nullptr;
  const int step = next ? 1 : -1;
  return girls[(place + girls.size() + step) % girls.size()];
}

void askForName(const Ref<StaffBean>& girl, Ptr<Label> label) {
  const auto complaint = [=](const std::string& name) {
    return StaffDef::isNameOfAnother(girl->getId(), name) ? "不能修改成其他店员名字" : "";
  };
  UIHelp::askForName(girl->getName(), StaffDef::MAX_NAME_LENGTH, complaint, [=](const std::string& name) {
    NetSender::sendChangeStaffName(girl, trimmed(name), [=](int) {
      if (label) label->setText(girl->getName());
    });
  });
}

}  // namespace game
