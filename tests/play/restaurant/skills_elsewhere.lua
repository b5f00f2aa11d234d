-- options: --player settled
-- A girl uses her skill: its effects in the street, on other screens and among the player's items.
local steps, fingers, skills, guests = require("steps"), require("fingers"), require("skills"), require("guests")
skills.keepRoomStill()
local user = steps.waitForRoom()
local map, E = MapLayer.getInstance(), CTEvent
local WAITRESS, FLYER = People.PPK_FUWUYUAN, People.PPK_CHUANDANYUAN
local use, eventsOf, waitForPose = skills.use, skills.eventsOf, skills.waitForPose

-- ---- skills that bring guests

local function comingIn()
  local sure = 0
  for _, event in ipairs(eventsOf(E.EID_JINMEN)) do sure = sure + (event.pp.zhongjiflag and 1 or 0) end
  return sure
end
local function sendAllHome()
  for _, event in ipairs(map.eventlist) do
    if event.pp and event.pp.bigkind == People.PPK_GUKE then event.sta, event.pp.over = E.STA_END, true end
  end
  guests.runUntil(function() return #eventsOf(E.EID_JINMEN) == 0 end)
end

-- One guest, whom the girl leads by the hand, or a crowd. The crowd also comes if the girl greets the player meanwhile.
for _, case in ipairs({ { 57, 1 }, { 40, 8, true } }) do
  local skill, count, isTapped = table.unpack(case)
  local girl = use(skill, FLYER)
  if isTapped then
    map:setSelectPP(girl)
    map:setSelect(false)
  end
  guests.runUntil(function() return comingIn() == count end)
  waitForPose(girl)
  guests.event(E.EID_LINGWEI)
  sendAllHome()
end

-- A skill that works by chance, while the girl stands at the door.
function People:haveskillcanuse(skill) return skill == 23 end
People.ai110 = nil
guests.event(E.EID_SKILL)
function People:ai110() end
guests.runUntil(function() return comingIn() >= 4 end)
guests.runUntil(function() return #eventsOf(E.EID_SKILL) == 0 end)
sendAllHome()

-- Passers-by come in if they come near the girl while the skill lasts.
for _, case in ipairs({ { 41 }, { 48, 148 }, { 29, 134 } }) do
  local skill, lastingPose = table.unpack(case)
  if lastingPose then -- no girl has this skill yet
    local row = Skill_workDef.datas[skill + 1]
    row.Action = lastingPose
    row.datas[1].Effect1, row.datas[1].Effect2, row.datas[1].Effect3 = 1, 50, 1 -- minutes, cells, minutes
  end
  local passers = { guests.bringPasserBy(), skill ~= 29 and guests.bringPasserBy() or nil }
  guests.event(E.EID_JINMEN, 0)
  expect(not passers[1].zhongjiflag, "the passer-by might walk on without the skill")
  local girl = use(skill, FLYER)
  -- This skill reaches only guests beside the girl.
  if skill == 29 then girl:shanto1(passers[1].cellx, passers[1].celly) end
  for _, passer in ipairs(passers) do
    guests.runUntil(function() return passer.zhongjiflag end)
  end
  if lastingPose then
    local _, ticks = guests.runUntil(function() return #eventsOf(E.EID_SKILL2) == 0 end)
    expect(ticks > 1500 and ticks < 1900, "the skill lasts a minute (1,500 to 1,900 ticks), not " .. ticks)
  end
  waitForPose(girl)
  sendAllHome()
end

local invited = guests.bringPasserBy()
guests.event(E.EID_JINMEN, 0)
map:alleventuseskill(22)
expect(invited.spflag and invited.emoId == People.glad, "the skill makes everybody in the street come in")
sendAllHome()

-- ---- skills that bring the player something

local function gifts(id)
  return function()
    local stack = user.gameData:getGift(id)
    return stack and stack.sum or 0
  end
end
for _, case in ipairs({
  { 21, 5, function() return user:getCrystals() end },
  { 22, 2000, function() return user:getCoins() end },
  { 27, 1, gifts(0) },
  { 49, 1, gifts(4) },
  { 65, 1, function() return user:getItemSum(Statics.TYPE_CONSUMABLE, 28) end },
}) do
  local skill, count, held = table.unpack(case)
  local before = held()
  waitFor(UIHelp.isJustShowDefaultUI2) -- wait until no notice is shown
  waitForPose(use(skill, WAITRESS))
  steps.takeReward()
  expect(held() == before + count,
    skill .. " is a skill that brings the expected gain, but it brings " .. held() - before)
  agree()
end

-- A reward doesn't close or cover the screen that the player is using.
UIHelp.showMagicDialog()
waitForPose(use(27, WAITRESS))
waitFor(function() return find("NotifyMessage") and textOf("NotifyMessage/Label"):find("获得" .. RewardBean.getItemName(Statics.TYPE_GIFT, 0)) end)
expect(find("MagicDialog") and not find("Reward"), "the reward of a skill doesn't cover the open workshop")
wait(1.2)
shot("present_while_busy.png")
steps.closeAll()

waitForPose(use(37, WAITRESS))
for _, run in ipairs(server.dataOf().exploreSequenceList) do
  expect(run.status == ExploreSequence.EXPLORE_DONE, "all explorations have ended")
end
expect(unlikeFields(user.gameData) == "", unlikeFields(user.gameData))

-- ---- skills that show where something waits

waitForPose(use(44, WAITRESS))
expect(PomTakeoutOrderItemBean.useskillflag, "the skill can supply what an order needs")
wait(0.3)
shot("order_waits.png")

waitForPose(use(47, WAITRESS))
waitFor(function() return not map.automoveflag end)
local x, y = fingers.onMap(MapLayer.otherrect[1])
expect(math.abs(x) < 600 and math.abs(y) < 300, ("the shop with new goods is moved into view, to %g, %g"):format(x, y))

waitForPose(use(58, WAITRESS))
waitFor("FriendMarket")
wait(1)
shot("town_stall.png")
