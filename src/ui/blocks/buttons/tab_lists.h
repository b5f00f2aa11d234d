// Creates the entries of a strip of tabs: one for each title, numbered from 0. The pictures are assigned in the same
// order.
#pragma once
#include "ui/blocks/buttons/top_tab_item.h"

namespace game {

using TabList = List<Ref<IconBaseItem_Data>>;

struct TabLook {  // as in `TopTabItem_Data`
  int offsetX = 0;
  float scale = 1;
  int width = -1;
};

template <class Entry, class Titles, class Fill>
TabList tabsFor(const Titles& titles, Fill fill) {
  TabList tabs;
  for (const auto& title : titles) {
    const auto tab = make<Entry>();
    tab->itemId = tabs.size();
    tab->itemTitle = title;
    fill(*tab);
    tabs.add(tab);
  }
  return tabs;
}

template <class Titles>
TabList pictureTabs(const Titles& titles, const IconGroup* pictures, TabLook look = {}) {
  return tabsFor<TopTabItem_Data>(titles, [&](TopTabItem_Data& tab) {
    if (pictures) tab.icon = pictures->mSprite[tab.itemId];
    tab.isNoIcon = !pictures;
    tab.offsetX = look.offsetX;
    tab.scale = look.scale;
    tab.width = look.width;
  });
}

template <class Titles>
TabList plainTabs(const Titles& titles, TabLook look = {}) {
  return pictureTabs(titles, nullptr, look);
}

// For the round cells of "Unit/IconItem".
template <class Titles>
TabList namedIcons(const Titles& names, const IconGroup& pictures) {
  return tabsFor<TopIconItem_Data>(names, [&](TopIconItem_Data& icon) { icon.icon = pictures.mSprite[icon.itemId]; });
}

}  // namespace game
