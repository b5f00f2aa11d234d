-- Steps in the family's village and its dialogs.
local family = {}

function family.data() return TavrFamilyData.getInstance():getPomFamilyData() end

function family.tapClub()
  GameUIInteface.instance:onEvent_Node_Forum_Family(nil)
end

local function waitForDoors(scene)
  waitFor("FamilyLoading")
  waitFor(function() return not find("FamilyLoading") end, 15)
  expect(find(scene), "the doors open to the scene " .. scene)
end
function family.waitForVillage() waitForDoors("FamilyUI") end
function family.waitForHome() waitForDoors("GameUI") end

-- Enters the village from the restaurant, as a member.
function family.enter()
  family.tapClub()
  family.waitForVillage()
end

function family.goHome()
  tap("FamilyUI/goback")
  family.waitForHome()
end

-- Taps a building, e.g. Family_Map.hall, .bank or .shop.
function family.tapBuilding(slot)
  wait(0.4)
  local building = Family_Inteface.getInstance().map.mapBuild[slot + 1].node
  local middle = building:get(Collider).centre
  local at = building:toWorld({ x = middle.x, y = middle.y })
  tapAt(at.x, at.y)
end

function family.titleOf(slot) return Family_Inteface.getInstance().map.mapTitle[slot + 1].label_Title:text() end

function family.openHall()
  tap("FamilyUI/HeadIcon/HeadPanel")
  waitFor("FamilyHole/Right/Scroll View/Grid/Item")
  wait(0.6)
  return FamilyHoleInteface.getInstance()
end

-- These wait until the next dialog is open, or the request is answered.
function family.press(path)
  tap(path)
  wait(0.7)
end
function family.tapOn(node)
  tapOn(node)
  wait(0.7)
end

return family
