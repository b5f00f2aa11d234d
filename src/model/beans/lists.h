// Searches lists of records, and removes records from them. `wanted` is called with a record and returns whether it
// matches.
#pragma once
#include "engine/core/core.h"

namespace game {

template <class Item, class Wanted>
int firstIndexWith(const List<Ref<Item>>& list, Wanted wanted) {  // returns -1 if no record matches
  for (int i = 0; i < list.size(); ++i)
    if (wanted(*list[i])) return i;
  return -1;
}

template <class Item, class Wanted>
int countWith(const List<Ref<Item>>& list, Wanted wanted) {
  int count = 0;
  for (const Ref<Item>& item : list) count += wanted(*item) ? 1 : 0;
  return count;
}

template <class Item, class Wanted>
bool anyWith(const List<Ref<Item>>& list, Wanted wanted) {
  return firstIndexWith(list, wanted) >= 0;
}

template <class Item, class Wanted>
bool allWith(const List<Ref<Item>>& list, Wanted wanted) {
  return !anyWith(list, [&](Item& item) { return !wanted(item); });
}

template <Changeable L, class Wanted>
bool removeFirstWith(L&& list, Wanted wanted) {
  const int index = firstIndexWith(list, wanted);
  if (index >= 0) list.removeAt(index);
  return index >= 0;
}

template <Changeable L, class Wanted>
void removeAllWith(L&& list, Wanted wanted) {
  for (int i = list.size() - 1; i >= 0; --i)
    if (wanted(*list[i])) list.removeAt(i);
}

}  // namespace game
