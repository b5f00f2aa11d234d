/*
 * Packs pictures into one large texture and remembers by name where each lies. getmodtex() looks a
 * name up or calls pack(), which gets a cell from insert() and queues the pixels in waiting_ until
 * apply() sends them. If no cell is free, the atlas is emptied and the nodes that draw from it are
 * painted anew, because their positions no longer hold. Rectangles count from the bottom left, but
 * the y of a module counts from the top.
 */
#include "anim/atlas/texture_packer.h"

#include "anim/paint_node.h"
#include "anim/sources.h"
#include "api/restaurant.h"
#include "api/shop.h"
#include "engine/host/files.h"
#include "engine/values/numbers.h"

namespace game {

static constexpr int border = 2;  // transparent pixels on every side of a picture

static TexturePacker* sceneAtlas = nullptr;
TexturePacker* TexturePacker::ofScene() { return sceneAtlas; }

TexturePacker::TexturePacker(int, int)
    : width(ResManager::halftexflag ? 2048 : 4096), height(ResManager::halftexflag ? 1024 : 2048) {
  dTexture = Texture::onCard(width, height);
  dTexture->name = "hetu";  // he tu: pictures put together
  // Gives the root its full size. It needs the texture and both measures, so it comes after them.
  clearCache();
  if (!sceneAtlas) sceneAtlas = this;
}

TexturePacker::~TexturePacker() {
  // Another atlas may be the scene's, and its pointer must stay.
  if (sceneAtlas == this) sceneAtlas = nullptr;
}

// ---- finding room: depth first, so that it fills from the lower left corner

TexturePacker::Node* TexturePacker::insert(Node& node, float width, float height) {
  if (node.taken) return nullptr;
  // A node with children is no longer a place itself. Both children are created together, so
  // testing one is enough.
  if (node.leftChild) {
    Node* found = insert(*node.leftChild, width, height);
    return found ? found : insert(*node.rightChild, width, height);
  }
  const Rect all = node.rect;
  const float moreWidth = all.width - width, moreHeight = all.height - height;
  // Comparing floats exactly works because the sizes are whole numbers.
  if (moreWidth == 0 && moreHeight == 0) return &node;
  if (moreWidth < 0 || moreHeight < 0) return nullptr;
  node.leftChild = std::make_unique<Node>();
  node.rightChild = std::make_unique<Node>();
  // The cut runs so that the larger rest stays in one piece. For a cell of 34 x 24 in 4096 x 2048,
  // 4062 is more than 2024, so a column 34 wide is cut off first. The next call cuts it at height
  // 24, and the one after that fits exactly.
  if (moreWidth > moreHeight) {
    node.leftChild->rect = {all.x, all.y, width, all.height};
    node.rightChild->rect = {all.x + width, all.y, moreWidth, all.height};
  } else {
    node.leftChild->rect = {all.x, all.y, all.width, height};
    node.rightChild->rect = {all.x, all.y + height, all.width, moreHeight};
  }
  return insert(*node.leftChild, width, height);
}

TexturePacker::Packed TexturePacker::pack(const Module& module, const Texture& texture) {
  const int w = module.backwidth;
  const int h = module.backheight;
  // backy counts from the top and block() from the bottom: in a picture 100 high, backy = 10 and h
  // = 30 give 60.
  const int bottom = texture.height() - module.backy - h;
  const bool fitsAcross = module.backx >= 0 && w > 0 && module.backx + w <= texture.width();
  const bool fitsUpright = module.backy >= 0 && h > 0 && bottom >= 0;
  if (!fitsAcross || !fitsUpright) fail("the picture is smaller than what is cut from it");
  // A picture of 30 x 20 takes a cell of 34 x 24.
  const int cellWidth = w + 2 * border, cellHeight = h + 2 * border;
  if (cellWidth > width || cellHeight > height) fail("a picture larger than the whole atlas");

  Node* cell = insert(root_, float(cellWidth), float(cellHeight));
  if (!cell) {
    // Emptying again during a repaint would void the positions just given to other nodes, and the
    // repaint could start over without end.
    if (repainting_) fail("the scene shows more pictures at once than the atlas holds");
    clearCache();
    ++timesEmptied_;
    // This finds room, because the cell was compared with the whole atlas above.
    cell = insert(root_, float(cellWidth), float(cellHeight));
  }
  cell->taken = true;
  const int x = int(cell->rect.x), y = int(cell->rect.y);
  const Pixels picture = texture.block(module.backx, bottom, w, h);
  // Starting at -border adds the rim around the picture. The pixels are only queued here; apply()
  // sends them.
  waiting_.push_back({picture.part(-border, -border, cellWidth, cellHeight), x, y});
  // The rectangle leaves out the rim: a cell at (34, 0) holds its picture at (36, 2).
  return {{float(x + border), float(y + border), float(w), float(h)}, VisibleShape(picture)};
}

// ---- where pictures lie on the atlas

void TexturePacker::place(Module& module, const Packed& packed) const {
  const Rect rect = packed.place;
  module.floatx = rect.x;
  // On an atlas 2048 high, a picture 20 high at y = 2 has its top at 22, which gives 2026.
  module.floaty = float(height) - rect.top();
  module.x = int(module.floatx);
  module.y = int(module.floaty);
  module.width = int(rect.width);
  module.height = int(rect.height);
  module.outline = packed.outline;
}

static Ref<Module> halved(const Module& module) {
  // Works on a copy, so that the group's module keeps its full size. Odd numbers are rounded down,
  // and a side of 1 becomes 0, which pack() refuses.
  const auto half = make<Module>(module);
  for (int* side : {&half->backx, &half->backy, &half->backwidth, &half->backheight}) *side /= 2;
  return half;
}

static Ref<Texture> halved(const Texture& texture) {
  Pixels half(std::max(texture.width() / 2, 1), std::max(texture.height() / 2, 1));
  for (int y = 0; y < half.height; ++y)
    for (int x = 0; x < half.width; ++x) {
      // Samples at the middle of each new pixel. For a width of 4 halved from 8, x = 0 samples at
      // 0.125, the line between the first two old pixels, where a smooth texture mixes both.
      const Colour mixed =
          texture.sample((float(x) + 0.5f) / float(half.width), (float(y) + 0.5f) / float(half.height));
      half.at(x, y) = {byte(mixed.r * 255), byte(mixed.g * 255), byte(mixed.b * 255), byte(mixed.a * 255)};
    }
  return make<Texture>(std::move(half), true);
}

bool TexturePacker::getmodtex(PaintNode* paintNode, Module& module, const std::string& name) {
  addpaintnodetolist(paintNode);
  auto known = places_.find(name);
  if (known == places_.end()) {
    // Compared below to learn whether pack() emptied the atlas on the way.
    const int emptied = timesEmptied_;
    Packed found;
    const bool isPacked =
        guarded([&] { return "sprite/" + name + ".png"; },
                [&] {
                  const Ref<Texture> image = AnimationSources::picture("sprite/" + name, true);
                  found = ResManager::halftexflag ? pack(*halved(module), *halved(*image)) : pack(module, *image);
                });
    // Remember the picture even if it failed, so that the error isn't logged again in every frame.
    known = places_.insert_or_assign(name, found).first;
    // The new entry is already in the map, so a repainted node with the same picture finds it
    // instead of packing it twice. Repainting can add entries but pack() doesn't empty the atlas
    // meanwhile, so `known` stays valid.
    if (isPacked && emptied != timesEmptied_) {
      repaintpaintnodelist(paintNode);
      // Repainting took the whole list and skipped this node, so it has to be entered again.
      addpaintnodetolist(paintNode);
    }
  }
  // An empty place marks a picture that failed earlier.
  if (known->second.place.width <= 0) return false;
  // Written on every call, because the module may still hold a position from before the atlas was
  // emptied.
  place(module, known->second);
  return true;
}

Rect TexturePacker::getmodtex(Module& module, const std::string& name, const Texture& texture) {
  // The right side runs first, so if pack() empties the atlas, the new entry isn't lost. Nothing
  // is caught here: a failure reaches the caller.
  places_[name] = pack(module, texture);
  const Rect rect = places_[name].place;
  module.x = int(rect.x);
  module.y = int(float(height) - rect.top());
  return rect;
}

void TexturePacker::getmodtex1(PaintNode*, Module& module, const std::string& name) {
  const auto known = places_.find(name);
  // An unknown name leaves the module as it was.
  if (known == places_.end()) return;
  module.x = int(known->second.place.x);
  module.y = int(float(height) - known->second.place.top());
}

// ---- the nodes that draw from the atlas

void TexturePacker::addpaintnodetolist(PaintNode* paintNode) {
  if (!paintNode) return;
  // The list doesn't keep nodes alive, so those that are gone are dropped here.
  std::erase_if(paintnodelist_, [](const Ptr<PaintNode>& node) { return !node; });
  if (std::ranges::find(paintnodelist_, Ptr<PaintNode>(paintNode)) == paintnodelist_.end())
    paintnodelist_.push_back(paintNode);
}

// Repaints all nodes but `asking`, which is just being painted and repaints itself.
void TexturePacker::repaintpaintnodelist(PaintNode* asking) {
  repainting_ = true;
  // The list is taken out first, because nodes enter themselves again while they paint. Each is
  // guarded by itself, so that one failure doesn't keep the others from being painted.
  for (const Ptr<PaintNode>& node : std::exchange(paintnodelist_, {}))
    if (node && node != asking) guarded("painting anew", [&] { node->paintforce(); });
  repainting_ = false;
}

// ---- sending to the graphics card, and emptying

void TexturePacker::apply() {
  // Held back pictures stay in the queue for a later call.
  if (waiting_.empty() || RestaurantScene::isBeingBuilt() || Shops::isShopScreenShown()) return;
  for (const auto& [picture, x, y] : std::exchange(waiting_, {})) dTexture->setBlock(x, y, picture);
}

void TexturePacker::clearCache() {
  places_.clear();
  // Queued pixels belong to places that are now free, and sent later they could overwrite new
  // pictures.
  waiting_.clear();
  dTexture->dropUnsent();  // else unsent changes pile up while nothing is drawn
  // Replacing the root deletes the whole tree below it.
  root_ = {};
  root_.rect = {0, 0, float(width), float(height)};
}

void TexturePacker::clearall() {
  clearCache();
  paintnodelist_.clear();
}

void TexturePacker::savetofile() {
  // Brings queued pictures into the saved image, unless apply() is holding them back.
  apply();
  Files::write(Files::data + "texpacker.png", dTexture->png());
}

void TexturePacker::FixTransparency(Texture& texture) { ResManager::FixTransparency(Ref(&texture)); }

void TexturePackerOBJ::onCreate() {
  instance = this;
  if (tp) return;
  // The constructor claims the scene's place if it is free. Putting the old pointer back, even a
  // null one, keeps the scripts' atlas out of it.
  TexturePacker* scenes = sceneAtlas;
  tp = make<TexturePacker>();
  sceneAtlas = scenes;
}

}  // namespace game
