-- options: --player settled
-- Called away in the middle of something: nothing that he has decided is lost without his being asked.
local steps, fingers, arranging, stories = require("steps"), require("fingers"), require("arranging"), require("stories")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local neighbour = 14

local function map() return MapLayer.getInstance() end
local function passDoors(name)
  waitFor(name, 15)
  waitFor(function() return not find(name) end, 30)
  wait(0.5)
end
local function atHome() return sceneName() == "zhende" and map() and map().zijiflag and not BeanInstance.getInstance().isVisiting end

-- ---- everywhere he can be called to, and the way back

local places = {
  visit = {
    go = function() NetSender.sendVisit(neighbour, 0, 0, nil, false) end,
    doors = "VisitLoading",
    back = function() NetSender.comeBack() end,
  },
  battle = {
    go = function()
      FightControl.fightteamindex = 0
      FightControl.fightPointDefBean = FightPointDef.datas[1]
      UIUntils.enterFight()
    end,
    doors = "FightLoading",
    back = function() UIUntils.enterFightLoading(true) end,
  },
  village = {
    go = function() UIUntils.enterFamily() end,
    doors = "FamilyLoading",
    back = function() UIUntils.enterFamilyLoading(true) end,
  },
}

local function comeHome(place)
  place.back()
  passDoors(place.doors)
  waitFor(atHome)
  UIHelp.removeAllNotification(true)
  MainScreen.doShowNormal()
  wait(1)
  expect(find("Bottom/Normal/management") and not map().configflag, "the usual buttons")
end

-- ---- from a room that is being rearranged, with a table moved and a cabinet not paid for

local function moveTable()
  arranging.begin()
  local piece = fingers.piece(JiaJu.JJK_ZHUOZI)
  map().jjconfignode:setJJ(piece, false, true, true)
  wait(0.5)
  arranging.press("del")
end

for _, name in ipairs { "visit", "battle", "village" } do
  local place = places[name]
  local before = arranging.describeRoom()
  moveTable()
  map():addjiajufromshop(Statics.TYPE_CONTAINER, 1, -1, -1, 0, true, true)
  wait(0.5)
  arranging.press("gou")
  if arranging.inHand() then arranging.press("del") end
  place.go()
  waitFor("Tip")
  if name == "visit" then
    wait(0.5)
    tap("Tip/close")
    wait(1)
    expect(map().configflag and atHome() and find("Bottom/FixUp"), "he may stay")
    place.go()
    waitFor("Tip")
  end
  arranging.answer(false)
  passDoors(place.doors)
  expect(not atHome(), name)
  comeHome(place)
  expect(arranging.describeRoom() == before, "before the " .. name .. " he has given it up")
  agree()
end

-- Saved on the way out, it stands when he comes back.
local tables = map():getJiaJuNum(JiaJu.JJK_ZHUOZI)
moveTable()
places.visit.go()
arranging.answer(true)
passDoors("VisitLoading")
comeHome(places.visit)
expect(map():getJiaJuNum(JiaJu.JJK_ZHUOZI) == tables - 1, "saved before the visit")
agree()

-- ---- a battle ends a visit

places.visit.go()
passDoors("VisitLoading")
places.battle.go()
passDoors("FightLoading")
comeHome(places.battle)
expect(map().visitbean == user, "home, not to the neighbour's")
agree()

-- ---- an answer that comes when he is somewhere else doesn't carry him off

server.delay(12)
places.visit.go()
wait(0.5)
places.battle.go()
passDoors("FightLoading")
server.delay(0)
wait(12)
expect(sceneName() == "canting" and not BeanInstance.getInstance().isVisiting, "the fight goes on")
comeHome(places.battle)
agree()
