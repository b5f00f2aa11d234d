#include "wire/wire_format.h"

#include <algorithm>
#include <array>
#include <unordered_map>

#include "engine/core/log.h"

namespace game::wire {

// The tags of one kind of value: by itself, in an array, in a list, in an array of arrays. -1 where there is none.
struct Tags {
  int alone = -1, array = -1, list = -1, rows = -1;
};

static Tags tagsOf(Kind kind) {
  using S = SerializableBean;
  switch (kind) {
    case Kind::boolean: return {S::TYPE_BOOLEAN, S::TYPE_BOOL_ARRAY, S::TYPE_BOOL_ARRAYLIST, S::TYPE_BOOL_ARRAY_D2};
    case Kind::byte: return {S::TYPE_BYTE, S::TYPE_BYTE_ARRAY, S::TYPE_BYTE_ARRYALIST};
    case Kind::int16: return {S::TYPE_SHORT, S::TYPE_SHORT_ARRAY, S::TYPE_SHORT_ARRAYLIST};
    case Kind::int32: return {S::TYPE_INT, S::TYPE_INT_ARRAY, S::TYPE_INT_ARRAYLIST, S::TYPE_INT_ARRAY_D2};
    case Kind::float32: return {S::TYPE_FLOAT, S::TYPE_FLOAT_ARRAY, S::TYPE_FLOAT_ARRAYLIST};
    case Kind::int64: return {S::TYPE_LONG, S::TYPE_LONG_ARRAY, S::TYPE_LONG_ARRAYLIST};
    case Kind::float64: return {S::TYPE_DOUBLE, S::TYPE_DOUBLE_ARRAY, S::TYPE_DOUBLE_ARRAYLIST};
    case Kind::text: return {S::TYPE_STRING, S::TYPE_STRING_ARRAY, S::TYPE_STRING_ARRAYLIST, S::TYPE_STRING_ARRAY_D2};
    case Kind::num: return {S::TYPE_NUM, S::TYPE_NUM_ARRAY, S::TYPE_NUM_ARRAYLIST};
    case Kind::numf: return {S::TYPE_NUMF, S::TYPE_NUMF_ARRAY, S::TYPE_NUMF_ARRAYLIST};
    case Kind::numl: return {S::TYPE_NUML, S::TYPE_NUML_ARRAY, S::TYPE_NUML_ARRAYLIST};
    case Kind::record: return {S::TYPE_BEAN, S::TYPE_BEAN_ARRAY, S::TYPE_BEAN_ARRAYLIST};
    default: return {};
  }
}

static int tagOf(const Type& type) {
  if (type.kind == Kind::list) return tagsOf(type.element->kind).list;
  if (type.kind != Kind::array) return tagsOf(type.kind).alone;
  if (type.element->kind == Kind::array) return tagsOf(type.element->element->kind).rows;
  return tagsOf(type.element->kind).array;
}

// Texts that players have written aren't converted.
static bool isPlayersText(std::string_view name) {
  static constexpr std::array<std::string_view, 8> names = {"sign",      "title",          "notice",    "content",
                                                            "nick_name", "from_user_nick", "cafe_name", "fromUserName"};
  return std::find(names.begin(), names.end(), name) != names.end();
}

static Format describe(const Class& type) {
  Format format;
  for (const Class* part = &type; part; part = part->base) {
    for (const game::Field& field : part->fields) {
      const int tag = tagOf(*field.type);
      if (tag < 0) {
        Log::write(Log::error, std::string("未知类型===") + field.type->name + " " + type.name + "." + field.name);
        continue;
      }
      const std::string_view name = field.name;
      Field described{{char(name.size() >> 8), char(name.size())}, tag, field.type, field.offset};
      described.head.append(name).push_back(char(tag));
      const int earlier = format.find(name);
      described.target = earlier < 0 ? int(format.fields.size()) : earlier;
      described.converted = !isPlayersText(name);
      format.fields.push_back(std::move(described));
    }
  }
  return format;
}

int Format::find(std::string_view name) const {
  for (size_t i = 0; i < fields.size(); ++i)
    if (fields[i].name() == name) return int(i);
  return -1;
}

const Format& formatOf(const SerializableBean& record) {
  static std::unordered_map<const std::type_info*, Format> formats;
  static const std::type_info* lastType = nullptr;  // cached, because a list may have thousands of records of one class
  static const Format* last = nullptr;
  const std::type_info& type = typeid(record);
  if (&type == lastType) return *last;
  auto found = formats.find(&type);
  if (found == formats.end()) found = formats.emplace(&type, describe(classOf(type))).first;
  lastType = &type;
  last = &found->second;
  return *last;
}

// ---- skipping the values of unknown fields

static void skipBytes(JavaReader& in, int64_t count) {
  if (count < 0) fail("negative length");
  in.source().take(size_t(count));
}

static std::array<int, 256> widthsByTag() {
  constexpr std::pair<Kind, int> widths[] = {{Kind::boolean, 1}, {Kind::byte, 1},    {Kind::int16, 2}, {Kind::int32, 4},
                                             {Kind::num, 4},     {Kind::float32, 4}, {Kind::numf, 4},  {Kind::int64, 8},
                                             {Kind::float64, 8}, {Kind::numl, 8}};
  std::array<int, 256> table{};
  for (const auto& [kind, width] : widths) {
    const Tags tags = tagsOf(kind);
    for (const int tag : {tags.alone, tags.array, tags.list, tags.rows})
      if (tag >= 0) table[size_t(tag)] = width;
  }
  return table;
}

// Bytes of one value; 0 if it begins with its own length.
static int widthOf(int tag) {
  static const std::array<int, 256> widths = widthsByTag();
  if (tag > SerializableBean::TYPE_NUML_ARRAYLIST) fail("unknown kind of value");
  return widths[size_t(tag)];
}

static void skipRow(JavaReader& in, int tag) {
  using S = SerializableBean;
  const int count = in.readInt();
  if (const int width = widthOf(tag)) return skipBytes(in, int64_t(count) * width);
  const bool records = tag == S::TYPE_BEAN_ARRAY || tag == S::TYPE_BEAN_ARRAYLIST;
  for (int i = 0; i < count; ++i) skipBytes(in, records ? in.readInt() : in.readShort());
}

void skipValue(JavaReader& in, int tag) {
  using S = SerializableBean;
  if (tag == S::TYPE_STRING) return skipBytes(in, in.readShort());
  if (tag == S::TYPE_BEAN) return skipBytes(in, in.readInt());
  if (tag < S::TYPE_STRING || (tag >= S::TYPE_NUM && tag <= S::TYPE_NUML)) return skipBytes(in, widthOf(tag));
  if (tag < S::TYPE_BOOL_ARRAY_D2 || tag > S::TYPE_STRING_ARRAY_D2) return skipRow(in, tag);
  const int rows = in.readInt();
  for (int i = 0; i < rows; ++i) skipRow(in, tag);
}

}  // namespace game::wire
