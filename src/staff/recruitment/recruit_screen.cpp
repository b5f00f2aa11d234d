/*
 * Opens the screen with the ring of pool pages, turns its pages and shows the dialog with the
 * odds. The strip of pages is moved in two ways: the arrows set a target for a spring, while
 * callers that want a certain pool shift the strip at once. Both measure in WrapContent's
 * itemSize, so onCreate() has to set it, add the open event pages and lay out the ring before
 * anything moves.
 */
#include "staff/recruitment/recruit_screen.h"

#include "api/activity.h"
#include "api/recruitment.h"
#include "api/story.h"
#include "common/logger.h"
#include "defs/rows/draws.h"
#include "defs/rows/global.h"
#include "defs/rows/shops.h"
#include "defs/server_time.h"
#include "device/project_setting.h"
#include "engine/draw/decode_ahead.h"
#include "engine/motion/spring.h"
#include "engine/values/texts.h"
#include "staff/recruitment/draw_results.h"
#include "staff/recruitment/pool_pages.h"
#include "text/lan.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/core/ui_help.h"
#include "wire/resource_files.h"

namespace game {

static constexpr const char *kEventPage = "ActiveRecruit", *kSecondEventPage = "ActiveRecruit2";

StaffRecruitInteface* UIHelp::showStaffRecruit() {
  Logger::Log("打开店员培养结束");
  auto* screen = open<StaffRecruitInteface>("Staff/StaffRecruit");
  if (!screen) return nullptr;
  TutoriaInteface::object_Call = screen->node;
  Logger::Log("打开店员培养结束");
  return screen;
}

void Recruitment::showCrystalPool() {
  // The crystals are the page to the right of the coins, so the strip moves one page to the left.
  if (auto* screen = UIHelp::showStaffRecruit()) screen->ImleftArrow();
}

// Starts decoding the pictures of all pages in the background, because the pages need them next.
static void expectPictures(const Node& screen) {
  // Needs only bgPath, which a page's constructor sets, so this works before the page loads its
  // picture. Pages whose file isn't found are skipped.
  for (const PoolPage* page : screen.all<PoolPage>())
    if (const auto file = ResourceFiles::getSdCardResource(page->bgPath))
      DecodeAhead::startDecoding(file->source().all());
}

void StaffRecruitInteface::onCreate() {
  expectPictures(*node);
  setFullState(true);
  setClickOutZoneClose(false);
  TopTitle::addTopRecurit(this, textOf(RecruitText::title))->setParent(node->child("ArriwPanel"));

  scrollView = node->child<ScrollView>("Scroll View");
  AdaptiveUI::adjustAdapter(scrollView->node.get(), AdaptiveType::TYPE_PANELCLIP);
  centerOnChild = node->child<CentreOnChild>("Scroll View/Grid");
  wrapContent = node->child<WrapContent>("Scroll View/Grid");
  // One page fills the width of the screen. The same value is the length of a step for the arrows
  // and for the jumps.
  wrapContent->itemSize = float(AdaptiveUI::UIScreenWidth);

  Node* right = node->child("ArriwPanel/ArrowRight");
  Node* left = node->child("ArriwPanel/ArrowLeft");
  touch(right).click.add(this, &StaffRecruitInteface::onEvent_but_ArrowRight);
  touch(left).click.add(this, &StaffRecruitInteface::onEvent_but_ArrowLeft);
  AdaptiveUI::adjustAdapter(right, AdaptiveType::TYPE_RIGHT, nullptr, true);
  AdaptiveUI::adjustAdapter(left, AdaptiveType::TYPE_LEFT, nullptr, true);

  // Must precede layout(), which can only place pages that are already in the grid.
  addEventPages();
  wrapContent->layout();  // sets the positions of the pages, which callers use next
}

// The show of a draw raises the frame rate, so leaving the screen restores the usual one.
void StaffRecruitInteface::onDestroy() { ProjectSetting::setFps(ProjectSetting::usualFps); }

// The positions of the pages only determine their order.
void StaffRecruitInteface::addEventPages() {
  constexpr float kPageWidth = 1600;
  // If both events are open, they get 3200 and 4800; if only the second is, it gets 3200. A closed
  // page is hidden and not put into the grid, so it leaves no gap in the ring.
  float place = 2 * kPageWidth;
  for (const auto& [name, isOpen] : {std::pair(kEventPage, StaffRecruit_ActivePanel::isOpening()),
                                     std::pair(kSecondEventPage, StaffRecruit_ActivePanel2::isOpening())}) {
    Node* page = node->child(name);
    if (isOpen) {
      page->setParent(centerOnChild->node.get());
      page->setPosition({place, 0});
      place += kPageWidth;
    }
    page->setActive(isOpen);
  }
}

// ---- turning pages

void StaffRecruitInteface::onEvent_but_ArrowLeft(Node*) { start(this, leftArrow()); }
void StaffRecruitInteface::onEvent_but_ArrowRight(Node*) { start(this, rightArrow()); }
// The left arrow moves the strip to the right, hence the positive number, and so uncovers the page
// on the left.
Routine StaffRecruitInteface::leftArrow() { return glide(1); }
Routine StaffRecruitInteface::rightArrow() { return glide(-1); }

Routine StaffRecruitInteface::glide(int pages) {
  co_await frames(1);
  auto* spring = scrollView->node->ensure<Spring>();
  // Adds to the spring's target, not to the current position, so quick taps add up: two taps on
  // the right arrow from 0 lead to two page widths, even if the first glide is still under way.
  spring->begin({spring->target.x + float(pages) * wrapContent->itemSize, 0});
}

// Left means the movement of the strip here, not the arrow: this shows the same neighbour as
// onEvent_but_ArrowRight(), but without a glide.
void StaffRecruitInteface::ImleftArrow() { moveAtOnce(-wrapContent->itemSize); }
void StaffRecruitInteface::ImrightArrow() { moveAtOnce(wrapContent->itemSize); }
void StaffRecruitInteface::move_Activity0() { moveToEventPage(kEventPage); }
void StaffRecruitInteface::move_Activity1() { moveToEventPage(kSecondEventPage); }

// Finds the page by its position. Counting pages doesn't work: they form a ring, so the page left of the coins is
// whichever comes last.
void StaffRecruitInteface::moveToEventPage(const char* name) {
  const Ptr<Node> page = wrapContent->node->find(name);
  // Pages of closed pools aren't in the grid, so the search finds nothing and the last page of the
  // ring is shown instead.
  if (!page) return ImrightArrow();
  // Brings the strip to minus the page's x, wherever it was before. With the strip at -1000 and
  // the page at 2000, it moves by -1000 to -2000.
  moveAtOnce(-page->position().x - scrollView->node->position().x);
}

void StaffRecruitInteface::moveAtOnce(float way) {
  scrollView->moveBy({way, 0});
  centerOnChild->recentre();  // sets the spring's target, from which the arrows continue
}

// ---- the dialog with the odds

void UIHelp::showRollProcentDialog(int type) {
  if (auto* dialog = open<RollProcentDialog>("Staff/RollProcentDialog")) dialog->setType(type);
}

void RollProcentDialog::onCreate() {
  const auto close = [this](Node* button) { closeDialog(button); };
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 286, 304, close);
  label_Content = node->child<Label>("Content");
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -294, close);
}

// The texts don't contain the odds. "[#odds]" is replaced by a description of the rows from which the server draws.
void RollProcentDialog::setType(int type) {
  constexpr int kFirstEvent = 2, kSecondEvent = 3, kGroupOfFirstEvent = 3, kGroupOfSecondEvent = 4;
  constexpr const char* keys[] = {GlobalDef::STAFF_GOLDPOOL_HELP_VALUE, GlobalDef::STAFF_MONEYPOOL_HELP_VALUE,
                                  GlobalDef::STAFF_LOKIPOOL_HELP_VALUE, GlobalDef::STAFF_LOKIPOOL_HELP_VALUE2};
  // Any number outside 0 to 2, even a negative one, is treated as the second event, so the index
  // into `keys` stays valid.
  const int pool = type >= 0 && type < kSecondEvent ? type : kSecondEvent;
  std::string text = GlobalDef::getValueString(keys[pool]);
  if (pool >= kFirstEvent) {
    const auto ofActivity =
        ActivityUIUnits::getCardPoolDesc(pool == kFirstEvent ? kGroupOfFirstEvent : kGroupOfSecondEvent);
    // A description from the running activity takes precedence; the general text stays if there is
    // none.
    if (!ofActivity.empty()) text = ofActivity;
  }
  // Undoes the halving in PoolPage::onEvent_WenhaoEvent(): pool 1 leads back to type 2, the single
  // draw of that pool, whose group holds the prizes.
  const int group = PoolTypeDef::getPoolTypeBeanGroup(2 * pool);
  label_Content->setText(replaced(text, "[#odds]", PoolPrizeDef::describeOdds(group, ServerTime::now())));
}

}  // namespace game
