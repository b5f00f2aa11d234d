// The requests of the family's screens: finding, joining and running a family. Replies first update `TavrFamilyData`.
// The requests that other features send are in api/family.h.
#pragma once
#include "api/family.h"
#include "model/beans/family/family.h"

namespace game {

struct Response;

namespace FamilyNetSender {

using callbackFamilies = std::function<void(const List<Ref<PomFamily>>& families)>;
using callbackBytes = std::function<void(const Array<byte>& file)>;

inline int pageNum = 0;  // the page that the next search requests

// ---- finding a family. Callbacks are called only on success.
void send_Family_Search(const std::string& searchStr, bool clearPage, callbackFamilies callObj);
void send_Family_getDetails(int familyId, callbackObj callObj);  // called with the `X12103Response`
void send_Family_getAvatar(const std::string& familyIcon, callbackBytes callObj);

// ---- founding and leaving
void send_Family_Create(const std::string& name, const std::string& intro, callbackInt callInt);
void send_Family_Exit(callbackInt callInt);

// ---- for the family's officers
void send_Family_MailTake(int familyId, int familyMailId, int status, callbackInt callInt);
void send_Family_ReadMails(const List<int>& familyMailReadIds, callbackInt callInt);
void send_Family_Revise(int familyId, const List<Ref<PomFamilyMember>>& memberList, callbackInt callInt);
void send_Family_Kickout(int familyId, int memberUserId, callbackInt callInt);
void send_Family_ReviseName(int familyId, const std::string& name, callbackInt callInt);
void send_Family_ReviseIntro(int familyId, const std::string& intro, callbackInt callInt);
void send_Family_setQQGroup(const std::string& qqgroup, callbackInt callInt);
void send_Family_updateAvatar(const Array<byte>& familyIconImg, callbackObj callObj);  // called with the new emblem

// ---- dissolving ("release")
void send_Family_ReleaseFamily(callbackInt callInt);
void send_Family_CantleRelease(callbackInt callInt);  // called with 1
void send_Family_Impeachment(callbackInt callInt);    // called with 1 if the leader has been replaced, or else 0

// ---- for all requests and replies of the family
template <class Asked>
Ref<Asked> about(int familyId) {
  const auto request = make<Asked>();
  request->familyId = familyId;
  return request;
}
// Like `NetSender::accepted`, but calls `callInt` before a failure is shown to the player.
bool succeeded(const Response& reply, const callbackInt& callInt, const std::map<int, std::string>& toasts = {});
// If the reply has this code, the player has lost the right `authType`. This is noted, so that the screens stop
// offering it.
void noteLostRight(const Response& reply, int code, int authType);
inline const std::string kNoRight = "没有权限，请联系族长开启此权限。";

}  // namespace FamilyNetSender

}  // namespace game
