-- options: --player settled
local steps, goals = require("steps"), require("goals")
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
local window = UIHelp.showAchieve()
wait(1)
shot("achievements.png", "GameUI")
local function listed()
  local ids = {}
  for _, row in ipairs(goals.rows(window.achieveGrid)) do ids[#ids + 1] = row.def.ID end
  return table.concat(ids, " ")
end
expect(#goals.rows(window.achieveGrid) == 6 and listed():find("^[02] [02] "),
  "achievements that need another one first aren't listed")
local first = goals.rows(window.achieveGrid)[2]
window.achieveGrid:scrollOn(1)
wait(1)
local scrolled = window.achieveGrid.scrollPanel:clipOffset().y
server.refuseNext(X11210Request, 102)
goals.tap(first.rewardButton)
steps.waitForToast("该成就尚未完成，请检查。")
local id = first.def.ID
goals.tap(first.rewardButton)
goals.seeRewards()
expect(#goals.rows(window.achieveGrid) == 7 and goals.rows(window.achieveGrid)[7].def.ID == id,
  "the claimed achievement is listed last")
expect(window.achieveGrid.scrollPanel:clipOffset().y == scrolled, "claiming an achievement doesn't scroll the list")

local crystals = user:getCrystals()
expect(textOf("TopReward/Label") == "达成3/3项经营成就即可领取钻石", "the reward for three achievements can be claimed")
goals.tap(window.but_Reward)
goals.seeRewards()
expect(user:getCrystals() == crystals + 70 and not window.but_Reward.node:active(),
  "both rewards of the group are paid once")
shot("achievements_claimed.png", "GameUI")
tap("TopTable/item2")
wait(0.3)
expect(window.groupId == 2, "the second group's tab is open")
