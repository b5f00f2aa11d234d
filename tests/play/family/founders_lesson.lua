-- options: --player rich
-- The founder's lesson begins whenever the founder comes to the village first, wherever the player was when the family
-- was founded, and whatever has happened meanwhile.
local steps, family, visits, stories = require("steps"), require("family"), require("visits"), require("stories")
steps.keepGuestsAway()
local user = steps.waitForRoom()
steps.onBothSides(function(data) data.finishedTutor:remove(stories.lesson(data, "tut_family")) end)

-- ---- on a visit, over a slow connection
visits.go(22)
UIHelp.showPlayerInfo(22)
wait(1)
tap("PlayerInfo/Family")
wait(1)
tap("FamilyCenter/Left/Create")
wait(0.8)
steps.fill("FamilyCreateDialog/Input0/PwdInput", "喵喵甜品大联盟")
steps.fill("FamilyCreateDialog/Input1/PwdInput", "一起做最好吃的蛋糕！")
server.delay(20)
steps.press("创建")
wait(1)
server.delay(0)
wait(14)
UIHelp.removeAllNotification(true)
waitFor(function() return user:getFamilyId() > 0 end, 30)
wait(1)
expect(find("GameUI_Friend"), "a late reply doesn't lead away from the visit")
visits.goHome()

stories.write("short", { "mission:executeScriptLocal(script)", stories.say("一"), "mission:endScript(script)" })
stories.layer():loadluajq("short.lua")
stories.readToTheEnd()

-- ---- after a new start of the game, and again after the player has closed it during the lesson

local function startAnew()
  NetSender.linkBreak(0, nil)
  Teaching.fmteachflag = false
  user = steps.waitForRoom()
end
startAnew()
family.enter()
require("lessons").followUntil(function() return family.titleOf(5) == "许愿池(建造中)" end)
startAnew()
family.enter()
expect(Teaching.smallteachflag and family.titleOf(5) == "许愿池(未建造)", "the founder's lesson begins in the village")
require("lessons").followUntil(function() return not Teaching.fmteachflag end)
expect(family.titleOf(5) == "Lv.1 许愿池" and family.data().family.gold == 0,
  "after the lesson the village is the one on the server")
startAnew()
expect(not Story.isFamilyLessonDue(), "the founder's lesson comes only once")
