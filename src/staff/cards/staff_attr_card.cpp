/*
 * Shows what a girl can do and keeps the changeable part of it current. setStaffBean() fills in
 * the presents and skills once, while refresh() rewrites attributes and energy there and again in
 * every frame. init() must come first, since both write to the widgets it finds. The frame round a
 * skill, the icons and SkillTraining share one index, which follows the order of kSkillKinds.
 */
#include "staff/cards/staff_attr_card.h"

#include "api/staff_cards.h"
#include "api/training.h"
#include "defs/rows/staff.h"
#include "engine/touch/touch.h"
#include "model/girls/staff_formulas.h"
#include "player/user_bean.h"
#include "staff/cards/card_parts.h"
#include "ui/blocks/dialogs/player_push_show.h"

namespace game {

static constexpr int kLikes = 2;
// The order is the skill index used on the whole card: 0 is passive, 1 is active.
static const Array<int> kSkillKinds = {UserStaff::SKILL_PASSIVE, UserStaff::SKILL_ACTIVE};

template <class Icon>
static List<Ptr<Icon>> preparedIcons(const Node& card, const std::string& name, int count) {
  List<Ptr<Icon>> icons;
  for (const Ptr<Node>& place : numbered(card, name, count)) {
    icons.add(place->get<Icon>());
    // Each icon is initialised here, before setStaffBean() gives it something to show.
    icons.last()->init();
  }
  return icons;
}

void StaffAttrCard::init() {
  BaseMono::init();
  label_Cook = node->child<Label>("Sprite_Cook/cook");
  label_Speed = node->child<Label>("Sprite_Speed/speed");
  label_Server = node->child<Label>("Sprite_Server/server");
  progress_Power = node->child<UIProgressNormal>("Power");
  addPower = node->child("Power/Add");
  touch(addPower.get()).click.set(this, &StaffAttrCard::onEvent_AddPower);
  // A click on one of these signs shows the explanation that belongs to it. The first entry spells
  // out std::pair, which sets the type for the others.
  for (const auto& [sign, row] : {std::pair{"Sprite_Cook/Icon", Explained::cook},
                                  {"Sprite_Speed/Icon", Explained::speed},
                                  {"Sprite_Server/Icon", Explained::charm},
                                  {"Power/Icon", Explained::energy}})
    PlayerPushShowHandler::addClickShow(int(row), node->child(sign), nullptr);
  likeIcon = preparedIcons<RectIcon>(*node, "Like", kLikes);
  skillIcon = preparedIcons<SkillIcon>(*node, "SkillIcon", kSkillKinds.size());
}

void StaffAttrCard::setStaffBean(const Ref<StaffBean>& bean) {
  staffBean = bean;
  SkillPushShow::forget();
  refresh();
  const RewardList likes = bean->def->likeGift;
  for (int i = 0; i < likeIcon.size(); ++i) {
    // Icons without a present are hidden, and presents beyond the last icon are not shown.
    likeIcon[i]->node->setActive(i < likes.size());
    if (i < likes.size()) likeIcon[i]->setRewardBean(likes[i]);
  }
  for (int i = 0; i < skillIcon.size(); ++i) {
    const Ref<PomStaffSkill> skill = bean->bean->getSkillsNew(kSkillKinds[i]);
    // A skill she doesn't have hides its own icon and does not move the other, so the index keeps
    // its meaning.
    skillIcon[i]->node->setActive(bool(skill));
    if (skill) skillIcon[i]->setRewardBean(skill, bean);
  }
  // Only the number is reset. The frame itself moves with setskillrect() or setskillrectindex().
  selectskillindex = 0;
}

// The girl's own value is brown, temporary bonuses are green, and what her favour adds is pink.
static std::string withBonuses(const Ref<UserStaff>& girl, STAFF_PROPERTYPE kind, int total, int buff) {
  const int favour = FormulaHandle::getStaff_FavorAdd(girl, kind);
  // The total already contains both bonuses, so they are taken out again: 150 with a buff of 20
  // and 10 from favour shows as 120 +20 +10. A bonus below 1 is left out.
  std::string text = "[5b3b2e]" + std::to_string(total - buff - favour);
  if (buff >= 1) text += " [54873f]+" + std::to_string(buff);
  if (favour >= 1) text += " [cb5670]+" + std::to_string(favour);
  return text;
}

void StaffAttrCard::refresh() {
  // onFrame() may come before the first girl has been set.
  if (!staffBean) return;
  using enum STAFF_PROPERTYPE;
  const Ref<UserStaff> girl = staffBean->bean;
  label_Cook->setText(withBonuses(girl, cook, staffBean->getCook(true), girl->powerAddCook()));
  label_Speed->setText(withBonuses(girl, speed, staffBean->getSpeed(true), girl->powerAddSpeed()));
  label_Server->setText(withBonuses(girl, charm, staffBean->getCharm(true), girl->powerAddCharm()));

  constexpr int kMiddle = 10;  // middle of the widest number; all three are aligned on the left
  // Measured after the texts are set, because the widths depend on them. If the widest is 100, all
  // three labels are placed at 10 - 50 = -40.
  const int widest = std::max({label_Cook->width(), label_Speed->width(), label_Server->width()});
  for (const Ptr<Label>& label : {label_Cook, label_Speed, label_Server})
    label->node->setPosition({float(kMiddle - widest / 2), 0});

  progress_Power->showCount(staffBean->getEnergy(), staffBean->getEnergyLimit());
  // The button is offered only for girls the player owns; for others the lookup finds nothing.
  addPower->setActive(bool(UserBean::own()->girls.getStaff(staffBean->getUid())));
}

void StaffAttrCard::onEvent_AddPower(Node*) { UIHelp::showPowerDialog(staffBean, {}); }

void StaffAttrCard::setskillrect(bool shown) {
  if (!skillrect) return;
  if (!shown) return skillrect->setActive(false);
  // Begins at the active skill only if it can be raised and the passive one cannot. If both or
  // neither can, it begins at the passive one.
  setskillrectindex(!SkillTraining::couldUpgrade1(staffBean) && SkillTraining::couldUpgrade2(staffBean) ? 1 : 0);
}

void StaffAttrCard::setskillrectindex(int id) {
  // Without a frame, neither the index nor SkillTraining changes. `id` must be a valid position in
  // skillIcon.
  if (!skillrect) return;
  selectskillindex = id;
  skillrect->setActive(true);
  skillrect->setPosition(skillIcon[id]->node->position());
  SkillTraining::changeskill(id);
}

}  // namespace game
