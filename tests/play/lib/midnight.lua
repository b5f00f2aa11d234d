-- Lets time pass for an expert until something ends: a day, an activity, the contest or a season.
local expert, steps, lists, monkey = require("expert"), require("steps"), require("lists"), require("monkey")
local midnight = {}
local HOUR, DAY = 3600 * 1000, 24 * 3600 * 1000
local TOWN = 8 * HOUR  -- the town's time zone

local function ends(now)
  local data = UserBean.own().gameData
  local tonight = (now + TOWN) // DAY * DAY + DAY - TOWN
  local times = { tonight, tonight, data.contestBlock.end_time, data.contestBlock.next_time }
  for _, activity in ipairs(data.taskBlock.actives) do times[#times + 1] = activity.activeEndTime end
  for _, season in ipairs(data.contractBlock.contractList) do times[#times + 1] = season.endTime end
  return lists.where(times, function(time) return time > now + 60000 end)
end

-- Sleeps until a few seconds before something ends, or after it.
function midnight.sleep()
  if monkey.isHosted then expert.any({}) end  -- the other game can't follow
  local now = UserBean.getCurrTimeMM()
  jump((expert.any(ends(now)) - now) / HOUR + expert.any({ -20, -5, -2, 1, 5 }) / 3600)
end

-- Call this between a look at a page and the tap: now and then something ends meanwhile.
function midnight.mayPass()
  if not expert.isRehearsing() and not monkey.isHosted and math.random(6) == 1 then midnight.sleep() end
end

-- Buys what a button sells for crystals, sometimes only after something has ended. `open` brings the button to the
-- screen and returns it. `mostLess` is that of `expert.pay`.
function midnight.payByButton(open, mostLess)
  expert.pay(expert.crystals, function()
    local button = open()
    expert.need(reach(button.node))
    local price = expert.priceOn(button)
    midnight.mayPass()
    steps.tapNode(button.node)
    expert.answerIfAsked()
    return price
  end, mostLess)
end

return midnight
