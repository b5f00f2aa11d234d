-- The monkey plays for a short time in each scene and on a few screens.
local monkey = require("monkey")
monkey.start()
local screens = monkey.shuffled(monkey.screens)
for _, scene in ipairs(monkey.scenes) do
  monkey.playAt(scene, 25)
  monkey.playAt(table.remove(screens), 25)
end
