-- Deeds of experts: other names for the player and the restaurant, for a card or for crystals.
local expert, steps, settings, arranging = require("expert"), require("steps"), require("settings"), require("arranging")
local renaming = { CARD = expert.item(Statics.TYPE_CONSUMABLE, 24) }

-- Answers the question about the price, and types the name. Returns the price; nil if a card is used.
local function confirm(name)
  wait(0.5)
  local price = expert.priceOn()
  expert.answerIfAsked()
  if PellixVexaInput.Instance.keyboard then steps.answerKeyboard(name) end
  wait(0.5)
  return price
end

function renaming.player()
  local name = "店长" .. math.random(9999)
  expert.pay(expert.crystals, function()
    settings.open()
    tap("PersonalDetails/userTitle/reviseName")
    wait(0.5)
    steps.press("更改")
    return confirm(name)
  end)
end

function renaming.restaurant()
  local name = "甜品屋" .. math.random(9999)
  expert.pay(expert.crystals, function()
    arranging.begin()
    tap("FixUp/ReName")
    return confirm(name)
  end)
end

return renaming
