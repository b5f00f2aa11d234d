/*
 * Lets the player choose a profile picture from a folder. refresh lists the files that are named
 * like pictures, and each cell shows a small still preview. A tap leads to choose, which reads the
 * file again, crops it and sends it to the host as base64. Previews and the final picture go
 * through the same cropped function; only the final one may keep its movement.
 */
#include "app/picture_picker.h"

#include "api/feedback.h"
#include "common/codecs.h"
#include "defs/rules/friends.h"
#include "engine/draw/collage.h"
#include "engine/host/files.h"
#include "engine/host/host_app.h"
#include "engine/host/settings.h"
#include "engine/text/label.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- cropping a picture to a small disc

static Pixels middleDisc(const Pixels& picture) {
  // Takes the largest square in the middle: of 640x480 the part that begins at (80, 0), 480 wide.
  // It is scaled down to the limit if need be, but never up.
  const int side = std::min(picture.width, picture.height);
  const int size = std::min(side, kWidestPicture);
  Pixels disc =
      resampled(picture.part((picture.width - side) / 2, (picture.height - side) / 2, side, side), size, size);
  const double radius = size / 2.0;
  for (int y = 0; y < size; ++y)
    for (int x = 0; x < size; ++x) {
      // How far the pixel's centre lies within the circle. Clamped to 0..1, this gives an edge one
      // pixel wide that fades out. At size 4 the corner gets 0, and the pixel beside it about
      // 0.42, so an alpha of 255 becomes 106.
      const double inside = radius - std::hypot(x + 0.5 - radius, y + 0.5 - radius);
      disc.at(x, y).a = uint8_t(disc.at(x, y).a * std::clamp(inside, 0.0, 1.0));
    }
  return disc;
}

std::string PicturePicker::cropped(const std::string& file, bool mayMove) {
  const auto frames = decodeGif(file);
  const Pixels still = frames.empty() ? decodePicture(file) : frames.front().first;
  // A GIF must keep to all three limits to stay as it is, and then it isn't cut to a disc.
  // Otherwise its first frame is used like any still picture.
  const bool isLight = file.size() <= kHeaviestMovingPicture && frames.size() <= kMostFrames &&
                       std::max(still.width, still.height) <= kWidestPicture;
  if (mayMove && !frames.empty() && isLight) return file;
  return still.empty() ? "" : encodePng(middleDisc(still));
}

// ---- the dialog

void PickerCell::initItem(const Ref<GridItem_Data>& data) {
  // A file that can't be read counts as empty bytes and ends up as the default head, like one that
  // is no picture.
  const std::string small = PicturePicker::cropped(Files::read(data.as<PickerEntry>()->path).value_or(""), false);
  node->child<ImgNode>("ImgNode")->setImageNodeData(small.empty() ? ImgNodeData::defaultHead()
                                                                  : Avatar::pictureOf(small));
}

void PickerCell::onTapped(Node*) { UIHelp::find<PicturePicker>()->choose(gridData.as<PickerEntry>()->path); }

void PicturePicker::open(bool mayMove) {
  if (auto* dialog = UIHelp::open<PicturePicker>("Host/PicturePicker")) dialog->mayMove_ = mayMove;
}

std::string PicturePicker::folder() { return setting("picture_folder", Files::data + "pictures"); }

static bool isNamedLikeAPicture(std::string name) {
  // As unsigned char, because tolower is undefined for negative values, which the bytes of a
  // Chinese name can have.
  std::ranges::transform(name, name.begin(), [](unsigned char letter) { return char(std::tolower(letter)); });
  return name.ends_with(".png") || name.ends_with(".jpg") || name.ends_with(".jpeg") || name.ends_with(".gif");
}

void PicturePicker::refresh() {
  Files::makeFolders(folder());
  GridAdapter::Entries entries;
  for (const std::string& name : Files::list(folder())) {
    if (!isNamedLikeAPicture(name)) continue;
    const auto entry = make<PickerEntry>();
    entry->path = folder() + "/" + name;
    entries.add(entry);
  }
  node->child<Label>("Folder")->setText(folder());
  node->child("Empty")->setActive(entries.empty());
  auto* grid = node->child<GridAdapter>("Scroll View/Grid");
  refill(*grid, entries, node->child("Item"), GRID_TYPE_READLOADPOOL);
}

void PicturePicker::onFocus(bool focus) {
  if (focus) refresh();
}

void PicturePicker::choose(const std::string& path) {
  const std::string picture = cropped(Files::read(path).value_or(""), mayMove_);
  // The dialog stays open, so that the player can choose another one.
  if (picture.empty()) return UIHelp::showToast("这张图片打不开，换一张吧~");
  HostApp::send("revice_Avatar", toBase64(picture));
  closeDialog(nullptr);
}

}  // namespace game
