// The update of the game's files. The packaged files are copied, the server's list is compared with the version
// records, and the files that differ are downloaded.
#include <map>

#include "account/ui_cover.h"
#include "account/update/resource_requests.h"
#include "account/update/version_manager.h"
#include "api/account.h"
#include "api/application.h"
#include "api/connection.h"
#include "common/loom.h"
#include "defs/tables.h"
#include "device/jni_handler.h"
#include "engine/closed/file_access.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "engine/values/texts.h"
#include "net/checksum.h"
#include "requests/client_helper.h"
#include "requests/known_server.h"
#include "requests/login.h"
#include "resources/res_manager.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "text/names/general.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "wire/file_handler.h"
#include "wire/resource_files.h"

namespace game {

static void endTheGame(int) { JniHandler::getInstance()->killPid(); }

std::string UICover::getSdPath(int resType, const std::string& path) {
  const auto file = insidePath(PellixStatic::mainResourcePath, ResCheckBean::pathOf(resType, path));
  if (!file) fail("no file of the game: " + path);
  return *file;
}

static bool liesOnDisk(const ResCheckBean& file) {
  const auto bytes = Files::read(UICover::getSdPath(file.type, file.name));
  return bytes && checksumOf(*bytes) == file.md5;
}

// ---- room on the device

// The size as text, e.g. "2.5MB", "20MB" or "1023KB".
static std::string sizeText(int64_t bytes) {
  const int64_t kilobytes = bytes / 1024;
  const int64_t tenths = kilobytes * 10 / 1024;
  if (kilobytes < 1024) return filled("{0}KB", kilobytes);
  return tenths % 10 ? filled("{0}.{1}MB", tenths / 10, tenths % 10) : filled("{0}MB", tenths / 10);
}

// Whether the device has enough free space. If not, asks the player to make room: the update would fail, and not even
// the login could be saved.
static bool hasRoomOrExplain(int64_t bytes, std::function<void()> tryAgain) {
  constexpr int64_t kReserveForSaves = 4 << 20;
  const int64_t needed = bytes + kReserveForSaves;
  if (Files::freeSpace(Files::data) >= uint64_t(needed)) return true;
  UIHelp::showTip("手机的存储空间不够了，\n请至少空出" + sizeText(needed) + "再来。", "重试",
                  textOf(CoverText::leaveGame), [tryAgain](int button) {
                    if (button == Tip::TIP_CANCEL)
                      endTheGame(button);
                    else
                      tryAgain();
                  });
  return false;
}

// ---- the copy

void UICover::doCopy() {
  const auto finish = [this] { setInitFinish(); };
  if (PellixStatic::isSarftVerstion || PellixStatic::useStreamingAssets) return checkServer(finish);
  VersionManager::readData();
  label_Imei->setText(JniHandler::getInstance()->getISubscriberId());
  if (bestServer->dynamic_update == 0) {
    PellixStatic::useStreamingAssets = true;
    return checkServer(finish);
  }
  constexpr int fewestRecords = 10;
  const int version = JniHandler::getInstance()->getVersionCode(), recorded = VersionManager::RESOURCE_VERSION;
  Log::write(Log::normal,
             filled("App Version Code 检查版本中================  当前版本{0}   已记录版本{1}", version, recorded));
  if (recorded >= version && VersionManager::resBeans.size() >= fewestRecords) return doGetList(false);
  enter(STATE_COPY);
  if (hasRoomOrExplain(0, [cover = Ptr<UICover>(this)] { cover->doCopy(); })) updating_ = start(this, excuteCopy());
}

// After the player has installed a new version of the game, deletes the files that were downloaded before, because they
// would hide newer ones of the package. They are all deleted: the package lists only some of its files, and after an
// interrupted download not all files have a version record.
static void dropOlderDownloads() {
  const bool isOlder = VersionManager::RESOURCE_VERSION < JniHandler::getInstance()->getVersionCode();
  if (isOlder) Files::remove(PellixStatic::mainResourcePath);
}

Routine UICover::excuteCopy() {
  constexpr int filesInAFrame = 10;
  Log::write(Log::normal, "创建文件夹   开始拷贝资源==================" + PellixStatic::mainResourcePath);
  co_await frames(1);
  dropOlderDownloads();
  for (const std::string& folder : PellixStatic::rootType) Files::makeFolders(PellixStatic::mainResourcePath + folder);
  Log::write(Log::normal, "开始拷贝文件");
  const ResCheckList files = ResCheck::datas;
  for (int i = 0; i < files.size(); ++i) {
    if (i % filesInAFrame == 0) co_await frames(1);
    copyInfo = textOf(LabelText::unpacking) + filled(" ({0}/{1})", i + 1, files.size());
    procent = float(i) / float(files.size());
    copyByStreamingAssets(files[i]->path(), getSdPath(files[i]->type, files[i]->name), files[i]);
  }
  Log::write(Log::normal, "拷贝文件结束");
  VersionManager::copyFinish(files);
  doGetList(false);
}

void UICover::copyByStreamingAssets(const std::string& srcPath, const std::string& dstPath,
                                    const Ref<ResCheckBean>& bean) {
  const auto source = ResourceFiles::getStreamingAssetsData(srcPath);
  if (!source) return;
  const Array<byte> bytes = source->toByteArrayBR();
  if (!FileHandler::writeByte(dstPath, bytes, false)) return;
  bean->md5 = checksumOf(bytes);
  bean->resLength = bytes.size();
  ResManager::ScaleTextureFile(dstPath, bytes);
}

// ---- the server's list

// Requests the server's list. After a refusal the next request waits as long as after a missing reply. Otherwise game
// and server would exchange requests and refusals without a pause.
void UICover::doGetList(bool isReSend) {
  constexpr int firstPatience = 5, mostRepeats = 10;
  stop(updating_);
  getListStartTime = Clock::now();
  enter(STATE_GETLIST);
  GETLIST_SEND_COUNT = isReSend ? GETLIST_SEND_COUNT + 1 : 0;
  GETLIST_SEND_TIME_GAP = isReSend ? GETLIST_SEND_TIME_GAP + 1 : firstPatience;
  if (GETLIST_SEND_COUNT > mostRepeats) {
    UIHelp::showTip(Lan::getListFaild, textOf(CoverText::leaveGame), {}, endTheGame);
    return;
  }
  updateLinkLabel(textOf(CoverText::fetchingList));
  Log::write(Log::normal, "获取资源列表==================");
  NetSender::closeLink(CLOSE_FOR_LIST);
  NetSender::sendGetCheckListFull({}, [cover = Ptr<UICover>(this)](const ResCheckList& files) {
    if (cover && cover->state == STATE_GETLIST) cover->checkServer([=] { cover->doLocalCheckRes(files); });
  });
}

void UICover::askForListIfOverdue() {
  if (Clock::now() - getListStartTime <= GETLIST_SEND_TIME_GAP * 1000) return;
  Log::write(Log::normal, "重新获取资源列表");
  doGetList(true);
}

// The checksums of the server's list, by path. They are kept apart from `ResCheck`, which is read anew before any
// script runs.
static std::map<std::string, std::string> listedChecksums;

// The first patch runs before the list has arrived, so the checksums of these patches are kept for the next start, as a
// credential of this address.
static std::string firstPatches() { return "first patches at " + PellixStatic::address(); }
static std::string entryOf(const std::string& path, const std::string& checksum) {
  return path + " " + checksum + "\n";
}

static void noteChecksums(const ResCheckList& files) {
  std::string first;
  listedChecksums.clear();
  for (const auto& file : files) {
    listedChecksums[file->path()] = file->md5;
    if (file->name.ends_with("_launcher.lua")) first += entryOf(file->path(), file->md5);
  }
  if (Credentials::get(firstPatches()).value_or("") != first) Credentials::put(firstPatches(), first);
}

// Whether the server's list has this file with this content.
bool Cover::isListedByServer(const std::string& path, const std::string& bytes) {
  const std::string checksum = checksumOf(bytes);
  if (listedChecksums.empty())
    return Credentials::get(firstPatches()).value_or("").find(entryOf(path, checksum)) != std::string::npos;
  const auto listed = listedChecksums.find(path);
  return listed != listedChecksums.end() && listed->second == checksum;
}

// Goes on if this is the server for which the game has saved the player's logins. The server's id is known only now,
// because the list of servers can name another one.
void UICover::checkServer(const std::function<void()>& next) {
  enter(STATE_CHECK);
  if (FileAccess::isClosed() && !KnownServer::isKnown()) {
    // Another server was here before, and its first patch has run. Start anew without it.
    Credentials::remove(firstPatches());
    return JniHandler::getInstance()->restartGame();
  }
  KnownServer::ifGenuine([cover = Ptr<UICover>(this), next] {
    if (cover) next();
  });
}

void UICover::doLocalCheckRes(const ResCheckList& datas) {
  enter(STATE_CHECK);
  onFrame();
  const int64_t began = Clock::now();
  ResCheck::datas = rowsWith(datas, [](const ResCheckBean& file) { return file.isSound(); });
  noteChecksums(ResCheck::datas);
  ResCheckList expired;
  for (const auto& file : ResCheck::datas)
    if (!VersionManager::checkResBean(file)) expired.add(file);
  Log::write(Log::normal, "耗时=============" + std::to_string(Clock::now() - began));
  readyUpdate(expired);
}

// ---- the download

void UICover::readyUpdate(const ResCheckList& expiredRes) {
  if (state == STATE_UPDATE) return;
  state = STATE_UPDATE;
  if (expiredRes.empty()) return setInitFinish();
  totalDownSize = curDownSize = 0;
  for (const auto& file : expiredRes) {
    if (liesOnDisk(*file)) continue;
    Log::write(Log::normal, "差异文件：" + file->name);
    totalDownSize += file->resLength;
  }
  PellixRunnable::postRunnable([expiredRes, cover = Ptr<UICover>(this)] {
    constexpr int64_t worthAsking = 2 << 20;
    if (!cover) return;
    if (cover->totalDownSize < worthAsking) return cover->doUpdate(expiredRes);
    const std::string question = "检测到有新的资源文件，共计" + sizeText(cover->totalDownSize) + ",是否立即更新？";
    UIHelp::showTip(question, textOf(CoverText::confirm), textOf(CoverText::leaveGame), [=](int button) {
      if (button == Tip::TIP_CONFIRM)
        cover->doUpdate(expiredRes);
      else
        endTheGame(button);
    });
  });
}

void UICover::doUpdate(const ResCheckList& expiredRes) {
  enter(STATE_UPDATE);
  if (!hasRoomOrExplain(totalDownSize, [=, cover = Ptr<UICover>(this)] { cover->doUpdate(expiredRes); })) return;
  downloadRes.clear();
  for (const auto& file : expiredRes) downloadRes.add(file->name);
  stop(updating_);
  updating_ = start(this, download(expiredRes));
}

// Downloads the files. If a file never arrives with the listed checksum, the old one stays, and the next start requests
// it again.
Routine UICover::download(ResCheckList expiredRes) {
  constexpr int mostAttempts = 3;
  Array<bool> downloadFinished(expiredRes.size());
  bool needsRestart = false;
  for (int i = 0; i < expiredRes.size(); ++i) {
    const Ref<ResCheckBean> file = expiredRes[i];
    downloadIndex = i + 1;
    if (liesOnDisk(*file)) {
      downloadFinished[i] = true;
      file->needRestart = false;
      VersionManager::updateCheckBean(file);
    }
    const int64_t before = curDownSize;
    for (int attempt = 0; attempt < mostAttempts && !downloadFinished[i]; ++attempt) {
      curDownSize = before;
      co_await downloadFile(file, downloadFinished, i);
    }
    needsRestart |= downloadFinished[i] && file->needRestart;
  }
  VersionManager::saveData();
  if (needsRestart)
    JniHandler::getInstance()->showRestartGameDialog();
  else
    setInitFinish();
}

// Offers to fetch the list again: when the server has published new files, the listed ones may no longer exist.
void UICover::offerNewList() {
  UIHelp::showTip("资源下载失败，服务器上的资源可能刚刚更新过。", "重新获取", textOf(CoverText::leaveGame),
                  [cover = Ptr<UICover>(this)](int button) {
                    if (button == Tip::TIP_CANCEL) return endTheGame(button);
                    if (cover) cover->doGetList(false);
                  });
}

Routine UICover::downloadFile(Ref<ResCheckBean> file, Array<bool> downloadFinished, int index) {
  constexpr int patience = 3;  // refusals in a row
  const int size = int(file->resLength);
  Log::write(Log::normal, filled("MD5不符，需要更新资源：{0} 最新版本 =  长度={1}", file->name, size));
  for (int from = 0, refusals = 0;;) {
    const int length = std::min(size - from, ResCheckBean::longestPart);
    const bool isLast = from + length == size;
    co_await NetSender::sendDownloadRes(file, downloadFinished, index, file->name, file->type, from, length, isLast);
    if (NetSender::downloadResStatus != NetSender::DOWNLOAD_RES_SUCCESS) {
      if (++refusals == patience) offerNewList();
      co_await seconds(1);
      continue;
    }
    refusals = 0;
    from += length;
    curDownSize += length;
    if (isLast) co_return;
  }
}

// ---- when the update is done

void UICover::doStart() {
  UIPellixDrive::loadDef(true);
  enter(STATE_START);
}

void UICover::setInitFinish() {
  doStart();
  NetSender::tables = NetSender::listedTables;
  updateLinkLabel(textOf(CoverText::tapToBegin));
  if (const auto server = ClientHelper::getInstance()->bestServer) label_Server->setText(server->Name);
  Log::write(Log::normal, "==========================尝试加载lua===================");
  const std::string outcome = runPatchScript("") ? "成功" : "失败  没有找到该文件";
  Log::write(Log::normal, "==========================加载hotfixs" + outcome + "===================");
  UILauncher::printLuaState();
  if (const auto next = std::exchange(afterUpdate_, {})) next();
}

void UICover::updateAgain(std::function<void()> then) {
  afterUpdate_ = std::move(then);
  // They would cover the progress, and the question before a large download.
  UIHelp::removeAllNotification(true);
  UIHelp::hideLoading();
  bestServer = ClientHelper::getInstance()->getBestServer();  // the login may have been sent on to another one
  doCopy();
}

void Cover::updateAgain(std::function<void()> then) {
  if (UICover::instance) UICover::instance->updateAgain(std::move(then));
}

}  // namespace game
