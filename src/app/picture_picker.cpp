#include "app/picture_picker.h"

#include "api/feedback.h"
#include "common/codecs.h"
#include "engine/draw/pixels.h"
#include "engine/host/files.h"
#include "engine/host/host_app.h"
#include "engine/host/settings.h"
#include "engine/text/label.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- from any picture to a small square

// The mean of a square of pixels, laid on white.
static Pixel meanOnWhite(const Pixels& picture, int left, int bottom, int side) {
  int64_t red = 0, green = 0, blue = 0;
  for (int y = bottom; y < bottom + side; ++y)
    for (int x = left; x < left + side; ++x) {
      const Pixel& one = picture.at(x, y);
      const int paper = 255 * (255 - one.a);
      red += one.r * one.a + paper;
      green += one.g * one.a + paper;
      blue += one.b * one.a + paper;
    }
  const int64_t weight = int64_t(255) * side * side;
  return {uint8_t(red / weight), uint8_t(green / weight), uint8_t(blue / weight), 255};
}

static Pixels middleSquare(const Pixels& picture) {
  constexpr int largest = 256;
  const int side = std::min(picture.width, picture.height), size = std::min(side, largest);
  const int left = (picture.width - side) / 2, bottom = (picture.height - side) / 2;
  Pixels square(size, size);
  for (int y = 0; y < size; ++y)
    for (int x = 0; x < size; ++x)
      square.at(x, y) = meanOnWhite(picture, left + x * side / size, bottom + y * side / size, side / size);
  return square;
}

std::string PicturePicker::cropped(const std::string& file, bool mayMove) {
  constexpr size_t heaviestGif = 200'000;
  constexpr int quality = 90;
  const auto frames = decodeGif(file);
  if (!frames.empty() && mayMove && file.size() <= heaviestGif) return file;
  const Pixels still = frames.empty() ? decodePicture(file) : frames.front().first;
  return still.empty() ? "" : encodeJpeg(middleSquare(still), quality);
}

// ---- the dialog

void PickerCell::initItem(const Ref<GridItem_Data>& data) {
  const std::string small = PicturePicker::cropped(Files::read(data.as<PickerEntry>()->path).value_or(""), false);
  node->child<ImgNode>("ImgNode")->setImageNodeData(small.empty() ? ImgNodeData::defaultHead()
                                                                  : Avatar::pictureOf(small));
}

void PickerCell::onTapped(Node*) { UIHelp::find<PicturePicker>()->choose(gridData.as<PickerEntry>()->path); }

void PicturePicker::open(bool mayMove) { UIHelp::open<PicturePicker>("Host/PicturePicker")->mayMove_ = mayMove; }

std::string PicturePicker::folder() { return setting("picture_folder", Files::data + "pictures"); }

static bool isNamedLikeAPicture(std::string name) {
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
  grid->clear();
  grid->setListData(entries, node->child("Item"), GRID_TYPE_READLOADPOOL, true);
}

void PicturePicker::onFocus(bool focused) {
  if (focused) refresh();
}

void PicturePicker::choose(const std::string& path) {
  const std::string picture = cropped(Files::read(path).value_or(""), mayMove_);
  if (picture.empty()) return UIHelp::showToast("这张图片打不开，换一张吧~");
  HostApp::send("revice_Avatar", toBase64(picture));
  closeDialog(nullptr);
}

}  // namespace game
