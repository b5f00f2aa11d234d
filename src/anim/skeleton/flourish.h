// The sparkling effects around people, furniture and buttons. The numbers are those of the actions of the skeleton
// "Eff", in the order of content/effects/flourishes.py.
#pragma once

namespace game {

struct Flourish {
  enum {
    grown,
    ready,
    pleased,
    paysMore,
    flash,  // when somebody vanishes or appears
    smitten,
    call,
    tableWiped,
    trainingTakes,
    strengthGathers,
    newStar,
    lightOnItsWay,
    wideAwake,
    heatIsRight,
    luckyBell,
    partyIsNear,
    onceMore,
    friendship,
    warmthForAll,
    cheering,
    refreshed,
    appetite,
    song,
    scent,
    cooksInNoTime,
    quickHands,
    timeIsUp,
    goodWord,
    slippingAway,
    petals,
    fullPot,
    moneyAtFeet,
    fullHouseFloor,
    fullHouseCall,
    dishFromNowhere,
    wellDone,
    irresistible,
    allStrength,
    bestSkillSparks,
    bestSkillFloor,
    find,
    tipFloor,
    tip,
    present,
    darling,
    expressDelivery,
    leafletsEverywhere,
    idea,
    handInHand,
    enjoyYourMeal,
    springCleaning,
    whirlOfStars,
    slippingIn,
    doneAtOnce,
    guestFromNowhere,
    irresistibleFloor,
    onButton
  };
};

}  // namespace game
