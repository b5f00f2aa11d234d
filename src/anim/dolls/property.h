// A named value of any of a few kinds, as the header of the paper dolls' file carries them.
#pragma once
#include "wire/java_reader.h"

namespace game {

struct Property : Record {
  enum Type { BOOLEAN, BYTE, SHORT, INT, STRING, BINARY };
  std::string data_name;
  int type = BOOLEAN;

  // The one that the type names.
  bool data_bool = false;
  byte data_byte = 0;
  int16_t data_short = 0;
  int data_int = 0;
  std::string data_str;
  Array<byte> data_binary;

  void read(JavaReader& in);
};

}  // namespace game
