/*
 * Writes a girl's or a costume's values into widgets that are found by their paths in the
 * template. Finding the widgets and showing the values are separate steps: onCreate() does the
 * first, and the setters do the second and need its result. Cloth_Property is the exception, as
 * its setter finds the labels itself if necessary. The numbers are copied into the labels as text,
 * so a setter has to be called again to show later changes of a girl.
 */
#include "staff/cards/small_cards.h"

#include "defs/rows/staff.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "model/girls/staff_formulas.h"
#include "staff/cards/card_parts.h"
#include "text/ctu_tools.h"
#include "ui/blocks/cells/heart_show.h"
#include "ui/core/staff_figure.h"
#include "ui/core/ui_untils.h"

namespace game {

static Label* styledLabel(const Node& parent, const std::string& path, int style, int size) {
  Label* label = parent.child<Label>(path);
  UIUntils::setLabelEffect(label, style, size);
  return label;
}

// ---- figure

void StaffCard::onCreate() {
  progresSprite = node->child<Sprite>("Sprite/Progress");
  label_Vit = node->child<Label>("Sprite/VitLabel");
  label_StaffName = node->child<Label>("StaffName");
  // showOnly() picks from this list by getQualityIndex(), so the order of the names must match the
  // order of the qualities.
  for (const char* ground : {"BG_W", "BG_H", "BG_B", "BG_L", "BG_Z"}) cardColor.add(node->child(ground));
  starList = numbered(*node, "Star/star", kStarsInARow);
  Node* rename = node->child("reviseNameBut");
  touch(rename).click.set(this, &StaffCard::onEvent_Rename);
  SoundEventer::add_But_ClickSound(rename);
  // onFrame() uses the figure without a test, so it has to be there before the first frame.
  paintnode = UIUntils::initPerson(node.get());
}

void StaffCard::onStart() {
  UIUntils::setLabelEffect(label_StaffName.get(), 17, 35);
  UIUntils::setLabelEffect(label_Vit.get(), 19);
}

void StaffCard::setStaffBean(const Ref<StaffBean>& bean, int layer) {
  staffBean = bean;
  label_StaffName->setText(bean->getName());
  const int energy = bean->getEnergy(), limit = bean->getEnergyLimit();
  label_Vit->setText(std::to_string(energy) + "/" + std::to_string(limit));
  // Divides as float: 30 of 120 gives 0.25, where whole numbers would give 0 for any energy below
  // the limit.
  progresSprite->setAmount(float(energy) / float(limit));
  // Three stars light up positions 0, 1 and 2. A girl with more stars than the row holds lights up
  // the whole row.
  for (int i = 0; i < starList.size(); ++i) starList[i]->setActive(i < bean->getStar());
  showOnly(cardColor, bean->getQualityIndex());
  UIUntils::setPersonAnim(paintnode.get(), layer, bean);
}

void StaffCard::onEvent_Rename(Node*) { askForName(staffBean, label_StaffName); }

// ---- attributes and hearts

void StaffInfoCard::onCreate() {
  constexpr int kStyle = 9, kSize = 30, kHearts = 5;
  label_Cook = styledLabel(*node, "cook", kStyle, kSize);
  label_Speed = styledLabel(*node, "speed", kStyle, kSize);
  label_Server = styledLabel(*node, "server", kStyle, kSize);
  // The names count from 1 and the list from 0: "star1" is favorList[0].
  for (int i = 1; i <= kHearts; ++i) favorList.add(node->child<Sprite>("start/star" + std::to_string(i)));
}

void StaffInfoCard::setStaffLabel(const Ref<StaffBean>& bean) {
  label_Cook->setText(std::to_string(bean->getCook(true)));
  label_Speed->setText(std::to_string(bean->getSpeed(true)));
  label_Server->setText(std::to_string(bean->getCharm(true)));
  const float hearts = bean->getFavorablityProgress() * float(favorList.size());
  // Each heart gets what is left after the ones before it. A progress of 0.5 makes 2.5 hearts, and
  // the amounts are 2.5, 1.5, 0.5, -0.5 and -1.5. The sprite has to show anything above 1 as full
  // and anything below 0 as empty.
  for (int i = 0; i < favorList.size(); ++i) favorList[i]->setAmount(hearts - float(i));
}

// ---- profile

void StaffBaseInfo::onCreate() {
  label_Name = styledLabel(*node, "Name/Label", 4, 30);
  for (int i = 0; i < labelInfo.size(); ++i) labelInfo[i] = styledLabel(*node, "Grid/Label" + std::to_string(i), 6, 28);
}

void StaffBaseInfo::onStart() { CTUTools::tofan(node.get()); }

void StaffBaseInfo::setInfo(const Ref<StaffBean>& staffBean) {
  const StaffDefBean& row = *staffBean->def;
  // Voice actor, breed, character, likes and height, in the order of Label0 to Label4. The loop
  // below runs over labelInfo, so there must be a line for each of its five labels.
  const std::string lines[] = {"声 优：" + row.声优, "品 种：" + row.品种, "性 格：" + row.性格, "喜 好：" + row.喜好,
                               "身 高：" + row.身高};
  for (int i = 0; i < labelInfo.size(); ++i) labelInfo[i]->setText(lines[i]);
  label_Name->setText(row.Name);
}

// ---- gains of a level

void StaffProperty::onCreate() {
  label_Cook = node->child<Label>("Sprite_Cook/Label");
  label_Server = node->child<Label>("Sprite_Server/Label");
  label_Speed = node->child<Label>("Sprite_Speed/Label");
  label_Point = node->child<Label>("Sprite_Point/Label");
}

void StaffProperty::setPowerShow(int cook, int speed, int charm) {
  // Only stores the gains. They appear with the next setStaffBean() and stay until other values
  // replace them, so a page that no longer wants them has to pass zeros.
  propsAddCook = cook;
  propsAddSpeed = speed;
  propsAddCharm = charm;
}

static std::string withGain(int now, int then) {
  // 100 and 120 give "100", then "+20" in the colour of the tag. If nothing is gained, the present
  // value stands alone.
  return std::to_string(now) + (then > now ? "[54873f] +" + std::to_string(then - now) : "");
}

void StaffProperty::setStaffBean(const Ref<StaffBean>& staffBean, int lv) {
  using namespace FormulaHandle;
  // A level beyond her limit cannot be reached, so no gain is promised for it: with a limit of 40,
  // level 45 shows the values of level 40.
  lv = std::min(lv, staffBean->getLevelLimit());
  // `further` counts towards the later value only, so it merges with the gain of the level. With
  // 100 now, 112 at the new level and 5 further, the label says 100 +17. It shows even if the
  // level stays the same.
  const auto show = [&](const Ptr<Label>& label, STAFF_PROPERTYPE kind, int further) {
    label->setText(withGain(getStaff_Property(staffBean->bean, staffBean->getLevel(), kind),
                            getStaff_Property(staffBean->bean, lv, kind) + further));
  };
  show(label_Cook, STAFF_PROPERTYPE::cook, propsAddCook);
  show(label_Speed, STAFF_PROPERTYPE::speed, propsAddSpeed);
  show(label_Server, STAFF_PROPERTYPE::charm, propsAddCharm);
  label_Point->setText("自由属性：" +
                       withGain(getStaff_PerprotyTotle(staffBean), getStaff_PerprotyTotle(staffBean, lv)));
}

// ---- costume

void Cloth_Property::findLabels() {
  label_Cook = node->child<Label>("Cook/Label");
  label_Speed = node->child<Label>("Speed/Label");
  label_Charm = node->child<Label>("Charm/Label");
}

void Cloth_Property::setProPerty(int cook, int speed, int charm) {
  // label_Cook stands for all three labels, which are found together. If the setter came first,
  // onCreate() simply finds them again.
  if (!label_Cook) findLabels();
  label_Cook->setText(std::to_string(cook));
  label_Speed->setText(std::to_string(speed));
  label_Charm->setText(std::to_string(charm));
}

}  // namespace game
