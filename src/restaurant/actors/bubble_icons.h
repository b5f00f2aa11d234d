// The icons in the bubbles over people and furniture: frames of the action `Bubble::icons`, in the order of
// BUBBLE_ICONS in content/interface/groups_of_icons.py.
#pragma once

namespace game {

struct BubbleIcon {
  enum Icon {
    smile,
    readyToCook,
    noSeat,
    wantsCook,
    dishDone,
    music,
    flower,
    stoveWantsHelp,
    girlWantsHelp,
    crystal,
    stoveHelped,
    girlHelped,
    researched,
    warning,
    commission,
    wantsHeat,
    heatSet,
    dozing,
    noDish,
    wantsToTalk,
    newOrder,
    stock,
    question,
    wish,
    crystals,
    fish,
    fishGivenBack,
    noStock
  };
};

}  // namespace game
