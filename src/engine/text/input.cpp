/*
 * Edits one text by typing, keys and taps, and shows it in the label of the same node. The text is
 * kept in UTF-8, while the caret counts whole letters, so edits go through lettersOf() and
 * textOf(). Each edit changes text_, caret_ or the selection and then calls show(), which fills
 * the label and ends with showCaret(). The selection is either the whole text or nothing. `change`
 * is called for edits by the player, not for setText().
 */
#include "engine/text/input.h"

#include <SDL.h>

#include <algorithm>

#include "engine/draw/picture.h"
#include "engine/draw/window.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"

namespace game {

static constexpr float kMiddleOfLetters = 0.38f;  // of the font size, above the base line

static std::u32string lettersOf(std::string_view text) {
  std::u32string letters;
  for (size_t at = 0; at < text.size();) letters += nextCharacter(text, at);
  return letters;
}

static std::string textOf(std::u32string_view letters) {
  std::string text;
  for (char32_t letter : letters) append(text, letter);
  return text;
}

// ---- values that the game sets

void TextInput::setText(const std::string& text) {
  if (text_ == text) return;
  // The game has cut the text at its limit: the caret stays.
  const bool isShortened = !text.empty() && text_.starts_with(text);
  text_ = text;
  const int end = int(lettersOf(text).size());
  // With the caret at 5, "abcdef" cut to "abcd" puts it at 4; at 2 it would stay there. Any other
  // new text puts it at the end.
  caret_ = isShortened ? std::min(caret_, end) : end;
  show();
}

void TextInput::setPlaceholder(const std::string& text) {
  placeholder_ = text;
  show();
}

void TextInput::setMasked(bool masked) {
  masked_ = masked;
  show();
}

void TextInput::copyFrom(const Component& source) {
  const auto& from = dynamic_cast<const TextInput&>(source);
  text_ = from.text_;
  placeholder_ = from.placeholder_;
  masked_ = from.masked_;
  caret_ = int(lettersOf(text_).size());
}

// ---- focus

void TextInput::onCreate() {
  touch(node.get()).click.add(this, &TextInput::tapped);
  if (Label* shown = label()) {
    shown->setMarks(false);
    shown->setAlign(TextAlign::left);
    // show() takes this fit as the sign that the label is ready, so it must be set before show()
    // is called below.
    shown->setFit(LabelFit::cut);
    // Must be read before the first show(), which may make the label paler; the pale colour would
    // otherwise become the normal one.
    colour_ = shown->colour();
  }
  show();
}

void TextInput::setFocused(bool focus) {
  // Also keeps a field without the focus from taking it away from another one, for example in
  // onHide().
  if (focused() == focus) return;
  Input::setFocus(focus ? this : nullptr);
  blink_ = 0;
  show();
}

void TextInput::tapped(Node*) {
  // Found before the focus changes, because setFocused() shows the text anew. An empty text has
  // only place 0, as the label then holds the placeholder's letters.
  const int place = text_.empty() ? 0 : placeUnder(node->toLocal(Touch::toWorld(Input::lastTouch(), node.get())));
  const bool keepsChoice = allChosen_ && !focused();  // the game has selected the text, to be replaced
  setFocused(true);
  if (unfinished_.empty() && !keepsChoice) moveTo(place);
}

// A touch on nothing (null) counts as beside. touchedBeside is called while the field still has
// the focus.
void TextInput::touched(const Node* what) {
  const Node* own = surroundings ? surroundings.get() : node.get();
  if (what && what->isUnder(own)) return;
  touchedBeside();
  setFocused(false);
}

// Finds the gap between two letters that is nearest to `point`, on the nearest line.
int TextInput::placeUnder(Vec2 point) const {
  const Label& shown = *Ptr(label());
  const auto size = float(shown.printedFontSize());
  const auto lineHeight = float(Font::lineHeight(shown.printedFontSize()));
  const auto away = [&](int letter) {
    const Vec2 way = shown.placeOf(letter) + Vec2{0, size * kMiddleOfLetters} - point;
    // Being a line away costs a whole label width. At width 200, a gap 150 away on the same line
    // (150) beats one on the next line that is only 10 away (210).
    return std::abs(way.x) + std::round(std::abs(way.y) / lineHeight) * float(shown.width());
  };
  int nearest = 0;
  for (int letter = 1; letter <= shown.letterCount(); ++letter)
    if (away(letter) < away(nearest)) nearest = letter;
  // The label may show only part of the text; from_ turns its gap into one of the whole text.
  return from_ + nearest;
}

void TextInput::focusLost() {
  // Unfinished text was never part of text_, so it is simply dropped.
  unfinished_.clear();
  allChosen_ = false;
  show();
  focusEnded();
}

void TextInput::onHide() { setFocused(false); }

void TextInput::onFrame() {
  if (!focused()) return;
  ++blink_;
  showCaret();
}

// ---- typing

void TextInput::typed(const std::string& text) {
  unfinished_.clear();
  replaceChosen(text);
}

void TextInput::composing(const std::string& unfinished) {
  unfinished_ = unfinished;
  blink_ = 0;
  show();
}

// Inserts at the caret, or in place of the whole text if that is selected. The limit counts UTF-16
// units: with limit 5 and "abcd", an emoji needs two and is refused, and so is what follows it.
// `change` comes last, so its handlers find everything up to date and may call setText().
void TextInput::replaceChosen(const std::string& typed) {
  std::u32string letters = allChosen_ ? std::u32string() : lettersOf(text_);
  if (allChosen_) caret_ = 0;
  allChosen_ = false;
  caret_ = std::clamp(caret_, 0, int(letters.size()));
  int length = length16(textOf(letters));
  for (char32_t letter : lettersOf(typed)) {
    if (letter < ' ') letter = ' ';
    length += letter >= 0x10000 ? 2 : 1;
    if (limit > 0 && length > limit) break;
    letters.insert(letters.begin() + caret_++, letter);
  }
  const std::string now = textOf(letters);
  const bool changed = now != text_;
  text_ = now;
  show();
  if (changed) change();
}

void TextInput::moveTo(int place) {
  caret_ = std::clamp(place, 0, int(lettersOf(text_).size()));
  allChosen_ = false;
  blink_ = 0;
  show();
}

void TextInput::pressed(Key key) {
  if (!unfinished_.empty()) return;  // the keys belong to the input method
  // `at` is the letter to remove, which is also where the caret ends up. At the start of the text,
  // erase passes -1 and nothing happens.
  const auto erase = [this](int at) {
    std::u32string letters = lettersOf(text_);
    if (allChosen_) return replaceChosen("");
    if (at < 0 || at >= int(letters.size())) return;
    letters.erase(size_t(at), 1);
    text_ = textOf(letters);
    moveTo(at);
    change();
  };
  const auto copy = [this] {
    // A masked text isn't copied, but cutting still removes it.
    if (allChosen_ && !masked_ && Window::isOpen()) SDL_SetClipboardText(text_.c_str());
  };
  switch (key) {
    case Key::erase: return erase(caret_ - 1);
    case Key::eraseAhead: return erase(caret_);
    case Key::left: return moveTo(caret_ - 1);
    case Key::right: return moveTo(caret_ + 1);
    case Key::home: return moveTo(0);
    // Counts bytes, which are never fewer than the letters; moveTo() limits this to the end.
    case Key::end: return moveTo(int(text_.size()));
    case Key::all: allChosen_ = true; return show();
    case Key::copy: return copy();
    case Key::cut:
      copy();
      if (allChosen_) replaceChosen("");
      return;
    case Key::paste:
      if (char* text = Window::isOpen() ? SDL_GetClipboardText() : nullptr) {
        const std::string pasted = text;
        SDL_free(text);
        replaceChosen(pasted);
      }
      return;
    case Key::enter: return submit();
    case Key::back: cancel(); return setFocused(false);
    case Key::letter: return;
  }
}

// ---- showing

Label* TextInput::label() const { return node ? node->get<Label>() : nullptr; }

void TextInput::show() {
  Label* shown = label();
  if (!shown || shown->fit() != LabelFit::cut) return;  // onCreate() hasn't run yet
  std::u32string letters = lettersOf(text_);
  // One dot for each letter, so the caret's place stays right.
  if (masked_) letters.assign(letters.size(), U'•');
  caret_ = std::clamp(caret_, 0, int(letters.size()));
  const std::u32string middle = lettersOf(unfinished_);
  letters.insert(size_t(caret_), middle);
  const bool empty = letters.empty();
  // A selection is shown by the same paleness as the placeholder.
  const bool isPale = empty || (allChosen_ && focused());
  shown->setColour(isPale ? Colour{colour_.r, colour_.g, colour_.b, colour_.a * 0.5f} : colour_);
  if (empty) {
    shown->setText(placeholder_);
    from_ = 0;
    return showCaret();
  }
  // If the line is too long, show only the part around the caret.
  const int caret = caret_ + int(middle.size());
  const int count = int(letters.size());
  const bool oneLine = shown->height() < 2 * Font::lineHeight(shown->fontSize());
  if (oneLine) {
    // The whole line must be in the label first, since widthOf() measures the letters there.
    shown->setText(textOf(letters));
    // Scrolls only as far as needed. With letters 10 wide, a width of 50 and the caret at 8, from_
    // goes from 0 to 3, and letters 3 to 7 are shown. If the caret is left of from_, the line
    // starts at the caret.
    from_ = std::min(from_, caret);
    while (from_ < caret && shown->widthOf(from_, caret - from_) > shown->width()) ++from_;
    int end = from_;
    while (end < count && shown->widthOf(from_, end + 1 - from_) <= shown->width()) ++end;
    letters = letters.substr(size_t(from_), size_t(end - from_));
  } else {
    from_ = 0;
  }
  shown->setText(textOf(letters));
  showCaret();
}

void TextInput::showCaret() {
  Label* shown = label();
  // On for 16 frames, off for 16. Edits set blink_ to 0, so the caret is visible right after them.
  const bool visible = shown && focused() && blink_ / 16 % 2 == 0;
  if (!line_ && !visible) return;
  if (!line_) {
    auto* picture = addChild(node.get(), "Caret")->add<Picture>();
    picture->setTexture(Texture::white());
    line_ = picture;
  }
  line_->node->setActive(visible);
  if (!visible) return;
  const int size = shown->printedFontSize();
  // The caret stands behind the unfinished text, counted from the first letter shown.
  const int caret = caret_ + int(lettersOf(unfinished_).size()) - from_;
  const Vec2 place = shown->placeOf(caret);
  line_->setSize(2, size);
  line_->setDepth(shown->depth() + 1);
  line_->setColour(colour_);
  line_->node->setPosition({std::round(place.x), std::round(place.y + float(size) * kMiddleOfLetters)});
  Window::typingAt(line_->node->worldPosition(), float(size));
}

}  // namespace game
