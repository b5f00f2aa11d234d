// Creates the entries of a list from the objects of a screen.
#pragma once
#include <algorithm>

#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// Returns an entry for each of the things, numbered from 0. `fill` gets the entry and its thing.
template <class Entry, class Things, class Fill>
GridAdapter::Entries entriesFor(const Things& things, Fill fill) {
  GridAdapter::Entries entries;
  for (const auto& thing : things) {
    const auto entry = make<Entry>();
    entry->id = entries.size();
    fill(*entry, thing);
    entries.add(entry);
  }
  return entries;
}

// The same if an entry only has to store its thing: entriesHolding(stalls, &MarketItem_Data::pomMarket).
template <class Things, class Entry, class Field>
GridAdapter::Entries entriesHolding(const Things& things, Field Entry::* field) {
  return entriesFor<Entry>(things, [field](Entry& entry, const auto& thing) { entry.*field = thing; });
}

// Whether the list shows exactly these things, which its entries store in `field`. If so, it needn't be filled again.
template <class Things, class Entry, class Field>
bool showsExactly(const GridAdapter& list, const Things& things, Field Entry::* field) {
  const GridAdapter::Entries& entries = list.getDataList();
  if (entries.size() != things.size()) return false;
  for (int i = 0; i < things.size(); ++i)
    if ((*entries[i].as<Entry>()).*field != things[i]) return false;
  return true;
}

// Replaces the entries of a list. With `keepsPlace` the list keeps its scrolled position, e.g. if only one entry has
// changed.
inline void refill(GridAdapter& list, const GridAdapter::Entries& entries, const Ptr<Node>& row,
                   GRID_RUNTYPE runType = GRID_TYPE_NONE, bool keepsPlace = false) {
  list.clear(keepsPlace);
  list.setListData(entries, row.get(), runType, true);
}

// The same for a list that changes while the player looks at it. Rows of things that are still there stay, so that the
// player can go on tapping them, unless another thing has come between them. `field` of an entry is its thing.
template <class Entry, class Field>
void refillKeepingRows(GridAdapter& list, const GridAdapter::Entries& entries, Field Entry::* field,
                       const Ptr<Node>& row, GRID_RUNTYPE runType = GRID_TYPE_NONE) {
  const auto thingsOf = [=](const GridAdapter::Entries& some) {
    std::vector<Field> things;
    for (const auto& entry : some) things.push_back((*entry.template as<Entry>()).*field);
    return things;
  };
  const auto things = thingsOf(entries);
  for (const auto& shown : list.getDataList().copy())
    if (!std::ranges::count(things, (*shown.template as<Entry>()).*field)) list.removeItem(shown);
  const auto kept = thingsOf(list.getDataList());
  if (kept.empty() || std::ranges::mismatch(kept, things).in1 != kept.end())
    return refill(list, entries, row, runType, /*keepsPlace=*/true);
  list.refreshItemsData();
  GridAdapter::Entries added;
  for (int slot = int(kept.size()); slot < entries.size(); ++slot) added.add(entries[slot]);
  list.addListData(added);
}

}  // namespace game
