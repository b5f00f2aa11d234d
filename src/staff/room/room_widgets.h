// Small helpers that all pages in a girl's room use.
#pragma once
#include "anim/paint_node.h"
#include "device/sound_eventer.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "engine/touch/touch.h"
#include "model/girls/staff_bean.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

using Nodes = std::initializer_list<Ptr<Node>>;

// ---- buttons and tabs

template <class Screen, class Base>
void addClickHandler(Screen* screen, void (Base::*handler)(Node*), Nodes buttons,
                     void (*addSound)(Node*) = SoundEventer::add_But_ClickSound) {
  for (const Ptr<Node>& button : buttons) {
    touch(button.get()).click.add(screen, handler);
    if (addSound) addSound(button.get());
  }
}

void whenSwitchedOn(const Component* screen, const Ptr<Toggle>& tab, std::function<void()> call);

Label* captionOf(const Ptr<Node>& button);
void styleCaption(const Ptr<Node>& button, int style, int size = -1);
void captionHideButton(const Ptr<Node>& button, const Node& girl);  // its text is what a tap does
void toggleGirl(const Ptr<Node>& button, Node& girl);

void dressIn(const Ref<StaffBean>& girl, const List<Ref<StorageCostume>>& pieces);  // the girl then wears only `pieces`

// ---- layout, lists, icons

void pinTo(AdaptiveType edge, Nodes nodes);
Ptr<Node> windowOf(const Ptr<GridAdapter>& list);
// Returns the icon on the board. Creates it, unless the board was copied together with an icon.
PaintNode* iconOn(Node* board, const std::string& group, int depth, float scale = 1);
void showCurrency(int currencyType, Node& coin, Node& crystal);

}  // namespace game
