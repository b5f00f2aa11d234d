-- If a task asks for dishes with more stars, raises the one that is closest to the next star.
local steps, hand, lists, wants = require("steps"), require("hand"), require("lists"), require("wants")
local researching = {}
local HOUR = 3600000

function researching.choose(cook)
  local user = UserBean.own()
  if #user.gameData.dishUpgradeSequenceList > 0 or not wants.any(wants.TWO_STARS, wants.THREE_STARS) then return end
  return lists.best(user.dishesList, function(dish)
    if not dish:couldUpgrade() or dish:getFoodEXP() < dish:getFoodEXPLimit() or not user:isEnoughStudyMaterials(dish) then return end
    if cook:getCook(true) < dish:getStudyNeedCook() or cook:getEnergy() < dish:getResearchApCost() then return end
    return dish:getStar() * HOUR - dish:getResearchTimeMM()
  end)
end

local function cardOf(stove, dish)
  require("cooking").turnTo(stove)
  hand.press("EnterStore")
  local screen = hand.dialog(MenuStudyInteface)
  hand.press("MenuStudy/ContentGroup/UpTabGroup/TopTable/item" .. dish:getFoodType() - 1)
  return steps.row(screen.uiGrid, function(entry) return entry.dishBean:getId() == dish:getId() end):get(MenuStudyItem)
end

function researching.begin(stove, dish)
  hand.press(cardOf(stove, dish).studyObject)
  waitFor(function() return stove.task end)
end

function researching.finish(stove)
  hand.press(cardOf(stove, stove.task.dishBean).but_Finish)
  hand.press("MenuUpgradeSuccess/But_Big237")
end

return researching
