#include "staff/cards/staff_thumb.h"

#include "common/installation.h"
#include "defs/rows/fight.h"
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "engine/touch/touch.h"
#include "model/player/blocks/fight.h"
#include "player/user_bean.h"
#include "staff/cards/card_parts.h"
#include "staff/cards/power_dialog.h"
#include "staff/cards/staff_story_node.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/refresh_pace.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kFaceSize = 150, kFaceDepth = 3;
static const Vec3 kFacePlace{0, 20};
static constexpr int kWarningMargin = 30;

// Returns the name of a sprite for each quality. The first five are named by their colour (white, green, blue, purple,
// yellow), the others by the number of the quality and the `layer`.
static Array<std::string> qualitySprites(const std::string& plainEnding, int layer) {
  static const char* const colours[] = {"bai", "lv", "lan", "zi", "huang"};
  Array<std::string> names(10);
  for (int i = 0; i < names.size(); ++i)
    names[i] = i < std::ssize(colours) ? "dianyuan_" + (colours[i] + plainEnding)
                                       : "dianyuan_color" + std::to_string(i + 1) + "_" + std::to_string(layer);
  return names;
}
const Array<std::string> StaffThumb::staffbgnames = qualitySprites("", 0);
const Array<std::string> StaffThumb::staffbgnames1 = qualitySprites("_2", 1);
const Array<std::string> StaffThumb::staffbgnames2 = qualitySprites("_2", 2);

namespace {
struct Badge {
  const char* name;
  int work;
  bool yieldsToResearch = false;
};
constexpr int kResearching = -1, kBeingACat = -2;  // badges that stand for no kind of work
constexpr Badge kBadges[] = {
    {"worktype_C", UserStaff::TYPE_COOK},
    {"worktype_F", UserStaff::TYPE_WAITER},
    {"worktype_Z", UserStaff::TYPE_PROMOTER},
    {"worktype_N", UserStaff::TYPE_REST},
    {"worktype_R", UserStaff::TYPE_STAFFROOM},
    {"worktype_D", UserStaff::TYPE_FACILITY_TRAINING},
    {"worktype_W", UserStaff::TYPE_EXPLORE},
    {"worktype_DD", UserStaff::TYPE_TAKEOUT},
    {"worktype_YF", kResearching},
    {"worktype_Borrow", UserStaff::TYPE_BORROWED, true},
    {"worktype_ReWork", UserStaff::TYPE_REQUESTING_WORK, true},
    {"worktype_ReWorking", UserStaff::TYPE_OUTSOURCING, true},
    {"worktype_Cat", kBeingACat},
    {"worktype_CF", UserStaff::TYPE_FAMILY_COOKER, true},
};

int badgeFor(int work) {  // -1 if there is none
  const Badge* found = std::ranges::find(kBadges, work, &Badge::work);
  return found == std::end(kBadges) ? -1 : int(found - kBadges);
}

int badgeOf(const StaffBean& girl) {
  if (girl.bean->form == UserStaff::FORM_CAT) return badgeFor(kBeingACat);
  const int badge = badgeFor(girl.getWorkTypeOnShow());
  if (badge >= 0 && !kBadges[badge].yieldsToResearch) return badge;
  return UserBean::own()->girls.isDishUpgradingbyStaff(girl.getUid()) ? badgeFor(kResearching) : badge;
}
}  // namespace

// ---- set-up

void StaffThumb::initWidget() {
  if (isInit) return;
  isInit = true;
  findMarks();
  findViews();
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), false);
  touch(node.get()).click.set(this, &StaffThumb::onEvent_buttonClick);
  SoundEventer::add_Item_SelectSound(node.get());
}

void StaffThumb::findMarks() {
  label_GiveStaffName = node->child<Label>("Name");
  label_GiveStaffName->node->setActive(false);
  rareLists = numbered(*node, "Rare/S", kRarities);
  sprite_Select = node->child("select");
  obj_Tip = node->child<Sprite>("Tip");
  obj_Tip->node->setActive(false);
  label_Tip = node->child<Label>("Tip/Label");
  obj_NewFlag = node->child("NewFlag");
  obj_NewStory = node->child("NewStory");
  if (PellixStatic::isSarftVerstion) obj_NewFlag->child<Label>("Label")->setText("新");

  obj_Picec = node->child("piece");
  sprite_Piece = obj_Picec->child<Sprite>("Sprite");
  label_Name = obj_Picec->child<Label>("name");

  item_Star = node->child("star");
  item_Star_label = item_Star->child<Label>("starLabel");
  for (int i = 0; i < kStarsInARow; ++i)
    itemstarsList.add(item_Star->child<Sprite>("star0 (" + std::to_string(i) + ")"));
  obj_StartUpgrade = item_Star->child<Sprite>("star");
  obj_StartUpgrade->node->setActive(false);
}

void StaffThumb::findViews() {
  obj_Job = node->child("Job");
  for (const Badge& badge : kBadges) item_Type_Job_jobType.add(obj_Job->child(badge.name));
  obj_Lv = node->child("Lv");
  item_Type_Job_labelLv = obj_Lv->child<Label>("Lv");
  obj_Power = node->child("Power");
  powerProgress = obj_Power->get<UIProgressNormal>();
  obj_Heart = node->child("Heart");
  heartShow = obj_Heart->child<HeartShow>("star");
  obj_Property = node->child("Property");
  sprite_Property = obj_Property->child<Sprite>("Sprite");
  label_Property = obj_Property->child<Label>("Label");

  ob_ft = node->child("Fight");
  ob_ft_icon1 = ob_ft->child<Sprite>("icon1");
  ob_ft_lvnode = ob_ft->child<Sprite>("Sprite");
  ob_ft_lv = ob_ft->child<Label>("Sprite/lvLabel");
  ob_ft_zl = ob_ft->child<Label>("zlLabel");
  ob_ftt = node->child("FightTeam");
  ob_ftt_team = ob_ftt->child<Sprite>("Sprite");
}

// ---- filling

void StaffThumb::initItem(const Ref<GridItem_Data>& data) {
  const auto row = data.as<StaffThumb_Data>();
  marksNewStory = row->marksNewStory;
  setStaffBean(row->bean, row->pieceBean, row->showType, row->givenType, row->callObj);
  setTip(row->needPower);
  const bool named = row->isShowName && bean;
  label_GiveStaffName->node->setActive(named);
  if (named) label_GiveStaffName->setText(bean->getName());
  setStarTip(row->isTipStarUpgrade);
}

void StaffThumb::setStaffBean(const Ref<StaffBean>& girl, const Ref<StorageItem>& piece, SHOW_TYPE showType,
                              GIVEN_TYPE picking, callbackObj onClick) {
  initWidget();
  bean = girl;
  pieceBean = piece;
  callObj = std::move(onClick);
  givenType = picking;
  type = showType;
  showNewFlag();
  showFace();
  setSelected(false);
  refreshUI();
}

// Pieces show their rarity, too. Otherwise a cell that the list uses again would keep the rarity of another girl.
void StaffThumb::showFace() {
  const Ref<StaffDefBean> row = bean ? bean->def : StaffDef::datas[pieceBean->id];
  const bool looksAwakened = bean && bean->bean->isWakeUp() && !bean->isSpecialAvatar();
  paintNode->setShowRectLimit(kFaceSize);
  UIUntils::initPlayerNode(paintNode, "Icon_Staff", looksAwakened ? 1 : 0, row->Id);
  paintNode->node->setPosition(kFacePlace);
  paintNode->setDepth(kFaceDepth);
  showOnly(rareLists, row->Rare - 1);
}

static Colour greyIf(bool grey) { return grey ? UIUntils::kGrey : Colour(); }

void StaffThumb::refreshUI() {
  setType(type);
  obj_NewStory->setActive(marksNewStory && bean && hasNewStoryHere(bean));
  obj_Picec->setActive(!bean && pieceBean);
  if (!obj_Picec->active()) return;
  const Ref<StaffDefBean> row = StaffDef::datas[pieceBean->id];
  label_Name->setText(row->Name);
  sprite_Piece->setColour(
      greyIf(UserBean::own()->getItemSum(Statics::TYPE_STAFF_PIECE, pieceBean->id) < row->ComposePiece));
}

void StaffThumb::shrinkTo(float scale) {
  constexpr float kSmallestLetters = 19;
  node->setScale(scale);
  item_Type_Job_labelLv->setFontSize(int(kSmallestLetters / scale));
  for (const Ptr<Node>& badge : item_Type_Job_jobType)
    for (const char* part : {"Paper", "Label"}) badge->child(part)->setActive(false);
}

void StaffThumb::onFrame() {
  if (!isRefreshDue(itemDelay, itemMaxLoop)) return;
  refreshUI();
  if (isTellStar) checkStarUpgrade();
}

// ---- views

void StaffThumb::setType(SHOW_TYPE view) {
  type = view;
  showBoxes();
  bg_Bar->setColour(greyIf(type == SHOW_TYPE_NONE));
  if (type == SHOW_TYPE_NONE) return setJobQuality(0);
  setStar();
  switch (type) {
    case SHOW_TYPE_JOB: item_Type_Job_labelLv->setText(UIUntils::levelText(bean->getLevel())); return showWork();
    case SHOW_TYPE_POWER:
      powerProgress->showCount(bean->getEnergy(), bean->getEnergyLimit());
      setPowerQuality();
      return showWork();
    case SHOW_TYPE_HEART: setJobQuality(bean->getQualityIndex()); return setHeart(bean->getQualityIndex());
    case SHOW_TYPE_CHARM: return showAttribute("dianyuan_xiaoicon_4", bean->getCharm(true));
    case SHOW_TYPE_SPEED: return showAttribute("dianyuan_xiaoicon_3", bean->getSpeed(true));
    case SHOW_TYPE_Cook: return showAttribute("dianyuan_xiaoicon_2", bean->getCook(true));
    default: return showFight();
  }
}

void StaffThumb::showBoxes() {
  const auto showIn = [this](const Ptr<Node>& box, std::initializer_list<SHOW_TYPE> views) {
    box->setActive(std::ranges::count(views, type) > 0);
  };
  item_Star->setActive(type != SHOW_TYPE_NONE);
  obj_Job->setActive(type != SHOW_TYPE_NONE && type != SHOW_TYPE_HEART);
  showIn(obj_Lv, {SHOW_TYPE_JOB});
  showIn(obj_Power, {SHOW_TYPE_POWER});
  showIn(obj_Heart, {SHOW_TYPE_HEART});
  showIn(obj_Property, {SHOW_TYPE_CHARM, SHOW_TYPE_SPEED, SHOW_TYPE_Cook});
  showIn(ob_ft, {SHOW_TYPE_FightAndTeam, SHOW_TYPE_Fight, SHOW_TYPE_FightAndName});
  showIn(ob_ftt, {SHOW_TYPE_FightAndTeam, SHOW_TYPE_Fight});
}

void StaffThumb::showWork() {
  setJobQuality(bean->getQualityIndex());
  setJob();
}

void StaffThumb::showAttribute(const std::string& icon, int value) {
  sprite_Property->setSprite(icon);
  label_Property->setText(std::to_string(value));
  setPowerQuality();
  showWork();
}

void StaffThumb::showFight() {
  setFightQuality();
  ob_ft_lv->setText(std::to_string(bean->getFightLv(false)));
  ob_ft_zl->setText(std::to_string(bean->getFightPower(false)));
  ob_ft_icon1->setSprite("fight_job_icon" + std::to_string(bean->getFightDef()->Type));
  ob_ft_icon1->pixelPerfect();
  if (type != SHOW_TYPE_Fight) {
    label_GiveStaffName->node->setActive(true);
    label_GiveStaffName->setText(bean->getName());
  }
  if (type == SHOW_TYPE_FightAndName) return;
  const int team = UserBean::own()->gameData->fightBlock->getTeamByUid(bean->getUid());
  ob_ftt_team->setSprite("fight_team" + std::to_string(team));
  if (type == SHOW_TYPE_FightAndTeam) ob_ftt_team->node->setActive(team > 0);
  CTUTools::tofan(node.get());
}

void StaffThumb::setStar() {
  item_Star->setActive(true);
  item_Star_label->setText(std::to_string(bean->getStar()));
  for (int i = 0; i < kStarsInARow; ++i) itemstarsList[i]->setSprite(starSprite(bean->getStar(), i));
}

void StaffThumb::setJob() { showOnly(item_Type_Job_jobType, badgeOf(*bean)); }

void StaffThumb::setHeart(int qualityIndex) {
  heartBg->setSprite(staffbgnames2[qualityIndex]);
  heartShow->setShowValue(bean);
}

void StaffThumb::setJobQuality(int qualityIndex) {
  bg_Bar->setSprite(staffbgnames[qualityIndex]);
  item_Type_Job_bar->setSprite(staffbgnames1[qualityIndex]);
  item_Type_Job_jobBar->setSprite(staffbgnames2[qualityIndex]);
}

void StaffThumb::setPowerQuality() {
  const int quality = bean->getQualityIndex();
  bg_Bar->setSprite(staffbgnames[quality]);
  item_Type_Power_PowerBar->setSprite(staffbgnames2[quality]);
  item_Type_Property_PropertyBar->setSprite(staffbgnames2[quality]);
}

void StaffThumb::setFightQuality() {
  const int quality = bean->getQualityIndex();
  bg_Bar->setSprite(staffbgnames[quality]);
  item_Type_Fight_FightBar->setSprite(staffbgnames2[quality]);
  item_Type_Fight_FightBar0->setSprite(staffbgnames1[quality]);
  ob_ft_lvnode->setSprite("new_dengjidi" + std::to_string(quality + 1));  // "dengji di": background of the level
}

// ---- marks

void StaffThumb::showNewFlag() { obj_NewFlag->setActive(bean && bean->isNewRolled()); }

void StaffThumb::setSelected(bool selected) {
  isSelected = selected;
  sprite_Select->setActive(selected);
}

void StaffThumb::setTip(int energy) {
  needPower = energy;
  const bool warns = bean && bean->getEnergy() < needPower;
  obj_Tip->node->setActive(warns);
  if (!warns) return;
  label_Tip->setText(textOf(bean->getEnergyLimit() < needPower ? LabelText::energyLimitTooLow : LabelText::tooTired));
  obj_Tip->setWidth(label_Tip->width() + kWarningMargin);
}

void StaffThumb::setStarTip(bool) {
  isTellStar = false;
  obj_StartUpgrade->node->setActive(false);
}

static bool hasPiecesForNextStar(const StaffBean& girl) {
  const int stars = girl.getStar();
  if (stars >= StaffQualityDef::datas.size() || stars >= StaffRareDef::datas[girl.def->Rare - 1]->UpperStaffStar)
    return false;
  const int pieces = UserBean::own()->getItemSum(Statics::TYPE_STAFF_PIECE, P_Chip::getChip(girl.getId())->ID);
  return pieces >= StaffStar::datas[stars]->ChipNumber;
}

void StaffThumb::checkStarUpgrade() {
  const bool inReach = bean && hasPiecesForNextStar(*bean);
  obj_StartUpgrade->node->setActive(inReach);
  if (!inReach) return;
  const int slot = bean->getStar() % kStarsInARow;
  obj_StartUpgrade->node->setPosition(itemstarsList[slot]->node->position());
  obj_StartUpgrade->setSprite(starSprite(bean->getStar() + 1, slot));
}

// ---- a tap

void StaffThumb::onEvent_buttonClick(Node*) {
  if (bean) {
    bean->setNewRolled(false);
    showNewFlag();
    Log::write(Log::normal, "设置显示员工数据= " + bean->getName());
    if (bean->getEnergyLimit() < needPower) return UIHelp::showToast(textOf(LabelText::energyLimitTooLow));
    if (bean->getEnergy() < needPower) return offerEnergy();
    if (givenType == GIVEN_MULT) setSelected(!isSelected);
  }
  // Copies, because the callback may fill this cell with another girl.
  if (const callbackObj call = callObj) call(Ref<StaffBean>(bean));
}

void StaffThumb::offerEnergy() {
  if (UserBean::own()->girls.isBorrowedByMe(bean->getUid()))
    return UIHelp::showToast("精力不足，借来的店员不能补充精力，换一位吧~");
  const auto answered = ifConfirmed([girl = bean, cell = Ptr<StaffThumb>(this)] {
    UIHelp::showPowerDialog(girl, {})->setDialogCallInt([cell](int) {
      if (cell) cell->setTip(cell->needPower);
    });
  });
  UIHelp::showTip(textOf(DialogText::refillEnergy), Lan::but_addPower, Lan::but_contle, answered);
}

}  // namespace game
