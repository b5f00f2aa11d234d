-- options: --player settled
-- During a lesson the player gets a reward and a girl, and reaches two levels. All of this is shown after the lesson,
-- and then each level has its own lesson.
local steps, stories, lessons = require("steps"), require("stories"), require("lessons")
steps.keepGuestsAway()
local user = steps.waitForRoom()
steps.onBothSides(function(data)
  steps.setLevel(data, 13)
  for _, lesson in ipairs({ "edu_order", "edu_Recipe" }) do stories.forget(data, lesson) end
end)
Story.loadAtHome("edu_order.lua")
lessons.waitForLesson()
UIHelp.showReward(RewardBean.decodeList("1_0_500"), "")
UIHelp.showStaffRecruitStaffAnimation(user:getStaffListExtraRare(StaffRareDef.STAFF_RARE_N)[1], nil, false, nil)
for level = 14, 15 do
  steps.addLevelOnServer()
  NetSender.sendCommonInfo()
  waitFor(function() return user:getRestaurantLevel() == level end)
end
lessons.followUntil(lessons.isOver, function()
  for _, news in ipairs({ "Reward", "LevelUp", "StaffRecruitStaffAnimation" }) do
    expect(not find(news), news .. " is shown only after the lesson")
  end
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
  expect(textOf("LevelUp/Panel/Label_Lv") == tostring(level) and lessons.isOver(),
    "the new levels are shown one after the other, after the lesson")
  tap("LevelUp/But_Big237")
  wait(1)
  if find("ThingUnlockDialog") then tap("ThingUnlockDialog/But_Big237") end
end
lessons.waitForLesson()
expect(Teaching.staticscript == "edu_Recipe.lua", "the lesson of the first new level begins")
lessons.followUntil(lessons.isOver)

-- The lesson about the contest begins by itself. Another one that is due at the same time comes after it.
UIHelp.removeAllNotification(true)
steps.onBothSides(function(data)
  steps.setLevel(data, 20)
  for _, lesson in ipairs({ "edu_order", "edu_Contest" }) do stories.forget(data, lesson) end
end)
MapLayer.getInstance().dagongjiaoxueflag = true
Story.loadAtHome("edu_order.lua")
for _, lesson in ipairs({ "edu_Contest.lua", "edu_order.lua" }) do
  lessons.waitForLesson()
  expect(Teaching.staticscript == lesson, "the next lesson is " .. lesson)
  lessons.followUntil(lessons.isOver)
  UIHelp.removeAllNotification(true)
end
