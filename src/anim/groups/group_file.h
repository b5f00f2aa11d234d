// The tables of an animation file as they are read: images, modules, frames and actions. `ActionGroup` shows them as
// widgets, `DovActionGroup` as a mesh.
#pragma once
#include "anim/groups/action.h"
#include "engine/draw/texture.h"

namespace game {

struct GroupFile : Record {
  std::string path;

  // The format of the file, which the file itself doesn't tell.
  bool enableFreeRotate = false, longImageArray = false, smooth = false;
  void setSmooth(bool on) { smooth = on; }
  static bool isFurniture(const std::string& path);  // such files can have more images than a byte can count

  Array<std::string> imgPath;
  Array<Ref<Texture>> imgSource;  // one for each name in `imgPath`
  Array<Ref<Module>> modules;
  Array<Ref<Frame>> frames;
  Array<Ref<NAction>> actions;

  void resetModulesVisible();  // for scripts

 protected:
  GroupFile() = default;
  GroupFile(const std::string& path, bool enableFreeRotate, bool longImageArray, bool smooth)
      : path(path), enableFreeRotate(enableFreeRotate), longImageArray(longImageArray), smooth(smooth) {}

  // Reads the tables, with the caller's types of records. No image is loaded.
  template <class ItsModule, class ItsFrame, class ItsAction>
  void readTables(JavaReader& in) {
    readImageNames(in);
    modules = readTable<Module, ItsModule>(in, longImageArray);
    frames = readTable<Frame, ItsFrame>(in);
    actions = readTable<NAction, ItsAction>(in);
  }

 private:
  void readImageNames(JavaReader& in);

  template <class Base, class Made, class... Options>
  Array<Ref<Base>> readTable(JavaReader& in, Options... options) {
    Array<Ref<Base>> table(in.readShort());
    for (int i = 0; i < table.size(); ++i) {
      const auto record = make<Made>();
      record->read(i, in, *this, options...);
      table[i] = record;
    }
    return table;
  }
};

}  // namespace game
