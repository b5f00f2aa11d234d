-- options: --player settled
-- What can be tapped on guests: the picture of another player's girl, a guest who wants to become a friend, a question
-- in the street.
local steps, fingers, guests = require("steps"), require("fingers"), require("guests")
fingers.keepRoomStill()
function CTEvent:getcombo() return false end
local user = steps.waitForRoom()
local map = MapLayer.getInstance()

-- Runs the restaurant until `test` is true, and then pauses it for the tap.
local function runUntil(test)
  map:setpeoplestop1(false, false)
  local found = guests.runUntil(test)
  map:setpeoplestop1(true, false)
  return found
end
local function touch(bubble, picture)
  fingers.lookAt(fingers.on(bubble))
  wait(0.1)
  shot(picture)
  tapAt(fingers.on(bubble))
end
local function eventOf(guest, kind)
  for _, event in ipairs(map.eventlist) do
    local concerned = event.pp == guest or event.expp == guest or event.jjfrom and event.jjfrom.pp == guest
    if concerned and event.eid == kind and event.sta == CTEvent.STA_RUNNING then return event end
  end
end
local function comeIn(kind)
  local guest = guests.bringGuest()
  guest.gukeid = kind
  return guest
end

-- ---- another player's girl has eaten. She can be tapped on her chair and on her way out
local function expectProfile()
  waitFor("PlayerInfo")
  wait(0.5)
  UIHelp.removeAllNotification(true)
  wait(0.5)
end
local visitor = comeIn(-1)
visitor.gukelaifangbean = user.follow[1]
runUntil(function() return visitor.laifangpaovisible end)
expect(visitor.namelabel:text() == "邮局小鸽的桂花",
  "the visiting girl's name has her owner's, too, and isn't " .. visitor.namelabel:text())
local chair = eventOf(visitor, CTEvent.EID_CHI).jjfrom.tabledechair
touch(chair.laifangpaopaintnode.node, "visitor.png")
expect(not chair.laifangpaovisible and not visitor.laifangpaovisible, "a tap removes the picture from chair and girl")
expectProfile()
visitor:setlaifangpao(true, user.follow[1])
runUntil(function() return eventOf(visitor, CTEvent.EID_SONGKE) and visitor:onRoad() end)
touch(visitor.laifangpaopaintnode.node, "visitor_leaving.png")
expectProfile()

-- ---- a guest's favourite dish has been served often enough for her to tell her story, while other bubbles are shown
local row
for _, guest in ipairs(Staff_CustomerDef.datas) do
  if not row and guest.LikeSweet ~= -1 and not user.gameData.baseBlock:getpomcustom(guest.ID, true) then row = guest end
end
row.UnlockTimes = 0
local function comeToEat(skin)
  local guest = comeIn(row.ID)
  guest.pomcustomer, guest.gukeresid = user.gameData.baseBlock:getpomcustom(row.ID, true), row.AnimaID
  guest:setCloth(0, skin)
  return guest, runUntil(function() return eventOf(guest, CTEvent.EID_CHI) end)
end
comeToEat(row.AnimaID + 1000) -- this guest doesn't look like the one on the portrait, so she has no story to tell
local _, meal = comeToEat(row.AnimaID) -- a second guest of the same kind comes before the first has paid
chair = meal.jjfrom.tabledechair
expect(map.fishbox.shejiaopaovisible, "the feeding box has a bubble")
runUntil(function() return chair.shejiaopaovisible end)
for _, piece in ipairs(fingers.pieces(JiaJu.JJK_ZHUOZI)) do
  if piece ~= meal.jjfrom then piece:zzreset() end
end
expect(JiaJu.yizishejiaopaoflag, "while one guest waits to tell her story, no other begins, whichever table is cleared")
server.delay(15)
touch(chair.shejiaopaopaintnode.node, "stranger.png")
waitFor(function() return Teaching.scriptrunflag end)
require("stories").readToTheEnd()
server.delay(0)
waitFor("CustomInterface", 20)
expect(user.gameData.baseBlock:getpomcustom(row.ID, true).unlock, "the guest is a friend after her story")
UIHelp.removeAllNotification(true)

-- ---- a guest takes a leaflet and has a question
for _, number in ipairs(GlobalDef.datas) do
  if number.Key == "ASK_CUSTOMER_PROBABILITY_VALUE" then number.Value = "1" end
end
GlobalDef.onLoaded()
fingers.girl(People.PPK_CHUANDANYUAN):putOnCell(28, 30)
map.creatgkdelay = 100000
MapLayer.original.addGK(map)
local asker = map.pplist[#map.pplist]
local itself = asker.gukeresid
asker:setCloth(0, itself + 1000)
runUntil(function() return asker.fadanyuan end)
expect(not asker.paovisible, "a guest who doesn't look like the portrait asks nothing")
runUntil(function() return asker.shouguodanflag end)
asker:setCloth(0, itself)
asker.shouguodanflag = false
runUntil(function() return asker.paovisible end)
touch(asker.paopaintnode.node, "leaflet.png")
waitFor("Question")
wait(1)
shot("question.png", "GameUI")
