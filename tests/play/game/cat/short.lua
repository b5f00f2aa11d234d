-- The cat plays for a short time in each scene and on a few screens.
local cat = require("cat")
cat.wake()
local screens = cat.shuffled(cat.screens)
for _, scene in ipairs(cat.scenes) do
  cat.playAt(scene, 25)
  cat.playAt(table.remove(screens), 25)
end
