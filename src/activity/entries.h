// Filling the lists of the activities and rankings.
#pragma once
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// An entry for each of the things, numbered from 0. `fill` gets the entry and its thing.
template <class Entry, class Thing, class Fill>
GridAdapter::Entries entriesFor(const List<Ref<Thing>>& things, Fill fill) {
  GridAdapter::Entries entries;
  for (const Ref<Thing>& thing : things) {
    const auto entry = make<Entry>();
    entry->id = entries.size();
    fill(*entry, thing);
    entries.add(entry);
  }
  return entries;
}

// In place of the old ones, with all rows built.
inline void showEntries(GridAdapter& list, const GridAdapter::Entries& entries, const Ptr<Node>& row) {
  list.clear();
  list.setListData(entries, row.get(), GRID_TYPE_NONE, true);
}

// Tabs without a picture of their own.
inline List<Ref<IconBaseItem_Data>> plainTabs(const Array<std::string>& titles, int offsetX = 0, float scale = 1) {
  List<Ref<IconBaseItem_Data>> tabs;
  for (const std::string& title : titles) {
    const auto tab = make<TopTabItem_Data>();
    tab->itemId = tabs.size();
    tab->itemTitle = title;
    tab->isNoIcon = true;
    tab->offsetX = offsetX;
    tab->scale = scale;
    tabs.add(tab);
  }
  return tabs;
}

}  // namespace game
