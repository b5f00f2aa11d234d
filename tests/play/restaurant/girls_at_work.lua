-- options: --player settled
-- Nobody touches the screen. The girls serve, clear tables, hand out leaflets and talk. One gets tired, goes upstairs,
-- rests and comes back.
local user = require("steps").waitForRoom()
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

-- Takes a picture of somebody. The restaurant is paused while the map moves there.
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
local guest = somebody(function(person)
  return person.sitflag and person.gukedeyizi and person.gukedeyizi.duihualabel.node:activeInScene()
end, 900)
expect(guest.gukedeyizi.duihualabel:text() == guest.duihualabel:text(), "the chair shows what its guest says")
expect(not guest.duihualabel.node:activeInScene(), "the guest's own bubble is hidden")
portrait("table_talk", guest)

-- ---- a waitress has no energy left
local waitress = somebody(function(person) return person.bigkind == People.PPK_FUWUYUAN and person.ppsta == 0 end)
local uid = waitress.ppbean:getUid()
waitress.ppbean:getUserStaff().energy = 0
server.change(user:getUserId(), function(data)
  for _, girl in ipairs(data.staffList) do
    if girl:getUid() == uid then girl.energy = 0 end
  end
end)
local findsItFull = false
function GameData:getMaxRestStaffSum()
  findsItFull = true
  return 0
end
waitFor(function() return findsItFull end, 150) -- the girl serves her guests before she goes
GameData.getMaxRestStaffSum = nil
waitFor(function() return waitress.upingflag end, 150)
tap("Right/loft")
waitFor(function() return waitress.upflag and waitress.ppsta == 0 end, 30)
expect(waitress.bigkind == People.PPK_ERLOU and waitress.ppbean:getWorkType() == UserStaff.TYPE_STAFFROOM,
  "the tired girl rests upstairs")
waitFor(function() return waitress.ppsta == 1 and waitress.sta > People.STA_WALK end, 120)
wait(2)
portrait("pastime", waitress)

jump(12)
waitFor(function() return waitress.bigkind == People.PPK_FUWUYUAN and not waitress.upflag and waitress.ppsta == 0 end,
  200)
expect(waitress:getneiwai() == -1 and waitress.ppbean:getWorkType() == UserStaff.TYPE_WAITER,
  "the rested girl is a waitress again")
