// How the fields of each class look in the encoding. Worked out once a class, from its table.
#pragma once
#include "engine/tables/class.h"
#include "wire/serializable_bean.h"

namespace game::wire {

struct Field {
  std::string head;  // the name with its length, and the tag, as they are sent
  int tag = 0;       // what reading expects
  const Type* type = nullptr;
  size_t offset = 0;
  int target = 0;         // a base class's field of the same name is read into the derived class's own
  bool converted = true;  // whether its text passes JavaReader::convertText

  std::string_view name() const { return std::string_view(head).substr(2, head.size() - 3); }
  void* in(void* record) const { return static_cast<char*>(record) + offset; }
};

struct Format {
  std::vector<Field> fields;              // those of the class itself, then those of each base in turn
  int find(std::string_view name) const;  // -1 for none
};

inline constexpr std::string_view kEnd("\0\1Z\xFF", 4);

const Format& formatOf(const SerializableBean& record);

// What lies under a tag that nobody wants.
void skipValue(JavaReader& in, int tag);

}  // namespace game::wire
