#include "app/application.h"

#include "account/ui_cover.h"
#include "api/device.h"
#include "app/launcher.h"
#include "app/patch_script.h"
#include "app/picture_picker.h"
#include "app/share_clock.h"
#include "common/game_settings.h"
#include "common/installation.h"
#include "defs/numbers/login_types.h"
#include "defs/tables.h"
#include "engine/closed/file_access.h"
#include "engine/core/log.h"
#include "engine/draw/decode_ahead.h"
#include "engine/draw/drawing.h"
#include "engine/draw/window.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/scene.h"
#include "engine/script/script.h"
#include "engine/sound/audio.h"
#include "engine/template/template.h"
#include "engine/touch/dispatch.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "requests/known_server.h"
#include "requests/net_sender.h"
#include "ui/core/ui_untils.h"
#include "ui/core/user_info.h"

namespace game {

static std::string playersFolder(const Options& options) {
  if (!options.data.empty()) return options.data;
  const char* base = std::getenv("XDG_DATA_HOME");
  const char* home = std::getenv("HOME");
  std::string folder = base ? base : "";
  if (folder.empty()) folder = std::string(home ? home : ".") + "/.local/share";
  folder += "/rongling";
  if (!options.player.empty()) folder += "/players/" + options.player;
  return folder;
}

// `address` is HOST or HOST:PORT. Either may be written as a URL.
static void joinServer(const std::string& address) {
  const size_t scheme = address.find("://");
  const size_t colon = address.find(':', scheme == address.npos ? 0 : scheme + 3);
  for (const char* name : {"login_server", "backup_login_server"}) overrideSetting(name, address.substr(0, colon));
  if (colon != address.npos) overrideSetting("login_port", std::to_string(parseInt(address.substr(colon + 1))));
}

// Whether the command line or settings.txt names another server. The prepared players (--player) live on the game's
// own.
bool isServerElsewhere(const Options& options) {
  return options.player.empty() && !setting("login_server", "").empty();
}

static int64_t startOfClock(const Options& options) {
  const bool isPlayedTest = !options.script.empty() && !isServerElsewhere(options);
  return !options.now && isPlayedTest ? PlayScript::timeToBegin() : options.now;
}

// Keeps the files that another server has published in a folder named after its address. The next start uses them
// before that server has replied, so they must not mix with those of other servers.
static void separateFilesOfServer() {
  using namespace PellixStatic;
  joinedServer = replaced(ServserHost, "/", "_") + " " + std::to_string(ServerPort);
  mainResourcePath = folderOfDownloads() + "assets/";
}

// Opens what the game needs at each server. Before a script of the joined server runs, `isTrustedScript` adds that
// server's own files and closes all else.
static void openFilesOfServer(const Options& options) {
  using enum FileAccess::Kind;
  using FileAccess::open;
  const auto ofPlayer = [](const std::string& name) { return Files::data + name; };
  if (!options.script.empty()) {
    open("/", read);  // so that a test finds its library
    for (const char* name : {"shots", "played_until"}) open(ofPlayer(name), write);
  }
  open(Files::data, none);
  open(Files::packaged, read);
  open(PellixStatic::folderOfDownloads(), write);
  for (const char* name : {"log.txt", "preferences.txt", "userInfo", "shared", "suoluetu.jpg"})
    open(ofPlayer(name), write);
  open(options.shot, write);
  open(PicturePicker::folder(), read);
  open(setting("photo_folder", ofPlayer("photos")), write);  // can be the same folder
  open(setting("microphone_file"), read);
  open(ofPlayer("credentials/first patches at " + PellixStatic::address() + ".secret"), write);
  for (const char* sentToAll : {"device.secret", "services.secret", "key"})
    open(ofPlayer("credentials/" + std::string(sentToAll)), read);
}

// Loads all tables before the first scene, because the game's own server needs them. It uses the packaged ones, never
// older copies that an update has left.
static void loadFirstTables(const Options& options) {
  if (isServerElsewhere(options)) return UIPellixDrive::loadDef(false);
  loadAllTables(Files::packaged);
  UIPellixDrive::isLoadDef = true;
}

// Begins to decode the first pictures in other threads, while the tables are read and the game's own server starts.
static void decodeFirstPictures() {
  for (const char* path : {"NUI/ui.png", "NUI/logo.png"})
    if (auto bytes = Files::read(Files::packaged + path)) DecodeAhead::startDecoding(*bytes);
}

// Claims the player's folder before anything is written. Two games with one folder would overwrite each other's files,
// and two servers each other's players.
static void claimFolder(const Options& options) {
  if (!Files::makeWritable(Files::data)) fail("the player's folder can't be used: " + Files::data);
  if (!Files::lockFolder(Files::data)) fail("a game is running with this player's folder: " + Files::data);
  if (isServerElsewhere(options)) return;
  const std::string server = Files::data + PellixStatic::serverRoot;
  if (!Files::makeWritable(server)) fail("the server's folder can't be used: " + server);
  if (!Files::lockFolder(server))
    fail("a server is running with this player's folder; join it with --server 127.0.0.1: " + Files::data);
}

void openGame(const Options& options, const SettingTable& ofServers) {
  Files::data = playersFolder(options) + "/";
  if (!options.server.empty()) joinServer(options.server);
  if (!options.lessons.empty()) overrideSetting("lessons", options.lessons);
  reportUnknownSettings({&gameSettings, &ofServers});
  checkSettings(gameSettings);
  if (!isServerElsewhere(options)) checkSettings(ofServers);
  claimFolder(options);
  Log::toFile(Files::data + "log.txt");
  PellixStatic::initRoot();
  if (options.seed) Random::seed(*options.seed);
  if (options.fast || options.now) Clock::runWithFrames(startOfClock(options));
  if (options.fast) Clock::dontWait();
  if (!options.clock.empty()) shareClock(options.clock);
  PellixStatic::readSettings();
  if (isServerElsewhere(options)) {
    separateFilesOfServer();
    openFilesOfServer(options);
  }

  decodeFirstPictures();
  if (options.headless) {
    Window::measure(options.width, options.height);
    Drawing::setOn(false);  // a picture that is asked for is still drawn
  } else {
    Window::open({.title = "绒铃纪事", .width = options.width, .height = options.height});
  }
  Drawing::start();
  TouchDispatch::start();
  startTemplates();
  loadFirstTables(options);
  startInterface();
  startSound(!options.headless);
  setTrust(isTrustedScript);
  NetSender::initServer();
  KnownServer::readNotesOfFirstBuilds();
  PellixStatic::moveFilesOfFirstBuilds();
  PellixStatic::recallServer();
  JniRevicer::listen();
  Loop::at(Loop::last, Preferences::save);
  Loop::at(Loop::last, Log::flush);
}

static Routine logInAtCover(std::string account, std::string password) {
  co_await until([] { return UICover::instance && UICover::instance->state == UICover::STATE_START; });
  UICover::logIn(account, password, UIUntils::LOGIN_TYPE_NORMAL);
}

void logInAtStart(const std::string& account, const std::string& password) {
  for (const char* consent : {"isShowhtmlFinish", "isShowquanxianFinish"}) Preferences::set(consent, 1);
  start(sceneRoot(), logInAtCover(account, password));
}

// ---- playing

// Ends the game with its script or after its time, whichever comes first, and saves a picture of the last frame.
static Routine endWithPicture(Ptr<PlayScript> player, double time, std::string file, int& status) {
  if (time <= 0) time = player ? INFINITY : 1;
  co_await until([=] { return Clock::time() >= time || (player && player->finished()); });
  co_await frameDrawn();
  if (!file.empty() && !saveScreen(file)) status = 1;
  Loop::quit();
}

static void showAlone(const std::string& path) {
  Node* wanted = templateNode(path);
  if (!wanted) fail("there is no template " + path);
  overrideSetting("developer", "true");
  UILauncher::loadWhatScreensShare();
  copy(wanted)->setActive(true);
}

int playGame(const Options& options, PlayScript::MoreFunctions more) {
  Node* home = addChild(nullptr, "Application");
  keep(home);
  PlayScript* player = nullptr;
  int status = 0;
  if (!options.script.empty()) player = PlayScript::begin(home, options.script, more);
  if (player || !options.shot.empty() || options.seconds > 0)
    start(home, endWithPicture(player, options.seconds, options.shot, status));

  guarded("start", [] { keep(copy(templateNode("Start"))); });
  if (options.show.empty())
    loadScene("Cover");
  else
    showAlone(options.show);
  Loop::run();
  if (player) status = std::max(status, player->status());
  Loop::end();
  endSound();
  Preferences::save();
  Log::flush();
  return status;
}

}  // namespace game
