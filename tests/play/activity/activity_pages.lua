-- options: --player settled
-- The activities with goals, and those for trading, each from its tab to a reward.
local steps, activities = require("steps"), require("activities")
local tapNode, takeReward = steps.tapNode, steps.takeReward
steps.keepGuestsAway()
local user = steps.waitForRoom()
local function rowsOf(page) return page.gridAdapter:getTransList() end
tap("Active")

-- ---- cards
local cards = rowsOf(activities.page("Mode_NewPlayer"))
wait(0.5)
shot("opening.png")
tapNode(cards[2].node)
steps.waitForToast("还没有达成领取条件")
NetSender.send_Activity_GetActivity(nil) -- the game does this at midnight
wait(0.5)
cards = rowsOf(activities.page("Mode_NewPlayer"))
user:changeActive(131, 1, -1, -1, 7)
wait(0.3)
expect(cards[2].label_Desc:text() == "招待客人7/30", "the card shows how far the player has come")
local crystals = user:getCrystals()
expect(cards[3].label_Count:text() == "x50", "the card shows how many crystals it gives")
tapNode(cards[3].node)
takeReward()
expect(user:getCrystals() == crystals + 50 and cards[3].label_Flag:text() == "已领取",
  "the player's level has earned the reward of the third card")
tapNode(cards[3].node)
steps.waitForToast("该奖励已经领取过了哦~")

local days = activities.choose("七日来店")
expect(not days.isNew and activities.tab("七日来店").obj_Flag_Reward:active(),
  "an opened activity isn't marked as new, but as having a reward")
tapNode(rowsOf(activities.page("Mode_CheckIn"))[1].node)
takeReward()
wait(2)
shot("seven_days.png")
tap("Mode_CheckIn/Activity_TopDetails/Label_Details")
wait(0.6)
expect(textOf("ActivityTip/Title/Label") == "七日来店", "the description begins with the activity's title")
shot("details.png")
tap("ActivityTip/CloseButton")

-- ---- wide rows
activities.choose("勤劳的一周")
local rows = rowsOf(activities.page("Mode_Dan"))
expect(rows[1].button.color == BUTTON_COLOR.YELLOR and rows[2].button.color == BUTTON_COLOR.GRAY,
  "one of the two goals is reached")
tapNode(rows[2].button.node)
steps.waitForToast("还没有达成领取条件")
tapNode(rows[1].button.node)
takeReward()
expect(rows[1].obj_Finish:active() and not rows[1].button.node:active(),
  "a stamp takes the place of the claimed reward's button")
rows[3].activeReward.reward_end = 1
wait(0.3)
shot("week.png")
tapNode(rows[3].button.node)
steps.waitForToast("该项已经过期了哦~")
activities.choose("欢迎回来")
shot("welcome_back.png")

-- ---- exchanging items for items
activities.choose("食材交换会")
local exchange = waitFor("Mode_ConvertMore"):get(Mode_CovertMore)
local trades = rowsOf(exchange)
shot("swap.png")
local flour, hourglasses = user:getStorageMaterialCount(0), user:getItemSum(63, 47)
tapNode(trades[2].lights[1])
takeReward()
expect(user:getStorageMaterialCount(0) == flour - 20 and user:getItemSum(63, 47) == hourglasses + 1,
  "the player gets an hourglass for 20 flour")
expect(trades[2].label_Time:text() == "[10456d]兑换次数：4/5", "one of the five exchanges is used")

local function coinsSpent(data)
  for _, task in ipairs(data.contractBlock.taskList) do
    if task.monitorType == 10 then return task.nowValue end
  end
end
local forCoins = steps.row(exchange.gridAdapter, function(entry)
  local cost = entry.activeReward.reward_type_cost_items[2]
  return cost and cost.type == 1
end)
tapNode(forCoins:get(Activity_RewardItemMore).trade_.node)
takeReward()
expect(coinsSpent(user.gameData) == 5000 and coinsSpent(server.dataOf()) == 5000,
  "the coins of an exchange count for the contract on both sides")

-- ---- exchanging points for items
local bazaar = activities.choose("积分集市")
expect(textOf("Mode_Convert/End") == "3月15日结束，没用完的积分会清零", "the page says until when the points count")
shot("bazaar.png")
tap("Mode_Convert/But_Big237")
wait(0.6)
shot("bazaar_offers.png")
local offers = rowsOf(activities.dialog(Activity_CovertDialog))
local function askFor(offer)
  tapNode(offers[offer].node:child("Button"))
  wait(0.5)
  return activities.dialog(MutiDuiDialog)
end
askFor(1)
tap("MutiDuiDialog/Button")
steps.waitForToast("积分不足")
local counter = askFor(4)
for _, case in ipairs { { "50", "2/5" }, { "-3", "0/5" }, { "甜", "0/5" } } do
  tap("Bar_Count/Label_Count")
  steps.answerKeyboard(case[1])
  expect(counter.label_selectCount:text() == case[2], case[1] .. " typed gives " .. case[2])
end
hold("Bar_Count/Add", 0.6, function()
  expect(counter.selectCount == 2, "a held button stops at the number that the player can pay for")
end)
shot("how_many.png")
tap("MutiDuiDialog/Button")
takeReward()
expect(bazaar.score == 0 and offers[4].label_Cond1:text() == "[10456d]兑换次数：3/5",
  "two exchanges at once cost their points and count twice")
tap("Activity_CovertDialog/CloseButton")

-- ---- the ranking
activities.choose("甜品之星")
shot("star.png")
local own = activities.page("Mode_Rank").selfRank.rankBean
tap("Mode_Rank/CheckRank")
local places = activities.dialog(ActivityRankDialog)
wait(0.6)
shot("star_places.png")
expect(places.grid:getTransList()[own.rankCount].rankBean.userId == user:getUserId(),
  "the list shows the player at the rank that the page says")
places.grid:toEnd()
waitFor(function() return places.page == 3 end)
expect(#places.grid:getTransList() == 13 and not places.isRefulshEnd, "the last page of the list ends it")
