// A rectangle of an image of an animation group. All frames that show it share one record.
#pragma once
#include "engine/draw/visible_shape.h"
#include "wire/java_reader.h"

namespace game {

struct GroupFile;

struct Module : Record {
  static constexpr int TYPE_IMG = 0;  // a part of an image; all other types have no data
  int type = TYPE_IMG;
  int id = 0;  // index in the group's table

  // Where the part lies on the scene's atlas, updated whenever the atlas moves it; before that, as in the file. y
  // counts from the top.
  int x = 0, y = 0, width = 0, height = 0;
  float floatx = 0, floaty = 0;
  VisibleShape outline;

  int backx = 0, backy = 0, backwidth = 0, backheight = 0;  // where the part lies in its own image, as in the file
  float halfW = 0, halfH = 0;
  int imgIndex = 0;
  bool visible = true;

  void setVisible(bool shown) { visible = shown; }
  void read(int number, JavaReader& in, const GroupFile& data, bool longImageArray = false);

 protected:
  void readPart(JavaReader& in, const GroupFile& data, bool longImageArray);
};

}  // namespace game
