#include "ui/core/small_widgets.h"

#include "common/durations.h"
#include "common/tool.h"
#include "defs/rows/skills.h"
#include "defs/server_time.h"
#include "engine/text/label.h"
#include "engine/touch/collider.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "model/girls/staff_bean.h"
#include "ui/core/ui_untils.h"

namespace game {

void showRound(Picture& place, const Picture& tile) {
  constexpr float kInside = 88;
  const auto round = make<Look>();
  round->shader = "Prefabs/fightui/yuanmack";
  round->textureScale = {tile.uv().width * kInside / float(tile.width()),
                         tile.uv().height * kInside / float(tile.height())};
  round->textureOffset = tile.uv().centre() - round->textureScale * 0.5f;
  place.setTexture(tile.texture());
  place.setLook(round);
}

// ---- switch

void UISwitchButton::init() {
  if (isInit_) return;
  isInit_ = true;
  touch(node.get()).click.add(this, &UISwitchButton::tapped);
  setSelectedState(false);
}

void UISwitchButton::setSelectedState(bool flag) {
  init();
  isON = flag;
  on->setActive(flag);
  off->setActive(!flag);
}

void UISwitchButton::tapped(Node*) {
  setSelectedState(!isON);
  onSelectedChange(node.get(), isON);
}

// ---- digits

void laohuji::init() {
  if (!strips_.empty()) return;
  Panel* window = node->get<Panel>();
  window->setClipping(true);
  window->setBaseRegion({0, 0, float(ziwidth * totalwei), float(ziheight)});
  for (int i = 0; i < totalwei; ++i) {
    Node* strip = addChild(node.get(), yitiao.get());
    strip->setPosition({float(ziwidth / 2 + ziwidth * i - ziwidth / 2 * totalwei), 0});
    strip->setActive(true);
    strips_.push_back({strip});
  }
}

float laohuji::placeOf(int strip, int number) const {
  for (int i = strip + 1; i < totalwei; ++i) number /= 10;
  return float(ziheight * (number % 10));
}

static void raise(const Ptr<Node>& strip, float y) { strip->setPosition({strip->position().x, y}); }

void laohuji::setnum(int num, bool gunflag) {
  init();
  if (num == tonum) return;
  tonum = num;
  if (!gunflag) nownum = num;
  for (int i = 0; i < totalwei; ++i) {
    Strip& strip = strips_[size_t(i)];
    const float target = placeOf(i, num);
    if (!gunflag) raise(strip.node, target);
    const float way = target - strip.node->position().y;  // always upwards, if necessary through a whole round
    strip.speed = (way < 0 ? way + 10 * ziheight : way) / gunv;
  }
}

void laohuji::onFrame() {
  bool arrived = true;
  for (int i = 0; i < int(strips_.size()); ++i) {
    const Strip& strip = strips_[size_t(i)];
    const float target = placeOf(i, tonum);
    const float y = strip.node->position().y;
    const bool there = strip.speed >= std::abs(y - target);
    const float next = y + strip.speed >= 10 * ziheight ? 0 : y + strip.speed;
    raise(strip.node, there ? target : next);
    arrived &= there;
  }
  if (arrived) nownum = tonum;
}

// ---- dots

void tiaowendian::setdian(int lit, int count) {
  if (lit == now && count == total) return;
  now = lit;
  total = count;
  constexpr float signWidth = 22, gap = 13;
  const float left = -(signWidth + gap * float(count)) / 2;
  sign->node->setActive(count > 0);
  sign->node->setPosition({left + signWidth / 2, 0});
  for (int i = 0; i < dian.size(); ++i) {
    dian[i]->node->setActive(i < count);
    dian[i]->setSprite(i < lit ? "tw_after" : "tw_before");
    dian[i]->node->setPosition({left + signWidth + gap * (float(i) + 0.5f), 0});
  }
}
void tiaowendian::setdepth(int depth) {
  node->get<Widget>()->setDepth(depth);
  sign->setDepth(depth + 1);
  for (const Ptr<Sprite>& dot : dian) dot->setDepth(depth + 1);
}
void tiaowendian::setAlpha(int alpha) { node->get<Widget>()->setAlpha(float(alpha) / 255); }

// ---- a skill's ring

void skilliconquan::setStaffBean(const Ref<StaffBean>& girl, Node* skillIcon) {
  skill = girl ? girl->getUserStaff()->getSkillsNew(UserStaff::SKILL_ACTIVE) : nullptr;
  staffbean = skill ? girl : nullptr;
  if (!girl) return;
  if (!skill) return quangen->setActive(false);
  icon = skillIcon;
  const Ref<Skill_workBean> row = Skill_workDef::datas[skill->templateId];
  CdTime = toInt(row->getLvEffectBean(skill->skillLevel)->ACD) * kMinute;
  setCooling(true);
  namelabel->setText(row->Name);
}

void skilliconquan::setCooling(bool cooling) {
  quangen->setActive(cooling);
  icon->get<Collider>()->setEnabled(!cooling);
}

void skilliconquan::onFrame() {
  if (!staffbean) return;
  const int64_t left = skill->nextCDOverTime - ServerTime::now();
  jindutiao->setAmount(left < 0 || CdTime == 0 ? 0 : float(left) / float(CdTime));
  jindutiao->node->setActive(jindutiao->amount() != 0 && jindutiao->amount() != 1);
  timelabel->setText(UIUntils::timeText(std::max<int64_t>(left, 0)));
  if (staffbean->havenewskillcanuse(skill->templateId)) setCooling(false);
}

}  // namespace game
