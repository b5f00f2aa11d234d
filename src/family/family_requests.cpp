#include "family/family_requests.h"

#include "api/chat.h"
#include "api/feedback.h"
#include "api/story.h"
#include "common/file_limit.h"
#include "defs/booking_time.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/family.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/scene/scene.h"
#include "family/emblems.h"
#include "family/hall/hall.h"
#include "model/beans/messages/chat.h"
#include "model/beans/people/user.h"
#include "player/family_data.h"
#include "protocol/family.h"
#include "requests/net_sender.h"
#include "requests/pushes.h"
#include "text/lan.h"
#include "ui/core/scene_switches.h"

namespace game::FamilyNetSender {

using NetSender::accepted;
using NetSender::ask;
using NetSender::user;

static const std::string kNoSuchFamily = "家族不存在", kNameTaken = "家族名称已存在";
static const std::string kLevelTooLow = "等级太低", kChanged = "修改成功";

bool succeeded(const Response& reply, const callbackInt& callInt, const std::map<int, std::string>& toasts) {
  if (reply.code != Response::SUCCESS) callBack(callInt, Callback::FAILED);
  return accepted(reply, toasts);
}

void noteLostRight(const Response& reply, int code, int authType) {
  const auto me = TavrFamilyData::getInstance()->getMineMemberInfo();
  if (reply.code == code && me) me->setPermission(authType, false);
}

static void reportChange(const std::string& toast, const callbackInt& callInt) {
  UIHelp::showToast(toast);
  callBack(callInt, Callback::SUCCESS);
}

// Whether name, introduction or emblem was changed. All three need the same right and have the same errors.
static bool profileChanged(const Response& reply, const callbackInt& callInt = {}) {
  noteLostRight(reply, X12116Response::ERROR_100, PomFamilyMember::FAMILY_AUTH_INTRO);
  return succeeded(reply, callInt, {{X12116Response::ERROR_100, kNoRight}, {X12101Response::ERROR_100, kNameTaken}});
}

// ---- finding a family

void send_Family_Search(const std::string& searchStr, bool clearPage, callbackFamilies callObj) {
  static int searches = 0;
  if (clearPage) {
    pageNum = 0;
    ++searches;
  }
  const auto request = make<X12102Request>();
  request->searchStr = searchStr;
  request->pageNum = pageNum;
  ask(request, clearPage ? whileBooked : inBackground, [=, search = searches](X12102Response& reply) {
    // A page of an earlier search would shift the pages of this one.
    if (search != searches || !accepted(reply)) return;
    callBack(callObj, reply.familyList);
    if (!reply.familyList.empty()) ++pageNum;
  });
}

void send_Family_getDetails(int familyId, callbackObj callObj) {
  const auto request = make<X12103Request>();
  request->familyId = familyId;
  ask(request, [=](X12103Response& reply) {
    if (accepted(reply, {{X12103Response::ERROR_100, kNoSuchFamily}})) callBack(callObj, Ref<Record>(&reply));
  });
}

// Updates the open screens, because other members may have changed something, too.
static void redrawWhatIsOpen() {
  FamilyScene::resetBuildPlayer0();
  FamilyScene::refreshBuildDialog();
  FamilyScene::refreshKitchen();
  FamilyScene::refreshShop();
  FamilyScene::refreshStore();
  if (user->getFamilyId() <= 0) return;
  FamilyHoleInteface::refreshMembers();
}

void send_Family_MyDetails(callbackInt callInt) {
  // In the restaurant the player is waiting to enter the village, so the request gets a busy sign.
  const bool isAtHome = sceneName() == UIUntils::kRestaurantScene;
  if (Story::isFamilyLessonDue() && !isAtHome) return callBack(callInt, user->getFamilyId());
  ask(make<X12108Request>(), isAtHome ? whileBooked : inBackground, [=](X12108Response& reply) {
    if (reply.code != Response::SUCCESS) callBack(callInt, -1);
    if (!accepted(reply)) return;
    if (reply.familyId <= 0) NetSender::leaveFamily();  // e.g. the family has just been dissolved
    TavrFamilyData::getInstance()->setPomFamilyData(reply.familyData);
    Log::write(Log::normal, "familyId====" + std::to_string(reply.familyId));
    callBack(callInt, reply.familyId);
    redrawWhatIsOpen();
  });
}

// ---- emblems

static void keepEmblem(const std::string& familyIcon, const Array<byte>& bytes) {
  constexpr size_t mostKept = 500;
  const auto path = FamilyAvatarManager::fileOf(familyIcon);
  if (!path) return;
  Files::makeFolders(FamilyAvatarManager::FamilyAvatarRoot());
  Files::write(*path, std::string(bytes.raw().begin(), bytes.raw().end()));
  keepNewest(FamilyAvatarManager::FamilyAvatarRoot(), mostKept);
}

void send_Family_getAvatar(const std::string& familyIcon, callbackBytes callObj) {
  if (!FamilyAvatarManager::fileOf(familyIcon)) return Log::write(Log::normal, "没有头像 familyIcon=" + familyIcon);
  const auto request = make<X12105Request>();
  request->familyIcon = familyIcon;
  ask(request, [=](X12105Response& reply) {
    if (!accepted(reply, {{X12105Response::ERROR_100, "头像不存在"}})) return;
    keepEmblem(familyIcon, reply.familyIconImg);
    callBack(callObj, reply.familyIconImg);
  });
}

void send_Family_updateAvatar(const Array<byte>& familyIconImg, callbackObj callObj) {
  const auto family = TavrFamilyData::getInstance();
  const auto request = make<X12104Request>();
  request->familyId = family->getFamilyId();
  request->familyIconImg = familyIconImg;
  ask(request, whileUploading, [=](X12104Response& reply) {
    if (!profileChanged(reply)) return;
    keepEmblem(reply.familyIcon, familyIconImg);
    ownFamily().family->familyIcon = reply.familyIcon;
    family->setAvatarData(familyIconImg);
    callBack(callObj, family->familyAvatar);
  });
}

// ---- founding, joining and leaving

static void dropFamilyChat() {
  Chat::delChannel(ChatRecordBean::CHANNEL_FAMILY, -1);
  Chat::clearFamilyMsg();
}

void send_Family_Create(const std::string& name, const std::string& intro, callbackInt callInt) {
  const auto request = make<X12101Request>();
  request->name = name;
  request->intro = intro;
  ask(request, [=](X12101Response& reply) {
    if (!succeeded(reply, callInt, {{reply.ERROR_100, kNameTaken}, {reply.ERROR_101, kLevelTooLow}})) return;
    user->subCurrency(reply.costPrice);
    NetSender::addReward(make<RewardBean>(Statics::TYPE_FAMILY_MEDAL, 0, reply.addBadge));
    TavrFamilyData::getInstance()->setPomFamilyData(reply.familyData);
    Story::getteachstatefm();
    dropFamilyChat();
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Family_RequestInto(int familyCode, callbackInt callInt) {
  if (user->getRestaurantLevel() < PellixStatic::FAMILY_JOIN_UNLOCK)
    return UIHelp::showToast(filled("餐厅等级达到{0}级才可以申请加入家族哦~", PellixStatic::FAMILY_JOIN_UNLOCK));
  if (ServerTime::now() - user->getUserData()->quit_family_time < FamilyRules::waitAfterLeaving)
    return UIHelp::showToast("退出家族后，一天内不能申请加入家族");
  const auto request = make<X12106Request>();
  request->familyId = familyCode;
  ask(request, [=](X12106Response& reply) {
    const bool applied = accepted(reply, {{reply.ERROR_100, kNoSuchFamily},
                                          {reply.ERROR_101, "家族已满员"},
                                          {reply.ERROR_102, "不能重复申请"},
                                          {reply.ERROR_103, "刚刚退出家族不能加入家族"},
                                          {reply.ERROR_104, kLevelTooLow}});
    if (reply.code == reply.ERROR_102) callBack(callInt, Callback::SUCCESS);
    if (!applied) return;
    user->getUserData()->join_family_time = ServerTime::bookingTimeOrNow();
    user->gameData->familyBlock->lastFamilyContestId = -1;
    reportChange("申请成功，族长或副族长通过后才能加入成功", callInt);
  });
}

void send_Family_Exit(callbackInt callInt) {
  ask(make<X12107Request>(), [=](X12107Response& reply) {
    if (!succeeded(reply, callInt)) return;
    callBack(callInt, Callback::SUCCESS);
    NetSender::leaveFamily();
    user->getUserData()->quit_family_time = ServerTime::bookingTimeOrNow();
    UIHelp::showToast("退出成功");
  });
}

// ---- mail

// Adds a new mail, unless it has already arrived with the family's record. A negative id means that another officer has
// answered it meanwhile.
void send_Family_getMails(int familyMailId) {
  const auto request = make<X12110Request>();
  request->familyMailId = familyMailId;
  ask(request, [](X12110Response& reply) {
    if (!accepted(reply) || reply.mail->id < 0) return;
    auto& mails = ownFamily().mails;
    if (!anyWith(mails, [&](auto& held) { return held.id == reply.mail->id; })) mails.add(reply.mail);
  });
}

void send_Family_MailTake(int familyId, int familyMailId, int status, callbackInt callInt) {
  const auto request = make<X12109Request>();
  request->familyId = familyId;
  request->familyMailId = familyMailId;
  request->status = status;
  ask(request, [=](X12109Response& reply) {
    noteLostRight(reply, reply.ERROR_100, PomFamilyMember::FAMILY_AUTH_MAIL);
    if (reply.code == reply.ERROR_101) send_Family_MyDetails({});  // another officer was faster
    if (!accepted(reply, {{reply.ERROR_100, kNoRight},
                          {reply.ERROR_101, "已经被处理了"},
                          {reply.ERROR_102, "该家族已满员"},
                          {reply.ERROR_103, "已经同意太多的申请~"}}))
      return;
    if (status == PomFamilyMail::FAMILY_MAIL_STATUS_AGREED || status == PomFamilyMail::FAMILY_MAIL_STATUS_REFUSED)
      TavrFamilyData::getInstance()->delFamilyMail(familyMailId);
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast("操作成功");
    send_Family_MyDetails({});
  });
}

void send_Family_ReadMails(const List<int>& familyMailReadIds, callbackInt callInt) {
  const auto request = make<X12114Request>();
  request->familyMailReadIds = familyMailReadIds;
  ask(request, [=](X12114Response& reply) {
    if (!succeeded(reply, callInt)) return;
    for (const int id : familyMailReadIds) user->gameData->familyBlock->addId(id);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- members

void send_Family_Revise(int familyId, const List<Ref<PomFamilyMember>>& memberList, callbackInt callInt) {
  const auto request = make<X12111Request>();
  request->familyId = familyId;
  request->memberList = memberList;
  ask(request, [=](X12111Response& reply) {
    if (succeeded(reply, callInt, {{reply.ERROR_100, "没有权限，只有族长拥有该权限"}})) reportChange(kChanged, callInt);
  });
}

void send_Family_Kickout(int familyId, int memberUserId, callbackInt callInt) {
  const auto request = make<X12112Request>();
  request->familyId = familyId;
  request->memberUserId = memberUserId;
  ask(request, [=](X12112Response& reply) {
    noteLostRight(reply, reply.ERROR_100, PomFamilyMember::FAMILY_AUTH_MEMBER);
    if (reply.code == reply.ERROR_101)
      NetSender::explain(reply, "他刚刚已经离开家族了");
    else if (!succeeded(reply, callInt, {{reply.ERROR_100, kNoRight}}))
      return;
    TavrFamilyData::getInstance()->removePomFamilyMember(memberUserId);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- name, introduction and chat group

void send_Family_ReviseName(int familyId, const std::string& name, callbackInt callInt) {
  const auto request = make<X12115Request>();
  request->familyId = familyId;
  request->name = name;
  ask(request, [=](X12115Response& reply) {
    if (!profileChanged(reply, callInt)) return;
    ownFamily().family->name = name;
    user->subCurrency(reply.costPrice);
    reportChange(kChanged, callInt);
  });
}

void send_Family_ReviseIntro(int familyId, const std::string& intro, callbackInt callInt) {
  const auto request = make<X12116Request>();
  request->familyId = familyId;
  request->intro = intro;
  ask(request, [=](X12116Response& reply) {
    if (!profileChanged(reply, callInt)) return;
    ownFamily().family->intro = intro;
    reportChange(kChanged, callInt);
  });
}

void send_Family_setQQGroup(const std::string& qqgroup, callbackInt callInt) {
  const auto request = make<X12150Request>();
  request->familyId = TavrFamilyData::getInstance()->getFamilyId();
  request->qqgroup = qqgroup;
  ask(request, [=](X12150Response& reply) {
    if (!accepted(reply)) return;
    ownFamily().family->qqgroup = qqgroup;
    reportChange("设置成功", callInt);
  });
}

// ---- dissolving

void send_Family_ReleaseFamily(callbackInt callInt) {
  ask(make<X12141Request>(), [=](X12141Response& reply) {
    if (!accepted(reply)) return;
    ownFamily().family->disappearTime = ServerTime::bookingTimeOrNow() + FamilyRules::waitUntilDissolved;
    reportChange("已执行解散家族的命令，请耐心等待吧~", callInt);
  });
}

void send_Family_CantleRelease(callbackInt callInt) {
  ask(make<X12143Request>(), [=](X12143Response& reply) {
    if (!accepted(reply)) return;
    TavrFamilyData::getInstance()->getMineMemberInfo()->toImpeach = false;
    ownFamily().family->disappearTime = -1;
    callBack(callInt, 1);
    UIHelp::showToast("已取消解散家族");
  });
}

void send_Family_Impeachment(callbackInt callInt) {
  ask(make<X12142Request>(), [=](X12142Response& reply) {
    if (!accepted(reply)) return;
    TavrFamilyData::getInstance()->getMineMemberInfo()->toImpeach = true;
    if (reply.impeachSuccess) {
      send_Family_MyDetails({});
      UIHelp::showToast("弹劾成功，已成功弹劾族长。");
    }
    callBack(callInt, reply.impeachSuccess ? 1 : 0);
    UIHelp::showToast("已弹劾");
  });
}

}  // namespace game::FamilyNetSender
