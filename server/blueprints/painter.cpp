// Paints a layout's picture with the game's own images, framed like a player's snapshot.
#include <map>

#include "anim/groups/group_file.h"
#include "common/codecs.h"
#include "defs/rules/furniture_traits.h"
#include "engine/draw/collage.h"
#include "engine/draw/decode_ahead.h"
#include "engine/host/files.h"
#include "server/blueprints/blueprints.h"

namespace game::server {

namespace {

using namespace Statics;

std::string packagedFile(const std::string& path) {
  const auto bytes = Files::read(Files::packaged + path);
  need(bytes.has_value(), Response::ERROR_RES);
  return *bytes;
}

// An animation group, with its images in memory instead of on a graphics card.
class Drawings : public GroupFile {
 public:
  explicit Drawings(const std::string& name)
      : GroupFile(name, /*enableFreeRotate=*/true, isFurniture(name), /*smooth=*/false),
        folder_(Files::exists(Files::packaged + "spriteH/" + name) ? "spriteH/" : "sprite/") {
    JavaReader file;
    file.setBinaryReader(std::make_unique<ByteSource>(packagedFile(folder_ + name)));
    readTables<Module, Frame, NAction>(file);
  }

  // Lets other threads begin to decode the module's image.
  void expect(const Module& module) {
    std::string& file = files_[module.imgIndex];
    if (!file.empty()) return;
    file = packagedFile(folder_ + imgPath[module.imgIndex] + ".png");
    DecodeAhead::startDecoding(file);
  }

  const Pixels& pixelsOf(const Module& module) {
    Pixels& part = parts_[module.id];
    if (!part.empty()) return part;
    Pixels& image = images_[module.imgIndex];
    if (image.empty()) image = DecodeAhead::takeDecoded(files_[module.imgIndex]);
    const int bottom = image.height - module.backy - module.backheight;
    return part = image.part(module.backx, bottom, module.backwidth, module.backheight);
  }

 private:
  std::string folder_;
  std::map<int, std::string> files_;  // encoded images, by index
  std::map<int, Pixels> images_, parts_;
};

class LayoutPainter {
 public:
  explicit LayoutPainter(const PomBlueprint& layout)
      : layout_(layout),
        plan_(Layouts::planOf(layout)),
        framing_(Layouts::framingOf(plan_, Layouts::isUpstairs(layout))),
        height_(int(Layouts::viewHeight / framing_.scale)),
        width_(height_ * Layouts::pictureWidth / Layouts::pictureHeight) {}

  Pixels paint() {
    const std::string paper = packagedFile("tex/blueprint_paper.png");
    DecodeAhead::startDecoding(paper);
    const bool upstairs = Layouts::isUpstairs(layout_);
    if (upstairs) balcony();
    pieces({TYPE_WALL});
    pieces({TYPE_FLOOR});
    if (upstairs) staffRoomDoor();
    pieces({TYPE_F_CARPET, TYPE_WALLDECO});
    pieces({TYPE_TABLE, TYPE_CHAIR, TYPE_KITCHEN, TYPE_CONTAINER, TYPE_DECO, TYPE_F_SECONDFLOOR, TYPE_F_RAIL});
    if (upstairs) front();
    const Pixels ground = DecodeAhead::takeDecoded(paper);
    Collage collage{ground, width_, height_, {}};
    for (const Drawn& one : drawn_)
      collage.parts.push_back({&one.drawings->pixelsOf(*one.module), one.left, one.bottom});
    return collage.shrunkTo(Layouts::pictureWidth, Layouts::pictureHeight);
  }

 private:
  // ---- the house. These are the actions in the image group of its theme

  enum Fitting { facade, planks, railing, doorFrame = 4 };

  Drawings& theme() {
    const auto chosen = firstRow(layout_.furnitures, [](auto& line) { return line.type == TYPE_F_OUTWALL; });
    const int id = chosen ? chosen->id : 0;
    return group((id < 10 ? "OutDeco_0" : "OutDeco_") + std::to_string(id));
  }

  void balcony() {
    const CellArea room = plan_.room(kUpstairs), floor = plan_.withBalcony(kUpstairs);
    for (int y = room.front - 1; y >= floor.front; --y) draw(theme(), railing, 1, floor.left - 1, y);
    for (int x = room.right + 1; x <= floor.right; ++x) draw(theme(), railing, 2, x, floor.back + 1);
    for (int y = floor.back; y >= floor.front; --y)
      for (int x = floor.left; x <= floor.right; ++x) draw(theme(), planks, 0, x, y);
  }

  void staffRoomDoor() { draw(theme(), doorFrame, 0, plan_.room(kUpstairs).left, plan_.room(kUpstairs).back); }

  // The facade has a frame for each size of the house.
  void front() {
    constexpr int smallestStaffRoom = 3 + 3, floorThickness = 18;
    const CellArea house = plan_.room(StorageFurniture::USE_IN_CAFE);
    draw(theme(), facade, layout_.area_x + layout_.area_y - smallestStaffRoom, house.right, house.front,
         -floorThickness);
  }

  // ---- furniture, from the back to the front

  void pieces(std::initializer_list<int> types) {
    std::vector<PiecePlace> chosen;
    for (const Ref<PomSimpleFurniture>& line : layout_.furnitures)
      if (std::ranges::count(types, line->type) > 0) chosen.push_back(Layouts::placeOf(*line));
    std::ranges::stable_sort(chosen, {}, [](const PiecePlace& place) {
      const CellArea cells = place.footprint();
      return cells.left + cells.right - cells.front - cells.back;
    });
    for (const PiecePlace& place : chosen) piece(place);
  }

  // An action's frames are all layers for the first facing, then all layers for the next.
  void piece(const PiecePlace& place) {
    Drawings& drawings = group(traitsOf(place.type)->drawings);
    if (place.type == TYPE_WALLDECO) return draw(drawings, place.id, place.facing % 2, place.x, place.y);
    const int layers = drawings.actions[place.id]->frames.size() / 4;
    for (int layer = 0; layer < layers; ++layer)
      draw(drawings, place.id, place.facing * layers + layer, place.x, place.y);
  }

  // ---- pasting

  Drawings& group(const std::string& name) {
    Ref<Drawings>& known = groups_[name];
    if (!known) known = make<Drawings>("Obj_" + name + ".bin");
    return *known;
  }

  void draw(Drawings& drawings, int action, int number, int cellX, int cellY, int raised = 0) {
    constexpr int halfWidth = 60, halfHeight = 30;  // of a cell, in pixels
    const int alongX = cellX - framing_.cellX, alongY = cellY - framing_.cellY;
    const int x = width_ / 2 + (alongX + alongY) * halfWidth - int(framing_.shift.x);
    const int y = height_ / 2 + (alongY - alongX) * halfHeight + raised - int(framing_.shift.y);
    const Frame& frame = *drawings.actions[action]->frames[number];
    for (int i = 0; i < frame.modules.size(); ++i) {
      const Module& module = *frame.modules[i];
      drawings.expect(module);
      drawn_.push_back(
          {&drawings, &module, x + int(frame.locx[size_t(i)]), y - int(frame.locy[size_t(i)]) - module.backheight});
    }
  }

  static constexpr byte kUpstairs = StorageFurniture::USE_IN_STAFFROOM;
  const PomBlueprint& layout_;
  RoomPlan plan_;
  Layouts::Framing framing_;
  const int height_, width_;  // in the map's pixels
  std::map<std::string, Ref<Drawings>> groups_;
  struct Drawn {
    Drawings* drawings;
    const Module* module;
    int left, bottom;
  };
  std::vector<Drawn> drawn_;  // from the back to the front
};

}  // namespace

Array<byte> paintBlueprint(const PomBlueprint& layout) {
  const Pixels painted = LayoutPainter(layout).paint();  // frees the drawings before the picture is encoded
  return asBytes(encodeJpeg(painted));
}

}  // namespace game::server
