#include "ui/blocks/lists/grid_attach.h"

#include "engine/motion/spring.h"
#include "ui/blocks/lists/list_ends.h"
#include "ui/blocks/lists/ornament.h"
#include "ui/blocks/resources/platform_tools.h"

namespace game {

static constexpr float kShownBeyond = 1.5f;  // how many cells are shown beyond the visible part, on each side
static constexpr float kNudge = 0.001f;      // part of a wheel's step; only brings the content back inside

// Also called before onCreate(), by a screen that fills the list while it is still hidden.
void GridAttach::setUp() {
  if (uiGrid) return;
  uiGrid = node->get<Grid>();
  uiGrid->setEnabled(false);  // when it starts, it would close the gaps of hidden rows
  maxColumeLimit = uiGrid->perLine;
  scrollView = node->parent()->get<ScrollView>();
  scrollPanel = scrollView->panel();
  scrollView->fixedWhenFits = true;
  node->ensure<ListEnds>();
  scrollViewPosition = scrollPanelPosition = scrollView->node->position();
  isVor = scrollView->movement == ScrollView::vertical;
  isHor = !isVor;
}

void GridAttach::repositionNow() { repositionNow(false); }

// All rows are shown while they are laid out, because the grid and the scroll view ignore hidden ones.
void GridAttach::repositionNow(bool savePosition) {
  setUp();
  obj.clear();
  for (Node* row : node->children()) obj.add(row);
  showAllRows();
  uiGrid->layout();
  Spring::stop(scrollPanel->node.get());
  if (savePosition)
    scrollView->scroll(kNudge);
  else
    goToStart();
  showNearRows();
  if (ornament) placeOrnament(*ornament, *scrollPanel, isVor, cellLength() * float(lines()));
}

void GridAttach::RemoveNode(Node* gameObject) {
  if (obj.remove(gameObject)) destroy(gameObject);
  start(this, closeUp());
}

Routine GridAttach::closeUp() {
  co_await frameDrawn();
  showAllRows();
  uiGrid->layout();
  scrollView->scroll(kNudge);
  showNearRows();
}

void GridAttach::clear() {
  setUp();
  obj.clear();
  PlatformTools::clearChildImmediate(node.get(), true);
  goToStart();
}

void GridAttach::goToStart() {
  scrollView->node->setPosition(scrollViewPosition);
  scrollPanel->setClipOffset({});
}

void GridAttach::showAllRows() {
  for (const Ptr<Node>& row : obj)
    if (row) row->setActive(true);
}

void GridAttach::showNearRows() {
  const float reach = along(scrollPanel->viewSize()) / 2 + kShownBeyond * cellLength();
  const float middle = along(scrollPanel->clipOffset()) - along(node->position());
  for (const Ptr<Node>& row : obj)
    if (row) row->setActive(std::abs(along(row->position()) - middle) < reach);
}

int GridAttach::lines() const {
  const int columns = isVor ? std::max(maxColumeLimit, 1) : 1;
  return (obj.size() + columns - 1) / columns;
}

void GridAttach::onLateFrame() {
  showNearRows();
  if (!loopScrollBar) return;
  loopScrollBar->updataBar(*scrollView, cellLength(), lines(), along(scrollPanel->clipOffset()),
                           along(scrollPanel->viewSize()));
}

}  // namespace game
