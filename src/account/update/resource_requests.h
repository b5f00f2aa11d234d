// The requests of the update. They don't need a login.
#pragma once
#include "api/callback.h"
#include "defs/reading/resource_check.h"
#include "engine/scene/routine.h"

namespace game::NetSender {

// ---- the list of the server's files. `callInt` is called only on failure.
using callbackFiles = std::function<void(const ResCheckList& files)>;
void sendGetCheckList(callbackInt callInt, callbackFiles callObj);      // for scripts
void sendGetCheckListFull(callbackInt callInt, callbackFiles callObj);  // for this version and store

// ---- the files that differ from the version records. If the game is too old, this ends it.
using callbackExpired = std::function<void(const ResCheckList& expiredRes, const std::string& versionInfo,
                                           const std::string& newVersionUrl)>;
void sendCheckRes(bool checkMd5, callbackExpired callObj, bool isUseMd5);

// ---- one part of a file
// When the routine is over, `downloadResStatus` tells whether the part has arrived. After the last part,
// `downloadFinished[index]` tells whether the file was complete; only then has it replaced the old one.
inline constexpr int DOWNLOAD_RES_FAILED = -1, DOWNLOAD_RES_SUCCESS = 1;
inline int downloadResStatus = 0;  // 0 while the routine runs
Routine sendDownloadRes(Ref<ResCheckBean> curCheckBean, Array<bool> downloadFinished, int index, std::string path,
                        int type, int from, int length, bool isLastPart);

}  // namespace game::NetSender
