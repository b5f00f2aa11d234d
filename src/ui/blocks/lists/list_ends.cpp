#include "ui/blocks/lists/list_ends.h"

#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/lists/grid_attach.h"
#include "ui/blocks/lists/table_adapter.h"

namespace game {

using Ends = std::vector<ScrolledList::Row>;

// All rows of a grid have the same size, so any existing row can stand for the first and the last one.
static Ends endsOfGrid(const GridAdapter& grid) {
  const Node* like = nullptr;
  for (const GridAdapter::Rows& rows : {grid.itemList, grid.itemPool})
    for (int i = 0; i < rows.size() && !like; ++i) like = rows[i] ? rows[i]->node.get() : nullptr;
  Ends ends;
  for (const int slot : {0, grid.itemList.size() - 1}) {
    if (!like || slot < 0 || (grid.itemList[slot] && grid.itemList[slot]->node->active())) continue;
    const float along = grid.itemGap * float(grid.lineOf(slot));
    ends.push_back({like, grid.isVor ? Vec3(0, -along) : Vec3(along, 0)});
  }
  return ends;
}

static Ends hiddenOf(const std::vector<const Node*>& built) {
  Ends ends;
  if (built.empty()) return ends;
  for (const Node* row : {built.front(), built.back()})
    if (!row->active()) ends.push_back({row, row->position()});
  return ends;
}

Ends ListEnds::hiddenEnds() const {
  if (const auto* grid = node->get<GridAdapter>()) return endsOfGrid(*grid);
  std::vector<const Node*> built;
  if (const auto* attached = node->get<GridAttach>())
    for (const Ptr<Node>& row : attached->obj)
      if (row) built.push_back(row.get());
  if (const auto* table = node->get<TableAdapter>())  // rows that don't exist yet have no known length
    for (const Ptr<GridItem>& row : table->itemList)
      if (row) built.push_back(row->node.get());
  return hiddenOf(built);
}

}  // namespace game
