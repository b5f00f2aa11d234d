-- The dialog of the player's dishes shows what he has, on both sides and every tab.
require("steps").meetsUnbuiltScreens()
require("steps").keepGuestsAway()
expectError("differ in dish on sale") -- changed by hand
local user = require("steps").enterRestaurant()
local storage = user.gameData.storageBlock
local DISHES, INGREDIENTS = "GoodShelf/Center/Menu", "GoodShelf/Center/Material"

local function tapTab(tab) tap("GoodShelf/Bottom/IconGroup/item" .. tab) end

local function shownRows(list)
  local grid, rows = find(list .. "/Scroll View/Content/Grid"), {}
  for i = 0, grid:childCount() - 1 do
    local row = grid:childAt(i):get(ShelfStackRow)
    local icon = row.player
    rows[#rows + 1] = string.format("%s %s %s %d/%d", row.label_Title:text(), row.label_Count:text(), icon:text(),
      icon.dovActionId, icon.dovFrameId)
  end
  return table.concat(rows, ", ")
end

-- `iconOf` gives nothing for a stack that belongs to another tab.
local function expectRows(list, stacks, defs, iconOf)
  local rows = {}
  for place, def in ipairs(defs) do
    for _, stack in ipairs(stacks) do
      local icon = stack.id == place - 1 and stack.sum > 0 and iconOf(def)
      if icon then rows[#rows + 1] = string.format("%s x%d %s", def.Name, stack.sum, icon) end
    end
  end
  local wanted = table.concat(rows, ", ")
  expect(wanted ~= "", "a new player has something on every tab")
  expect(shownRows(list) == wanted, wanted .. "\n  but it shows " .. shownRows(list))
end

local function expectDishes(stacks, kind)
  expectRows(DISHES, stacks, MenuDef.datas, function(def)
    return def.FoodType == kind and "Icon_Dish " .. kind + 5 .. "/" .. def.MonitorID
  end)
end

-- ---- the cabinets

storage.container[1].sum = 0 -- sold out
require("steps").openDishes()
wait(0.5)
for kind = 1, 5 do
  tapTab(kind - 1)
  expectDishes(storage.container, kind)
end
expect(not find("GoodShelf/Bottom/IconGroup/item5"), "no ingredients in the cabinets")
expect(textOf("GoodShelf/Bottom/Capacity") == "橱柜容量：" .. storage:getShelfCapacity() .. "/" .. user:getShelfCapacity(),
  "the cabinets' room")

user:getShelfDishKind(5)[1].sum = 77
wait(0.5)
expectDishes(storage.container, 5)

-- ---- the warehouse; a second tap keeps it

tap("GoodShelf/swit_Store")
tap("GoodShelf/swit_Store")
for kind = 1, 5 do
  tapTab(kind - 1)
  expectDishes(user:getStorageDishKind(kind).items, kind)
end
tapTab(5)
expectRows(INGREDIENTS, storage.materialCategory.materials, M_MainIngreDef.datas, function(def)
  return "Icon_MainMaterial 0/" .. def.Id
end)
expect(textOf("GoodShelf/Bottom/Capacity") ==
  "仓库容量：" .. user:getStorageSheflAllCount() .. "/" .. user:getShelfStoreCapacity(), "the warehouse's room")

-- ---- scrolling comes to rest on a board, and never beyond the ends

local view = INGREDIENTS .. "/Scroll View"
local lastPage = math.ceil(#user:getStorageMaterials() / 5) - 2
local function restsAt(page, how)
  wait(1.5)
  local y = find(view):position().y
  expect(y == 250 * page, how .. " leads to board " .. page .. ", not to " .. y)
end
expect(lastPage >= 1, "there are more ingredients than one page holds")
for _, case in ipairs { { 100, 0 }, { 150, 1 }, { 400, lastPage }, { 400, lastPage }, { -400, 0 }, { -400, 0 } } do
  dragAt(-30, case[1] > 0 and -250 or 170, 0, case[1])
  restsAt(case[2], "a drag of " .. case[1])
end
for _, case in ipairs { { "ArrowUp", 0 }, { "ArrowDown", 1 }, { "ArrowUp", 0 } } do
  tap("GoodShelf/" .. case[1])
  restsAt(case[2], case[1])
end
for _, case in ipairs { { -0.5, 0 }, { -0.5, 1 }, { -9, lastPage }, { 9, 0 } } do
  wheel(-30, -170, case[1])
  restsAt(case[2], "the wheel, turned by " .. case[1])
end

-- ---- what isn't open yet says so, and the back key closes only that

for _, case in ipairs { { view .. "/Content/Grid/MaterialItem", "GoodShelf_Handle" },
  { "GoodShelf/Bottom/Capacity/Add", "GoodShelfUpgradeDialog" } } do
  tap(case[1])
  waitFor(case[2] .. "/Message")
  back()
  wait(1)
  expect(not find(case[2]) and find(INGREDIENTS), "the back key closes the top dialog")
end

-- ---- the cabinets have no tab for ingredients

tap("GoodShelf/swit_Shelf")
expectDishes(storage.container, 1)
expect(find("GoodShelf/Bottom/IconGroup/item0/Selected"), "the strip shows the tab of the list")

-- ---- three ways out

for way, close in pairs { button = function() tap("GoodShelf/close") end, key = back, beside = function() tapAt(-700, 0) end } do
  close()
  wait(1)
  expect(UIHelp.isJustShowDefaultUI2() and not GoodShelfInteface.getInstance(), "closed by " .. way)
  require("steps").openDishes()
  wait(0.5)
  expectDishes(storage.container, 1)
end
