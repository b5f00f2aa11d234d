-- options: --player settled
-- Nobody touches anything: the girls wait, clear, hand out leaflets and talk.
require("steps").waitForRoom()
local map = MapLayer.getInstance()

local function somebody(test, seconds)
  local found
  waitFor(function()
    for _, person in ipairs(map.pplist) do
      if test(person) then found = person end
    end
    return found
  end, seconds or 300)
  return found
end

-- The restaurant stands still while the view glides to her.
local function portrait(name, person)
  map:setpeoplestop1(true, false)
  local at = person.node:worldPosition()
  map:movePMapTo({ x = at.x, y = at.y + 120, z = 0 }, 1.4, nil)
  waitFor(function() return not map.automoveflag end)
  shot(name .. ".png")
  map:setpeoplestop1(false, false)
end

for _, scene in ipairs({ { "leaflet", People.STA_FADAN }, { "order", People.STA_JICAI }, { "serving", People.STA_PUTCAI },
  { "clearing", People.STA_SHOUSHI } }) do
  local girl = somebody(function(person) return person.sta == scene[2] end)
  wait(0.5)
  portrait(scene[1], girl)
end
portrait("talk", somebody(function(person) return person.ppbean and person.duihuapaovisible end, 500))
local guest = somebody(function(person) return person.sitflag and person.duihuapaovisible end, 900)
wait(0.1)
expect(guest.duihualabel.node:activeInScene(), "a guest is heard although her chair draws her")
portrait("table_talk", guest)
