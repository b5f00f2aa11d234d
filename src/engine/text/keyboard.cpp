#include "engine/text/keyboard.h"

#include "engine/draw/picture.h"
#include "engine/draw/window.h"
#include "engine/scene/scene.h"
#include "engine/text/input.h"
#include "engine/touch/collider.h"

namespace game {

constexpr int kAboveEverything = 2'200'000;

Ref<Keyboard> Keyboard::open(const std::string& text) {
  auto keyboard = make<Keyboard>();
  keyboard->show(text);
  return keyboard;
}

Keyboard::~Keyboard() {
  if (!input_) return;
  input_->submit.clear();
  input_->cancel.clear();
  input_->focusEnded.clear();
  input_->setFocused(false);
  destroy(node_.get());
}

static void addBox(Node* node, int width, int height, Colour colour, int depth) {
  auto* box = addChild(node, "box")->add<Picture>();
  box->setTexture(Texture::white());
  box->setSize(width, height);
  box->setColour(colour);
  box->setDepth(depth);
}

void Keyboard::show(const std::string& text) {
  const int width = int(Window::units().x);
  Node* node = addChild(nullptr, "Keyboard");
  keep(node);
  node_ = node;
  node->add<Panel>()->setDepth(kAboveEverything);
  node->setPosition(Vec3(0, -Window::units().y / 2 + 50));
  addBox(node, width, 100, {0.36f, 0.23f, 0.18f, 1}, 0);
  addBox(node, width - 48, 64, {1, 0.97f, 0.92f, 1}, 1);

  Node* line = addChild(node, "Input");
  auto* label = line->add<Label>();
  label->setSize(width - 80, 50);
  label->setFontSize(28);
  label->setColour({0.36f, 0.23f, 0.18f, 1});
  label->setDepth(2);
  line->add<Collider>()->size = {float(width), 100, 0};
  auto* input = line->add<TextInput>();
  input_ = input;
  input->setText(text);
  input->setFocused(true);
  input->submit.add(node, [this] { end(false); });
  input->cancel.add(node, [this] { end(true); });
  input->focusEnded.add(node, [this] { end(false); });
}

std::string Keyboard::text() const { return input_ ? input_->text() : text_; }

void Keyboard::setText(const std::string& text) {
  if (input_)
    input_->setText(text);
  else
    text_ = text;
}

void Keyboard::close() { end(false); }

void Keyboard::end(bool cancelled) {
  if (!active()) return;
  text_ = text();
  (cancelled ? cancelled_ : done_) = true;
  if (input_) input_->setFocused(false);
  if (node_) destroy(node_.get());
}

}  // namespace game
