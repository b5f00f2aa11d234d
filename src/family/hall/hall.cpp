#include "family/hall/hall.h"

#include <charconv>

#include "api/friends.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/family.h"
#include "defs/rules/names.h"
#include "defs/server_time.h"
#include "device/jni_handler.h"
#include "engine/scene/scene.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "family/emblems.h"
#include "family/family_requests.h"
#include "family/hall/posts.h"
#include "text/lan.h"
#include "text/names/family.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/base_loading.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

FamilyHoleInteface* UIHelp::showFamilyHole() { return open<FamilyHoleInteface>("TavrFamily/FamilyHole"); }

// Returns the player's own member record. For a player who has just been expelled, it is that of a plain member.
static Ref<PomFamilyMember> viewer() {
  const auto me = TavrFamilyData::getInstance()->getMineMemberInfo();
  return me ? me : make<PomFamilyMember>();
}
static bool viewerMayEdit() { return viewer()->isOfficer() && viewer()->may(PomFamilyMember::FAMILY_AUTH_INTRO); }
static int64_t timeUntilDissolved() { return ownFamily().family->disappearTime - ServerTime::now(); }

// ---- a member's row

void HoleRankItem::initWidget() {
  touch(node.get()).click.set(this, [this](Node*) {
    if (temp->callObj) temp->callObj(temp);
  });
}

void HoleRankItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<HoleRankItem_Data>();
  setInfo();
}

void HoleRankItem::setInfo() {
  const PomFamilyMember& member = *temp->member;
  PlayerHead::in(*imgNode).show(member.userId, member.lastModifyAvatarTime, Avatar::SIZE_SMALL, member.userAvatarFrame);
  label_Lv->setText(UIUntils::levelText(member.level));
  label_Name->setText(member.nickname);
  if (member.userId == UserBean::own()->getUserId()) node->get<Sprite>()->setSprite("family_selfDi");
  uiUpdate();
}

void HoleRankItem::uiUpdate() {
  showPost(label_Position.get(), temp->member->roleType);
  label_Active->setText(std::to_string(temp->member->activeNum));
  label_Pergion->setText(std::to_string(temp->member->weekActiveNum));
}

// ---- opening and closing

void FamilyHoleInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(643, 388);
  node->child<Label>("Title/Label")->setText(Lan::familyBuilds[PomFamilyBuilding::FAMILY_BUILDING_TYPE_CHAMBER]);
  Node* left = node->child("Left");
  PlayerPushShowHandler::addClickShow(make<RewardBean>(Statics::TYPE_FAMILY_Funds, 0, 1),
                                      left->child("KeepFee_Label/Icon"));
  PlayerPushShowHandler::addClickShow(kActivityExplained, left->child("FamilyActive_Label/Icon"), nullptr);
  addButtons(left);
  refreshMembers();
  FamilyNetSender::send_Family_MyDetails({});
}

void FamilyHoleInteface::onDestroy() {
  if (instance.get() == this) instance = nullptr;
}

void FamilyHoleInteface::addButtons(Node* left) {
  const auto add = [&](const char* name, MemberText word, BUTTON_COLOR colour, int x, int y, auto tapped) {
    auto* button =
        PellixButton::addButton(left, BUTTON_SIZE::BIG, colour, textOf(word), x, y, std::bind_front(tapped, this));
    button->node->name = name;
    button->node->setScale(0.95f);  // smaller, so that the buttons don't touch
    return button;
  };
  using Hall = FamilyHoleInteface;
  using enum BUTTON_COLOR;
  but_Manager = add("Manager", MemberText::manageMembers, NEW, -118, -176, &Hall::onEvent_Manager);
  butPermission = add("Permission", MemberText::manageRights, NEW, 116, -176, &Hall::onEvent_Permission);
  but_Mail = add("Mail", MemberText::manageMail, NEW, -118, -256, &Hall::onEvent_Mail);
  but_Revise = add("Edit", MemberText::editFacts, NEW, 116, -256, &Hall::onEvent_Revise);
  but_Exit = add("Exit", MemberText::leave, RED, -118, -336, &Hall::onEvent_Exit);
  but_Release = add("Release", MemberText::dissolve, RED, 116, -336, &Hall::onEvent_Release);
  but_CentleRelease = add("CentleRelease", MemberText::keepFamily, YELLOR, 116, -336, &Hall::onEvent_CentleRelease);
  but_Accuse = add("Accuse", MemberText::impeach, RED, 116, -336, &Hall::onEvent_Accuse);
  tip_Mail = PrefabLoader::add<TipPoint>(but_Mail->node.get(), "Unit/TipPoint", 83, 20);
}

// ---- what it shows

void FamilyHoleInteface::refreshMembers() {
  if (!instance) return;
  instance->initList();
  instance->checkHandlerPersion();  // the player's post may have changed
}

void FamilyHoleInteface::setVisible(bool flag) {
  DialogBehaviour::setVisible(flag);
  if (flag) initList();
}

static void showCardOf(const Ref<Record>& entry) {
  const Ref<PomFamilyMember> member = entry.as<HoleRankItem_Data>()->member;
  if (member->userId == UserBean::own()->getUserId()) return;
  if (viewer()->isOfficer()) return UIHelp::showFamilyPlayerInfo(member);
  UIHelp::showPlayerInfo(member->userId);
}

void FamilyHoleInteface::initList() {
  auto members = ownFamily().memberList;
  exchangeSort(members, [](auto& one, auto& other) { return one->ranksBefore(*other); });
  // The rows update themselves, and building them again could make a tap miss.
  if (showsExactly(*grid, members, &HoleRankItem_Data::member)) return;
  const auto entries = memberEntries<HoleRankItem_Data>(members);
  for (const auto& entry : entries) entry.as<HoleRankItem_Data>()->callObj = showCardOf;
  grid->clear(true);
  grid->setListData(entries, obj_item.get(), GRID_TYPE_READLOAD, true);
}

void FamilyHoleInteface::checkHandlerPersion() {
  const Ref<PomFamilyMember> me = viewer();
  const bool isDissolving = timeUntilDissolved() > 0;
  for (const auto& button : {but_Manager, butPermission, but_Mail, but_Revise})
    button->node->setActive(me->isOfficer());
  ButtonState::of(butPermission).readyIf(me->leads(), kOnlyTheLeader);
  but_Release->node->setActive(me->leads() && !isDissolving);
  but_CentleRelease->node->setActive(me->leads() && isDissolving);
  but_Accuse->node->setActive(!me->leads() && isDissolving);
  if (me->toImpeach)
    ButtonState::of(but_Accuse).taken(textOf(MemberText::impeached));
  else
    ButtonState::of(but_Accuse).ready();
  obj_ReviseName->setActive(false);
  obj_ReviseNotice->setActive(viewerMayEdit());
  sprite_NoticeDi->setHeight(me->isOfficer() ? 270 : 420);
  sprite_NoticeDi2->setHeight(me->isOfficer() ? 506 : 665);
}

void FamilyHoleInteface::uiUpdate() {
  const auto own = TavrFamilyData::getInstance();
  const PomFamily& family = *ownFamily().family;
  const auto hall = Fm_ChamberDef::getFm_ChamberDefBeanByLv(family.level);
  label_Name->setText(family.name);
  label_Lv->setText(UIUntils::levelText(family.level));
  label_Active->setText(std::to_string(family.day7ActiveNum));
  label_Fee->setText(filled("{0}/天", hall->DailyCost));
  label_Notice->setText(family.intro);
  label_FamilyCount->setText("家族成员" +
                             headCount(ownFamily().memberList.size(), ownFamily().building->residentLevel));
  label_FamilyAdminCount->setText(filled("副族长 {0}/{1}", own->getAdminCount(), hall->Assistant));
  showCountdown();
  imgNode->showOwn();
  tip_Mail->setCount(own->checkNewMail());
  showGroup();
}

void FamilyHoleInteface::showCountdown() {
  const int64_t left = timeUntilDissolved();
  label_FamilyState->node->setActive(left > 0);
  label_FamilyAdminCount->node->setActive(left <= 0);
  if (left <= 0) return;
  label_FamilyState->setText("家族解散倒计时：" + UIUntils::timeText(left));
}

void FamilyHoleInteface::showGroup() {
  const std::string& group = ownFamily().family->qqgroup;
  const bool leads = viewer()->leads();
  label_QQGroup->setText("家族群:" + (group.empty() ? "尚未设置" : group));
  label_QQClick->node->setActive(leads || !group.empty());
  label_QQClick->setText(leads ? "点击设置" : textOf(MemberText::apply));
  sprite_QQClick->setSprite(leads ? "family_hole_set" : "family_hole_join");
  sprite_QQClick->pixelPerfect();
}

// ---- buttons that open other dialogs

void FamilyHoleInteface::onEvent_Head(Node*) {
  if (viewerMayEdit()) UIHelp::showFamilyHoleRevise();
}
void FamilyHoleInteface::onEvent_Manager(Node*) {
  if (viewer()->isOfficer()) UIHelp::showFamilyHoleGroup();
}
void FamilyHoleInteface::onEvent_Permission(Node*) {
  if (viewer()->leads())
    UIHelp::showFamilyHolePermission();
  else
    UIHelp::showToast(kOnlyTheLeader);
}
void FamilyHoleInteface::onEvent_Mail(Node*) {
  if (viewer()->isOfficer()) UIHelp::showFamilyMail();
}
void FamilyHoleInteface::onEvent_Revise(Node*) {
  if (viewer()->isOfficer()) UIHelp::showFamilyHoleRevise();
}

// ---- typing

void FamilyHoleInteface::onEvent_ReviseName(Node*) {
  askForFamilyName([hall = Ptr<FamilyHoleInteface>(this)](const std::string& name) {
    hall->cafeName = name;
    askYesOrNo(filled("确定要花费{0}钻石将家族名称修改为-{1}吗？", PellixStatic::FAMILY_RevisePRICE, name),
               [hall] { FamilyNetSender::send_Family_ReviseName(ownFamily().family->id, hall->cafeName, {}); });
  });
}

void FamilyHoleInteface::onEvent_ReviseNotice(Node*) {
  askForIntro([](const std::string& intro) {
    if (const std::string fault = faultOfText(intro); !fault.empty()) return UIHelp::showToast(fault);
    reviseFamilyIntro(intro);
  });
}

// `group` is "number" or "number key".
static void joinGroup(const std::string& group) {
  if (group.empty()) return UIHelp::showToast("qq群号不正确，联系族长修改一下吧~");
  const auto pieces = split(group, " ");
  const char* end = pieces[0].data() + pieces[0].size();
  int number = 0;
  if (std::from_chars(pieces[0].data(), end, number).ptr != end || number < 1)
    return UIHelp::showToast("不正确的qq群号码");
  JniHandler::getInstance()->joinQQGroup(number, pieces.size() > 1 ? trimmed(pieces[1]) : "");
}

void FamilyHoleInteface::onEvent_QQGroup(Node*) {
  const std::string& group = ownFamily().family->qqgroup;
  if (!viewer()->leads()) return joinGroup(group);
  JniHandler::getInstance()->showInput("", group, FamilyRules::longestTyped, [](const std::string& typed) {
    FamilyNetSender::send_Family_setQQGroup(typed, {});
  });
}

// ---- leaving, dissolving, impeaching

// Asks twice. In the second question the buttons are swapped, so that a double tap doesn't make the player leave.
void FamilyHoleInteface::onEvent_Exit(Node*) {
  askYesOrNo("确定要退出该家族吗？", [] {
    const auto again = make<TipPoolDat>();
    again->TipType = TipPoolDat::TIP_TYPE_TIPNoTitle;
    again->text = "真的要退出该家族了吗？";
    again->confirmText = Lan::but_contle;
    again->centleText = Lan::but_confirm;
    again->dele = [](int button) {
      if (button != Tip::TIP_CANCEL) return;
      FamilyNetSender::send_Family_Exit([](int code) {
        const bool isThere = sceneName() == UIUntils::kVillageScene && !BaseLoading::loading;
        if (code == Callback::SUCCESS && isThere) UIUntils::enterFamilyLoading(true);
      });
    };
    UIHelp::showTip_NoTitle(again);
  });
}

static void rebuildHall(int) {
  if (FamilyHoleInteface* hall = FamilyHoleInteface::getInstance()) hall->checkHandlerPersion();
}

void FamilyHoleInteface::onEvent_Release(Node*) {
  if (!viewer()->leads()) return;
  askYesOrNo("确定要解散家族吗？", [] { FamilyNetSender::send_Family_ReleaseFamily(rebuildHall); });
}

void FamilyHoleInteface::onEvent_CentleRelease(Node*) {
  if (!viewer()->leads()) return;
  askYesOrNo("确定要取消解散家族吗？", [] { FamilyNetSender::send_Family_CantleRelease(rebuildHall); });
}

void FamilyHoleInteface::onEvent_Accuse(Node*) {
  if (ownFamily().family->disappearTime < 1 || viewer()->toImpeach) return;
  askYesOrNo("确定要弹劾族长吗？", [] {
    FamilyNetSender::send_Family_Impeachment([](int isReplaced) {
      if (isReplaced && instance) return instance->closeDialog(nullptr);
      rebuildHall(isReplaced);
    });
  });
}

}  // namespace game
