-- options: --now "2027-03-14 23:50"
-- A new player on a Sunday night: activities that begin later, unknown ones, ones that end, and a broken link.
local steps, activities = require("steps"), require("activities")
steps.keepGuestsAway()
local user = steps.enterRestaurant()
local function titles()
  local all = {}
  for _, activity in ipairs(activities.window().actives) do all[#all + 1] = activity.activeTitle end
  return table.concat(all, " ")
end

local window = activities.open()
expect(titles() == "新店开张 勤劳的一周 七日来店 甜品之星 本周主题 幸运转盘 积分集市 ",
  "in an even week these activities are open or announced: " .. titles())
activities.choose("幸运转盘")
tap("Mode_RollWheel/But_Start")
steps.waitForToast("活动尚未正式开启，敬请期待")
shot("announced.png")
expect(activities.tab("幸运转盘").obj_Flag_Pre:active(), "the tab of an announced activity is marked")

-- ---- an activity's pictures are loaded once, and again if the copy on the device is damaged
local fetched, week = {}, activities.tab("勤劳的一周").pomActive
for _, uid in ipairs { week.uid, "last week" } do
  FileHandler.writeByte(ActiveImage.imgPath() .. uid .. "0.png", { 1, 2, 3 }, false)
end
function NetSender.send_Activity_GetActiveImage(uid, answer)
  fetched[#fetched + 1] = uid
  local broken = PomActiveImg()
  broken.activeTitleImg, broken.activeExplainImg = { 4, 5 }, { 6 }
  answer(broken)
end
window:initList()
expect(#fetched == 1 and fetched[1] == week.uid, "only the damaged picture is loaded again")
expect(not Files.exists(ActiveImage.imgPath() .. "last week0.png"), "pictures of a past activity are deleted")

-- ---- activities of every kind without rows or pictures, with a path as their uid
local strange = {}
for kind = 1, 11 do
  local activity = PomActive()
  activity.uid, activity.activeType, activity.activeTitle, activity.isNew = "../escape" .. kind, kind, "第" .. kind .. "种", false
  activity.activeEndTime = week.activeEndTime
  user:getMissions().actives:add(activity)
  strange[kind] = activity
end
window:initList()
for _, activity in ipairs(strange) do
  ActivityUIUnits.isCardPoolOpen(3)
  window:showPomActive(activity)
  wait(0.1)
end
steps.waitForToast("未知的活动类型===9")
expect(not Files.exists(ActiveImage.imgPath() .. "../escape10.png"),
  "an activity's uid can't lead out of the folder for pictures")
window.gridAdapter:toEnd()
wait(2)
shot("bare.png")
tap("Activity/CloseButton")
waitFor(function() return not find("Activity") end)

-- ---- a reward whose reply is lost is paid once
activities.open()
activities.choose("七日来店")
local function firstDay() return activities.page("Mode_CheckIn").gridAdapter:getTransList()[1].node end
local coins = user:getCoins()
expectError("连接断开")
server.cutAt(X11704Request)
steps.tapNode(firstDay())
wait(40)
steps.tapNode(firstDay())
wait(1)
if find("Reward") then steps.takeReward() end
agree()
expect(user:getCoins() == coins + 400, "the reward is paid once")

-- ---- a new week begins while the window is open
activities.choose("勤劳的一周")
wait(0.6)
jump(0.2)
tapOn(activities.page("Mode_Dan").gridAdapter:getTransList()[1].button.node)
steps.waitForToast("该活动尚未开始或者已过期")
tap("Activity/CloseButton")
waitFor(function() return not find("Activity") end)
activities.open()
expect(titles() == "新店开张 勤劳的一周 七日来店 幸运转盘 限时召唤 积分集市 ", "in an odd week these activities are open: " .. titles())
expect(activities.tab("七日来店").pomActive:isHaveReward(), "the new day counts for a player who is online when it begins")
