#include "ui/blocks/lists/grid_item.h"

#include "engine/scene/tree.h"
#include "text/ctu_tools.h"

namespace game {

// If a row can't show its entry, this is logged and the row is kept. Otherwise it would be created again in every
// frame.
void GridItem::showEntry(const Ref<GridItem_Data>& data) {
  guarded([path = node] { return path ? "row " + path->path() : "a row"; },
          [&] {
            SceneTree::get().prepare(&*node);  // for a list that has never been visible
            initWidget();
            setGridItem_Data(data);
            _initItem();
          });
}

void GridItem::setGridItem_Data(const Ref<GridItem_Data>& data) {
  gridData = data;
  isInited = false;
}
void GridItem::_initItem() {
  if (!isInited) refreshData();
}
void GridItem::refreshData() {
  isInited = true;
  initItem(gridData);
}
void GridItem::_uninstallTempResource() {
  if (resourceLoaded) {
    resourceLoaded = false;
    uninstallTempResource();
  }
}
void GridItem::_installTempResource() {
  if (!resourceLoaded) {
    resourceLoaded = true;
    installTempResource();
  }
}

void GridItem::onStart() { CTUTools::tofan(node.get()); }

}  // namespace game
