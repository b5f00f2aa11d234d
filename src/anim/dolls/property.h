// A named value of one of several types, from the header of the paper dolls' file.
#pragma once
#include "wire/java_reader.h"

namespace game {

struct Property : Record {
  enum Type { BOOLEAN, BYTE, SHORT, INT, STRING, BINARY };
  std::string data_name;
  int type = BOOLEAN;

  // Only the one that belongs to `type` is set.
  bool data_bool = false;
  byte data_byte = 0;
  int16_t data_short = 0;
  int data_int = 0;
  std::string data_str;
  Array<byte> data_binary;

  void read(JavaReader& in);
};

}  // namespace game
