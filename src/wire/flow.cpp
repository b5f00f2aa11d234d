#include "wire/flow.h"

#include <map>
#include <unordered_map>

#include "wire/wire_format.h"

namespace game {

namespace wire {

// ---- which records are the same

using IdFields = std::vector<const game::Field*>;

static void addFieldsNamed(std::initializer_list<const char*> names, const Class& type, IdFields& fields) {
  for (const char* name : names)
    if (const game::Field* field = type.anyField(name); field && !field->isStatic())
      if (isWhole(field->type->kind) || field->type->kind == Kind::text) fields.push_back(field);
}

// The fields that identify a record. Private ones count, too: some classes are sent in an encoding of their own.
static const IdFields& idFieldsOf(const Class& type) {
  static std::unordered_map<const Class*, IdFields> known;
  const auto [found, isNew] = known.try_emplace(&type);
  IdFields& fields = found->second;
  if (!isNew) return fields;
  addFieldsNamed({"uid", "uuid", "type", "id", "userId", "templateId", "dishId", "mapId"}, type, fields);
  if (fields.empty())
    addFieldsNamed({"resId", "itemId", "staffId", "staffUid", "furnitureUid", "customerId", "collectId", "packageId",
                    "shoppingId", "player_id", "foodType", "memberUserId"},
                   type, fields);
  addFieldsNamed({"bean_id"}, type, fields);
  return fields;
}

std::string idOf(const SerializableBean& record) {
  std::string id;
  for (const game::Field* field : idFieldsOf(classOf(record))) {
    const void* at = field->in(static_cast<const void*>(&record));
    id += ' ';
    id += isWhole(field->type->kind) ? std::to_string(wholeIn(*field->type, at)) : *static_cast<const std::string*>(at);
  }
  return id;
}

// ---- updating records

static SerializableBean& beanIn(const AnyRef& record) { return static_cast<SerializableBean&>(*record.record); }

void updateRecord(AnyRef& held, AnyRef& news) {
  const bool isSame =
      held && news && &classOf(*held.record) == &classOf(*news.record) && idOf(beanIn(held)) == idOf(beanIn(news));
  if (isSame) beanIn(held).takeOver(beanIn(news));
  if (isSame || !news)
    news = held;
  else
    held = news;
}

// Records with the same ids, e.g. two dresses of one design, are matched by their order.
void updateRecords(std::vector<AnyRef>& held, std::vector<AnyRef>& news) {
  std::multimap<std::string, AnyRef> standing;
  for (const AnyRef& record : held)
    if (record) standing.emplace(idOf(beanIn(record)), record);
  for (AnyRef& record : news) {
    if (!record) continue;
    const std::string id = idOf(beanIn(record));
    const auto same = standing.lower_bound(id);
    if (same == standing.end() || same->first != id) continue;
    updateRecord(same->second, record);
    standing.erase(same);
  }
  held = news;
}

static void flowValue(const Type& type, void* held, void* news) {
  if (type.kind == Kind::record) return updateRecord(*static_cast<AnyRef*>(held), *static_cast<AnyRef*>(news));
  if (type.kind != Kind::list && type.kind != Kind::array) return type.handling->assign(held, news);
  using Beans = List<Ref<SerializableBean>>;  // all lists and arrays have the same layout in memory
  if (static_cast<Beans*>(news)->isNull()) return;
  if (type.element->kind == Kind::record)
    return updateRecords(static_cast<Beans*>(held)->raw(), static_cast<Beans*>(news)->raw());
  const int count = type.handling->count(news);
  type.handling->resize(held, count);
  const auto item = [&](void* list, int place) {
    return static_cast<char*>(type.handling->items(list)) + size_t(place) * type.element->size;
  };
  for (int place = 0; place < count; ++place) type.element->handling->assign(item(held, place), item(news, place));
}

}  // namespace wire

void SerializableBean::takeOver(SerializableBean& news) {
  if (&news == this) return;
  if (&classOf(news) != &classOf(*this)) fail("a record can only take over another of its class");
  for (const wire::Field& field : wire::formatOf(*this).fields)
    wire::flowValue(*field.type, field.in(this), field.in(&news));
}

}  // namespace game
