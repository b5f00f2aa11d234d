// A PNG, JPEG or GIF. Players' portraits and the operators' banners can have any content.
#include "engine/draw/pixels.h"
#include "tests/fuzz/fuzzing.h"

void game::decode(std::string_view bytes) {
  decodePicture(bytes);
  decodeGif(bytes);
}

std::map<std::string, std::string> game::samples() {
  Pixels pixels(9, 7, {200, 80, 90, 255});
  pixels.at(2, 3) = {0, 0, 255, 128};
  const char gif[] = "GIF89a\1\0\1\0\x80\0\0\xFF\xFF\xFF\0\0\0!\xF9\4\1\4\0\0\0,\0\0\0\0\1\0\1\0\0\2\2D\1\0;";
  return {{"png", encodePng(pixels)},
          {"opaque", encodePng(pixels, false)},
          {"jpeg", encodeJpeg(pixels)},
          {"gif", {gif, sizeof gif - 1}}};
}
