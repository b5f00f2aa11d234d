-- options: --player settled
-- A faulty script is logged with the line of the fault, and the player can go on. Scripts don't disturb each other.
local steps, stories = require("steps"), require("stories")
steps.waitForRoom()
local layer, say = stories.layer(), stories.say
local BEGIN, END = "mission:executeScriptLocal(script)", "mission:endScript(script)"

local logged
function ScriptManager:withSourceLine(text)
  logged = ScriptManager.original.withSourceLine(self, text)
  return logged
end

local faults = {
  typo = { "typo.lua:6:", BEGIN, "mission:pause()", "mission:addNPC(0,-1)", say("一"), "mission:addNCP(1,-1)", END },
  syntax = { "syntax.lua:4:", BEGIN, say("一"), "if = then", END },
  nobody = { "nobody.lua:4:", BEGIN, "mission:addNPC(0,-1)", "mission:addNPC(99,-1)", say("一"), END },
  mute = { "mute.lua: no line", BEGIN, END },
  endless = { "endless.lua: it ends without", BEGIN, say("一") },
  picture = { "picture.lua:3: there is no picture luares/bg77.jpg", BEGIN, "mission:changeBG('bg77',0)", say("一"), END },
  edu_broken = { "edu_broken.lua:4:", BEGIN, say("一"), "error('oh')", END },
  absent = { "absent.lua: there is no such script" },
}
for name, lines in pairs(faults) do
  local named = table.remove(lines, 1)
  if #lines > 0 then stories.write(name, lines) end
  expectError(named)
  layer:loadluajq(name .. ".lua")
  stories.readToTheEnd()
  expect(logged:find(named, 1, true) and Teaching.staticscript == "",
    name .. " is a faulty script whose line is logged: " .. logged)
end

-- ---- unfinished parts of a script end by themselves, and the second page of a comic counts from its own start
local page = { "mission:addSGMH2('comic/cauldron_0',0,0,0,0,0,1,0.1,100)", "mission:endSGMH()" }
stories.write("odd", {
  BEGIN, "mission:changeBG('bg0',7)", "mission:cgsleep(0)", "mission:addNPC(0,-1)", "mission:addNPC(1,-1)",
  "mission:addNPC(2,-1)", "mission:removeNPC(0)", "mission:addNPC(3,-1)", say("甲&乙", "玩家"), page[1], page[2],
  "mission:addSGMH('comic/arrival_0',0,0)", "mission:changeBG('bg1',3)", say("完"), END,
})
layer:loadluajq("odd.lua")
stories.readTo("甲&乙")
expect(layer.npcmodel[1].renid == 1 and layer.npcmodel[2].renid == 3,
  "a girl who comes while another is leaving gets the free place")
tap("Box/Review")
expect(layer.huifangview.node:childAt(0):child("hua"):get(Label):text() == "甲&乙",
  "the list of past lines shows the whole line")
tapAt(0, 0)
stories.readToTheEnd()

-- ---- only one script runs at a time, and the timers of a skipped one don't affect the next
stories.write("slow", { BEGIN, say("慢"), "mission:sleep(3000)", say("慢慢"), END })
stories.write("next", { BEGIN, say("下一个"), say("再下一个"), END })
layer:loadluajq("slow.lua")
stories.readTo("慢")
layer:loadluajq("next.lua")
wait(0.5)
expect(stories.shown() == "慢", "a second script doesn't start while one is running")
tapAt(0, 0)
layer:endScript("slow")
layer:loadluajq("next.lua")
wait(5)
expect(stories.shown() == "下一个", "the next script starts and waits at its first line")
stories.readToTheEnd()

-- ---- a lesson: the server gets its steps, even after refusing one. It waits for a reply. Skipping it counts as done
stories.write("edu_sample", {
  "mission:executeScript(script)", say("一"), "mission:setstep(script,10)", "mission:lockResponse(script,'服务器给东西')",
  say("二"), END,
})
local function stepOnServer()
  local lesson = stories.lesson(server.dataOf(), "edu_sample")
  return lesson and lesson.step
end
layer:loadlua("edu_sample.lua")
layer:endScript("edu_sample")
stories.expectAllGone()
layer:loadluajq("edu_sample.lua")
stories.readTo("一")
expect(not layer.autobut:active() and not Story.isStoryRunning(),
  "a lesson has no button for reading on, and doesn't count as a story")
server.refuseNext(ExecuteScriptRequest, 1001)
tapAt(0, 0)
wait(3)
expect(stepOnServer() == 10 and stories.shown() == "一",
  "the lesson's step is stored after a refusal, and the script waits for the reply")
Story.responsecome(X11401Response())
stories.readTo("二")
tap("Skip")
steps.answer(true)
stories.expectAllGone()
waitFor(function() return stepOnServer() == 100 end)
layer:loadlua("edu_sample.lua")
expect(stories.isOver() and Teaching.staticscript == "", "a lesson that was skipped doesn't begin again")

-- ---- the picture that a lesson leaves open
MapLayer.getInstance():showteachtip("tip_day")
wait(0.6)
shot("teaching_tip.png", "GameUI")
tap("TeachTip/Close")
waitFor(function() return not find("TeachTip") end)
