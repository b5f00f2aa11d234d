-- options: --player rich
-- The dialog of the player's dishes shows everything in the cabinets and the store, on every tab and page.
local steps = require("steps")
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
local storage = user.gameData.storageBlock
local DISHES, INGREDIENTS = "GoodShelf/Center/Menu/Scroll View", "GoodShelf/Center/Material/Scroll View"

local function tapTab(tab) tap("GoodShelf/Bottom/IconGroup/item" .. tab) end

local function shownRows(list)
  wait(0.1)
  local rows = {}
  for i, node in ipairs(find(list .. "/Content/Grid"):children()) do
    local row = node:get(ShelfStackRow)
    local icon = row.player
    rows[i] = not icon.node:active() and "free" or string.format("%s %s %s %d/%d", row.label_Title:text(),
      row.label_Count:text(), icon:text(), icon.dovActionId, icon.dovFrameId)
  end
  return table.concat(rows, ", ")
end

-- `iconOf` returns nil for a row of the table that belongs to another tab.
local function expectRows(list, stacks, defs, iconOf)
  local rows, places = {}, 0
  for _, def in ipairs(defs) do
    local icon = iconOf(def)
    if icon then places = places + 1 end
    for _, stack in ipairs(stacks) do
      if icon and stack.id == def.Id and stack.sum > 0 then rows[#rows + 1] = string.format("%s x%d %s", def.Name, stack.sum, icon) end
    end
  end
  for i = #rows + 1, places do rows[i] = "free" end
  local wanted = table.concat(rows, ", ")
  expect(shownRows(list) == wanted, wanted .. "\n  is what the list should show, but it shows " .. shownRows(list))
end

local function expectDishes(stacks, kind)
  expectRows(DISHES, stacks, MenuDef.datas, function(def)
    return def.FoodType == kind and "Icon_Dish " .. kind + 5 .. "/" .. def.MonitorID
  end)
end

-- ---- the cabinets

steps.onBothSides(function(data) data.storageBlock.container[1].sum = 0 end) -- sold out
steps.openDishes()
wait(0.5)
shot("shelves_cabinets.png")
for kind = 1, 5 do
  tapTab(kind - 1)
  expectDishes(storage.container, kind)
end
expect(not find("GoodShelf/Bottom/IconGroup/item5") and not find("Capacity/Add"),
  "the cabinets have no tab for ingredients and no button for enlarging")
expect(textOf("GoodShelf/Bottom/Capacity") == "橱柜容量：" .. storage:getShelfCapacity() .. "/" .. user:getShelfCapacity(),
  "the dialog shows how full the cabinets are")

local sold = user:getShelfDishKind(5)[1].id
steps.onBothSides(function(data) data.storageBlock:subShelfDish(sold, 1) end)
wait(0.5)
expectDishes(storage.container, 5)

-- ---- the store; a second tap on its button changes nothing

tap("GoodShelf/swit_Store")
tap("GoodShelf/swit_Store")
for kind = 5, 1, -1 do
  tapTab(kind - 1)
  expectDishes(user:getStorageDishKind(kind).items, kind)
end
local cakes = user:getStorageDishKind(1).items
local first, second = cakes[1], cakes[2]
cakes[1], cakes[2] = second, first
tapTab(1)
tapTab(0)
expectDishes(cakes, 1)
expect(cakes[1] == second, "opening the store doesn't change the order of its dishes")
cakes[1], cakes[2] = first, second
expect(textOf("GoodShelf/Bottom/Capacity") ==
  "仓库容量：" .. user:getStorageSheflAllCount() .. "/" .. user:getShelfStoreCapacity(),
    "the dialog shows how full the store is")
tap("GoodShelf/Bottom/Capacity/Add")
steps.waitForToast("仓库容量已经到达最大值了哦~")

-- ---- the list of cakes is three pages long. It stops only at the beginning of a page, and never beyond its ends

local function restsAt(page, how)
  wait(1.2)
  local y = find(DISHES):position().y
  expect(y == 250 * page - 12, how .. " leads to page " .. page .. ", but the list is at " .. y)
  local function isGrey(arrow) return find("GoodShelf/" .. arrow):get(Sprite):colour().r < 1 end
  expect(isGrey("ArrowUp") == (page == 0) and isGrey("ArrowDown") == (page == 1),
    "an arrow is grey if there is no page in its direction")
end
for _, case in ipairs { { 120, 0 }, { 160, 1 }, { 400, 1 }, { -400, 0 }, { -400, 0 } } do
  dragAt(-30, case[1] > 0 and -230 or 150, 0, case[1])
  restsAt(case[2], "a drag of " .. case[1])
end
for _, case in ipairs { { "ArrowDown", 1 }, { "ArrowDown", 1 }, { "ArrowUp", 0 } } do
  tap("GoodShelf/" .. case[1])
  restsAt(case[2], case[1])
end
for _, case in ipairs { { -0.5, 0 }, { -0.5, 1 }, { 9, 0 }, { -9, 1 } } do
  wheel(-30, -170, case[1])
  restsAt(case[2], "the wheel, turned by " .. case[1])
end
shot("shelves_store.png")

-- ---- the ingredients fill four rows, and can't be dragged out of the screen

tapTab(5)
expectRows(INGREDIENTS, storage.materialCategory.materials, M_MainIngreDef.datas, function(def)
  return "Icon_MainMaterial 0/" .. def.Id
end)
expect(find(INGREDIENTS .. "/Content/Bar"):childCount() == 4, "16 kinds of ingredients take four boards")
wait(1)
shot("shelves_ingredients.png")
for _ = 1, 4 do dragAt(-30, -230, 0, 400) end
wait(2)
expect(math.abs(find(INGREDIENTS):position().y - 450) < 30, "the last board can't be dragged out of the view")

tap("GoodShelf/swit_Shelf")
expectDishes(storage.container, 1)
expect(find("GoodShelf/Bottom/IconGroup/item0/Selected"), "back at the cabinets, the first tab is selected")

-- ---- the price is sent to the server in whichever of the three ways the dialog is closed

local PRICE = "obj_AdjustPrice/GameObject/"
expect(textOf(PRICE .. "Label") == "100%", "the price is the usual one at first")
for _, case in ipairs {
  { "Reduce", 6, 50, "定在200%%", "已经达到价格下限，无法继续降低价格", function() tap("GoodShelf/close") end },
  { "Add", 16, 200, "相称", "已经达到价格上限，无法继续提升价格", back },
  { "Reduce", 8, 120, "定在200%%", false, function() tapAt(-700, 0) end },
} do
  local button, taps, percent, tip, limit, close = table.unpack(case)
  for _ = 1, taps do tap(PRICE .. button) end
  if limit then steps.waitForToast(limit) end
  expect(textOf(PRICE .. "Label") == percent .. "%" and textOf("obj_AdjustPrice/Tip"):find(tip),
    "the dialog shows the price and its effect: " .. percent)
  tap(DISHES .. "/Content/Grid/MenuItem")
  waitFor("GoodShelf_Handle/shelfDish")
  if not limit then
    wait(1)
    shot("shelves_price.png", "GoodShelf/Center")
  end
  close()
  wait(1)
  expect(UIHelp.isJustShowDefaultUI2() and not GoodShelfInteface.getInstance(),
    "the buttons of a dish disappear with the dialog")
  for _, data in ipairs { user.gameData, server.dataOf() } do
    expect(math.abs(data.dishPricePercent * 100 - percent) < 0.01, "game and server have the price " .. percent)
  end
  steps.openDishes()
  wait(0.5)
end
