// Styles of labels, by their number: style n is row n - 1.
#pragma once
#include "defs/reading/cells.h"
#include "engine/scene/values.h"

namespace game {

struct PellixFontType : Record {
  int id = 0, size = 20;
  std::string baseText, outText, upText, downText, shadowText;  // colours as the table writes them
  Colour base_Color, out_Color, shader_ColorUp, shader_ColorDown, shadow_Color;
  float outPix = 0;   // width of the outline; 0 for none
  int shadowPix = 0;  // distance of the shadow; 0 for none. Labels with an outline have no shadow
  bool bold = false;  // has no effect on labels

  void onRead();
};

struct FontEffectDef {
  static inline Rows<PellixFontType> datas;
  static inline Rows<PellixFontType>& typeList = datas;

  // Reads "#RGB", "#RGBA", "#RRGGBB", "#RRGGBBAA" or a colour's name. "0", and what can't be read, is transparent.
  static Colour strToHexColor(const std::string& text);
};

}  // namespace game
