-- options: --player settled
-- During a lesson the player gets a reward and a girl, and reaches two levels. All of this is shown after the lesson,
-- and then each level has its own lesson.
local steps, stories, pupil = require("steps"), require("stories"), require("pupil")
steps.keepGuestsAway()
local user = steps.waitForRoom()
steps.onBothSides(function(data)
  steps.setLevel(data, 13)
  for _, lesson in ipairs({ "edu_order", "edu_Recipe" }) do stories.forget(data, lesson) end
end)
Story.loadAtHome("edu_order.lua")
pupil.waitForLesson()
UIHelp.showReward(RewardBean.decodeList("1_0_500"), "")
UIHelp.showStaffRecruitStaffAnimation(user:getStaffListExtraRare(StaffRareDef.STAFF_RARE_N)[1], nil, false, nil)
for level = 14, 15 do
  steps.earnLevel()
  NetSender.sendCommonInfo()
  waitFor(function() return user:getRestaurantLevel() == level end)
end
pupil.followUntil(pupil.isOver, function()
  for _, news in ipairs({ "Reward", "LevelUp", "StaffRecruitStaffAnimation" }) do expect(not find(news), news .. " lies beneath his lesson") end
end)
waitFor("StaffRecruitStaffAnimation")
waitFor(function()
  tapAt(0, 0)
  return not find("StaffRecruitStaffAnimation")
end, 20)
tap("Reward/But_Big237")
wait(0.5)
back()

for level = 14, 15 do
  waitFor("LevelUp")
  wait(1)
  expect(textOf("LevelUp/Panel/Label_Lv") == tostring(level) and pupil.isOver(), "one level after the other")
  tap("LevelUp/But_Big237")
  wait(1)
  if find("ThingUnlockDialog") then tap("ThingUnlockDialog/But_Big237") end
end
pupil.waitForLesson()
expect(Teaching.staticscript == "edu_Recipe.lua", "the lesson of the first of them")
pupil.followUntil(pupil.isOver)

-- The lesson about the contest begins by itself. Another one that is due at the same time comes after it.
UIHelp.removeAllNotification(true)
steps.onBothSides(function(data)
  steps.setLevel(data, 20)
  for _, lesson in ipairs({ "edu_order", "edu_Contest" }) do stories.forget(data, lesson) end
end)
MapLayer.getInstance().dagongjiaoxueflag = true
Story.loadAtHome("edu_order.lua")
for _, lesson in ipairs({ "edu_Contest.lua", "edu_order.lua" }) do
  pupil.waitForLesson()
  expect(Teaching.staticscript == lesson, "now comes " .. lesson)
  pupil.followUntil(pupil.isOver)
  UIHelp.removeAllNotification(true)
end
