-- Deeds of experts: other names for the player and the restaurant, for a card or for crystals.
local expert, steps, settings, arranging = require("expert"), require("steps"), require("settings"), require("arranging")
local renaming = { CARD = expert.item(Statics.TYPE_CONSUMABLE, 24) }

-- Opens the question about the price by `ask`, answers it and types the name.
local function rename(name, ask)
  expert.pay(expert.crystals, function()
    ask()
    wait(0.5)
    local price = expert.priceOn()  -- nil if a card is used
    expert.answerIfAsked()
    if PellixVexaInput.Instance.keyboard then steps.answerKeyboard(name) end
    wait(0.5)
    return price
  end)
end

function renaming.player()
  rename("店长" .. math.random(9999), function()
    settings.open()
    tap("PersonalDetails/userTitle/reviseName")
    wait(0.5)
    steps.press("更改")
  end)
end

function renaming.restaurant()
  rename("甜品屋" .. math.random(9999), function()
    arranging.begin()
    tap("FixUp/ReName")
  end)
end

return renaming
