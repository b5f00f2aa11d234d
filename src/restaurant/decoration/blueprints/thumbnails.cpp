/*
 * Finds the picture of a blueprint in memory, then in its file, then at the server, and stores
 * what the server sends. `getThumbTexture` gets or adds the entry for an id and lets it do the
 * search. The entries live in one shared list, which `readBlueImgData` fills from the index file
 * and `saveBlueImgData` writes back. `clearAll` drops the textures and allows the index to be read
 * again.
 */
#include "restaurant/decoration/blueprints/thumbnails.h"

#include "api/blueprints.h"
#include "common/codecs.h"
#include "common/installation.h"
#include "common/loom.h"
#include "defs/reading/cells.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/draw/sent_pictures.h"
#include "model/player/blocks/blueprints.h"
#include "requests/at_logout.h"
#include "restaurant/decoration/blueprints/blueprint_manager.h"
#include "restaurant/decoration/blueprints/blueprint_requests.h"
#include "wire/file_handler.h"

namespace game {

// The name always ends in .png, whatever the format of the file is.
static std::string thumbnailPath(int blueId) { return BlueImgManager::imgPath() + std::to_string(blueId) + ".png"; }

Ref<Texture> decodeThumbnail(const Array<byte>& file) {
  Pixels pixels = decodeSentPicture(viewOf(file));
  return pixels.empty() ? nullptr : make<Texture>(std::move(pixels));
}

// If the texture is already at hand or in the file, the callback runs before this method returns.
Ref<BlueImgBean> PomBlueprint::getThumbTexture(callbackObj callObj) const {
  const Ref<BlueImgBean> entry = BlueImgManager::getBluePrintImg(id);
  entry->getTexture(std::move(callObj));
  return entry;
}

void Blueprints::releaseThumbnails() { BlueImgManager::clearAll(); }

// ---- one picture

void BlueImgBean::getTexture(callbackObj callObj) {
  useTime = ServerTime::now();
  // The flag is set even if no file is found, so repeated calls don't go back to the disk.
  if (!tex && !std::exchange(isTryLocal, true)) loadFile();
  if (tex) return callObj(tex);
  // Queued before the check below, so that a request already under way also serves those who ask
  // later.
  waiting_.push_back(std::move(callObj));
  if (std::exchange(isTryNet, true)) return;
  // Requests one picture per frame, because a server inside the game may have to paint it first.
  PellixRunnable::postRunnableIm([self = Ref(this)] {
    // Both lambdas hold `self`, which keeps the entry alive until the answer comes, even if it has
    // left the list by then.
    NetSender::sendDownloadBluePrintImg(self->blueId, {},
                                        [self](const Array<byte>& file) { self->takeSentFile(file); });
  });
}

void BlueImgBean::takeSentFile(const Array<byte>& file) {
  // Emptied before decoding: if the bytes are no picture, the waiting callbacks are let go without
  // a call.
  const std::vector<callbackObj> waiting = std::exchange(waiting_, {});
  tex = decodeThumbnail(file);
  if (!tex) return;
  // Stores the bytes as they were sent, and not before they have proved to be decodable.
  FileHandler::writeByte(thumbnailPath(blueId), file, false);
  for (const callbackObj& show : waiting) show(tex);
}

void BlueImgBean::loadFile() {
  const FileHandler file(thumbnailPath(blueId));
  if (!file.exist()) return;
  tex = decodeThumbnail(file.getData());
  // Removes a file that can't be decoded; `getTexture` then goes on to ask the server.
  if (!tex) delRelatedImg();
}

// Rows that still show the texture keep it alive.
void BlueImgBean::releaseTex() {
  // An entry without a texture keeps its flags, so a request still under way is not sent twice.
  if (!tex) return;
  isTryLocal = isTryNet = false;
  tex = nullptr;
}

void BlueImgBean::delRelatedImg() const {
  if (const FileHandler file(thumbnailPath(blueId)); file.exist()) file.delect();
}

// The order and widths here are the format of the index file; `readBean` must match them.
void BlueImgBean::writeBean(JavaReader& out) const {
  out.writeInt(blueId);
  out.writeLong(useTime);
}

void BlueImgBean::readBean(JavaReader& in) {
  blueId = in.readInt();
  useTime = in.readLong();
}

// ---- the index

std::string BlueImgManager::imgPath() { return PellixStatic::mainArchivePath + "blueImg/"; }

void BlueImgManager::readBlueImgData() {
  if (std::exchange(isReaded, true)) return;
  const FileHandler file(imgPath() + filename);
  if (!file.exist()) return Log::write(Log::normal, "thumbnails: there is no index yet");
  imgBeans.clear();
  const bool isWhole = guarded("the index of thumbnails", [&] {
    JavaReader jr;
    jr.setBinaryReader(std::make_unique<ByteSource>(std::string(viewOf(file.getData()))));
    for (int left = jr.readInt(); left > 0; --left) {
      imgBeans.add(make<BlueImgBean>());
      imgBeans.last()->readBean(jr);
    }
  });
  // Entries are added before they are read, so a broken index may end in a half-filled one, and
  // none are kept. The picture files remain, and new entries find them again by id.
  if (!isWhole) imgBeans.clear();
  Log::write(Log::normal, "thumbnails read: " + std::to_string(imgBeans.size()));
}

void BlueImgManager::saveBlueImgData() {
  JavaReader jr;
  jr.initBinaryWrite();
  jr.writeInt(imgBeans.size());
  for (const Ref<BlueImgBean>& entry : imgBeans) entry->writeBean(jr);
  FileHandler::writeByte(imgPath() + filename, jr.toByteArray(), false);
  Log::write(Log::normal, "thumbnails saved: " + std::to_string(imgBeans.size()));
}

static const AtLogout forgetThumbnails([] {
  // Must come before the list is emptied, because it walks the entries to release their textures.
  BlueImgManager::clearAll();
  BlueImgManager::imgBeans.clear();
});

// ---- the entries

Ref<BlueImgBean> BlueImgManager::getBluePrintImg(int blueId) {
  const Ref<BlueImgBean> known = firstRow(imgBeans, [=](const BlueImgBean& entry) { return entry.blueId == blueId; });
  return known ? known : addBluePrint(blueId);
}

Ref<BlueImgBean> BlueImgManager::addBluePrint(int blueId) {
  if (imgBeans.size() >= MAX_COUNT) {
    exchangeSort(imgBeans, [](auto& a, auto& b) { return a->useTime > b->useTime; });
    // Walks from the end, so that a removal doesn't shift the entries still to be checked. With
    // 400 entries, 30 of them own or collected, 30 stay and the new one makes 31. If all are own
    // or collected, the list grows past `MAX_COUNT`.
    for (int i = imgBeans.size() - 1; i >= 0; --i) {
      if (ownBlueprints().isMine(imgBeans[i]->blueId) || ownBlueprints().isCollect(imgBeans[i]->blueId)) continue;
      imgBeans[i]->delRelatedImg();
      imgBeans.removeAt(i);
    }
  }
  const auto entry = make<BlueImgBean>();
  entry->blueId = blueId;
  entry->useTime = ServerTime::now();
  imgBeans.add(entry);
  return entry;
}

// Writes the file and adds no entry. An entry that has yet to try its file will find the picture
// there.
void BlueImgManager::addMineBluePrint(int blueId, const Array<byte>& datas) {
  FileHandler::writeByte(thumbnailPath(blueId), datas, false);
}

void BlueImgManager::releaseTexs() {
  for (const Ref<BlueImgBean>& entry : imgBeans) entry->releaseTex();
}

void BlueImgManager::clearAll() {
  releaseTexs();
  // The entries stay listed; the next `readBlueImgData` replaces them if there is an index file.
  isReaded = false;
}

}  // namespace game
