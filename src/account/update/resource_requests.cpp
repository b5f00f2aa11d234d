#include "account/update/resource_requests.h"

#include "account/ui_cover.h"
#include "account/update/version_manager.h"
#include "api/connection.h"
#include "common/durations.h"
#include "common/loom.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/host_app.h"
#include "engine/scene/clock.h"
#include "engine/values/texts.h"
#include "net/checksum.h"
#include "protocol/servers.h"
#include "requests/client_helper.h"
#include "requests/login.h"
#include "requests/net_sender.h"
#include "resources/res_manager.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "wire/file_handler.h"

namespace game::NetSender {

// ---- lists

void sendGetCheckList(callbackInt callInt, callbackFiles callObj) {
  ask(make<GetCheckListRequest>(), [=](GetCheckListResponse& reply) {
    if (reply.code == Response::SUCCESS)
      callBack(callObj, reply.datas);
    else
      callBack(callInt, Callback::FAILED);
  });
}

void sendGetCheckListFull(callbackInt callInt, callbackFiles callObj) {
  const auto request = make<ResIndexRequest>();
  request->gameVersion = getVersionCode();
  request->source = getUserSource();
  ask(request, [=](ResIndexResponse& reply) {
    if (reply.code != Response::SUCCESS) return callBack(callInt, Callback::FAILED);
    if (reply.serverId) ClientHelper::getInstance()->lastConnectServer->Id = reply.serverId;
    listedTables = reply.tables.empty() ? "not sent" : reply.tables;
    callBack(callObj, reply.expiredRes);
  });
}

static void leaveForNewVersion(const std::string& address) {
  UIHelp::showTip(textOf(DialogText::gameIsTooOld), textOf(DialogText::gameIsTooOld, 1), {}, [address](int) {
    openBrowser(address);
    closeLink(CLOSE_TOO_OLD);
    JniHandler::getInstance()->killPid();
  });
}

void sendCheckRes(bool checkMd5, callbackExpired callObj, bool isUseMd5) {
  const auto request = make<CheckResRequest>();
  request->mainVersion = getVersionCode();
  request->lan = Lan::TYPE;
  request->resList = VersionManager::getResBeans();
  request->checkMd5 = checkMd5;
  request->userSource = getUserSource();
  ask(request, [=](CheckResResponse& reply) {
    if (reply.code == Response::SUCCESS)
      return callBack(callObj, reply.expiredRes, reply.versionInfo, reply.newVersionUrl);
    if (reply.code == CheckResResponse::TOO_OLD) return leaveForNewVersion(reply.newVersionUrl);
    Log::write(Log::error, "有更新  使用全数据检查=====");
    PellixRunnable::postRunnableDelay([=] { sendCheckRes(checkMd5, callObj, isUseMd5); }, 1000);
  });
}

// ---- parts of a file

// Checks a downloaded file and puts it in its place. Its parts are collected in another file, so that a damaged
// download never replaces a good file.
static bool putInPlace(const Ref<ResCheckBean>& file, const std::string& gathered, const std::string& target) {
  const Array<byte> bytes = FileHandler(gathered).getData();
  Files::remove(gathered);
  if (checksumOf(bytes) != file->md5) {
    Log::write(Log::error, "文件下载后损坏  文件名为===" + target);
    return false;
  }
  if (!FileHandler::writeByte(target, bytes, false)) return false;
  ResManager::ScaleTextureFile(target, bytes);
  VersionManager::updateCheckBean(file);
  Log::write(Log::normal, "资源更新：" + target);
  return true;
}

static bool isLinkDown() {
  const PellixSyncTcpClient& link = ClientHelper::getInstance()->tcpClient;
  return !link.Connected() && !link.isConnecting();
}

Routine sendDownloadRes(Ref<ResCheckBean> curCheckBean, Array<bool> downloadFinished, int index, std::string path,
                        int type, int from, int length, bool isLastPart) {
  constexpr int64_t patience = kMinute;
  const std::string target = UICover::getSdPath(type, path);
  const std::string gathered = target + "_backup";
  const auto request = make<DownloadResRequest>();
  request->path = path;
  request->type = type;
  request->from = from;
  request->length = length;
  downloadResStatus = 0;
  // Each attempt has its own place for the reply. If a reply arrives after its attempt was given up, it is ignored.
  const auto arrived = std::make_shared<Ref<DownloadResResponse>>();
  ask(
      request, [arrived](DownloadResResponse& reply) { *arrived = Ref<DownloadResResponse>(&reply); },
      SendPath::immediately);
  const int64_t end = Clock::now() + patience;
  co_await until([&] { return *arrived || isLinkDown() || Clock::now() > end; });

  const Ref<DownloadResResponse> reply = *arrived;
  const bool isKept = reply && reply->code == Response::SUCCESS &&
                      FileHandler::writeByte(gathered, reply->data, from > 0);  // the device may be full by now
  downloadResStatus = isKept ? DOWNLOAD_RES_SUCCESS : DOWNLOAD_RES_FAILED;
  if (!isKept) co_return;
  Log::write(Log::normal, filled("write {0} {1}", from, length));
  if (isLastPart) downloadFinished[index] = putInPlace(curCheckBean, gathered, target);
}

}  // namespace game::NetSender
