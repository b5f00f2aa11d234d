/*
 * Builds one copy of the template for each name and moves the list between two states: closed with
 * a single visible option, and open with the options in a column. A tap opens a closed list; in an
 * open one it makes the tapped option the new index, closes the list and then tells the handlers.
 * The place in `optionList` is what links an option to its name and its picture.
 */
#include "ui/blocks/buttons/popup_list.h"

#include "api/friends.h"
#include "engine/core/log.h"
#include "engine/text/label.h"
#include "engine/touch/touch.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kOptionStyle = 4, kOptionLetters = 24;
static constexpr int kFrameFoot = 5;
static const Vec3 kBeyondAnyScreen{3200, 1800};

void PellixPopupList::onCreate() {
  Node* frame = bgFrame->node.get();
  touch(frame).click.set(this, &PellixPopupList::onEvent_buttonBG);
  Ptr(frame->get<Sprite>())->setSprite("new_poplistdi");
  boxCollider = frame->get<Collider>();
}

void PellixPopupList::onDestroy() { PlatformTools::DestroyMonoRef(optionIcon); }

// ---- options

void PellixPopupList::initPopup(const Array<std::string>& name) {
  // addOption() reads its text from `optionName`, so the names have to be there first.
  optionName.addAll(name);
  for (int place = 0; place < optionName.size(); ++place) addOption(place);
  setOptionIndex(0);
}

void PellixPopupList::addOption(int place) {
  Node* option = addChild(node.get(), &*itemTransform);
  option->name = std::to_string(place);
  Label* label = option->child<Label>("name");
  label->setText(optionName[place]);
  UIUntils::setLabelEffect(label, kOptionStyle, kOptionLetters);
  // There may be fewer pictures than names. The options beyond the last picture keep the copy as
  // the template has it.
  if (place < optionIcon.size()) {
    Node* standIn = option->child("icon");
    PlatformTools::setPresent(option, optionIcon[place]->node.get())->setPosition(standIn->position());
    destroy(standIn);
  }
  option->setActive(true);
  touch(option).click.set(this, &PellixPopupList::switchPopup);
  optionList.add(option);
}

void PellixPopupList::refreshname(const Array<std::string>& name) {
  for (int place = 0; place < optionList.size(); ++place)
    optionList[place]->all<Label>(true).at(0)->setText(name[place]);
}

// An index outside the list, which means any index while the list is empty, changes nothing.
void PellixPopupList::setOptionIndex(int chosen) {
  if (chosen < 0 || chosen >= optionList.size()) return;
  index = chosen;
  for (int place = 0; place < optionList.size(); ++place) optionList[place]->setActive(place == index);
  optionList[index]->setPosition({});
}

// ---- opening and closing

void PellixPopupList::switchPopup(Node* obj) {
  if (!isPopup) return open();
  // The index has to change before closePopup(), which shows the option at `index`. Picking the
  // option that was selected already is reported too.
  if (const int tapped = optionList.indexOf(obj); tapped >= 0) index = tapped;
  closePopup();
  Log::write(Log::normal, "切换排序=====" + std::to_string(index));
  onPopupEvent(index);
}

void PellixPopupList::closePopup() {
  if (!isPopup) return;
  isPopup = false;
  setOptionIndex(index);
  bgFrame->node->setActive(false);
}

void PellixPopupList::open() {
  isPopup = true;
  const int step = Ptr(itemTransform->get<Widget>())->height();
  // Three options of height 40 without extra height give 0 + 40 * 3 + 5 = 125. The option at place
  // 2 then goes to y = -80.
  bgFrame->setHeight(extraHeight + step * optionList.size() + kFrameFoot);
  boxCollider->size = kBeyondAnyScreen;
  bgFrame->node->setActive(true);
  for (int place = 0; place < optionList.size(); ++place) {
    optionList[place]->setActive(true);
    optionList[place]->setPosition({0, float(-place * step)});
  }
  coverNeighbour();
}

void PellixPopupList::coverNeighbour() {
  PellixPopupList* other = Friends::otherDropDown(this);
  if (!other) return;
  other->closePopup();
  const Ptr<Panel> own = node->get<Panel>();
  const Ptr<Panel> beside = other->node->get<Panel>();
  const int ownDepth = own->depth();
  own->setDepth(beside->depth());
  beside->setDepth(ownDepth);
}

}  // namespace game
