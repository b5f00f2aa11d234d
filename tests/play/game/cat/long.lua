-- For tools/stress, which gives each run another seed: all scenes, and a quarter of the screens.
local cat = require("cat")
cat.isAmongOthers = true
cat.wake()
local screens = cat.shuffled(cat.screens)
for _, scene in ipairs(cat.shuffled(cat.scenes)) do
  cat.romp(scene, 100)
  for _ = 1, 3 do cat.romp(table.remove(screens), 60) end
end
