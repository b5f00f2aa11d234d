/*
 * Brings the player from the start of the scene to the cover. At the first start the launcher
 * makes the driver, loads what the screens share and then shows the logo; in a version without the
 * logo, or if showing it fails, the cover comes at once. The logo ends itself after its time and
 * calls the same initCover. When a launcher is created later, the driver already exists, so
 * onCreate goes straight to the cover.
 */
#include "app/launcher.h"

#include "account/ui_cover.h"
#include "api/store.h"
#include "app/driver.h"
#include "common/installation.h"
#include "common/logger.h"
#include "defs/date.h"
#include "engine/core/analytics.h"
#include "engine/draw/decode_ahead.h"
#include "engine/host/resources.h"
#include "engine/scene/clock.h"
#include "requests/net_sender.h"
#include "resources/res_manager.h"
#include "text/ctu_tools.h"
#include "ui/blocks/resources/font_cache.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_help.h"
#include "wire/resource_files.h"

namespace game {

void Launcher::onCreate() {
  using namespace UILauncher;
  instance = this;
  if (UIPellixDrive::getInstance()) return initCover();
  Logger::Log("启动游戏=====");
  LoggerRecord::getInstance();
  ResManager::testhalf();
  Analytics::started = !PellixStatic::is_Channel_Vod();
  initWindows();  // comes first, because the cover needs the saved login
  if (PellixStatic::isSarftVerstion || !guarded("logo", initLogo)) initCover();
}

void Launcher::onStart() { runPatchScript("_launcher"); }

static void showFirstScreen(const std::string& path, const std::string& logLine) {
  Logger::Log(logLine);
  PrefabLoader::addCopy(UIHelp::getUIRoot(), path);
  Logger::Log(logLine + "finish");
}

void UILauncher::initCover() {
  // Removes what the last login has left; called first, because it would remove the cover, too.
  UIUntils::clearUp(true);
  showFirstScreen("Cover/Cover", "加载封面=====");
}

void UILauncher::initLogo() {
  // The cover's picture begins to decode while the logo is on the screen. Without its bytes the
  // logo is shown all the same.
  if (auto cover = ResourceFiles::bytesOf(UICover::pictureForThisScreen())) DecodeAhead::startDecoding(*cover);
  showFirstScreen("Cover/Logo", "加载logo=====");
}

void UILauncher::loadWhatScreensShare() {
  rollTexture = load<Texture>("Material/roll");
  font = Font::standard();
  FontCache::cacheFont(font);
  avaterNodedata = ImgNodeData::defaultHead();
  tex_DefaultHead = avaterNodedata->tex;
}

void UILauncher::initWindows() {
  Logger::Log("init Windows=====");
  Logger::Log("=================初始化PellixDrive=================");
  PrefabLoader::addCopy(nullptr, "PellixDrive")->name = "PellixDrive";
  Logger::Log("=================初始化PellixDrive end=================");
  loadWhatScreensShare();
  Logger::Log("init Windows finish=====");
  const int offset = Date().getTimeZoneOffset();
  // Whole hours, cut towards zero: 19800 gives 5, and -12600 gives -3.
  NetSender::timeZone = offset / 3600;
  Logger::Log("本地时区=" + std::to_string(offset) + "    " + std::to_string(NetSender::timeZone));
}

void UILauncher::printLuaState() { Log::write(Log::normal, "cs---->print"); }

// ---- the logo

void UILogo::onStart() { CTUTools::tofan(node.get()); }

void UILogo::onFrame() {
  // One step a frame: the clock is read in the second frame and the dialogs load in the third. The
  // loading therefore counts in the logo's time. From the fourth frame on, the cover comes as soon
  // as 3000 ms have passed since the second.
  switch (updateIndex++) {
    case 0: return;  // the logo isn't on the screen yet
    case 1: startLogoTime = Clock::now(); return;
    case 2: return UIPellixDrive::loadPrefab();
  }
  if (Clock::now() - startLogoTime >= logoShowTime) enterCover();
}

void UILogo::enterCover() {
  if (tip) UIHelp::removeNotification(tip.get());
  destroy(node.get());
  UILauncher::initCover();
}

}  // namespace game
