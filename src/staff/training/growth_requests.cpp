#include "staff/training/growth_requests.h"

#include "api/feedback.h"
#include "api/recruitment.h"
#include "api/restaurant.h"
#include "api/staff.h"
#include "api/staff_room.h"
#include "common/logger.h"
#include "defs/rows/costumes.h"
#include "model/girls/growth.h"
#include "model/girls/outfits.h"
#include "model/girls/staff_formulas.h"
#include "protocol/recruitment.h"
#include "protocol/staff_care.h"
#include "protocol/training.h"
#include "staff/training/reply_steps.h"
#include "staff/training/train_instance.h"
#include "text/lan.h"
#include "wire/flow.h"

namespace game::NetSender {

static const std::string kNoSuchGirl = "找不到店员", kTooFewItems = "没有足够的道具", kNoSuchRow = "找不到资源模板";

template <class Asked>
static Ref<Asked> requestAbout(const StaffBean& girl) {
  auto request = make<Asked>();
  request->staffUid = girl.getUid();
  return request;
}

// Takes over the girl's record from a reply, except for what she wears: clothes have requests of their own and may have
// changed since.
static void takeNewRecord(StaffBean& girl, Ref<UserStaff>& record) {
  wire::updateInPlace(girl.bean, record);
  for (const WearKind& kind : kWearKinds) girl.bean.get()->*kind.wornId = girl.*kind.worn ? (girl.*kind.worn)->id : -1;
}

static void removeSpentGirl(int64_t uid) {
  user->girls.removeStaff(uid);
  StaffFigures::remove(uid);
  StaffScreen::removeStaffFormList(uid);
  if (TrainInstance* screen = TrainInstance::getInstance()) screen->removeLeftRightStaff(uid);
}

static void spendMaterial(const PomItem& cost) {
  if (cost.type == Statics::TYPE_STAFF) return removeSpentGirl(cost.bean_id);
  user->subItem(cost.type, cost.id, cost.getSum());
}

// ---- level, quality, stars, awakening

void sendStaffUpgrade_Level(const Ref<StaffBean>& staffBean, int type, const List<Ref<PomItem>>& costItems,
                            callbackInt callInt) {
  const bool forFights = type == LEVEL_OF_FIGHTS;
  const int expBefore = forFights ? staffBean->getFightExp() : staffBean->getExp();
  const auto request = requestAbout<X10311Request>(*staffBean);
  request->costItems = costItems;
  ask(request, [=](X10311Response& reply) {
    if (!accepted(reply, {{reply.ERROR_STAFF_NOT_EXISTS, kNoSuchGirl}})) return;
    const Abilities before(*staffBean);
    takeNewRecord(*staffBean, reply.staff);
    staffBean->renewFightPower();
    user->subCurrendy(reply.currencyType, reply.price);
    for (const auto& cost : costItems) spendMaterial(*cost);
    if (auto* show = showResultOf(staffBean, before)) show->startLvUp(costItems, expBefore, type);
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast("提升成功");
  });
}

// ask() shows the busy sign, which blocks a second tap. That tap would request the next step, but remove the materials
// of this step for it.
void sendStaffUpgrade_Quality(const Ref<StaffBean>& staffBean, const RewardList& items, callbackInt callInt) {
  ask(requestAbout<X10312Request>(*staffBean), [=](X10312Response& reply) {
    if (!accepted(reply, {{reply.ERROR_STAFF_NOT_EXISTS, kNoSuchGirl},
                          {reply.ERROR_NO_ENOUGH_ITEMS, kTooFewItems},
                          {reply.ERROR_NO_TEMPLATE, kNoSuchRow},
                          {reply.ERROR_BEYOND_MAX_QUALITY, "超出可升品范围"}}))
      return;
    const Abilities before(*staffBean);
    Growth::setQuality(*staffBean->bean, reply.nowQuality);
    StaffFigures::showQuality(staffBean);
    user->subCurrendy(reply.currencyType, reply.price);
    takeMaterials(items);
    if (auto* show = showResultOf(staffBean, before)) show->startQuality(items.empty() ? nullptr : items.first());
    UIHelp::showToast("品质提升成功");
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendStaffUpgrade_Star(const Ref<StaffBean>& staffBean, const List<Ref<PomItem>>& costItems, callbackInt callInt) {
  const auto request = requestAbout<X10313Request>(*staffBean);
  request->nextStar = staffBean->getStar() + 1;
  request->costItems = costItems;
  ask(request, [=](X10313Response& reply) {
    if (!accepted(reply, {{reply.ERROR_STAFF_NOT_EXISTS, kNoSuchGirl},
                          {reply.ERROR_BEYOND_MAX_STAR, "超出可升星范围"},
                          {reply.ERROR_NO_TEMPLATE, kNoSuchRow},
                          {reply.ERROR_MUST_KEEP_A_STAFF, "同形象至少保留一个店员"},
                          {Response::ERROR_NO_ENOUGH_ITEMS, kTooFewItems}}))
      return;
    const Abilities before(*staffBean);
    for (const auto& hearts : reply.roomHearts)
      user->girls.getStaff(hearts->id)->addFavorabilityPoint(float(hearts->sum));
    takeNewRecord(*staffBean, reply.staff);
    Growth::setStar(*user->gameData, *staffBean->bean, reply.nowStar);
    user->subCurrendy(reply.currencyType, reply.price);
    for (const auto& cost : costItems) {
      if (cost->type == Statics::TYPE_STAFF) user->wardrobe.removeClothes(user->girls.getStaff(cost->bean_id));
      spendMaterial(*cost);
    }
    if (auto* show = showResultOf(staffBean, before)) show->startStar();
    UIHelp::showToast("星级提升成功");
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendStaffAwake(const Ref<StaffBean>& staffBean, const RewardList& useList, callbackObj callObject) {
  ask(requestAbout<X10314Request>(*staffBean), [=](X10314Response& reply) {
    if (!accepted(reply,
                  {{reply.ERROR_STAFF_NOT_EXISTS, kNoSuchGirl}, {reply.ERROR_STAFF_IS_WAKEUP, "该店员已经觉醒"}}))
      return;
    const Abilities before(*staffBean);
    staffBean->bean->wakeuped();
    staffBean->bean->skills.add(reply.skill);
    UIHelp::showToast("觉醒成功");
    takeMaterials(useList);
    user->subCurrendy(reply.currencyType, reply.price);
    StaffTrainAnimation* show = showResultOf(staffBean, before);
    if (show) show->startAwake(useList);
    if (show)
      show->setCallObject(callObject, staffBean);
    else
      callBack(callObject, staffBean);
  });
}

// ---- pieces

void sendChipSwitchStaff(int staffId, int needComposePiece, int num, callbackObj callObj) {
  const auto request = make<X10315Request>();
  request->staffId = staffId;
  request->num = num;
  ask(request, [=](X10315Response& reply) {
    if (!accepted(reply, {{reply.ERROR_STAFF_EXISTS, "店员已存在"}})) return;
    for (const auto& girl : user->girls.staffList) girl->setNewRolled(false);
    user->girls.addStaffs(reply.staffList, true);
    const auto shown = make<StaffBean>();
    shown->setUserStaff(reply.staff);
    UIHelp::showStaffRecruitStaffAnimation(shown, [](int) {}, false, nullptr);
    user->subItem(Statics::TYPE_STAFF_PIECE, staffId, needComposePiece * num);
    callBack(callObj, shown);
  });
}

// ---- free points

void sendAddStaffProperity(const Ref<StaffBean>& staffBean, int addCook, int addCharm, int addSpeed,
                           callbackInt callInt) {
  const auto request = requestAbout<X10322Request>(*staffBean);
  request->addCook = addCook;
  request->addCharm = addCharm;
  request->addSpeed = addSpeed;
  ask(request, [=](X10322Response& reply) {
    if (!accepted(reply, {{reply.ERROR_101, "自由属性点不足"}, {reply.ERROR_100, "找不到该店员"}}))
      return callBack(callInt, Callback::FAILED);
    Growth::placePoints(*staffBean->bean, addCook, addCharm, addSpeed);
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast("分配属性点成功");
  });
}

void sendResetStaffProperity(const Ref<StaffBean>& staffBean, callbackInt callInt) {
  ask(requestAbout<X10323Request>(*staffBean), [=](X10323Response& reply) {
    if (!accepted(reply, {{reply.ERROR_100, "找不到该店员"}})) return callBack(callInt, Callback::FAILED);
    Growth::takePointsBack(*staffBean->bean);
    user->subItem(PellixStatic::TYPE_RESET_FREEPOINT, PellixStatic::ID_RESET_FREEPOINT, 1);
    UIHelp::showToast("重置成功");
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- items that are given to a girl

// The request must contain everything that will stand in the girl's room. So her present furniture is sent, too, except
// for the piece that is replaced.
static void placeInRoom(const Ref<StaffBean>& girl, int id) {
  const auto item = make<StorageStaffRoomItem>(id, Statics::TYPE_STAFF_ROOM_ITEM, -1);
  item->sum = 1;
  item->ownerStaffId = girl->getId();
  user->wardrobe.addStaffRoomItem({item});

  const auto groupOf = [](const PomItem& piece) { return C_RoomDef::datas[piece.id]->Group; };
  auto furniture = rowsWith(user->wardrobe.getStorageStaffRoomItemList(), [&](auto& piece) {
    return piece.staffUid == girl->getUid() && groupOf(piece) != groupOf(*item);
  });
  furniture.add(item);
  sendChangeRoomItem(furniture, girl, {});
}

void sendUseStaffItem(const Ref<StaffBean>& staffbean, const Ref<StorageItem>& bean, callbackInt callInt) {
  const auto request = requestAbout<X11402Request>(*staffbean);
  request->cType = bean->type;
  request->cId = bean->id;
  ask(request, upToTenSeconds, [=](X11402Response& reply) {
    if (!accepted(reply, {{reply.ERROR_STAFF, kNoSuchGirl},
                          {reply.ERROR_ITEM, "找不到道具"},
                          {reply.ERROR_RARE_N, "不能对N卡店员使用"},
                          {reply.ERROR_HAS_ITEM, "此店员已经拥有该道具"}}))
      return;
    user->subItem(bean->type, bean->id, 1);
    if (bean->type == Statics::TYPE_STAFF_ROOM_ITEM)
      placeInRoom(staffbean, bean->id);
    else
      user->wardrobe.addDressToStorage(bean->type, bean->id, -1, staffbean->getId())->sum = 1;
    UIHelp::showToast(filled("成功将{0}送给{1}", RewardBean::getItemName(bean->type, bean->id), staffbean->getName()));
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- the earlier form of training

static void payInCoinsOrCrystals(int type, int price) {
  if (type == Statics::TYPE_CRYSTALS) user->subCrystals(price);
  if (type == Statics::TYPE_COINS) user->subCoins(price);
}

template <class Asked, class Reply>
static void askForNewRecord(const Ref<StaffBean>& girl, const List<Ref<StorageItem>>& items, int Reply::* currency,
                            const std::string& logLine, callbackObj callObj) {
  const auto request = requestAbout<Asked>(*girl);
  request->items = items;
  ask(request, [=](Reply& reply) {
    if (!accepted(reply)) return;
    payInCoinsOrCrystals(reply.*currency, reply.price);
    for (const auto& item : items) spendMaterial(*item);
    takeNewRecord(*girl, reply.staff);
    callBack(callObj, girl);
    Logger::Log(logLine);
  });
}

void sendDTAddStaffQuality(const Ref<StaffBean>& bean, const List<Ref<StorageItem>>& items, callbackObj callObj) {
  askForNewRecord<DTAddStaffQualityRequest>(bean, items, &DTAddStaffQualityResponse::currencyType,
                                            "提升品质。 ====", std::move(callObj));
}

void sendDTWakeupStaff(const Ref<StaffBean>& bean, const List<Ref<StorageItem>>& items, callbackObj callObj) {
  askForNewRecord<DTWakeupStaffRequest>(bean, items, &DTWakeupStaffResponse::priceType,
                                        "觉醒成功====", std::move(callObj));
}

void sendDTTrainStaff(const Ref<StaffBean>& bean, int trainType) {
  const auto request = requestAbout<DTTrainStaffRequest>(*bean);
  request->trainType = trainType;
  ask(request, [=](DTTrainStaffResponse& reply) {
    if (!accepted(reply)) return;
    payInCoinsOrCrystals(reply.currencyType, reply.price);
    takeNewRecord(*bean, reply.staff);
    Logger::Log("锻炼中。 ====");
  });
}

}  // namespace game::NetSender
