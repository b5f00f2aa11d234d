/*
 * Finds raw files by trying folders in turn, and clones scene templates out of a cache. Readers
 * call findFolders() before they use the folder strings, then getwww(), which falls back to the
 * packaged folder. Scripts come from single files or from `luapool`; in the second case
 * readalllua() has to run before getLuaText() can find any. The last part copies packaged files
 * into the data folder, where getBytes() looks first.
 */
#include "resources/res_manager.h"

#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/template/template.h"
#include "engine/values/texts.h"
#include "text/ctu_tools.h"
#include "wire/resource_files.h"

namespace game {

static const std::string kFileScheme = "file://";

// ---- templates

Node* ResManager::getGameObject(const std::string&, const std::string& name) {
  // The first request for a name inserts an empty entry, so `isFirst` is true once per name. A
  // missing template is looked up again on later requests, but logged only once.
  const auto [known, isFirst] = listTexture2d.try_emplace(name);
  if (!known->second) known->second = templateNode("Prefabs/" + name);
  if (!known->second) {
    if (isFirst) Log::write(Log::error, "no template Prefabs/" + name);
    return nullptr;
  }
  Node* made = game::copy(known->second.get());
  if (isFirst) CTUTools::tofan(made);
  return made;
}

// ---- files

void ResManager::findFolders() {
  // A filled `wwwsrcpath1` marks the folders as known. Later calls change nothing, so the player's
  // folder must be settled before the first one.
  if (!wwwsrcpath1.empty()) return;
  wwwsrcpath = kFileScheme + ResourceFiles::mainResourcePath();
  wwwsrcpath1 = getStreamingPath_for_www();
  despath = ResourceFiles::getPersistentPath();
}

static std::string bytesAt(std::string address, const std::string& filename) {
  address = replaced(std::move(address), "\\", "/");
  if (address.starts_with(kFileScheme)) address.erase(0, kFileScheme.size());
  return ResourceFiles::bytesIn(address, filename).value_or("");
}

// Emptiness is the test, so an empty file in `folder` also gives way to the packaged one.
std::string ResManager::getwww(const std::string& folder, const std::string& filename) {
  std::string bytes = bytesAt(folder, filename);
  return bytes.empty() ? bytesAt(wwwsrcpath1, filename) : std::move(bytes);
}

Array<byte> ResManager::getBytes(const std::string& filename) {
  findFolders();
  auto bytes = ResourceFiles::bytesIn(despath, filename);
  if (!bytes) bytes = getwww(wwwsrcpath, filename);
  Array<byte> all;
  all.raw().assign(bytes->begin(), bytes->end());
  return all;
}

std::string ResManager::getText(const std::string& filename) {
  findFolders();
  Log::write(Log::normal, "zheili==" + wwwsrcpath + filename);
  std::string text = repaired(getwww(wwwsrcpath, filename));
  Log::write(Log::normal, "zheili==" + std::to_string(length16(text)));
  return text;
}

Ref<AudioClip> ResManager::getAC(const std::string& filename) {
  findFolders();
  const std::string bytes = getwww(wwwsrcpath, filename);
  Ref<AudioClip> clip;
  // The clip is assigned inside guarded(), so sound data that fails to decode leaves it null.
  if (!bytes.empty()) guarded(filename, [&] { clip = AudioClip::fromOgg(bytes, filename); });
  return clip;
}

// ---- scripts

std::string ResManager::getLuaText(const std::string& filename) {
  findFolders();
  // With the flag set, only the pool is asked: a script that isn't in it gives "", even if a file
  // of that name exists.
  if (!luaoneflag) return getwww(wwwsrcpath, filename);
  const auto found = luapool.find(filename);
  return found == luapool.end() ? "" : found->second;
}

// Reads all scripts from one packed file. If that is damaged, the pool stays empty.
void ResManager::readalllua() {
  if (!luaoneflag || !luapool.empty()) return;
  const Array<byte> packed = getBytes("luares/mylua");
  JavaReader in;
  in.setBinaryReader(std::make_unique<ByteSource>(std::string(packed.raw().begin(), packed.raw().end())));
  guarded("luares/mylua", [&] {
    // Collected in a local map and moved at the end, so a failure halfway leaves `luapool` empty
    // and the next call tries again.
    std::map<std::string, std::string> scripts;
    for (int left = in.readInt(); left > 0; --left) {
      const std::string name = in.readUTF(false);
      scripts[name] = in.source().take(size_t(uint32_t(in.readInt())));
    }
    luapool = std::move(scripts);
  });
}

// ---- loose copies

std::string ResManager::getStreamingPath_for_www() { return Files::packaged; }
std::string ResManager::getPersistentPath_for_www() { return kFileScheme + ResourceFiles::getPersistentPath(); }

// `filename` is taken by value because the routine goes on after a wait, when a caller's string
// could be gone.
Routine ResManager::savetosdcard(std::string filename) {
  findFolders();
  co_await frames(1);
  const auto target = insidePath(despath, filename);
  if (!target) co_return;
  const std::string bytes = bytesAt(wwwsrcpath1, filename);
  // Without a packaged source, an existing loose copy is deleted. Otherwise it is overwritten,
  // unlike in copy().
  if (bytes.empty())
    Files::remove(*target);
  else if (!Files::write(*target, bytes))
    Log::write(Log::error, "could not write " + *target);
}

static void copyPackaged(const std::string& fileName, const std::string& looseName) {
  const auto target = insidePath(ResourceFiles::getPersistentPath(), looseName);
  if (!target || Files::exists(*target)) return;
  const auto bytes = ResourceFiles::bytesIn(ResManager::getStreamingPath_for_www(), fileName);
  if (!bytes) return Log::write(Log::normal, "www.error:no file " + fileName);
  if (!Files::write(*target, *bytes)) Log::write(Log::error, "could not write " + *target);
}

void ResManager::copy(const std::string& fileName) { copyPackaged(fileName, fileName); }
void ResManager::copy(const std::string& fileName, const std::string& platformname) {
  copyPackaged(fileName, platformname + "/" + fileName);
}

}  // namespace game
