-- options: --player settled
-- After twenty trips to the village and back, no memory or nodes are left over.
local steps, family = require("steps"), require("family")
steps.keepGuestsAway()
steps.waitForRoom()

local function trip()
  family.enter()
  tap("FamilyUI/HeadIcon/HeadPanel")
  waitFor("FamilyHole/Right/Scroll View/Grid/Item")
  find("FamilyUI"):get(Family_GameUI):goBack(nil) -- while the hall is open
  family.waitForHome()
  collectgarbage()
end
local function remains() return #UIHelp.getNotifyArray() + UIHelp.getTopRoot():childCount() end

for _ = 1, 4 do trip() end
local bytes, nodes = bytesInUse(), remains()
for _ = 5, 20 do trip() end
expect(remains() == nodes, "twenty trips leave no dialog or screen behind")
local grown = bytesInUse() - bytes
print("sixteen trips have cost " .. grown .. " bytes")
expect(grown < 1000000, "sixteen trips take less than 1,000,000 bytes of memory, not " .. grown)
