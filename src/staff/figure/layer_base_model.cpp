/*
 * Reads the files of a layered character and keeps what they yield. bytesOf() fetches the content,
 * read() parses it, and the result goes into the puppet or a member. An exception while parsing
 * ends in read(), which logs it and returns null, so one bad file costs only its own part. Model
 * data should be loaded before the sheets, because putTexture() passes a sheet on only to a puppet
 * that exists already.
 */
#include "staff/figure/layer_base_model.h"

#include "engine/core/log.h"
#include "engine/host/files.h"
#include "resources/res_manager.h"
#include "wire/resource_files.h"

namespace game {

// ---- sheets

void LayerBaseModel::loadTexture1(int slot, const std::string& file) {
  // Only names are compared. destroyTexture() leaves the name in place, so the same file isn't
  // loaded again until the name is cleared too. getTexFileName() also throws for a slot out of
  // range, which protects the unchecked access below.
  if (getTexFileName(slot) == file) return;
  texsfilename[size_t(slot)] = file;
  loadTexture2(slot, file);
}

void LayerBaseModel::loadTexture2(int slot, const std::string& file) {
  putTexture(slot, loadfromassetflag ? ResManager::getTex11(ResManager::sizedName(file))
                                     : Texture::fromFile(file, bytesOf(file)));
  if (lacksTexture(slot)) Log::warnMissing("sheet " + file);
}

bool LayerBaseModel::lacksTexture(int slot) const {
  constexpr int kSideOfAMissingPicture = 8;
  const Ref<Texture> texture = getTex1(slot);
  // A picture of 8 by 8 counts as missing, one of 8 by 16 doesn't.
  return !texture || (texture->width() == kSideOfAMissingPicture && texture->height() == kSideOfAMissingPicture);
}

void LayerBaseModel::putTexture(int slot, const Ref<Texture>& texture) {
  if (texture) {
    texture->shrink(shrunk);
    texture->prepareForDrawing();
  }
  // A null texture empties the slot here and in the puppet alike, so the two stay in step.
  texs.at(size_t(slot)) = texture;
  if (puppet_) puppet_->setTexture(slot, texture);
}

// ---- the other files

std::string LayerBaseModel::bytesOf(const std::string& file) const {
  if (!loadfromassetflag) return ResourceFiles::bytesIn(Files::packaged, file).value_or("");
  const Array<byte> bytes = ResManager::getBytes(file);
  return {bytes.raw().begin(), bytes.raw().end()};
}

void LayerBaseModel::miss(const std::string& file, const std::exception& why) {
  Log::warnMissing("readable " + file + " (" + why.what() + ")");
}

template <class T>
Ref<T> LayerBaseModel::read(const std::string& file) const {
  try {
    return T::read(bytesOf(file));
  } catch (const std::exception& fault) {
    miss(file, fault);
    return nullptr;
  }
}

// The model data are the same for all girls and take longer to read than all other files, so the last data are kept.
void LayerBaseModel::loadModelData(const std::string& file) {
  static auto* last = new std::pair<std::string, Ref<LayeredData>>;
  std::string text = bytesOf(file);
  // The content is compared, not the path, so equal data in another folder are reused. After a
  // failed read the stored data are null and the next call tries again.
  if (!last->second || last->first != text) *last = {std::move(text), read<LayeredData>(file)};
  puppet_ = last->second ? make<Puppet>(last->second) : nullptr;
}

Ref<LayeredMotion> LayerBaseModel::loadMotion(const std::string& key, const std::string& file) {
  Ref<LayeredMotion>& motion = motions[key];
  // A failed read leaves null under the key, so the next request reads the file again.
  if (!motion) motion = read<LayeredMotion>(file);
  return motion;
}

void LayerBaseModel::loadExpression(const std::string& name, const std::string& file) {
  static auto* byFile = new std::map<std::string, Ref<LayeredExpression>>;
  Ref<LayeredExpression>& expression = (*byFile)[file];
  if (!expression) expression = read<LayeredExpression>(file);
  // The file's data are shared, but each character lists them under its own name.
  if (expression) expressions.emplace_back(name, expression);
}

void LayerBaseModel::loadPhysics(const std::string& file) { physics_ = read<LayeredPhysics>(file); }
void LayerBaseModel::loadPose(const std::string& file) { pose_ = read<LayeredPose>(file); }

}  // namespace game
