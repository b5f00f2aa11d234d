-- Deeds of experts on the screens where girls are trained.
local expert, steps, staff, training = require("expert"), require("steps"), require("staff"), require("training")
local trainingDeeds = {}

-- Returns a deed that trains a girl for coins. `pupil` chooses the girl among those that `suits` accepts, `open` shows
-- the page, and the label has the price.
local function deedForCoins(pupil, suits, open, button, label)
  return function()
    local girl = pupil(suits)
    expert.pay(expert.coins, function()
      open(girl)
      wait(0.6)
      local price = tonumber(textOf(label))
      tap(button)
      expert.answerIfAsked()
      return price
    end)
  end
end

-- ---- for work

function trainingDeeds.forWork(pupil, page, suits)
  return deedForCoins(pupil, suits, function(girl)
    training.open(girl, page)
    if find("Bot/AutoAdd") then tap("Bot/AutoAdd") end
    expert.need(not UIHelp.getNofityContainsType(Tip))  -- tells where to find what the player lacks
  end, "Bot/Confirm", "Bot/Coins/Label")
end

-- Uses up other girls.
function trainingDeeds.addStar(pupil)
  return trainingDeeds.forWork(pupil, training.STAR, function(girl) return Growth.nextStar(girl.bean) end)
end

function trainingDeeds.makeGirls()
  UIHelp.showStaff()
  staff.tab(4)
  steps.tapNode(staff.cell(1).node)
  wait(0.5)
  steps.tapNode(expert.need(steps.button("合成")))
end

-- ---- for fights

local function canFight(girl) return girl:getFightLv(false) < girl:getFightLevelLimit() end
local function canCarryMore(girl) return girl.bean.weapon.level < girl:getFightLv(false) end
local function hasHoles(girl) return girl:getweaponattrbopennum() > 0 end

-- Returns the deeds that train girls for fights.
function trainingDeeds.forFights(pupil)
  local function train(page, first, suits, button, label)
    return deedForCoins(pupil, suits, function(girl)
      UIHelp.showFightStaffTrain(girl, page)
      wait(0.6)
      tap(first)
    end, button, label)
  end

  local function raiseSkill()
    UIHelp.showFightStaffTrain(pupil(), 2)
    wait(0.6)
    tap(expert.any({ "StaffValue/SkillIcon0/Icon", "StaffValue/SkillIcon1/Icon" }, reach))
    if find("Rising/Bot/Confirm") then tap("Rising/Bot/Confirm") end
  end

  return
    { "raises a fighter's level",
      train(0, "Train_0LevelUp/Bot/AutoAdd", canFight, "Train_0LevelUp/Bot/Confirm", "Train_0LevelUp/Bot/Coins/Label") },
    { "raises a fighter's skill", raiseSkill },
    { "strengthens a weapon", train(1, "Train_1QualityUp/Tab0", canCarryMore, "Grow/Confirm", "Grow/Coins/Label") },
    { "refines a weapon", train(1, "Train_1QualityUp/Tab1", hasHoles, "Refine/Confirm", "Refine/Coins/Label") }
end

return trainingDeeds
