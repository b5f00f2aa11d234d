// The text of an atlas, then from the first "{" on that of a model. The model is then dressed, played and drawn.
#include "engine/figure/animation_state.h"
#include "tests/fuzz/fuzzing.h"

// Reads an atlas and a model from one input, builds a skeleton on them and plays each action for
// one step. For an action the order is fixed: the state advances and is applied to the skeleton,
// the skeleton is placed, and then it is drawn. An exception on the way leaves this function and
// counts as a refusal.
void game::decode(std::string_view bytes) {
  // Without a "{" the position is cut to the size, so the atlas gets all bytes and the model an
  // empty text, where substr would throw for a larger position.
  const size_t model = std::min(bytes.find('{'), bytes.size());
  const auto data = ReadSkeletonData(bytes.substr(model), FigureAtlas::read(bytes.substr(0, model)));
  const auto skeleton = make<Skeleton>(data);
  const auto state = make<AnimationState>(data);
  for (const Ref<Skin>& skin : data->skins) skeleton->SetSkin(skin, false);
  for (int action = 0; action < int(data->actions.size()); ++action) {
    state->set(0, action, true);
    state->advance(0.1f);
    state->apply(*skeleton);
    skeleton->place();
    std::vector<FigureQuad> quads;
    skeleton->draw(quads);
  }
}

std::map<std::string, std::string> game::samples() {
  return {{"small", R"(page 64 64
body 0 0 16 32
hat 16 0 8 8 1 1 10 10
{"figure": 1,
 "bones": [["root"], ["head", "root", 0, 20, 5, 1, 1]],
 "slots": [["Body", "root", "body"], ["Hat", "head", "hat"]],
 "skins": {"default": {"Body": {"body": ["body", 0, 16]}}, "Hat_01": {"Hat": {"hat": ["hat", 1, 2, 30, 1, -1]}}},
 "actions": [{"name": "nod", "time": 0.08,
   "bones": {"head": {"turn": [[0, 0], [0.05, 10]], "move": [[0, 0, 1]], "size": [[0.02, 1, 2]]}},
   "slots": {"Hat": {"show": [[0, "hat"], [0.04, ""]], "colour": [[0, "ffffffff"], [0.06, "ff000080"]]}},
   "events": [[0.01, "step", 1, "left"]]}]}
)"}};
}
