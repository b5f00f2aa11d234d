#include "staff/cards/train_page.h"

#include "api/feedback.h"
#include "api/help.h"
#include "defs/rows/skills.h"
#include "engine/touch/buttons.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "model/girls/staff_formulas.h"
#include "player/user_bean.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/item_icons.h"

namespace game {

// ---- set-up

void TrainPage::preparePage(int helpEntry) {
  if (const Ptr<Node> head = node->find("Top/HeadIcon")) headIcon = head->get<TrainStaffIcon>();
  touch(node->child("HelpIcon")).click.add(this, [helpEntry](Node*) { HelpJumper::jumpTo(helpEntry); });
}

// The button has medium size, because two large ones would overlap.
void TrainPage::addConfirm(Node* bar, TrainText caption, ClickCallback click) {
  confirm_ = PellixButton::addButton(bar, BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, textOf(caption), 274, -3, click);
  confirm_->node->name = "Confirm";
}

PellixButton* TrainPage::addLoneButton(Node* bar, TrainText caption, int y, ClickCallback click) {
  confirm_ = PellixButton::addButton(bar, BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, textOf(caption), 0, y, click);
  confirm_->node->name = "Confirm";
  return confirm_.get();
}

void TrainPage::setGirl(const Ref<StaffBean>& staff) {
  staffBean = staff;
  headIcon->setStaffBean(staff);
}

// ---- pictures

void TrainPage::showSkillPicture(const Ptr<UIDovPlayer>& icon, const Skill_workBean& row, int depth) {
  UIUntils::initPlayerNode(icon, "Skill_work", std::max(row.Icon, 0), 0);
  icon->setDepth(depth);
}

void TrainPage::showSkillPicture(const Ptr<UIDovPlayer>& icon, const Staff_SkillBean& row, int depth) {
  UIUntils::initPlayerNode(icon, "Icon_Skill", row.MonitorID, 0);
  icon->setDepth(depth);
}

// ---- costs

void TrainPage::showMaterials(const List<Ptr<Train_MaterialItem>>& rows, const RewardList& materials) {
  for (int i = 0; i < rows.size(); ++i) rows[i]->setMaterial(i < materials.size() ? materials[i] : nullptr);
  if (Grid* line = rows.first()->node->parent()->get<Grid>()) line->layout();
  markConfirm(areEnough(rows));
}

void TrainPage::markConfirm(bool enough) { ButtonState::of(confirm_).readyIf(enough, Lan::materialLass); }

bool TrainPage::areEnough(const List<Ptr<Train_MaterialItem>>& rows) {
  for (const Ptr<Train_MaterialItem>& row : rows)
    if (!row->isEnough()) return false;
  return true;
}

bool TrainPage::ownsAll(const RewardList& materials) {
  for (const auto& material : materials)
    if (UserBean::own()->getItemSum(material->type, material->id) < material->getSum()) return false;
  return true;
}

bool TrainPage::hasCoinsOrExplain(int price) {
  const int64_t coins = UserBean::own()->getCoins();
  if (coins < price) UIHelp::showToast(filled(Lan::coinsLass2, price, coins));
  return coins >= price;
}

// ---- attributes

void AttributeLines::findAttributeLines(const Node& top) {
  label_v_cook = top.child<Label>("Sprite_Cook/Label");
  label_v_serv = top.child<Label>("Sprite_Server/Label");
  label_v_speed = top.child<Label>("Sprite_Speed/Label");
}

void AttributeLines::writeAttributes(const StaffBean& girl,
                                     const std::function<std::string(int, STAFF_PROPERTYPE)>& text) {
  using enum STAFF_PROPERTYPE;
  for (const auto& [label, kind] : {std::pair{label_v_cook, cook}, {label_v_serv, charm}, {label_v_speed, speed}})
    label->setText(text(FormulaHandle::getStaff_Property(girl.bean, kind), kind));
}

}  // namespace game
