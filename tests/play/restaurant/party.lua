-- options: --player settled
-- A party from the question that starts it to its end.
local steps = require("steps")
local user = steps.waitForRoom()
local map = MapLayer.getInstance()
server.change(user:getUserId(), function(data) data.feverProgress = 500 end)
user:addFeverProgress(500)
waitFor("HeadIcon/Party/PartIcon")

local function asksWith(portions, question, answer)
  function GameDataStorageBlock:getShelfCapacity() return portions end
  tap("PartyPanel/Panel/Part_Weigh")
  GameDataStorageBlock.getShelfCapacity = nil
  waitFor("Tip/textbg")
  expect(textOf("Tip/textbg"):find(question),
    "the question names the stock of " .. portions .. " portions, if it is low: " .. textOf("Tip/textbg"))
  steps.answer(answer)
end
asksWith(99, "不足100份", false)
wait(1)
expect(not PartyTime.isPartyTime and user:getFeverProgress() == 500,
  "a declined party doesn't begin, and the gauge is still full")
local coins = user:getCoins()
asksWith(100, "是否立即开启", true)

function UserBean:setExp(exp)
  expect(exp >= self:getExp(), "a reply doesn't reduce the experience from " .. self:getExp() .. " to " .. exp)
  UserBean.original.setExp(self, exp)
end
local party = waitFor("PartyTime"):get(PartyTime)
wait(0.7)
expect(map.partyflag and user:getFeverProgress() < 500 and server.dataOf().feverProgress < 500,
  "the party has emptied the gauge, in the game and on the server")
shot("opening.png", "xg1panel")

waitFor(function() return party.delayRun <= 480 end, 20)
expect(math.abs(party.particle:position().x) < 3, "half way through the party the spark is in the middle of the bar")
shot("half_way.png", "xg1panel")

-- ---- a passer-by talks, and walks on behind the party's bar
local function passerBy()
  for _, person in ipairs(map.pplist) do
    if person.bigkind == People.PPK_GUKE and person.gukeid ~= -1 and not person.sitflag then return person end
  end
end
local guest = waitFor(passerBy)
map:setpeoplestop1(true, false)
local function standOverBar(height)
  guest.node:setPosition(guest.node:parent():toLocal({ x = 0, y = party.progress.node:worldPosition().y + height }))
end
local function expectWords(height, alpha, case)
  standOverBar(height)
  wait(0.4)
  expect(math.abs(guest.duihualabel:finalAlpha() - alpha) < 0.1, case .. ": " .. guest.duihualabel:finalAlpha())
end
for _, person in ipairs(map.pplist) do person:setduihuapao(false, 0, 0, 0, "") end
standOverBar(10)
guest.dhci = 0
expect(guest:setduihuapao(true, 0, 0, 900, "今天真热闹呀"), "the guest has something to say")
expectWords(10, 1, "opacity of a guest's words in front of the party's bar")
expectWords(-150, 0, "opacity of a guest's words behind the party's bar")
guest:setduihuapao(false, 0, 0, 0, "")
map:setpeoplestop1(false, false)

-- ---- a photo of the party
UIHelp.showTakePhoto()
wait(0.3)
expect(not find("PartyTime/PartyPanel") and find("PartyTime/Light"),
  "a photo shows the party's light and hides its bar")
shot("photo.png", "xg1panel")
local left = party.delayRun
wait(70)  -- twice as long as the tune
expect(party.delayRun == left and map.partyendtime >= left - 1, "the party is paused while a photo is taken")
expect(MusicPlayer.getInstance().audioSource:playing(), "the party's music goes on while a photo is taken")
tap("Finder/Close")

-- ---- the buttons do nothing during a party
for _, button in ipairs { "HeadIcon/HeadPanel", "HeadIcon/Vip", "LeftTop/Task", "LeftTop/Active", "IconInter/chatInter", "Right/loft" } do
  tap(button)
end
GameUIInteface.getInstance():doShowNormal()
wait(0.5)
expect(reach("LeftTop/Task") and not map.twocengflag and not find("Bottom/Normal"),
  "the buttons do nothing during a party")
expect(not UIHelp.isJustShowDefaultUI2(), "lessons and new levels wait until the party is over")

waitFor(function() return not find("PartyTime") end, 20)
waitFor("Bottom/Normal")
expect(not PartyTime.isPartyTime and not map.partyflag, "the party is over")
expect(user:getCoins() > coins, "the guests have paid during the party")
