#include "anim/groups/group_file.h"

namespace game {

void GroupFile::resetModulesVisible() {
  for (const Ref<Module>& module : modules) module->visible = true;
}

void GroupFile::readImageNames(JavaReader& din) {
  const int images = longImageArray ? din.readInt() : din.readByte();
  if (images > din.available()) fail(std::to_string(images) + " images in a short file");
  imgPath = Array<std::string>(images);
  for (std::string& name : imgPath) name = din.readUTF(false);
  imgSource = Array<Ref<Texture>>(images);
}

}  // namespace game
