/*
 * Turns the text of an atlas into a table of regions by name. The first line that isn't empty
 * gives the size of the picture; read() passes that size to readRegion() with each later line, to
 * check the region and turn its pixels into fractions.
 */
#include "engine/figure/figure_atlas.h"

#include <sstream>

namespace game {

Ref<FigureAtlas> FigureAtlas::read(std::string_view text) {
  auto atlas = make<FigureAtlas>();
  std::istringstream lines{std::string(text)};
  std::string line, word;
  Vec2 page;
  for (int number = 1; std::getline(lines, line); ++number) {
    if (line.empty()) continue;
    try {
      std::istringstream words(line);
      // A page of zero means that its line hasn't come yet, which is why sizes must be above 0.
      if (page == Vec2{}) {
        if (!(words >> word >> page.x >> page.y) || word != "page" || !(page.x > 0 && page.y > 0))
          fail("the picture's size is missing: page 1024 1024");
      } else {
        atlas->readRegion(line, page);
      }
    } catch (const Failure& failure) {
      fail("atlas, line " + std::to_string(number) + ": " + failure.what());
    }
  }
  if (page == Vec2{}) fail("atlas: empty");
  return atlas;
}

void FigureAtlas::readRegion(const std::string& line, Vec2 page) {
  std::istringstream words(line);
  std::string name;
  float x, y, width, height;
  if (!(words >> name >> x >> y >> width >> height)) fail("a region is a name, x, y, width and height");
  if (x < 0 || y < 0 || width <= 0 || height <= 0 || x + width > page.x || y + height > page.y)
    fail(name + " lies outside the picture");

  float left = 0, top = 0, fullWidth = width, fullHeight = height;
  if (words >> left && !(words >> top >> fullWidth >> fullHeight))
    fail(name + ": the size before trimming is incomplete");
  // A part of 40 x 20, cut from 60 x 40 with left 10 and top 5, is drawn from (-20, -5). A
  // repeated name replaces the earlier region.
  regions_[name] = {{x / page.x, y / page.y, width / page.x, height / page.y},
                    {left - fullWidth / 2, fullHeight / 2 - top - height, width, height},
                    {fullWidth, fullHeight}};
}

const FigureRegion* FigureAtlas::find(const std::string& name) const {
  const auto found = regions_.find(name);
  return found == regions_.end() ? nullptr : &found->second;
}

}  // namespace game
