-- options: --player settled
-- The windows that open after a login, both wheels, and the fortune cat.
local steps, activities = require("steps"), require("activities")
local takeReward = steps.takeReward
steps.keepGuestsAway()
function UserBean:loginRewardAvailable() return false end
steps.waitForWelcome()
local user = UserBean.own()

-- ---- the daily wheel
waitFor("RollReward", 60)
local wheel = activities.dialog(RollRewardInteface)
wait(0.6)
shot("daily_wheel.png")
function NetSender.sendRollWheel(spin)
  local hourglass = RewardBean(63, 47, 1)
  hourglass.addStorageSuccess = false
  spin({ hourglass })
end
tap("RollReward/But")
steps.waitForToast("仓库已满，奖励暂存在邮件中。")
NetSender.sendRollWheel = nil
takeReward()
for left = 2, 0, -1 do
  tap("RollReward/But")
  waitFor(function() return wheel.rolling end)
  local prize = wheel.rewards[1]
  tap("RollReward/close")
  waitFor("Reward")
  local field = math.floor(wheel.rollPan:rotation().z / 30 + 0.5) % 12
  expect(wheel.beans[field + 1]:sameAs(prize), "the wheel stops with the pointer at the prize")
  takeReward()
  expect(textOf("RollReward/But/Label") == "剩余" .. left .. "次", "the button shows one turn less")
end
tap("RollReward/But")
waitFor("Tip/But_Big237")
steps.press("确定")
tap("RollReward/close")
waitFor("Activity", 60)
local list = activities.window().gridAdapter:getScrollPanel()
activities.choose(PomActive.ACTIVE_WHEEL)
local place = list:position().y
tap("RollReward/close")
wait(1)
expect(list:position().y == place, "the list of activities doesn't move when the wheel is closed")
tap("Activity/UserProtocol")
expect(UIUntils.isSilent(UIUntils.nonActivityTip), "after the tick the window doesn't open by itself today")

-- ---- the wheel with sixteen prizes
local ring = activities.choose("幸运转盘")
local page = activities.page("Mode_RollWheel")
for _, case in ipairs { { 0, 85 }, { 15, 125 } } do
  local frames = 0
  page.rewardBean = page.rewardObjects[case[1] + 1].bean
  page:startRoll(case[1])
  while page.isRolling do frames = frames + 1 page:runRoll() end
  expect(frames == case[2], "a spin to " .. case[1] .. " takes " .. case[2] .. " frames, not " .. frames)
  takeReward()
end
tap("Mode_RollWheel/But_Start")
waitFor(function() return page.isRolling end)
tap("Mode_RollWheel/But_Start")
wait(1)
shot("ring.png")
waitFor("Reward", 6)
expect(page.rect:position().x == page.rewardObjects[page.rewardIndex + 1].node:position().x and ring.score == 80,
  "two taps on the button draw once")
takeReward()
agree()

tap("Mode_RollWheel/But_Start")
waitFor(function() return page.isRolling end)
activities.choose("勤劳的一周") -- while the wheel spins: the prize is shown at once
takeReward()
activities.choose("幸运转盘")
tap("Mode_RollWheel/But_Start")
waitFor(function() return page.isRolling end)
tap("Activity/CloseButton")  -- while the wheel spins, too
waitFor(function() return not find("Activity") end)
takeReward()

-- ---- the fortune cat
activities.open()
activities.choose(PomActive.ACTIVE_CATTTT)
local cat = waitFor("Mode_CatCryStal"):get(Mode_CatCrystal)
for _ = 1, 3 do
  local crystals, step = user:getCrystals(), Mode_CatCrystal.isOpening()
  steps.tapNode(cat.but_Spend.node)
  takeReward()
  expect(user:getCrystals() >= crystals - step.Price + step.baseReward,
    "the fortune cat pays at least what it has promised")
end
shot("fortune_cat.png")
steps.tapNode(cat.but_Spend.node)
steps.waitForToast("Vip等级不足")
steps.onBothSides(function(data) data.fortuneCatId, data.userData.vip_exp = 5, 4000 end)
steps.tapNode(cat.but_Spend.node)
waitFor(function() return not find("Activity") end)
takeReward()
activities.open()
expect(not activities.tab(PomActive.ACTIVE_CATTTT), "after its last step the fortune cat's tab is gone")
