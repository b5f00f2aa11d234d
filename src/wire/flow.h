// A reply flows into the records that stand: lists, screens and handlers hold the very objects.
#pragma once
#include "wire/serializable_bean.h"

namespace game::wire {

// What tells a record apart from the others of its list; empty if only its place does.
std::string idOf(const SerializableBean& record);

void flowRecord(AnyRef& held, AnyRef& news);
void flowRecords(std::vector<AnyRef>& held, std::vector<AnyRef>& news);

// `held` says what `news` says, and both name the object that stood. One with other ids is another thing, and takes
// its place. What the news lacks stays: only an older server leaves it out, for none travels as a blank record.
template <class T>
void flow(Ref<T>& held, Ref<T>& news) {
  flowRecord(held, news);
}

// Both are names for the list that stood, which holds what the news held.
template <class T>
void flow(List<Ref<T>>& held, List<Ref<T>>& news) {
  if (!news.isNull()) flowRecords(held.raw(), news.raw());
  news = held;
}

}  // namespace game::wire
