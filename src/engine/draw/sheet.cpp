#include "engine/draw/sheet.h"

#include <GLES3/gl3.h>

#include <algorithm>

#include "engine/core/failure.h"
#include "engine/draw/window.h"

namespace game {

static std::vector<const Sheet*>& allSheets() {
  static auto* sheets = new std::vector<const Sheet*>;  // never deleted: textures in static variables outlive main()
  return *sheets;
}

Sheet::Sheet(int width, int height) : width(width), height(height) { allSheets().push_back(this); }

Sheet::~Sheet() {
  std::erase(allSheets(), this);
  if (id_ && Window::isOpen()) glDeleteTextures(1, &id_);
}

void ChangedArea::add(int x, int y, int width, int height) {
  if (empty()) {
    left = x;
    bottom = y;
    right = x + width;
    top = y + height;
    return;
  }
  left = std::min(left, x);
  bottom = std::min(bottom, y);
  right = std::max(right, x + width);
  top = std::max(top, y + height);
}

void Sheet::send(Pixels part, int x, int y) { parts_.push_back({std::move(part), x, y}); }

void Sheet::dropUnsent(int x, int y, int width, int height) {
  std::erase_if(parts_, [&](const Part& part) {
    return part.x >= x && part.y >= y && part.x + part.pixels.width <= x + width &&
           part.y + part.pixels.height <= y + height;
  });
}

size_t Sheet::emptyBytes() {
  size_t bytes = 0;
  for (const Sheet* sheet : allSheets()) {
    size_t empty = size_t(sheet->width) * size_t(sheet->height);
    for (const Part& part : sheet->parts_) empty -= std::min(empty, part.pixels.data.size());
    bytes += empty * sizeof(Pixel);
  }
  return bytes;
}

void Sheet::takeOver(std::unique_ptr<Sheet> smaller) {
  parts_ = std::move(smaller->parts_);
  smaller_ = smaller->id_ ? std::move(smaller) : std::move(smaller->smaller_);
}

void Sheet::copy(const Sheet& smaller) {
  unsigned frame = 0;
  glGenFramebuffers(1, &frame);
  glBindFramebuffer(GL_FRAMEBUFFER, frame);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, smaller.id_, 0);
  glCopyTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, 0, 0, smaller.width, smaller.height);
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  glDeleteFramebuffers(1, &frame);
}

void Sheet::setStyle(bool smooth, bool repeats) {
  smooth_ = smooth;
  repeats_ = repeats;
  styleSent_ = false;
}

void Sheet::sendStyle() {
  const int filter = smooth_ ? GL_LINEAR : GL_NEAREST;
  const int wrap = repeats_ ? GL_REPEAT : GL_CLAMP_TO_EDGE;
  glBindTexture(GL_TEXTURE_2D, id_);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
  styleSent_ = true;
}

void Sheet::upload() {
  if (!id_) {
    glGenTextures(1, &id_);
    glBindTexture(GL_TEXTURE_2D, id_);
    // The new texture isn't cleared: only the parts that pictures cover are ever shown.
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width, height);
  }
  if (smaller_) {
    const auto smaller = std::exchange(smaller_, nullptr);
    copy(*smaller);
  }
  if (!styleSent_) sendStyle();
  if (parts_.empty()) return;
  glBindTexture(GL_TEXTURE_2D, id_);
  for (const Part& part : std::exchange(parts_, {}))
    glTexSubImage2D(GL_TEXTURE_2D, 0, part.x, part.y, part.pixels.width, part.pixels.height, GL_RGBA, GL_UNSIGNED_BYTE,
                    part.pixels.data.data());
}

Pixels Sheet::read(int x, int y, int width, int height) {
  Window::ensureOpen();
  upload();
  unsigned frame = 0;
  glGenFramebuffers(1, &frame);
  glBindFramebuffer(GL_FRAMEBUFFER, frame);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, id_, 0);
  Pixels pixels(width, height);
  glReadPixels(x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data.data());
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  glDeleteFramebuffers(1, &frame);
  for (Pixel& p : pixels.data) {  // divides the colours by alpha again
    if (p.a == 0 || p.a == 255) continue;
    const auto part = [&p](uint8_t v) { return uint8_t(std::min(255, v * 255 / p.a)); };
    p = {part(p.r), part(p.g), part(p.b), p.a};
  }
  return pixels;
}

// ---- shared sheets. Each is divided into shelves for pictures of nearly the same height

namespace {
struct Stretch {
  int x, width;
};
struct Shelf {
  int y, height, width;
  std::vector<Stretch> free = {{0, width}};  // sorted by x
  bool isEmpty() const { return free.size() == 1 && free[0].width == width; }
};
struct Page {
  Page(Pages::Group group, int size) : group(group), sheet(size, size), shelves{{0, size, size}} {}
  const Pages::Group group;
  Sheet sheet;
  std::vector<Shelf> shelves;  // sorted by y; empty neighbours are joined
};
std::vector<std::unique_ptr<Page>>& allPages() {
  // Never deleted: textures in static variables outlive main().
  static auto* pages = new std::vector<std::unique_ptr<Page>>;
  return *pages;
}
}  // namespace

static bool takeStretch(Shelf& shelf, int width, Pages::Place& place) {
  for (Stretch& span : shelf.free) {
    if (span.width < width) continue;
    place.x = span.x;
    place.y = shelf.y;
    span.x += width;
    span.width -= width;
    return true;
  }
  return false;
}

static bool findPlace(Page& page, int width, int height, Pages::Place& place) {
  for (Shelf& shelf : page.shelves) {
    const bool fits = shelf.height >= height && shelf.height <= height + height / 4 + 4;
    if (fits && takeStretch(shelf, width, place)) return true;
  }
  const int shelfHeight = (height + 3) / 4 * 4;
  for (auto shelf = page.shelves.begin(); shelf != page.shelves.end(); ++shelf) {
    if (!shelf->isEmpty() || shelf->height < shelfHeight) continue;
    const int above = shelf->height - shelfHeight;
    shelf->height = shelfHeight;
    if (above > 0) shelf = page.shelves.insert(shelf + 1, {shelf->y + shelfHeight, above, shelf->width}) - 1;
    return takeStretch(*shelf, width, place);
  }
  return false;
}

// Repeats the outermost pixels all around, because smoothing mixes each pixel with its neighbours.
static Pixels withBorder(const Pixels& from) {
  Pixels result(from.width + 2, from.height + 2);
  for (int y = 0; y < result.height; ++y) {
    const Pixel* row = &from.at(0, std::clamp(y - 1, 0, from.height - 1));
    Pixel* target = &result.at(0, y);
    target[0] = row[0];
    std::copy_n(row, from.width, target + 1);
    target[from.width + 1] = row[from.width - 1];
  }
  return result;
}

// Text and interface stay for long, while pictures come and go: on small pages these leave fewer gaps.
static int pageSize(Pages::Group group) { return group == Pages::interface ? 2048 : 1024; }

bool Pages::takes(const Pixels& pixels, Group group) {
  constexpr int kBorders = 2, kMostPixels = 512 * 512;
  return std::max(pixels.width, pixels.height) + kBorders <= pageSize(group) &&
         pixels.width * pixels.height <= kMostPixels;
}

Pages::Place Pages::add(const Pixels& pixels, Group group) {
  const int width = pixels.width + 2, height = pixels.height + 2, size = pageSize(group);
  if (width > size || height > size) fail("a picture is too large for a page");
  Place place;
  Page* page = nullptr;
  for (auto& candidate : allPages()) {
    if (candidate->group != group || !findPlace(*candidate, width, height, place)) continue;
    page = candidate.get();
    break;
  }
  if (!page) {
    page = allPages().emplace_back(std::make_unique<Page>(group, size)).get();
    findPlace(*page, width, height, place);
  }
  page->sheet.send(withBorder(pixels), place.x, place.y);
  return {&page->sheet, place.x + 1, place.y + 1, pixels.width, pixels.height};
}

static void freeStretch(Shelf& shelf, int x, int width) {
  auto& free = shelf.free;
  auto next = std::find_if(free.begin(), free.end(), [&](const Stretch& span) { return span.x > x; });
  next = free.insert(next, {x, width});
  if (next + 1 != free.end() && next->x + next->width == next[1].x) {
    next->width += next[1].width;
    free.erase(next + 1);
  }
  if (next != free.begin() && next[-1].x + next[-1].width == next->x) {
    next[-1].width += next->width;
    free.erase(next);
  }
}

// Makes one shelf of them, so that pictures of another height fit there.
static void joinWithEmptyNeighbours(std::vector<Shelf>& shelves, size_t place) {
  if (!shelves[place].isEmpty()) return;
  if (place + 1 < shelves.size() && shelves[place + 1].isEmpty()) {
    shelves[place].height += shelves[place + 1].height;
    shelves.erase(shelves.begin() + place + 1);
  }
  if (place > 0 && shelves[place - 1].isEmpty()) {
    shelves[place - 1].height += shelves[place].height;
    shelves.erase(shelves.begin() + place);
  }
}

void Pages::remove(const Place& place) {
  auto& pages = allPages();
  const auto page = std::ranges::find(pages, place.sheet, [](const auto& one) { return &one->sheet; });
  place.sheet->dropUnsent(place.x - 1, place.y - 1, place.width + 2, place.height + 2);
  auto& shelves = (*page)->shelves;
  const size_t shelf = size_t(std::ranges::find(shelves, place.y - 1, &Shelf::y) - shelves.begin());
  freeStretch(shelves[shelf], place.x - 1, place.width + 2);
  joinWithEmptyNeighbours(shelves, shelf);
  if (shelves.size() == 1 && shelves[0].isEmpty()) pages.erase(page);
}

}  // namespace game
