// What the update asks of the server. None of it needs a login.
#pragma once
#include "api/callback.h"
#include "defs/reading/resource_check.h"
#include "engine/scene/routine.h"

namespace game::NetSender {

// ---- the server's files; `callInt` hears only of a failure
using callbackFiles = std::function<void(const ResCheckList& files)>;
void sendGetCheckList(callbackInt callInt, callbackFiles callObj);      // for scripts
void sendGetCheckListFull(callbackInt callInt, callbackFiles callObj);  // for this version and store

// ---- those that differ from the version records. A game that is too old ends here
using callbackExpired = std::function<void(const ResCheckList& expiredRes, const std::string& versionInfo,
                                           const std::string& newVersionUrl)>;
void sendCheckRes(bool checkMd5, callbackExpired callObj, bool isUseMd5);

// ---- one part of a file. When the routine is over, `downloadResStatus` tells whether it has come. After the last part
// `downloadFinished[index]` tells whether the file was whole: only then has it taken the old one's place.
inline constexpr int DOWNLOAD_RES_FAILED = -1, DOWNLOAD_RES_SUCCESS = 1;
inline int downloadResStatus = 0;  // 0 while it is under way
Routine sendDownloadRes(Ref<ResCheckBean> curCheckBean, Array<bool> downloadFinished, int index, std::string path,
                        int type, int from, int length, bool isLastPart);

}  // namespace game::NetSender
