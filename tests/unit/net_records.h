// Records for the tests of the encoding.
#pragma once
#include "wire/serializable_bean.h"

namespace game {

struct Plate : SerializableBean {
  int a = 5;
};
struct Cup : SerializableBean {
  int id = 1;
  std::string desc;
};
struct Tray : Cup {
  int id = 2;  // hides the field of the base class; both are sent
  bool full = true;
  num coins = 7;
  std::string sign = "x";
  List<int> numbers;
  List<Ref<Plate>> plates;
  Array<byte> bytes{1, 2};
  Array<Array<std::string>> rows;
  Ref<Plate> plate;
  Array<Ref<Plate>> fixed;
  List<bool> flags;
};

}  // namespace game
