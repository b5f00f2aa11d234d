// Changing a girl's job or form, and removing her from the map.
#include <set>

#include "api/main_screen.h"
#include "api/staff.h"
#include "api/staff_work.h"
#include "defs/booking_time.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "model/beans/tasks/jobs.h"
#include "model/beans/tasks/takeout.h"
#include "model/rules/stove_rules.h"
#include "player/dish_bean.h"
#include "player/user_bean.h"
#include "protocol/kitchen.h"
#include "requests/at_logout.h"
#include "requests/client_helper.h"
#include "restaurant/actors/che.h"
#include "restaurant/actors/mao.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/free_cells.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"
#include "text/lan.h"
#include "text/names/staff.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/user_info.h"

namespace game {

// ---- whether there is room for one more girl

bool Posts::isFull(Place place) {
  using S = UserStaff;
  const UserBean& player = *UserBean::own();
  if (place == staffRoom) return player.girls.getStaffSum({S::TYPE_STAFFROOM}) >= player.gameData->getMaxRestStaffSum();
  if (place == kitchen) return player.girls.getStaffSum({S::TYPE_COOK}) >= MapLayer::getchufangtempnum();
  return player.girls.getStaffSum({S::TYPE_WAITER, S::TYPE_PROMOTER, S::TYPE_COOK}) >=
         player.gameData->getMaxWorkStaffSum();
}

bool Posts::refuseIfFull(Place place) {
  static constexpr const char* reasons[] = {"工作中的店员数已达到上限，请扩张餐厅。",
                                            "工作台已满，无法设置更多的甜品师，请布置更多工作台。",
                                            "休息室的人太多啦，需要移出部分店员才行哦！"};
  if (!isFull(place)) return false;
  UIHelp::showToast(reasons[place]);
  return true;
}

bool Posts::hasRoomFor(int workType) {
  if (workType == UserStaff::TYPE_STAFFROOM) return !isFull(staffRoom);
  if (workType == UserStaff::TYPE_COOK && isFull(kitchen)) return false;
  return !UserStaff::isInShopWork(workType) || !isFull(restaurant);
}

// ---- what is lost when a cook leaves her stove

static std::set<int64_t> cooksWithAgreedLoss;  // the uids of cooks whose work the player has agreed to lose
static const AtLogout forgetAgreedLosses([] { cooksWithAgreedLoss.clear(); });

void Posts::noteLossAgreed(int64_t uid) { cooksWithAgreedLoss.insert(uid); }

// Includes what the cook has just been told to make. Until the reply arrives no record contains it, but the server may
// already have charged for it.
static StoveJob workToLose(const StaffBean& girl) {
  const auto isOfGirl = [&](auto& order) { return order.sequence->staffUid == girl.getUid(); };
  const ClientHelper& link = *ClientHelper::getInstance();
  if (anyWith(link.pending<CookingRequest>(), isOfGirl)) return StoveJob::batch;
  if (anyWith(link.pending<DishUpgradeRequest>(), isOfGirl)) return StoveJob::research;
  return runningJobOf(*UserBean::own()->gameData, girl.getUid(), ServerTime::now());
}

bool Posts::hasWorkToLose(const StaffBean& girl) { return workToLose(girl) != StoveJob::nothing; }

static std::string questionBefore(const StaffBean& girl) {
  const StoveJob lost = workToLose(girl);
  if (lost == StoveJob::nothing) return "";
  return textOf(lost == StoveJob::batch ? StaffText::throwsAwayBatch : StaffText::cancelsResearch);
}

void Posts::ifAllMayLeave(const StaffList& girls, const std::function<void()>& then, const std::string& usual) {
  std::string question;
  for (const Ref<StaffBean>& girl : girls)
    if (question.empty()) question = questionBefore(*girl);
  if (question.empty()) question = usual;
  if (question.empty()) return then();
  const auto agreed = [=] {
    for (const Ref<StaffBean>& girl : girls) noteLossAgreed(girl->getUid());
    then();
  };
  UIHelp::showTip(question, Lan::but_yes, Lan::but_no, ifConfirmed(agreed));
}

void Posts::ifStaffMayLeave(const Ref<StaffBean>& girl, const std::function<void()>& then, const std::string& usual) {
  ifAllMayLeave({girl}, then, usual);
}

void Posts::clearStoveOf(int64_t uid) {
  UserBean& player = *UserBean::own();
  const bool isAgreed = cooksWithAgreedLoss.erase(uid) > 0;
  const int64_t leftAt = ServerTime::bookingTimeOrNow();  // since then the job may have ended here
  const StoveJob lost = runningJobOf(*player.gameData, uid, leftAt);
  if (lost == StoveJob::nothing) return;
  if (!isAgreed) Log::write(Log::warning, "what girl " + std::to_string(uid) + " had on the fire is lost unasked");
  if (lost == StoveJob::research)
    player.kitchen.getDish(player.gameData->getDishUpgradeSequencebyStaff(uid)->dishId)->stopResearch();
  removeUnfinishedJob(*player.gameData, uid, leftAt);
}

void Posts::unlinkFromStove(People& cook) {
  const Ptr<JiaJu> stove = std::exchange(cook.chushidechufang, nullptr);
  if (stove && stove->chufangdechushi == &cook) stove->chufangdechushi = nullptr;
}

// ---- changing jobs

int Posts::slotOf(int workType) {
  const auto& types = MapLayer::worktypetrans;
  return int(std::find(types.begin(), types.end() - 1, workType) - types.begin());
}

int MapLayer::getworktypetransindex(int workType) const { return Posts::slotOf(workType); }

void MapLayer::zhuanhangone(const Ref<StaffBean>& staff, int slot, bool isAuto) {
  zhuanhangone(staff, slot, isAuto, {});
}

void MapLayer::zhuanhangone(const Ref<StaffBean>& staff, int slot, bool isAuto, callbackInt done) {
  Posts::changeJobIfFree(staff, worktypetrans.at(size_t(slot)), isAuto, std::move(done));
}

void MapLayer::zhuanhangonezhen(const Ref<StaffBean>& staff, int slot, bool isAuto, callbackInt done) {
  Posts::changeJob(staff, worktypetrans.at(size_t(slot)), isAuto, std::move(done));
}

// Compares with the job that the player chose last, which is shown before the server has replied. Changes that a girl
// makes by herself (`isAuto`) don't override it.
void Posts::changeJobIfFree(const Ref<StaffBean>& girl, int job, bool isAuto, callbackInt done) {
  if (!girl) return;
  const int chosen = girl->getWorkTypeOnShow();
  if (chosen == job || (isAuto && chosen != girl->getWorkType())) return;
  const bool beginsWork = UserStaff::isInShopWork(job) && !UserStaff::isInShopWork(chosen);
  if (job == UserStaff::TYPE_STAFFROOM && refuseIfFull(staffRoom)) return;
  if (job == UserStaff::TYPE_COOK && refuseIfFull(kitchen)) return;
  if (beginsWork && refuseIfFull(restaurant)) return;
  changeJob(girl, job, isAuto, std::move(done));
}

// Whether the girl already walks to her new post by herself, over the stairs. False if she has been given another job
// meanwhile, and for cooks, who need a stove.
static bool isWalkingToPost(const People& girl, int job) {
  const bool isUpstairs = girl.upflag || girl.autoflag;
  return girl.nextbigkind == -1 && job != UserStaff::TYPE_COOK && isUpstairs == (job == UserStaff::TYPE_STAFFROOM);
}

void Posts::changeJob(const Ref<StaffBean>& girl, int job, bool isAuto, callbackInt done) {
  NetSender::sendChangeStaffWorkTypeOne(girl->getUid(), job, -1, false, isAuto, [=](int code) {
    if (code != Callback::SUCCESS) return;
    MapLayer* map = MapLayer::own();
    People* figure = map && isAuto ? map->getFuWuYuan(girl) : nullptr;
    if (figure && isWalkingToPost(*figure, job))
      figure->gaihang(job);
    else if (map && (figure || !isAuto))
      map->zhuanhang(girl, job);
    StaffScreen::refreshShowStaff();
    if (done) done(Callback::SUCCESS);
  });
}

void Posts::returnHome(const Ref<StaffBean>& girl, callbackInt done) {
  const int last = girl->getLastWorkType();
  const bool isFree = std::ranges::count(MapLayer::worktypetrans, last) > 0 && hasRoomFor(last);
  const int job = isFree ? last : int(UserStaff::TYPE_REST);
  if (girl->getWorkType() != job) changeJob(girl, job, false, std::move(done));
}

Ref<StaffBean> Posts::applyServerPost(const Ref<UserStaff>& record) {
  const Ref<StaffBean> girl = record ? UserBean::own()->girls.replaceUserStaff(record) : nullptr;
  if (MapLayer* map = MapLayer::own(); map && girl) map->zhuanhang(girl, girl->getWorkType());
  return girl;
}

JiaJu* Posts::stoveOf(const MapLayer& map, const StaffBean& girl) {
  const bool cooks = girl.getWorkType() == UserStaff::TYPE_COOK;
  JiaJu* piece = cooks ? map.getJiaJu(girl.getUserStaff()->furnitureUid) : nullptr;
  return piece && piece->bigkind == JiaJu::JJK_CHUFANG ? piece : nullptr;
}

void Posts::askForStove(const Ref<StaffBean>& cook) {
  const UserStaff& record = *cook->getUserStaff();
  if (!record.isCooker() || record.form == UserStaff::FORM_CAT) return;
  const int64_t stove = freeStoveFor(*UserBean::own()->gameData, record.uid, record.furnitureUid);
  if (stove == record.furnitureUid && stove != -1) return;
  changeJob(cook, stove == -1 ? UserStaff::TYPE_WAITER : UserStaff::TYPE_COOK, false, {});
}

static People* addGirlOutOfSight(MapLayer& map, const Ref<StaffBean>& staff) {
  return map.addpeople(People::PPK_, 0, 0, CellData::ppbornx, CellData::ppborny, Role::minusY, staff);
}

static People* turnBackForWork(MapLayer& map, const Ref<StaffBean>& staff) {
  const Mao* cat = map.getMao(staff->getUid());
  if (!cat) return addGirlOutOfSight(map, staff);
  People* figure = map.addpeople(staff->getWorkType(), 0, 0, cat->cellx, cat->celly, Role::minusY, staff);
  figure->upflag = cat->upflag;
  map.delmmformmap(staff);
  return figure;
}

// A rest, and any work away from the restaurant, takes the girl off the map. While the player visits a friend, there is
// nothing to show.
void MapLayer::zhuanhang(const Ref<StaffBean>& staff, int workType) {
  if (!isOwnRestaurant() || lifting.isInHand(*staff)) return;
  if (worktypetrans[size_t(getworktypetransindex(workType))] == UserStaff::TYPE_REST) {
    delppformmap(staff);
    return delmmformmap(staff);
  }
  People* figure = getFuWuYuan(staff);
  if (figure) {
    clearEventByPP(figure, false);
  } else if (staff->getUserStaff()->form != UserStaff::FORM_PERSON) {
    askForForm(staff, UserStaff::FORM_PERSON, [=] { MainScreen::showGirlAfterReply(staff); });
    figure = turnBackForWork(*this, staff);  // without waiting for the server's reply about her form
  } else {
    if (Mao* cat = getMao(staff->getUid())) cat->shanto(0, 0, false);
    figure = addGirlOutOfSight(*this, staff);
  }
  Posts::unlinkFromStove(*figure);
  figure->nextbigkind = workType;
  addEvent(CTEvent::EID_ZHUANHANG, figure);
  nowchufangnochushi = nullptr;
  figure->setSelect(false);
}

void MapLayer::yidong(const Ref<StaffBean>& staff) {
  yidongflag = true;
  selectmm = getMao(staff->getUid());
  if (!selectmm) selectpp = getFuWuYuan(staff->getUid());
}

// ---- changing forms

// Asks the server for a new form. `then` is only called if this request has changed it: the girl's new job may have
// done so before.
void MapLayer::askForForm(const Ref<StaffBean>& staff, int form, const std::function<void()>& then) {
  NetSender::sendStaffForm(staff->getUid(), form, [=](int code) {
    Log::write(Log::normal, code == Callback::SUCCESS ? "成功2" : "faild2");
    UserStaff& girl = *staff->getUserStaff();
    const bool hasChanged = code == Callback::SUCCESS && girl.form != form;
    if (hasChanged) girl.form = form;
    if (hasChanged && form == UserStaff::FORM_CAT) Posts::clearStoveOf(staff->getUid());
    if (MapLayer* map = own()) map->followRecord(staff);  // the restaurant may have been built anew meanwhile
    if (hasChanged) then();
  });
}

void MapLayer::bian(const Ref<StaffBean>& staff) {
  constexpr int mostCats = 50;
  const int wanted = 1 - staff->getUserStaff()->form;
  if (wanted == UserStaff::FORM_CAT && maolist.size() >= mostCats) return UIHelp::showToast("猫太多了");
  Posts::ifStaffMayLeave(staff, [=] { askForForm(staff, wanted, [=] { MainScreen::closeRowOf(staff); }); });
}

// Turns a cat into a girl. The cat may have strayed from the girl's post, in which case she is sent back there.
static void becomeGirl(MapLayer& map, const Mao& cat) {
  const Ref<StaffBean> staff = cat.ppbean;
  const int job = staff->getWorkType();
  People* girl = map.addpeople(job, 0, 0, cat.cellx, cat.celly, Role::minusY, staff);
  girl->gaihang(job);
  girl->upflag = cat.upflag;
  girl->shanto2(cat.cellx, cat.celly);
  map.delmmformmap(staff);
  if (job != UserStaff::TYPE_WAITER || girl->getneiwai() != inRestaurant) map.zhuanhang(staff, job);
}

void MapLayer::becomeCat(People& girl) {
  clearEventByPP(&girl, true);  // this also puts her where she was going
  girl.land();
  const Vec2 cell = PMap::haveX(girl, girl.cellx, girl.celly) ? getkongdibypp(girl) : cellOfActor(girl);
  const Ref<StaffBean> staff = girl.ppbean;
  delppformmap(staff);
  addmao(toInt(cell.x), toInt(cell.y), staff, -1);
}

// Whether the girl's figure has the job and the stove of her record. A girl who was a cat for a while may have lost her
// stove to another cook.
static bool isAtPost(const MapLayer& map, const People& girl) {
  const int job = girl.nextbigkind == -1 ? girl.bigkind : girl.nextbigkind;  // she may be on her way
  return job == girl.ppbean->getWorkType() && girl.chushidechufang.get() == Posts::stoveOf(map, *girl.ppbean);
}

// Changes the girl's figure until it agrees with her record.
void MapLayer::followRecord(const Ref<StaffBean>& staff) {
  if (lifting.isInHand(*staff)) return;
  const int job = staff->getWorkType();
  const bool isCat = staff->getUserStaff()->form == UserStaff::FORM_CAT;
  People* girl = getFuWuYuan(staff->getUid());
  const Mao* cat = getMao(staff->getUid());
  if (girl) {
    if (isCat) return becomeCat(*girl);
    if (!isAtPost(*this, *girl)) zhuanhang(staff, job);
  } else if (!isCat) {
    cat ? becomeGirl(*this, *cat) : zhuanhang(staff, job);
  } else if (!cat || cat->upflag != (job == UserStaff::TYPE_STAFFROOM)) {
    delmmformmap(staff);
    if (UserStaff::isOnMap(job)) addmao(-1, -1, staff, -1);
  }
}

Vec2 MapLayer::getkongdibypp(const People& figure) const {
  const auto free =
      nearestCellThat(figure.cellx, figure.celly, [&](int x, int y) { return isFreeToStand(x, y, figure.upflag); });
  return free ? Vec2{float(free->x), float(free->y)} : cellOfActor(figure);
}

void MapLayer::changerolenamecolor(const Ref<StaffBean>& staff) {
  for (const Ptr<People>& figure : pplist)
    if (figure->ppbean && figure->ppbean->getUid() == staff->getUid()) figure->setbean(figure->ppbean);
}

// ---- leaving the map

template <class T>
static void takeOffMap(MapLayer& map, List<Ptr<T>>& actors, T* actor) {
  if (!actor) return;
  actors.remove(actor);
  map.rolelist.remove(actor);
  actor->destroyself();
}

static void removeGirl(MapLayer& map, People* figure) {
  if (!figure) return;
  map.clearEventByPP(figure, true);
  Posts::unlinkFromStove(*figure);
  takeOffMap(map, map.pplist, figure);
}

void MapLayer::delppformmap(const Ref<StaffBean>& staff) { removeGirl(*this, getFuWuYuan(staff)); }
void MapLayer::delppformmapbyuid(int64_t uid) { removeGirl(*this, getFuWuYuanByUid(uid)); }

void MapLayer::delmmformmap(const Ref<StaffBean>& staff) {
  takeOffMap(*this, maolist, firstActor(maolist, [&](const Mao& cat) { return cat.ppbean == staff; }));
}

void MapLayer::removePPByUid(int64_t uid) {
  removeGirl(*this, getFuWuYuanByUid(uid));
  takeOffMap(*this, maolist, getMao(uid));
}

void Posts::leaveHome(int64_t uid) {
  clearStoveOf(uid);
  if (MapLayer* map = MapLayer::own()) map->removePPByUid(uid);
  if (const Ref<StaffBean> girl = UserBean::own()->girls.getStaff(uid)) girl->getUserStaff()->setFurnitureUid(-1);
}

void MapLayer::paisong(const Ref<PomTakeoutOrderBean>& order, int vehicleKind) {
  Ref<StaffBean> driver = UserBean::own()->girls.getStaff(order->getStaff()->uid);
  if (!driver) {
    driver = make<StaffBean>();
    driver->setUserStaff(order->getStaff());
  }
  Posts::leaveHome(driver->getUid());
  Che* car = newPrefab<Che>("vche");
  car->create(0, this, waimaipanel.get());
  car->iinit(0, 0, 0);
  car->gogogo(driver, vehicleKind);
  rolelist.add(car);
  chelist.add(car);
  if (UIUntils::cam_Switch) camera.nowche = car;
}

}  // namespace game
