/*
 * Draws one scene with a scrolling list, overlapping figures and labels in several styles, and
 * writes the captured screen to /tmp/drawing.png. The test has no expectation about the look of
 * the picture and compares it with nothing. The fixture starts the clock and the drawing once for
 * the suite. The helpers add a node with one widget to a parent, and a single frame is run before
 * the capture.
 */
#include <gtest/gtest.h>

#include "engine/draw/drawing.h"
#include "engine/draw/picture.h"
#include "engine/draw/window.h"
#include "engine/host/files.h"
#include "engine/scene/scene.h"
#include "engine/text/label.h"

namespace game {

struct DrawingTest : testing::Test {
  static void SetUpTestSuite() {
    Clock::runWithFrames(1'000'000);
    Drawing::start();
    // Frames are run without being drawn; the picture is made by captureScreen.
    Drawing::setOn(false);
  }
  void TearDown() override {
    for (Node* node : sceneRoot()->children()) destroyNow(node);
    Loop::frame();
  }
};

static Picture* box(Node* parent, const char* name, Vec2 at, int width, int height, Colour colour, int depth) {
  auto* picture = addChild(parent, name)->add<Picture>();
  picture->setTexture(Texture::white());
  picture->setSize(width, height);
  picture->setColour(colour);
  picture->setDepth(depth);
  picture->node->setPosition(at);
  return picture;
}

static Label* write(Node* parent, Vec2 at, const std::string& text, int size, int depth = 10) {
  auto* label = addChild(parent, "label")->add<Label>();
  label->setText(text);
  label->setFontSize(size);
  label->setDepth(depth);
  label->node->setPosition(at);
  return label;
}

TEST_F(DrawingTest, ASceneLooksAsItDid) {
  Node* root = addChild(nullptr, "root");
  root->add<Panel>();
  box(root, "wall", {0, 0}, 1600, 900, {0.96f, 0.90f, 0.82f, 1}, 0);

  // a list that scrolls between soft edges
  Node* list = addChild(root, "list");
  list->setPosition(Vec3(-500, 0));
  auto* panel = list->add<Panel>();
  panel->setDepth(5);
  panel->setClipping(true);
  panel->setBaseRegion({0, 0, 420, 500});
  panel->setSoftness({0, 60});
  // Rows are 80 high and 90 apart, from y = 300 down to -510. The window reaches from 250 to -250,
  // so the first row lies above it and those from the eighth on lie below.
  for (int i = 0; i < 10; ++i) {
    Node* row = addChild(list, "row");
    row->setPosition(Vec3(0, 300.0f - 90.0f * float(i)));
    box(row, "back", {}, 400, 80, {0.6f, 0.75f, 0.9f, 1}, 1);
    write(row, {}, "甜品 " + std::to_string(i) + " 号", 30, 2)->setColour({0.2f, 0.2f, 0.3f, 1});
  }

  // somebody between a table and the back of a chair: panels are the depth axis
  const auto standing = [&](const char* name, int depth, Vec2 at, int w, int h, Colour colour) {
    // The box has depth 0 in a panel of its own, so the panels alone decide: the chair (21) covers
    // the person (20), who covers the table (19), in whatever order they are made.
    Node* node = addChild(root, name);
    node->add<Panel>()->setDepth(depth);
    box(node, name, at, w, h, colour, 0);
  };
  standing("person", 20, {0, 40}, 80, 220, {0.9f, 0.5f, 0.6f, 1});
  standing("chair", 21, {30, -20}, 120, 90, {0.55f, 0.35f, 0.2f, 1});
  standing("table", 19, {-60, 0}, 160, 90, {0.75f, 0.55f, 0.35f, 1});

  Label* title = write(root, {350, 300}, "绒铃纪事 Hello 123", 48);
  title->setEffect(LabelEffect::outline);
  title->setEffectDistance({3, 3});
  title->setEffectColour({0.35f, 0.15f, 0.2f, 1});
  title->setGradient(true);
  title->setGradientTop({1, 1, 1, 1});
  title->setGradientBottom({1, 0.8f, 0.5f, 1});
  write(root, {350, 200}, "[8b4a3a]蛋糕🍰 x 3  [b]粗[/b] [i]斜体[/i] [u]下划线[/u] [s]删除[/s][-] [5a6c88]店铺等级",
        26);
  Label* wrapped = write(root, {350, 80}, "", 24);
  // The width stays at 400 and the height follows from the wrapped text. With the pivot at the top
  // left corner the label grows downwards from its node.
  wrapped->setFit(LabelFit::growHeight);
  wrapped->setWidth(400);
  wrapped->setColour({0.3f, 0.25f, 0.2f, 1});
  wrapped->setText("欢迎来到这家小小的甜品店，今天的推荐是草莓奶油蛋糕。请在柜台前排队，我们马上就来！");
  wrapped->setPivot(Pivot::topLeft);
  Label* shadowed = write(root, {350, -160}, "影子 Shadow", 40);
  shadowed->setEffect(LabelEffect::shadow);
  shadowed->setEffectDistance({3, 3});
  shadowed->setEffectColour({0, 0, 0, 0.4f});
  shadowed->setColour({0.95f, 0.45f, 0.5f, 1});
  Label* turned = write(root, {350, -260}, "转动的字", 40);
  turned->node->setRotation({0, 0, 15});
  turned->setColour({0.2f, 0.5f, 0.4f, 1});
  write(root, {350, -360}, "小字十二号：今天 12:30", 14)->setColour({0, 0, 0, 1});

  Loop::frame();
  const auto shot = captureScreen();
  Files::write("/tmp/drawing.png", shot->png());
}

}  // namespace game
