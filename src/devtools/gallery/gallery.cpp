/*
 * Lists the packaged template files of a folder, makes a tab for each and shows the template of
 * the tab that is switched on. The sample tab is copied for each file and then destroyed. A tab's
 * listener passes its name to show, which replaces the page held in page_.
 */
#include "devtools/gallery/gallery.h"

#include "engine/host/files.h"
#include "engine/scene/scene.h"
#include "engine/template/template.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

static constexpr float kRoomForTabs = 1590;

void Gallery::onStart() {
  TopTitle::addTopTitle(this, title, [](int) { Loop::quit(); });  // there is no other screen to return to
  for (const std::string& file : Files::list(Files::packaged + "ui/" + folder)) addTab(file.substr(0, file.rfind('.')));
  Node* tabs = tab->parent();
  AdaptiveUI::adjustAdapter(tabs, AdaptiveType::TYPE_DOWN);
  // The sample has to go before the layout and the count, or it would take up a cell of its own.
  destroyNow(tab.get());
  tabs->get<Grid>()->layout();
  // Only ever shrinks the tabs: ten cells 200 wide need 2000, which gives a scale of 0.795, while
  // five keep the scale 1.
  tabs->setScale(std::min(1.f, kRoomForTabs / (tabs->get<Grid>()->cellWidth * float(tabs->childCount()))));
  tabs->childAt(0)->get<Toggle>()->setValue(true);
}

void Gallery::addTab(const std::string& name) {
  Node* made = addChild(tab->parent(), tab.get());
  made->name = name;
  made->child<Label>("Caption")->setText(Ptr(templateNode(folder + name))->tag);
  Toggle* toggle = made->get<Toggle>();
  toggle->change.add(this, [this, toggle, name] {
    if (toggle->value()) show(name);
  });
}

void Gallery::show(const std::string& name) {
  destroy(page_.get());
  page_ = addChild(node->child("Page"), templateNode(folder + name));
}

}  // namespace game
