/*
 * Starts the game from the scene "Cover" and shows the logo and then the cover. The first launcher
 * makes the driver and sets the time zone for the requests; a later one finds the driver and shows
 * only the cover. The logo waits on a timer and then asks the launcher's instance for the cover.
 */
#include "app/ui_launcher.h"

#include <ctime>

#include "api/store.h"
#include "app/patch_script.h"
#include "app/ui_pellix_drive.h"
#include "engine/core/analytics.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "requests/net_sender.h"
#include "resources/res_manager.h"
#include "ui/blocks/resources/font_cache.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

// Goes by the game's clock, so summer time follows a clock that starts on another day: New York
// gives -18000 in February and -14400 in July.
static int secondsAheadOfUtc() {
  const std::time_t now = Clock::now() / 1000;
  std::tm local{};
  localtime_r(&now, &local);
  return int(local.tm_gmtoff);
}

void UILauncher::onCreate() {
  instance = this;
  if (UIPellixDrive::getInstance()) return initCover();
  Log::write(Log::normal, "启动游戏=====");
  Analytics::started = !PellixStatic::is_Channel_Vod();
  initWindows();
  // If the logo fails, nothing would lead on to the cover, so it is shown here.
  if (!guarded("logo", [&] { initLogo(); })) initCover();
}

void UILauncher::onStart() { runPatchScript("_launcher"); }

void UILauncher::initWindows() {
  ResManager::testhalf();
  PrefabLoader::addCopy(nullptr, "PellixDrive")->name = "PellixDrive";
  FontCache::cacheFont(Font::standard());
  const int offset = secondsAheadOfUtc();
  NetSender::timeZone = offset / 3600;
  Log::write(Log::normal, "本地时区=" + std::to_string(offset) + "    " + std::to_string(NetSender::timeZone));
}

void UILauncher::initCover() {
  Log::write(Log::normal, "加载封面=====");
  UIHelp::removeSceneAllNotification();  // questions of the last login may still wait for their turn
  PrefabLoader::addCopy(UIHelp::getUIRoot(), "Cover/Cover");
  Log::write(Log::normal, "加载封面=====finish");
}

void UILauncher::initLogo() {
  Log::write(Log::normal, "加载logo=====");
  PrefabLoader::addCopy(UIHelp::getUIRoot(), "Cover/Logo");
  Log::write(Log::normal, "加载logo=====finish");
}

// ---- the logo

void UILogo::onStart() {
  // The ".0" keeps fractions of a second: 3000 ms are 3.0 s, and 2500 would be 2.5 instead of 2.
  after(this, logoShowTime / 1000.0, [this] { enterCover(); });
}

void UILogo::enterCover() {
  destroy(node.get());
  UILauncher::getInstance()->initCover();
}

}  // namespace game
