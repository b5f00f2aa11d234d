#include "engine/text/keyboard.h"

#include "engine/draw/widget.h"
#include "engine/draw/window.h"
#include "engine/scene/scene.h"
#include "engine/template/template.h"
#include "engine/text/input.h"
#include "engine/touch/collider.h"
#include "engine/touch/touch.h"

namespace game {

Ref<Keyboard> Keyboard::open(const std::string& text, const std::string& title) {
  auto keyboard = make<Keyboard>();
  keyboard->show(text, title);
  return keyboard;
}

Keyboard::~Keyboard() {
  if (!input_) return;
  input_->submit.clear();
  input_->cancel.clear();
  input_->touchedBeside.clear();
  input_->focusEnded.clear();
  input_->setFocused(false);
  destroy(node_.get());
}

void Keyboard::show(const std::string& text, const std::string& title) {
  constexpr int designedWidth = 1600;
  constexpr float fromBottom = 150;  // below it, the buttons at the edge can still be tapped, e.g. to send the text
  const Vec2 screen = Window::units();
  Node* node = addChild(nullptr, neededTemplate("Keyboard"));
  keep(node);
  node_ = node;
  // Moves the parts instead of the node, because the stage shows the node itself in the middle of the screen.
  for (Node* part : node->children()) part->setPosition(part->position() + Vec3(0, fromBottom - screen.y / 2));
  const int wider = int(screen.x) - designedWidth;
  for (const char* part : {"Board", "Field", "Input"}) {
    auto* line = node->child<Widget>(part);
    line->setSize(line->width() + wider, line->height());
  }
  Node* done = node->child("Done");  // the button stays at the right end of the wider line
  done->setPosition(done->position() + Vec3(float(wider) / 2, 0));
  node->child("Title")->setActive(!title.empty());
  node->child<Label>("Title/Words")->setText(title);
  auto* input = node->child<TextInput>("Input");
  input->node->add<Collider>()->size = {screen.x, 100, 0};
  input_ = input;
  input->setText(text);
  input->setFocused(true);
  input->submit.add(node, [this] { close(); });
  input->cancel.add(node, [this] { end(!keepsTyped); });
  input->surroundings = node;
  input->touchedBeside.add(node, [this] { end(!keepsTyped); });
  touch(done).click.add(node, [this](Node*) { close(); });
  input->focusEnded.add(node, [this] { cancel(); });
}

std::string Keyboard::text() const { return input_ ? input_->text() : text_; }

void Keyboard::setText(const std::string& text) {
  if (input_)
    input_->setText(text);
  else
    text_ = text;
}

void Keyboard::close() { end(false); }
void Keyboard::cancel() { end(true); }

void Keyboard::end(bool cancelled) {
  if (!active()) return;
  const Ref<Keyboard> alive(this);  // a handler of `ended` may drop the last reference to this
  text_ = text();
  (cancelled ? cancelled_ : done_) = true;
  if (input_) input_->setFocused(false);
  if (node_) destroy(node_.get());
  ended();
}

}  // namespace game
