/*
 * Loads a group's animation file, gives each image a material and each image module its region,
 * and keeps the textures in one list shared by all groups. The order of reading matters: the
 * tables name the images, and cut() needs the loaded images and their materials. If loading fails,
 * the tables are dropped, which leaves them null. clear() empties the records before it drops the
 * tables that lead to them.
 */
#include "anim/dov/dov_action_group.h"

#include "anim/dov/dov_playerr.h"
#include "anim/groups/action_group.h"
#include "anim/sources.h"
#include "engine/core/log.h"
#include "engine/host/resources.h"

namespace game {

// ---- reading

DovActionGroup::DovActionGroup(const std::string& path, bool enableFreeRotate, bool smooth, bool longImageArray)
    : GroupFile(path, enableFreeRotate, longImageArray, smooth) {
  auto bytes = AnimationSources::read("sprite/" + path);
  // Remembered because loadImage() takes the pictures from the same folder as the file.
  isSprite = bytes.has_value();
  if (!isSprite) bytes = AnimationSources::read("spriteH/" + path);
  if (!bytes) Log::write(Log::error, "未加载到任何的player文件..检查该文件是否存在===" + path);
  if (!bytes || !AnimationSources::decode(path, bytes, [this](JavaReader& din) { read(din); })) dropTables();
}

void DovActionGroup::read(JavaReader& in) {
  readTables<DovModule, DovFrame, DovAction>(in);
  material = Array<Ref<Look>>(imgPath.size());
  for (int i = 0; i < imgPath.size(); ++i) loadImage(i);
  for (const Ref<Module>& module : modules)
    if (module->type == Module::TYPE_IMG) cut(*module.as<DovModule>());
}

void DovActionGroup::loadImage(int i) {
  // An index below `i` means that the name came before. The image still gets its own entry and
  // material, and the shared picture counts one more user.
  if (imgPath.indexOf(imgPath[i]) < i)
    Log::write(Log::normal, "dov-engineSprite Image Duplicate " + imgPath[i] + DovSys::imageSuffix);
  imgSource[i] = ActionGroup::getTextureFromBuffer((isSprite ? "sprite/" : "spriteH/") + imgPath[i]);
  material[i] = make<Look>();
  material[i]->texture = imgSource[i];
}

// Sets the module's region in fractions of the image, since the image may be a copy of half the size.
void DovActionGroup::cut(DovModule& module) const {
  const Ref<Texture>& texture = imgSource[module.imgIndex];
  const int shrunk = AnimationSources::shrunk(*texture);
  // The factor restores the full size: in a copy 512 wide with a factor of 2, x = 256 becomes 256
  // / 1024 = 0.25.
  const auto fraction = [&](int x, int y) {
    return Vec2{float(x) / float(texture->width() * shrunk), float(y) / float(texture->height() * shrunk)};
  };
  module.setTextureRegion(make<TextureRegion>(texture, fraction(module.x, module.y),
                                              fraction(module.x + module.width, module.y + module.height)));
  module.image = make<TextureRegion>(texture);
  for (const Ref<TextureRegion>& region : {module.textureRegion, module.image})
    region->setMatrial(material[module.imgIndex]);
}

std::string DovActionGroup::toString() const {
  const auto count = [](const auto& table) { return table.isNull() ? "null" : std::to_string(table.size()); };
  return "frames=" + count(frames) + " action=" + count(actions);
}

// ---- players

void DovActionGroup::addPlayer(Ref<DovPlayerr> player) {
  // New players go to the next unused place until the list is full; only then are places emptied
  // by removePlayer() used again. If there are none, the list grows.
  if (playerBuffIndex == players.size()) {
    if (const int free = players.indexOf(nullptr); free >= 0) {
      players[free] = player;
      return;
    }
    // The size is shared by all groups, so a group created later starts with the larger list.
    PLAYER_BUFF_SIZE *= 2;
    players.raw().resize(size_t(PLAYER_BUFF_SIZE));
  }
  players[playerBuffIndex++] = player;
}

void DovActionGroup::removePlayer(Ref<DovPlayerr> player) {
  // The place is emptied, not closed up, so the other players keep theirs.
  if (const int place = players.indexOf(player); place >= 0) players[place] = nullptr;
}

// ---- built-in pictures

namespace {
struct CountedPicture {
  std::string key;
  Ref<Texture> texture;
  // Starts at 1 for the caller that had the picture loaded.
  int users = 1;
};
std::vector<CountedPicture>& countedPictures() {
  // Never deleted: textures in static variables outlive main().
  static auto* pictures = new std::vector<CountedPicture>;
  return *pictures;
}
}  // namespace

Ref<Texture> DovActionGroup::getTextureFromBuffer(const std::string& key) {
  auto& pictures = countedPictures();
  const auto known = std::ranges::find(pictures, key, &CountedPicture::key);
  loadedIndex = known == pictures.end() ? -1 : int(known - pictures.begin());
  if (loadedIndex < 0) return pictures.emplace_back(CountedPicture{key, load<Texture>(key)}).texture;
  ++known->users;
  return known->texture;
}

void DovActionGroup::clearAll() { countedPictures().clear(); }

// ---- the end

void DovActionGroup::clear() {
  // A second call would lower the counts twice.
  if (cleared) return;
  cleared = true;
  // Needs `imgPath`, so it comes before dropTables(). The whole key is compared: a picture stored
  // as "sprite/a" isn't matched by the name "a".
  for (CountedPicture& picture : countedPictures())
    if (imgPath.contains(picture.key)) --picture.users;
  std::erase_if(countedPictures(), [](const CountedPicture& picture) { return picture.users == 0; });

  for (const Ref<Module>& module : modules) module.as<DovModule>()->clear();
  for (const Ref<Frame>& frame : frames) frame.as<DovFrame>()->clear();
  for (const Ref<NAction>& action : actions) action->clear();
  dropTables();
  path.clear();
}

void DovActionGroup::dropTables() {
  imgPath = nullptr;
  imgSource = nullptr;
  modules = nullptr;
  frames = nullptr;
  actions = nullptr;
}

}  // namespace game
