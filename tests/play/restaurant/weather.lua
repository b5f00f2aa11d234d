-- options: --player settled --now "2027-03-10 10:00"
-- The game reads the weather from the server's weather page and shows it to visitors, too. Night falls by the clock.
local steps = require("steps")
local user = steps.waitForRoom()
local map = MapLayer.getInstance()
local function isNight() return find("night/map7") ~= nil end
expect(map.windlevel >= 1 and not isNight(), "the weather comes from the server, and in the morning it is light")

wheel(0, 0, -4)
for _, sky in ipairs { { "rain", 0, 4 }, { "snow", 1, 4 }, { "leaves", 2, 0 }, { "blossoms", 3, 0 } } do
  local name
  name, map.weatherkind, map.weatherlevel = table.unpack(sky)
  map.windlevel = 2
  map:initweather()
  wait(1)
  expect((find("huimengmeng") ~= nil) == (name == "rain"), "only rain has a haze")
  shot(name .. ".png", "xg1panel")
end
map.weatherkind = -1
map:releaseSakura()

local snow = PrefabLoader.addCopy(find("GameUI"), "Effect/Snow", -800, -450)
wait(0.2)
expect(snow:get(tianqi).groupRender:count() == 320, "a screen can have its own snow")
snow:setActive(false)

jump(12)
wait(1)
expect(isNight(), "it is dark at ten in the evening")
shot("night.png", "xg1panel")

-- It must rain in the town within a few days.
for _ = 1, 17 do
  jump(4)
  SimpleGame.instance.map:reloadmap(user, 0)
  steps.waitForRoom()
  map = MapLayer.getInstance()
  if map.weatherkind == 0 then break end
end
local told = server.dataOf()
expect(map.weatherkind == 0 and find("huimengmeng"), "it rains within three days")
expect(told.weather_type == 0 and told.weather_level == map.weatherlevel,
  "the record has the weather that visitors will see")
