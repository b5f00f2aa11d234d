-- options: --player new
-- Two lessons of a player's first week. The reward for level 8 has a diamond tree, which goes to the warehouse; the
-- lesson after it plants the tree. The one for level 10 sends a girl to work at the guide's.
local steps, stories, lessons = require("steps"), require("stories"), require("lessons")
steps.keepGuestsAway()
local user = steps.waitForRoom()
steps.onBothSides(function(data)
  steps.setLevel(data, 7)
  stories.forget(data, "edu_MonthCard")
end)
steps.addLevelOnServer()
NetSender.sendCommonInfo()
waitFor("LevelUp")
wait(1)
tap("LevelUp/But_Big237")
wait(1)
if find("ThingUnlockDialog") then tap("ThingUnlockDialog/But_Big237") end
lessons.waitForLesson()
local tips = 0
lessons.followUntil(lessons.isOver, function()
  tips = tips + 1
  shot("tip_" .. tips .. ".png")
end)
expect(tips <= 8, "the lesson has at most eight tips, not " .. tips)
expect(MapLayer.getInstance():firstOfKind(JiaJu.JJK_TREE), "after the lesson the diamond tree stands in the restaurant")
expect(user:isTutFinished("edu_MonthCard"), "the lesson is done")

steps.onBothSides(function(data)
  steps.setLevel(data, 10)
  stories.forget(data, "edu_work")
end)
stories.layer():loadluajq("edu_work.lua")
lessons.followUntil(lessons.isOver)
local soda = user:getStaffListById(4, false)[1]
expect(soda:getWorkTypeOnShow() == UserStaff.TYPE_OUTSOURCING, "the lesson sends the girl who was free, not a waitress")
