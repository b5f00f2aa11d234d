/*
 * Decides from a path's text whether a group is furniture, makes modules visible again, and reads
 * the image names together with an equally long table of textures still to be filled.
 */
#include "anim/groups/group_file.h"

namespace game {

bool GroupFile::isFurniture(const std::string& path) {
  for (const char* kind : {"Icon_", "Obj_"})
    for (const char* name : {"Chair", "Deco", "DishContainer", "Floor", "Kitchen", "Table", "Wall"})
      if (path.find(std::string(kind) + name) != std::string::npos) return true;
  return false;
}

void GroupFile::resetModulesVisible() {
  for (const Ref<Module>& module : modules) module->visible = true;
}

void GroupFile::readImageNames(JavaReader& in) {
  const int images = longImageArray ? in.readInt() : in.readByte();
  // A damaged count stops here, before it sizes the two arrays.
  if (images > in.available()) fail(std::to_string(images) + " images in a short file");
  imgPath = Array<std::string>(images);
  for (std::string& name : imgPath) name = in.readUTF(false);
  imgSource = Array<Ref<Texture>>(images);
}

}  // namespace game
