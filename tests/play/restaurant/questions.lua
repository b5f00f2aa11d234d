-- options: --player settled
-- A girl and a guest ask a question. The answers are shown in any order, but the number in the table is sent.
local steps, guests = require("steps"), require("guests")
local user = steps.waitForRoom()
local layer = require("stories").layer()
local block = user.gameData.baseBlock
local asker = MapLayer.getInstance():getFuWuYuanById(2)

local function answer(rightly)
  tap("Question/" .. layer.zimu[(layer.duiindex + (rightly and 0 or 1)) % 4 + 1])
end
local function closeTip(words)
  waitFor("Tip/textbg")
  expect(textOf("Tip/textbg") == words, "the answer's result is " .. words)
  steps.answer(true)
  wait(1)
end

MapLayer.getInstance():addEvent(CTEvent.EID_WENTI, asker, nil, nil, -1, -1, nil)
waitFor(function() return asker.paovisible end)
Story.loadwenda(asker)
wait(1.2)
expect(layer.npcmodel[1].renid == 2, "the girl is shown beside her question")
shot("girl_asks.png", "GameUI")
back()
wait(0.5)
expect(not find("Tip") and not UIHelp.isJustShowDefaultUI2(), "the back key opens nothing behind the question")
wait(40)
expect(asker.paovisible, "after 40 seconds the girl still waits for the answer")
waitFor(function() return asker.ppsta == 0 end, 60) -- the player may be away from the phone; the question stays
function CTEvent:getcombo() return true end
guests.bringGuest()
local helping = guests.event(CTEvent.EID_CHI, CTEvent.waitsForTap)
local _, ticks = guests.runUntil(function() return helping.sta == CTEvent.STA_END end)
expect(ticks < 400, "a guest who comes while the player is away waits less than 400 ticks, not " .. ticks)
CTEvent.getcombo = nil
answer(true)
closeTip("答对了！")
expect(block.staffQuestionTimes:getTimes() == 1, "the right answer counts for today")
DialogPool.clearAll()
wait(1)

Story.loadwenda(asker)
answer(false)
closeTip("答错了！")
expect(#block.overStaffQuestionIdList == 2 and block.staffQuestionTimes:getTimes() == 1,
  "a wrong answer uses up the question and doesn't count")
steps.onBothSides(function(data)
  for _, question in ipairs(Staff_QuestionDef.datas) do
    if question.StaffID == 2 then data.baseBlock.overStaffQuestionIdList:add(question.Id) end
  end
end)
Story.loadwenda(asker)
expect(not layer.otherroot:active(), "a girl whose questions are all used up asks nothing")

wait(60) -- the player is back, and they wait again
function CTEvent:getcombo() return true end
guests.bringGuest()
local meal = guests.event(CTEvent.EID_CHI, CTEvent.waitsForTap)
local another = MapLayer.getInstance():getFuWuYuanById(1)
MapLayer.getInstance():addEvent(CTEvent.EID_WENTI, another, nil, nil, -1, -1, nil)
waitFor(function() return another.paovisible end)
local job = asker.bigkind
asker.bigkind, asker.gukeid = People.PPK_GUKE, 3
Story.loadwenda(asker)
asker.bigkind = job
wait(0.6)
expect(#layer.npcfacelayer.models == 0, "a guest isn't shown beside the question")
shot("guest_asks.png", "GameUI")
wait(40)
expect(another.paovisible, "a second girl's question waits while the first is open")
expect(meal.sta == CTEvent.STA_RUNNING, "a guest's wish for another helping waits while a question is open")
-- The player may be away from the phone, and other guests are waiting.
waitFor(function() return meal.sta == CTEvent.STA_END end, 40)
expectError("the link was cut")
server.cutAt(X11508Request)
answer(false)
steps.waitForToast("答错了！")
wait(35)
expect(not another.paovisible, "the second girl's question ends after a while")
