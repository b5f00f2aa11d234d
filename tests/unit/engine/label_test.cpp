/*
 * Checks text from its marks to its quads, and then the input built on it. Marks are read into
 * letters with colours and links, lines are broken and measured, and the result is filled into
 * geometry whose edges must meet whole pixels. The input tests send keys, text and touches through
 * the shared Input, where focus decides who receives them, so each test gives up its focus or node
 * before the next one runs.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "engine/draw/batch.h"
#include "engine/draw/window.h"
#include "engine/scene/scene.h"
#include "engine/template/template.h"
#include "engine/text/input.h"
#include "engine/text/keyboard.h"
#include "engine/text/label.h"
#include "engine/touch/collider.h"
#include "tests/unit/pass.h"

namespace game {

TEST(Label, ParsesColoursAndLinksInItsText) {
  struct Case {
    const char *text, *plain;
    size_t letter;  // index of the letter whose colour and link are checked
    Colour colour;
    bool ownColour;
    const char* link;
  };
  // Letters are counted after the marks are removed and by character, not by byte. [-] drops both
  // colours at once instead of returning to red. Two digits set just the opacity, 0x33 / 255 =
  // 0.2, and don't count as a colour of the letter's own. Brackets that fit no mark, such as five
  // digits, stay in the text.
  const Case cases[] = {
      {"plain", "plain", 0, {}, false, ""},
      {"[ff0000]ab", "ab", 1, {1, 0, 0, 1}, true, ""},
      {"[ff0000]a[00ff00]b[-]c", "abc", 1, {0, 1, 0, 1}, true, ""},
      {"[ff0000]a[00ff00]b[-]c", "abc", 2, {}, false, ""},
      {"[0000ff00]a", "a", 0, {0, 0, 1, 0}, true, ""},
      {"[33]a", "a", 0, {1, 1, 1, 0.2f}, false, ""},
      {"[b][i][u][s][c]a[/c][/s][/u][/i][/b]", "a", 0, {}, false, ""},
      {"看[url=yinsi]协议[/url]吧", "看协议吧", 2, {}, false, "yinsi"},
      {"看[url=yinsi]协议[/url]吧", "看协议吧", 3, {}, false, ""},
      {"[你好] [x] [12345] [", "[你好] [x] [12345] [", 1, {}, false, ""},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.text);
    EXPECT_EQ(Label::plain(one.text), one.plain);
    const MarkedText marked = readMarks(one.text);
    const MarkedLetter& letter = marked.letters.at(one.letter);
    EXPECT_EQ(letter.colour, one.colour);
    EXPECT_EQ(letter.ownColour, one.ownColour);
    // A negative index means that the letter has no link.
    EXPECT_EQ(letter.link < 0 ? "" : marked.links[size_t(letter.link)], one.link);
  }
}

TEST(Label, BreaksLinesWithoutASingleLetterOnTheLast) {
  // Each letter is 20 wide, so a box of 120 holds six. In the first text that would leave one
  // letter and its full stop for the last line, so another letter moves down and 100 remain. In
  // the second, the comma may not begin a line and takes the letter before it along, leaving 80. A
  // written line break is kept even before a single letter, and a box of one letter's width has
  // nothing to move.
  const std::tuple<const char*, int, float> cases[] = {
      // The text, the width of its box, and the width of its longest line.
      {"甜品店很好吃啊。", 120, 100}, {"甜品店很好，吃", 120, 80}, {"甜品店很好吃呀呀", 120, 120},
      {"甜品店很好吃\n啊", 120, 120}, {"普通食材", 20, 20},
  };
  Node* hidden = newTemplate("hidden");
  auto* label = hidden->add<Label>();
  label->setFit(LabelFit::growHeight);
  label->setFontSize(20);
  for (const auto& [text, width, longest] : cases) {
    label->setWidth(width);
    label->setText(text);
    EXPECT_EQ(label->printedSize().x, longest) << text;
  }
  delete hidden;
}

TEST(Label, KnowsItsSizeBeforeItIsDrawn) {
  const int line = Font::lineHeight(20);
  struct Case {
    const char* text;
    LabelFit fit;
    int width, height;  // of the box
    int shownWidth, shownHeight, printedLines, printedSize;
  };
  // Three letters of 20 fit into 65. With the comma the lines hold two, three and two letters.
  // Shrinking brings six letters into 60 at size 10, but doesn't enlarge them in a box of 400.
  // Cutting keeps the box and drops the second line. An empty text is still one line high.
  const Case cases[] = {
      {"甜品店", LabelFit::grow, 10, 10, 60, line, 1, 20},
      {"甜品店\n好", LabelFit::grow, 10, 10, 60, line * 2, 2, 20},
      {"", LabelFit::grow, 10, 10, 0, line, 1, 20},
      {"甜品店很好吃", LabelFit::growHeight, 65, 10, 65, line * 2, 2, 20},
      // The comma may not begin a line, so its word wraps.
      {"甜品店，很好吃", LabelFit::growHeight, 65, 10, 65, line * 3, 3, 20},
      {"甜品店很好吃", LabelFit::shrink, 60, 28, 60, 28, 1, 10},
      {"甜品店很好吃", LabelFit::shrink, 400, 28, 400, 28, 1, 20},
      {"甜品店很好吃", LabelFit::cut, 65, 30, 65, 30, 1, 20},
  };
  Node* hidden = newTemplate("hidden");
  auto* label = hidden->add<Label>();
  for (const Case& one : cases) {
    SCOPED_TRACE(one.text);
    label->setFit(one.fit);
    label->setFontSize(20);
    // Set anew for each case, because the growing fits change the box.
    label->setSize(one.width, one.height);
    label->setText(one.text);
    EXPECT_EQ(label->width(), one.shownWidth);
    EXPECT_EQ(label->height(), one.shownHeight);
    EXPECT_EQ(label->printedFontSize(), one.printedSize);
    EXPECT_EQ(label->printedSize().y, float(one.printedLines * Font::lineHeight(one.printedSize)));
  }
  delete hidden;
}

// The label's pictures find their positions by the index of the quad.
TEST(Label, MakesOneQuadForEachVisibleLetterAndPicture) {
  Node* hidden = newTemplate("hidden");
  auto* label = hidden->add<Label>();
  label->setFontSize(20);
  label->setText("[u]甜 [/u]\u2001x\n3");
  Geometry quads;
  label->onFill(quads);
  ASSERT_EQ(quads.quads(), 5);  // 甜, the picture's place, x and 3, then the underline
  // Four vertices make a quad, so the second quad begins at 4, x at 8 and the 3 at 12.
  const Vec2* place = &quads.vertices[4];
  EXPECT_EQ((place[2] - place[0]), (Vec2{20, 20}));
  EXPECT_GT(quads.vertices[8].x, place[0].x);
  EXPECT_LT(quads.vertices[12].y, place[0].y);

  const std::string missingInAllFonts = "\u0E01";
  label->setText("甜" + missingInAllFonts);
  // Emptied so that only the quads of the new text are counted.
  quads = {};
  label->onFill(quads);
  // A letter that no font has still takes a quad, which keeps the indices of those after it.
  EXPECT_EQ(quads.quads(), 2);
  delete hidden;
}

// At a position or scale between pixels, letters would blur.
TEST(Label, AlignsItsLettersToWholePixelsAtAnyScale) {
  // Makes fill callable from the test.
  struct Printed : Label {
    using Widget::fill;
  };
  Node* node = addChild(nullptr, "label");
  auto* label = node->add<Printed>();
  label->setText("甜");
  node->setPosition({10.3f, 4.7f});
  for (const float scale : {1.0f, 0.88f, 20 / 24.0f}) {
    SCOPED_TRACE(scale);
    node->setScale(scale);
    // Filled again after each change of scale, since the rounding depends on where the node stands
    // and how large it is.
    label->fill();
    Batch batch;
    batch.beginNode(node->placing(), 1, {});
    label->emit(batch);
    const Rect letter = batch.boundsFrom(0);
    for (const float edge : {letter.x, letter.right()}) {
      // Positions count from the middle of the window, pixels from its edge. In a window 101
      // pixels wide the middle lies at 50.5, so an edge at 0 would be half a pixel off.
      const float pixel = edge * Window::pixelsPerUnit() + float(Window::pixelWidth()) / 2;
      EXPECT_NEAR(pixel, std::round(pixel), 0.01f);
    }
  }
  destroyNow(node);
  Loop::frame();
}

TEST(Label, FindsTheLinkAtAPoint) {
  Node* node = addChild(nullptr, "label");
  auto* label = node->add<Label>();
  label->setFontSize(20);
  label->setText("请看[url=xieyi]协议[/url]");
  const Vec2 middle{float(Window::pixelWidth()) / 2, float(Window::pixelHeight()) / 2};
  // The four letters are centred on the node, so the link begins at the middle: 10 to the right
  // lies on its first letter, 10 to the left on the letter before it.
  EXPECT_EQ(label->linkAt(middle + Vec2{10, 0}), "xieyi");
  EXPECT_EQ(label->linkAt(middle - Vec2{10, 0}), "");
  EXPECT_EQ(label->linkAt(middle + Vec2{10, 60}), "");
  destroyNow(node);
  Loop::frame();
}

TEST(TextInput, TakesTypedTextUpToItsLimit) {
  pass(32);  // so that a tap of an earlier test doesn't count as the first of a double tap
  Node* node = addChild(nullptr, "input");
  auto* label = node->add<Label>();
  label->setSize(100, 30);
  label->setFontSize(20);
  auto* input = node->add<TextInput>();
  input->limit = 6;
  input->setPlaceholder("名字");
  int changes = 0;
  input->change.add([&] { ++changes; });
  EXPECT_EQ(label->text(), "名字");
  input->setFocused(true);
  EXPECT_EQ(label->text(), "名字") << "the placeholder stays until something is typed";
  // Typed marks are plain characters here: they count towards the limit and are shown as they are.
  Input::text("[b]甜");
  // Four characters are there already and the first of these makes five. The last would fit alone,
  // but everything from the cake on is dropped.
  Input::text("品🍰店");  // the cake counts as two characters and doesn't fit any more
  EXPECT_EQ(input->text(), "[b]甜品");
  Input::key(Key::left, true);
  Input::key(Key::erase, true);
  Input::text("a");
  EXPECT_EQ(input->text(), "[b]a品");
  EXPECT_EQ(label->text(), "[b]a品");
  // Two texts, one erasure and the "a"; moving the cursor doesn't count.
  EXPECT_EQ(changes, 4);
  // Gives the tap below an area to hit; 49 from the middle is just inside its left edge.
  node->add<Collider>()->size = {100, 30, 0};
  const Vec2 middle{float(Window::pixelWidth()) / 2, float(Window::pixelHeight()) / 2};
  Input::touchDown(0, middle - Vec2{49, 0});  // a tap there puts the cursor before the first letter
  Input::touchUp(0, middle - Vec2{49, 0});
  Input::text("蛋");
  EXPECT_EQ(input->text(), "蛋[b]a品");
  Input::key(Key::erase, true);
  input->setMasked(true);
  // One dot for each of the five characters, while the text itself stays unchanged.
  EXPECT_EQ(label->text(), "•••••");
  input->setFocused(false);
  Input::text("more");
  EXPECT_EQ(input->text(), "[b]a品");
  destroyNow(node);
  Loop::frame();
}

TEST(Keyboard, EndsWithEnterOrEscapeAndKeepsItsText) {
  startTemplates();
  // Both keys end the input, but just the second counts as cancelling. Even then the text isn't
  // put back to "a".
  for (const Key key : {Key::enter, Key::back}) {
    const auto keyboard = Keyboard::open("a");
    Input::text("b");
    EXPECT_EQ(keyboard->text(), "ab");
    // Text set from outside while typing must also outlast the end.
    keyboard->setText("cut");
    Input::key(key, true);
    EXPECT_FALSE(keyboard->active());
    EXPECT_EQ(keyboard->cancelled(), key == Key::back);
    // The text and the released focus are checked after a frame, when the keyboard is already
    // inactive.
    Loop::frame();
    EXPECT_EQ(keyboard->text(), "cut");
    EXPECT_EQ(Input::focus(), nullptr);
  }
}

}  // namespace game
