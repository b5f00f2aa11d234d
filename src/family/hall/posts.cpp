#include "family/hall/posts.h"

#include "defs/rows/family.h"
#include "family/family_requests.h"
#include "text/names/family.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kDeputy = PomFamilyMember::FAMILY_ROLE_ADMIN, kPlainMember = PomFamilyMember::FAMILY_ROLE_NORMAL;

using Members = List<Ref<PomFamilyMember>>;

// Writes posts and rights into the family's record. It looks members up by id, because the record may have been
// replaced since the dialog was opened or the request was sent.
static void writePosts(const Members& members) {
  for (const auto& told : members)
    if (const auto member = TavrFamilyData::getInstance()->getPomFamilyMember(told->userId)) {
      member->roleType = told->roleType;
      member->auth = told->auth;
    }
}

void changePosts(const std::vector<PostChange>& changes, callbackInt callInt) {
  if (changes.empty() || !TavrFamilyData::getInstance()->isFounder()) return;
  Members before, after;
  for (const PostChange& change : changes) {
    before.add(make<PomFamilyMember>(*change.member));
    after.add(make<PomFamilyMember>(*change.member));
    after.last()->roleType = change.roleType;
    after.last()->auth = change.auth;
  }
  writePosts(after);
  FamilyNetSender::send_Family_Revise(ownFamily().family->id, after, [=](int code) {
    writePosts(code == Callback::FAILED ? before : after);
    if (callInt) callInt(code);
  });
}

PostChange newPostFor(const Ref<PomFamilyMember>& member, int roleType) {
  return {member, roleType, make<PomFamilyMember>()->auth};
}

bool mayNameDeputyOrExplain(int deputies) {
  const bool hasRoom = deputies < Fm_ChamberDef::getFm_ChamberDefBeanByLv(ownFamily().family->level)->Assistant;
  if (!hasRoom) UIHelp::showToast("已经达到副族长数量上限");
  return hasRoom;
}

void showPromoteOrDemote(PellixButton* button, bool promotes) {
  button->setColor(promotes ? BUTTON_COLOR::YELLOR : BUTTON_COLOR::RED);
  button->setText(textOf(promotes ? MemberText::promote : MemberText::demote));
}

template <class Row>
static std::vector<Row*> builtRows(const GridAdapter& grid) {
  std::vector<Row*> rows;
  for (const Ptr<GridItem>& row : grid.getTransList())
    if (row) rows.push_back(dynamic_cast<Row*>(row.get()));
  return rows;
}

// ---- a member's row

void FamilyHoleGroupItem::initWidget() {
  but_Take = PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, textOf(MemberText::promote),
                                     207, 0, [this](Node* button) { onEvent_Take(button); });
  but_KickOut = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::RED, textOf(MemberText::expel), 380,
                                        0, [this](Node* button) { onEvent_KickOut(button); });
  // Smaller, so that they don't overlap.
  for (const auto& button : {but_Take, but_KickOut}) button->node->setScale(0.8f);
}

void FamilyHoleGroupItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<FamilyHoleGroupItem_Data>();
  const PomFamilyMember& member = *temp->member;
  initRoleType = curRoleType = member.roleType;
  if (TavrFamilyData::getInstance()->isAdmin()) ButtonState::of(but_Take).flat(kOnlyTheLeader);
  PlayerHead::in(*imgNode).show(member.userId, member.lastModifyAvatarTime, Avatar::SIZE_SMALL, member.userAvatarFrame);
  setInfo();
}

void FamilyHoleGroupItem::setInfo() {
  const PomFamilyMember& member = *temp->member;
  label_Lv->setText(UIUntils::levelText(member.level));
  label_Name->setText(member.nickname);
  Label_Active->setText(std::to_string(member.activeNum));
  showPost(label_Position.get(), member.roleType);
}

void FamilyHoleGroupItem::uiUpdate() {
  if (TavrFamilyData::getInstance()->isFounder()) showPromoteOrDemote(but_Take.get(), curRoleType == kPlainMember);
}

void FamilyHoleGroupItem::onEvent_Take(Node*) {
  if (!TavrFamilyData::getInstance()->isFounder()) return UIHelp::showToast(kOnlyTheLeader);
  if (curRoleType == kDeputy)
    curRoleType = kPlainMember;
  else if (mayNameDeputyOrExplain(FamilyHoleGroupInteface::instance->getAdminCount()))
    curRoleType = kDeputy;
  showPost(label_Position.get(), curRoleType);
}

void FamilyHoleGroupItem::onEvent_KickOut(Node*) {
  const int userId = temp->member->userId;
  const auto stored = TavrFamilyData::getInstance()->getPomFamilyMember(userId);
  if (stored && stored->roleType != kPlainMember) return UIHelp::showToast("没有权限踢族长及副族长");
  askYesOrNo("确定要将" + temp->member->nickname + "踢出家族吗？", [userId, row = Ptr<FamilyHoleGroupItem>(this)] {
    FamilyNetSender::send_Family_Kickout(ownFamily().family->id, userId, [row](int code) {
      const auto dialog = FamilyHoleGroupInteface::getInstnce();
      if (code == Callback::SUCCESS && row && dialog) dialog->kickOutMember(row.get());
    });
  });
}

// ---- the dialog with the members

FamilyHoleGroupInteface* UIHelp::showFamilyHoleGroup() {
  return open<FamilyHoleGroupInteface>("TavrFamily/FamilyHoleGroup");
}

void FamilyHoleGroupInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(498, 338);
}

void FamilyHoleGroupInteface::init() {
  const int me = UserBean::own()->getUserId();
  auto entries = memberEntries<FamilyHoleGroupItem_Data>(
      rowsWith(ownFamily().memberList, [=](auto& member) { return member.userId != me; }));
  removeFirstWith(entries, [](auto& entry) { return static_cast<FamilyHoleGroupItem_Data&>(entry).member->leads(); });
  refill(*grid, entries, obj_Item);
}

int FamilyHoleGroupInteface::getAdminCount() const {
  return int(std::ranges::count(builtRows<FamilyHoleGroupItem>(*grid), kDeputy, &FamilyHoleGroupItem::curRoleType));
}

void FamilyHoleGroupInteface::saveChanges() {
  std::vector<PostChange> changes;
  for (auto* row : builtRows<FamilyHoleGroupItem>(*grid)) {
    if (row->isRoleTypeRevise()) changes.push_back(newPostFor(row->temp->member, row->curRoleType));
    row->initRoleType = row->curRoleType;  // sent only once, even if the dialog stays open
  }
  changePosts(changes);
}

// ---- one right

void FamilyPermissionState::showOnly(const Ptr<Node>& mark) {
  for (const Ptr<Node>& one : {obj_Had, obj_NoHad, obj_None}) one->setActive(one == mark);
}

void FamilyPermissionState::setState(char mark, bool mustBeNone, bool mustBeHad) {
  stateChar = mark;
  isMustNone = mustBeNone;
  isMustHad = mustBeHad;
  if (isMustHad || isMustNone) return showOnly(isMustHad ? obj_Had : obj_None);
  if (mark == '0' || mark == '1') initState = state = mark - '0';
  changeState(mark);
}

void FamilyPermissionState::changeState(char mark) {
  if (mark == '0' || mark == '1') showOnly(mark == '1' ? obj_Had : obj_NoHad);
}

void FamilyPermissionState::onEvent_ClickItem(Node*) {
  if (isMustNone || isMustHad) return;
  state = 1 - state;
  changeState(char('0' + state));
}

// ---- an officer's row

void FamilyHolePermissionItem::initWidget() {
  state = {};
  for (int right = 0; right <= PomFamilyMember::FAMILY_AUTH_TASK; ++right)
    state.add(node->child<FamilyPermissionState>("Grid/State" + std::to_string(right)));
}

void FamilyHolePermissionItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<FamilyHolePermissionItem_Data>();
  const PomFamilyMember& member = *temp->member;
  label_Lv->setText(UIUntils::levelText(member.level));
  label_Name->setText(member.nickname);
  showPost(label_Position.get(), member.roleType);
  PlayerHead::in(*imgNode).show(member.userId, member.lastModifyAvatarTime, Avatar::SIZE_SMALL, member.userAvatarFrame);
  setInfo(member.auth);
}

void FamilyHolePermissionItem::setInfo(const std::string& auth) {
  const bool leads = temp->member->leads();
  for (size_t right = 0; right < size_t(state.size()); ++right) {
    const char own = right < auth.size() ? auth[right] : '0';
    state[long(right)]->setState(leads ? '1' : own, false, leads);
  }
}

bool FamilyHolePermissionItem::isRevisePermission() const {
  for (const auto& right : state)
    if (right->isReviseState()) return true;
  return false;
}

std::string FamilyHolePermissionItem::getReviseState() const {
  std::string rights;
  for (const auto& right : state) rights += right->getState();
  return std::string(temp->member->auth).replace(0, rights.size(), rights);
}

// ---- the dialog with the officers

FamilyHolePermissionInteface* UIHelp::showFamilyHolePermission() {
  return open<FamilyHolePermissionInteface>("TavrFamily/FamilyHolePermission");
}

void FamilyHolePermissionInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(535, 338);
  init();
}

void FamilyHolePermissionInteface::init() {
  List<Ref<PomFamilyMember>> officers;
  for (const auto& member : ownFamily().memberList)
    if (member->roleType != kPlainMember) officers.insert(member->leads() ? 0 : officers.size(), member);
  grid->clear();
  grid->setListData(memberEntries<FamilyHolePermissionItem_Data>(officers), obj_Item.get(), GRID_TYPE_READLOAD, true);
}

void FamilyHolePermissionInteface::saveChanges() {
  std::vector<PostChange> changes;
  for (auto* row : builtRows<FamilyHolePermissionItem>(*grid))
    if (row->isRevisePermission()) {
      changes.push_back({row->temp->member, row->temp->member->roleType, row->getReviseState()});
      row->setInfo(changes.back().auth);
    }
  changePosts(changes);
}

}  // namespace game
