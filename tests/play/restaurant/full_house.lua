-- options: --player rich
-- The largest restaurant with every seat taken. Whoever is nearer is drawn later, whatever all of them do.
require("steps").waitForRoom()
local map = MapLayer.getInstance()

local function seated()
  local count = 0
  for _, piece in ipairs(map.jjlist) do
    if piece.bigkind == JiaJu.JJK_YIZI and piece.jjsta ~= 0 then count = count + 1 end
  end
  return count
end

local function lookAt(x, y, scale, picture)
  local point = PMap.getpos45by90(x, y)
  map:movePMapTo(point.x, point.y + 60, scale)
  waitFor(function() return not map.automoveflag end)
  shot(picture)
end

local function look(person) return person.spaintnode.skinname[1] .. person.spaintnode.skinname[2] end
local function expectNoTwins()
  local worn = {}
  for _, guest in ipairs(People.gukelist) do
    if guest.useflag and guest.gukeid ~= -1 then
      expect(not worn[look(guest)], "no two guests look the same; two look like " .. look(guest))
      worn[look(guest)] = true
    end
  end
end

local function expectUniformsInTurn()
  local colours, named, worn = 4, {}, {}
  for _, girl in ipairs(map.pplist) do
    if girl.ppbean then
      local name, uniform = girl.ppbean:getName(), look(girl)
      named[name], worn[uniform] = (named[name] or 0) + 1, (worn[uniform] or 0) + 1
      local most = math.ceil(named[name] / colours)
      expect(worn[uniform] <= most,
        ("of %d girls called %s, %d wear %s, which is more than necessary"):format(named[name], name, worn[uniform],
        uniform))
    end
  end
end

expect(seated() > 0, "the first guests are seated when the loading screen opens")
shot("opening.png")
expectUniformsInTurn()
map:addGKMan()
expect(not map:haveKongZhuo(nil), "every seat is taken")
wait(20)
expectNoTwins()
lookAt(22, 28, 1.45, "by_the_door.png")
lookAt(14, 30, 1.45, "by_the_cabinets.png")
lookAt(18, 39, 1.45, "by_the_stoves.png")
lookAt(17, 33, 0.6, "whole.png")
map:setshitu(MapLayer.viewPeople)
lookAt(20, 30, 1, "furniture_faded.png")
map:setshitu(MapLayer.viewFurniture)
shot("people_faded.png")
map:setshitu(MapLayer.viewAll)
map:settwoceng(true, true)
wait(2)
shot("from_upstairs.png")

-- ---- more guests than there are looks
for _ = 1, 60 do People.getguke(map, 0) end
expectNoTwins()

-- ---- more stoves than the list on the cooking screen can show at once: the tapped one is in its visible part
local stoves = map:getChuFangList()
for _, place in ipairs({ #stoves, 1 }) do
  local viewer = UIHelp.showMenu(stoves[place]).menuViewer
  wait(1)
  local x = viewer.obj_Rect:worldPosition().x
  expect(x > -300 and x < 700, "is in the visible part of the list: stove " .. place .. " at " .. x)
end
