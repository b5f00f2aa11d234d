// Small pictures inside texts. In the text each is a token: "@" and the two letters of a sprite, e.g. "@zs" for
// crystals.
#pragma once
#include <map>

#include "engine/text/label.h"

namespace game {

// One picture of a label.
struct EmoijData : Record {
  EmoijData(int position, std::string name) : pos(position), emoji(std::move(name)) {}

  int pos = 0;        // index of its blank among the label's quads
  std::string emoji;  // the token
};

// All tokens that exist.
class UIEmojiWrapper : public Record {
 public:
  static Ref<UIEmojiWrapper> Instance();
  static Ref<Atlas> usualAtlas();
  static std::string ReplaceEmoji(std::string source);  // "@钻石" becomes "@zs"

  void Init(const Ref<Atlas>& atlas);  // only the first atlas is used
  bool HasEmoji(const std::string& key, bool emojiEnable, bool currencyEnable) const;
  std::string GetEmoji(const std::string& key) const;  // the sprite's name; empty if there is none
  const std::map<std::string, std::string>& getEmojis() const { return emojiName; }
  bool isHaveCurrencyEmoji(const std::string& key) const;

  bool hasAtlas = false;
  Ref<Atlas> mAtlas;
  std::map<std::string, std::string> emojiName;
};

// <emojilabel> in templates. It writes a wide blank for each token and puts the picture there.
class UIEmojiLabel : public Label {
 public:
  static constexpr char32_t emSpace = U'\u2001';
  // Follows "@" and a player's name in a chat line. It tells the label that "@leo" isn't the token "@le" and an "o".
  static constexpr const char* endOfMention = " [575757]";

  using Label::setText;  // doesn't replace tokens by pictures
  void setText(const std::string& str, bool emojiEnable, bool currencyEnable);
  void checkEmojiInfo(const std::string& content);

  Routine parseEmoji();  // at the end of the frame, replaces all pictures
  void addEmoji(const Ref<EmoijData>& tuple);
  void clearEmoji();

  void onFill(Geometry& quads) override;
  void onDestroy() override { clearEmoji(); }

  bool currency_Enable = false;
  bool emoji_Enable = true;
  Ref<Atlas> altas;
  std::string emojiText;        // the given text without marks of style
  bool isRefreshEmoji = false;  // whether the pictures are in their places
  List<Ref<EmoijData>> emojiReplacements;
  Ptr<Node> obj_Emoji;  // contains the pictures

 private:
  bool hasQuad(char32_t letter) const;
  bool wasGivenText_ = false;
};

}  // namespace game
