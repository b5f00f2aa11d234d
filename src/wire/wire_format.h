// How the fields of each class are encoded. Computed once for each class, from its table.
#pragma once
#include "engine/tables/class.h"
#include "wire/serializable_bean.h"

namespace game::wire {

struct Field {
  std::string head;  // the name with its length, and the tag, as they are sent
  int tag = 0;       // the tag that reading expects
  const Type* type = nullptr;
  size_t offset = 0;
  // Index of the field that gets the value: if a base class has a field of the same name, that of the derived class.
  int target = 0;
  bool converted = true;  // whether its text passes JavaReader::convertText

  std::string_view name() const { return std::string_view(head).substr(2, head.size() - 3); }
  void* in(void* record) const { return static_cast<char*>(record) + offset; }
};

struct Format {
  std::vector<Field> fields;              // those of the class itself, then those of each base in turn
  int find(std::string_view name) const;  // -1 if there is none
};

inline constexpr std::string_view kEnd("\0\1Z\xFF", 4);

const Format& formatOf(const SerializableBean& record);

// Skips the value of a field that the class doesn't have.
void skipValue(JavaReader& in, int tag);

}  // namespace game::wire
