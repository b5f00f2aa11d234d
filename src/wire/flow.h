// Copies a reply into the records that exist already, because lists, screens and handlers refer to these very objects.
#pragma once
#include "wire/serializable_bean.h"

namespace game::wire {

// Identifies a record among the others of its list; empty if only its place does.
std::string idOf(const SerializableBean& record);

void updateRecord(AnyRef& held, AnyRef& news);
void updateRecords(std::vector<AnyRef>& held, std::vector<AnyRef>& news);

// Copies the values of `news` into the object in `held`; then both refer to that object. If their ids differ, `news` is
// another record and replaces the old one. If `news` is null, `held` stays: it comes from a server that doesn't send
// this record. Null itself is sent as a blank record.
template <class T>
void updateInPlace(Ref<T>& held, Ref<T>& news) {
  updateRecord(held, news);
}

// The same for lists: both then refer to the old list, which has the elements of the new one.
template <class T>
void updateInPlace(List<Ref<T>>& held, List<Ref<T>>& news) {
  if (!news.isNull()) updateRecords(held.raw(), news.raw());
  news = held;
}

}  // namespace game::wire
