// The row for the girl whom the player has tapped: her card, and buttons for what the player can do with her.
#include "anim/ui_dov_player.h"
#include "api/main_screen.h"
#include "api/staff.h"
#include "api/staff_room.h"
#include "api/training.h"
#include "defs/rows/skills.h"
#include "engine/core/log.h"
#include "model/girls/girl_care.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"
#include "restaurant/hud/game_icon_groups.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"
#include "staff/cards/staff_thumb.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "text/names/staff.h"
#include "ui/core/item_icons.h"
#include "ui/core/small_widgets.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- the girl's state

static bool isCat(const StaffBean& girl) { return girl.bean->getForm() != UserStaff::FORM_PERSON; }
static bool mayChangeForm(const StaffBean& girl) { return isCat(girl) || girl.getFavorabilityHeartSum() > 0; }
static bool isCook(const StaffBean& girl) { return girl.getWorkTypeOnShow() == UserStaff::TYPE_COOK; }

static bool isReceptionist(const StaffBean& girl) {
  return UserBean::own()->gameData->baseBlock->favStaffUid == girl.getUid();
}

static bool isOccupied(const StaffBean& girl) {
  if (isCook(girl) || UserBean::own()->girls.isDishUpgradingbyStaff(girl.getUid())) return true;
  const MapLayer* map = MapLayer::own();
  const People* figure = map ? map->getFuWuYuan(girl.getUid()) : nullptr;
  if (!figure || figure->canyidong()) return false;
  return girl.getWorkType() == UserStaff::TYPE_STAFFROOM ? figure->sta > Role::STA_WALK : figure->isBusy();
}

// ---- filling the row

void GameUIInteface::doShow_Node_StaffInfo(const Ref<StaffBean>& bean) {
  showStaff_Bean = bean;
  rowIsFor_ = {isCook(*bean), isCat(*bean)};
  objIcon_StaffInfo->child("Move")->setActive(!isOccupied(*bean));
  // A cook can't become a cat. But she is one if the server has refused the other job that she was given before.
  obj_Tran->setActive((isCat(*bean) || !isCook(*bean)) && !hasOneLook(*bean));
  refreshTrans(bean);
  UIUntils::setToGray(objIcon_StaffInfo->child<Sprite>("Cloth/Icon"), !hasWardrobe(*bean));
  obj_xinai->setActive(hasWardrobe(*bean));
  showActiveSkill(bean);
  GameIconGroups::showGroup(GameIconGroups::ICON_GROUP_STAFFINFO);
  staffInfoThumb->setStaffBean(bean, nullptr, SHOW_TYPE_POWER, GIVEN_SOLO, {});
}

// Fills the row anew if the girl has become a cook or a cat, or is one no more, because they have other buttons. This
// can happen at any time, e.g. through a late reply. The row slides in again, which closes the gaps between the
// buttons.
void GameUIInteface::refreshGirlRow() {
  const Ref<StaffBean> girl = showStaff_Bean;
  if (!girl) return;
  if (rowIsFor_ != std::pair(isCook(*girl), isCat(*girl))) return doShow_Node_StaffInfo(girl);
  refreshTrans(girl);
}

// The UIDovPlayer "Icon" stays hidden: it only loads the picture, which is then shown by the round icon "yuanicon".
void GameUIInteface::showActiveSkill(const Ref<StaffBean>& bean) {
  const Ref<PomStaffSkill> skill = bean->bean->getSkillsNew(UserStaff::SKILL_ACTIVE);
  const bool mayUseIt = skill && !isCat(*bean);
  obj_skill->setActive(mayUseIt);
  if (!mayUseIt) return;
  auto* player = obj_skill->child<UIDovPlayer>("Icon");
  UIUntils::initPlayerNode(player, "Skill_work", std::max(Skill_workDef::datas[skill->templateId]->Icon, 0), 0);
  player->setDepth(1);
  player->paintforce();
  player->node->setActive(false);
  obj_skill->child<skilliconquan>("skillmengban")->setStaffBean(bean, obj_skill.get());
  if (player->texlist.empty()) return;  // the icon's file is damaged
  showRound(*obj_skill->child<Picture>("yuanicon"), *player->texlist.first());
}

void GameUIInteface::refreshSkillicon(const Ref<StaffBean>& bean) {
  if (GameIconGroups::isShowGroup(GameIconGroups::ICON_GROUP_STAFFINFO) && bean == showStaff_Bean)
    obj_skill->child<skilliconquan>("skillmengban")->setStaffBean(showStaff_Bean, obj_skill.get());
}

void GameUIInteface::refreshTrans(const Ref<StaffBean>& bean) {
  constexpr int kCaptionSize = 25;
  if (!bean) return;
  const bool cat = isCat(*bean);
  const bool isLocked = !mayChangeForm(*bean);
  obj_Tran_IconCat->setActive(!cat);
  obj_Tran_IconPerson->setActive(cat);
  label_Tran->setText(textOf(cat ? FormText::girl : FormText::cat));
  obj_Tran_lock->setActive(isLocked);
  UIUntils::setToGrayParent(obj_Tran_Normal.get(), {}, isLocked);
  UIUntils::setLabelEffect(label_Tran.get(), isLocked ? UIUntils::lockedCaptionStyle : UIUntils::captionStyle,
                           kCaptionSize);

  const bool receives = isReceptionist(*bean);
  obj_xinai_Iconshi->setActive(receives);
  obj_xinai_Iconfou->setActive(!receives);
  label_xinai->setText(textOf(receives ? ReceptionText::receives : ReceptionText::letReceive));
}

// ---- the girl's job

void GameUIInteface::onEvent_Node_StaffInfo_Job(Node*) {
  if (!showStaff_Bean) return;
  UIHelp::showStaffSwitch(SWITCH_TYPE_JOB, showStaff_Bean->getWorkTypeOnShow(), [screen = Ptr(this)](int slot) {
    if (screen) screen->changeJob(slot);
  });
}

// `slot`: index of the chosen job, in the order of `MapLayer::worktypetrans`.
void GameUIInteface::changeJob(int slot) {
  Log::write(Log::normal, "=== " + std::to_string(slot));
  if (const Ref<StaffBean> girl = showStaff_Bean)
    Posts::ifStaffMayLeave(girl, [=] { MapLayer::own()->zhuanhangone(girl, slot, false); });
}

// ---- buttons that open other screens

void GameUIInteface::onEvent_Node_StaffInfo_Power(Node*) {
  if (showStaff_Bean) UIHelp::showPowerDialog(showStaff_Bean, {});
}

void GameUIInteface::onEvent_Node_StaffInfo_Train(Node*) {
  const Ref<StaffBean> girl = showStaff_Bean;
  if (!girl) return;
  UIHelp::showStaffTrain(girl);
  MapLayer::own()->setSelectPP(nullptr);
}

void GameUIInteface::onEvent_Node_StaffInfo_Cloth(Node*) {
  constexpr int kDressing = 0;
  const Ref<StaffBean> girl = showStaff_Bean;
  if (!girl) return;
  if (!hasWardrobe(*girl)) return UIHelp::showToast("她没有自己的衣柜，不能换装哦~");
  StaffRoom::startwu(UIHelp::getUIRoot(), kDressing, girl);
  MapLayer::own()->setSelectPP(nullptr);
}

void GameUIInteface::onEvent_Node_StaffInfo_Gift(Node*) {
  Log::write(Log::normal, "onEvent_Node_StaffInfo_Gift");
  const auto close = [](int) { StaffScreen::closeGiftList(); };
  if (showStaff_Bean) UIHelp::showGiftList(showStaff_Bean, close, false);
}

// ---- actions on the map. They may close the row and so reset `showStaff_Bean`, hence the copies

void GameUIInteface::onEvent_Node_StaffInfo_MT(Node*) {
  Log::write(Log::normal, "onEvent_Node_StaffInfo_MT");
  if (const Ref<StaffBean> girl = showStaff_Bean) MapLayer::own()->motou(girl);
}

void GameUIInteface::onEvent_Node_StaffInfo_TRAN(Node*) {
  const Ref<StaffBean> girl = showStaff_Bean;
  if (!girl) return;
  if (!mayChangeForm(*girl)) return UIHelp::showToast(textOf(VisitorText::catNeedsAHeart));
  MapLayer::own()->bian(girl);
}

void GameUIInteface::onEvent_Node_StaffInfo_Move(Node*) {
  Log::write(Log::normal, "onEvent_Node_StaffInfo_Move");
  if (const Ref<StaffBean> girl = showStaff_Bean) MapLayer::own()->yidong(girl);
}

void GameUIInteface::onEvent_Node_StaffInfo_skill(Node*) {
  if (const Ref<StaffBean> girl = showStaff_Bean) MapLayer::own()->zhudongjineng(girl);
}

// ---- receiving visitors

void GameUIInteface::onEvent_Node_StaffInfo_xinai(Node*) {
  Log::write(Log::normal, "onEvent_Node_StaffInfo_xinai");
  if (!showStaff_Bean || isReceptionist(*showStaff_Bean)) return;
  NetSender::sendFavorStaff(showStaff_Bean,
                            [](int code) { Log::write(Log::normal, code == Callback::SUCCESS ? "成功2" : "faild2"); });
}

}  // namespace game
