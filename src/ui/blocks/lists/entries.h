// From a screen's things to the rows of its list.
#pragma once
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// An entry for each of the things, numbered from 0. `fill` gets the entry and its thing.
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

// The same where an entry only holds its thing: entriesHolding(stalls, &MarketItem_Data::pomMarket).
template <class Things, class Entry, class Field>
GridAdapter::Entries entriesHolding(const Things& things, Field Entry::*field) {
  return entriesFor<Entry>(things, [field](Entry& entry, const auto& thing) { entry.*field = thing; });
}

// In place of the old ones. If it is the same list after a change, he stays where he has scrolled to: `keepsPlace`.
inline void fillAnew(GridAdapter& list, const GridAdapter::Entries& entries, const Ptr<Node>& row,
                     GRID_RUNTYPE runType = GRID_TYPE_NONE, bool keepsPlace = false) {
  list.clear(keepsPlace);
  list.setListData(entries, row.get(), runType, true);
}

}  // namespace game
