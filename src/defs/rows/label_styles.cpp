/*
 * Turns the colour texts of each label style into colours while its row is read.
 */
#include "defs/rows/label_styles.h"

#include "engine/core/log.h"
#include "engine/values/texts.h"

namespace game {

void PellixFontType::onRead() {
  base_Color = FontEffectDef::strToHexColor(baseText);
  out_Color = FontEffectDef::strToHexColor(outText);
  shader_ColorUp = FontEffectDef::strToHexColor(upText);
  shader_ColorDown = FontEffectDef::strToHexColor(downText);
  shadow_Color = FontEffectDef::strToHexColor(shadowText);
}

Colour FontEffectDef::strToHexColor(const std::string& text) {
  if (text == "0") return {0, 0, 0, 0};
  try {
    // Hex digits without "#", such as "ff0000", are refused here and end up logged and
    // transparent. "red" passes, since "r" is no hex digit.
    if (!text.starts_with('#') && text.find_first_not_of("0123456789abcdefABCDEF") == text.npos) fail("no \"#\"");
    return parseColour(text);
  } catch (const Failure&) {
    Log::write(Log::normal, "解析失败 " + text);
    return {0, 0, 0, 0};
  }
}

}  // namespace game
