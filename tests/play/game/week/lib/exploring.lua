-- Sends a girl who isn't needed in the kitchen to explore: nearby during the game, and as far as possible overnight.
local steps, hand, lists = require("steps"), require("hand"), require("lists")
local exploring = {}

local function runAt(area)
  return lists.first(UserBean.own().gameData.exploreSequenceList, function(run) return run.placeId == area.Id end)
end

local function isOpen(area)
  return area.UnlockSpace == -1 or UserBean.own():getExploreMapLevel(area.UnlockSpace) + 1 >= area.unlockLevel
end

local function send(area, mayLeavePost)
  local girl = lists.best(require("staffing").girlsAtHome(), function(one)
    local job = one:getWorkType()
    local isSpare = job == UserStaff.TYPE_REST or job == UserStaff.TYPE_STAFFROOM
      or mayLeavePost and job ~= UserStaff.TYPE_COOK
    return isSpare and one:getEnergy() >= area.APCost and one:getCharm(true) >= area.UnlockCharm and -one:getCook(false)
  end)
  if not girl then return end
  hand.open("Normal/publicity", "Zone/ZoneItem" .. area.Id .. "/BG", "StaffItems/Item0")
  hand.press(steps.row(hand.dialog(StaffListGiven).grid, function(entry) return entry.bean == girl end))
  hand.press(PublicityReadyInteface.getInstance().but_Go)
  hand.agreeIfAsked()
  require("chore_runner").returnToMap()
end

function exploring.goOut()
  if UserBean.own():getRestaurantLevel() < PellixStatic.LOCK_LV_EXPULISH then return end
  local isLeaving = require("day").minutesLeft() <= 0
  for _, area in ipairs(Explore.datas) do
    if runAt(area) and runAt(area):isFinish() then
      hand.open("Normal/publicity", "Zone/ZoneItem" .. area.Id .. "/BG")
      hand.takeReward()
      require("chore_runner").returnToMap()
    end
    if isOpen(area) and not runAt(area) and (isLeaving or area.time <= 30) then send(area, isLeaving or area.Id == 0) end
  end
end

return exploring
