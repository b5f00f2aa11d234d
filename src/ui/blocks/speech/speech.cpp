#include "ui/blocks/speech/speech.h"

#include <array>
#include <map>

#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "player/user_bean.h"
#include "resources/res_manager.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kSpeechSize = 42;
enum SpeechStyle { playerStyle = 38, speakerStyle = 39, narratedStyle = 49, spokenStyle = 50 };

void showSpeaker(Sprite& plate, Label& name, const std::string& speaker, const std::string& ending) {
  plate.node->setActive(!speaker.empty());
  if (speaker.empty()) return name.setText("");
  const bool isPlayer = speaker == kPlayerSpeaks;
  plate.setSprite(isPlayer ? "juqingduihua1" : "juqingduihua2");
  name.setText((isPlayer ? UserBean::own()->getNickName() : speaker) + ending);
  UIUntils::setLabelEffect(&name, isPlayer ? playerStyle : speakerStyle, kSpeechSize);
}

Ref<AudioClip> nextTake(const std::string& pathWithoutEnding) {
  constexpr std::array kTakes = {"", "b", "c"};
  static std::map<std::string, int> played;
  int& take = played[pathWithoutEnding];
  take = (take + Random::range(1, kTakes.size())) % kTakes.size();
  Ref<AudioClip> clip = ResManager::getAC(pathWithoutEnding + kTakes.at(take) + ".ogg");
  if (!clip) clip = ResManager::getAC(pathWithoutEnding + ".ogg");
  if (!clip) Log::write(Log::warning, "加载不到该音效====" + pathWithoutEnding);
  return clip;
}

Ref<AudioClip> playVoice(Node* owner, const std::string& pathWithoutEnding, float volume) {
  const Ref<AudioClip> clip = nextTake(pathWithoutEnding);
  if (!clip) return nullptr;
  Node* voice = addChild(owner, "Voice");
  auto* source = voice->add<AudioSource>();
  source->clip = clip;
  source->setVolume(volume);
  source->play();
  destroy(voice, clip->length());
  return clip;
}

static void writeRow(Node& row, const std::string& line, const std::string& ending) {
  const size_t mark = line.find('&');
  const std::string speaker = line.substr(0, mark);
  showSpeaker(*row.child<Sprite>("Plate"), *row.child<Label>("name"), speaker, ending);
  auto* words = row.child<Label>("hua");
  words->setText(UIUntils::withoutColours(line.substr(mark + 1), {6}));
  UIUntils::setLabelEffect(words, speaker.empty() ? narratedStyle : spokenStyle, kSpeechSize);
}

std::vector<Node*> writeReplay(ScrollView& view, Node* rowTemplate, const List<std::string>& lines,
                               const std::string& ending) {
  constexpr float kLeft = -730, kTop = 370, kRowHeight = 164;
  for (Node* old : view.node->children()) destroy(old);
  std::vector<Node*> rows;
  for (const std::string& line : lines) {
    Node* row = addChild(view.node.get(), rowTemplate);
    row->setPosition({kLeft, kTop - kRowHeight * float(rows.size())});
    row->setActive(true);
    writeRow(*row, line, ending);
    rows.push_back(row);
  }
  view.reset();
  return rows;
}

void cropToShape(Picture& place) {
  if (!place.texture()) return;
  const float shape = float(place.width()) / float(place.height());
  const float shown = std::min(1.f, shape * float(place.texture()->height()) / float(place.texture()->width()));
  place.setUv({(1 - shown) / 2, 0, shown, 1});
}

}  // namespace game
