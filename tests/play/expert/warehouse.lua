-- options: --player settled
-- Uses, opens and sells things in a nearly full warehouse, often the last one of a kind, also while an earlier request
-- is pending. Some things are used elsewhere, such as the cards for new names.
local expert, steps, stock, warehouse = require("expert"), require("steps"), require("stock"), require("warehouse")
local monkey, renaming = require("monkey"), require("renaming")
local any, need, answerIfAsked = expert.any, expert.need, expert.answerIfAsked
local PROPS = 5  -- the icon of the lists of items
local COUNT = 4  -- how many the player may get of each item

local function record() return UserBean.own().gameData end

-- Few items, so that much happens to the same ones. Each is { tab, type, id }.
local FOR_GIRLS = {
  { 0, 40, 8 }, { 0, 40, 9 }, { 1, 31, 0 }, { 1, 31, 3 }, { 5, 82, 4 }, { 2, 33, 1 }, { 2, 34, 0 }, { 2, 65, 0 },
}
local PACKAGES = { { 2, 39, 0 }, { 2, 39, 3 }, { 2, 39, 4 }, { 2, 39, 8 }, { 2, 39, 12 } }
local FIREWORKS, FEEDING_BOX, RENT = { 4, 77, 61 }, { 4, 84, 18 }, { 2, 19, 1 }
local FOR_SCREENS = { { 4, 63, 23 }, { 4, 63, 28 }, { 4, 63, 44 }, { 4, 63, 45 }, { 5, 63, 102 }, { 5, 63, 104 } }
local SOLD = { { 3, 66, 15 }, { 3, 66, 16 }, FOR_GIRLS[1], FOR_GIRLS[2], FOR_GIRLS[3], FIREWORKS, FEEDING_BOX }
local ALL = { FIREWORKS, FEEDING_BOX, RENT }
for _, kind in ipairs { FOR_GIRLS, PACKAGES, FOR_SCREENS, { SOLD[1], SOLD[2] } } do table.move(kind, 1, #kind, #ALL + 1, ALL) end

-- Presses a button on the card of one of these items; returns the item.
local function press(button, items)
  local item = any(items, function(one) return stock.count(record(), one[2], one[3]) > 0 end)
  warehouse.show(PROPS, item[1])
  warehouse.card(item[2], item[3])
  tap(need(reach("Wanted/" .. button) and "Wanted/" .. button))
  wait(0.6)
  return item
end

-- ---- using

local function useOnGirls()
  press("Use", FOR_GIRLS)
  for _ = 1, math.random(3) do
    if not find("StaffListGiven") then return end
    local cell = any(StaffListGiven.getInstance().grid:getTransList(), function(one) return reach(one.node) end)
    steps.tapNode(cell.node)
    answerIfAsked()
  end
end

local function choosePresent()
  local cells = UIHelp.getNofityContainsType(GiftOpen).gridAdapter.itemList
  steps.tapNode(any(cells).node)
  tap("GiftOpen/But_Big237")
end

local function openPackages()
  press("Use", PACKAGES)
  local dialog = any({ "StoreUserDialog", "MutiBaoDialog", "GiftOpen", "GiftStaffPiece", "Reward" }, find)
  if dialog == "GiftStaffPiece" then return tap("GiftStaffPiece/GridList/GridList/Item/But_Big237") end
  if dialog:find("Dialog") then
    tap(dialog .. "/Bar_Count/" .. any { "Add", "max" })
    tap(dialog .. "/Confirm")
    wait(0.6)
  end
  if find("GiftOpen") then choosePresent() end
end

local function lightFireworks()
  press("Use", { FIREWORKS })
  steps.fill("Count/PwdInput", "开业大吉")
  tap("FireWorksCreateDialog/But_Big237")
end

-- ---- selling

local function confirmSale()
  waitFor("StoreSellDialog")
  wait(0.6)
  for _ = 1, math.random(0, 2) do tap("StoreSellDialog/Bar_Count/Reduce") end
  tap("StoreSellDialog/Confirm")
end

local function sell()
  press("Sell", SOLD)
  confirmSale()
end

-- The icon and tab of each kind of furniture that is used here.
local TABS = {
  [Statics.TYPE_KITCHEN] = { 0, 0 }, [Statics.TYPE_TABLE] = { 0, 2 }, [Statics.TYPE_CHAIR] = { 0, 3 },
  [Statics.TYPE_FLOOR] = { 2, 0 }, [Statics.TYPE_WALL] = { 2, 1 }, [Statics.TYPE_DECO] = { 2, 3 },
}

local function pressAtFurniture(button)
  local piece = any(record().storageFurnitureList, function(one) return TABS[one.type] and one:isSpare() end)
  warehouse.show(table.unpack(TABS[piece.type]))
  warehouse.card(piece.type, piece.id)
  tap(need(reach("Wanted/" .. button) and "Wanted/" .. button))
end

local function sellFurniture()
  pressAtFurniture("but_sell")
  confirmSale()
end

-- ---- capacity

local function openCapacity()
  need(record().storageBlock.itemStorageLevel < PellixStatic.MAXLevel_StorageLimit)
  warehouse.show(PROPS, 3)
  tap("Capacity/Add")
  wait(0.6)
  return UIHelp.getNofityContainsType(StoreItemLimitDialog)
end

local function raiseCapacity()
  expert.payByButton(expert.coins, function()
    local dialog = openCapacity()
    return need(dialog:isEngroy() and dialog.button)
  end)
end

local function handMaterialsIn()
  local dialog = openCapacity()
  steps.tapNode(any({ dialog.but_Fill.node, dialog.but_pullMaterial.node }, reach))
  answerIfAsked()
end

local deeds = {
  { "uses an item on girls", useOnGirls },
  { "opens packages", openPackages },
  { "lights fireworks", lightFireworks },
  { "puts a feeding box up", function() press("Use", { FEEDING_BOX }) end },
  { "rents a vehicle", function() press("Use", { RENT }) end },
  { "opens the screen for an item", function() press("Use", FOR_SCREENS) end },
  { "sells items", sell },
  { "sells furniture", sellFurniture },
  { "takes furniture out", function() pressAtFurniture("but_put") end },
  { "raises the capacity", raiseCapacity },
  { "hands in materials for more capacity", handMaterialsIn },
  { "takes another name", renaming.player },
  { "renames the restaurant", renaming.restaurant },
}

-- Does two of these over a slow connection, often the same one twice. The player closes the busy sign, and begins the
-- second one before the reply to the first.
local function doTwoAtOnce()
  need(not monkey.isHosted and not expert.isRehearsing())
  server.delay(any { 4, 8 })
  local first = any(deeds)
  for _, deed in ipairs { first, any { first, any(deeds) } } do
    pcall(deed[2])
    expert.goBack()
  end
  server.delay(0)
end

for _, deed in ipairs(deeds) do
  local act = deed[2]
  deed[2] = function()
    act()
    if math.random(3) > 1 then expert.goBack() end  -- otherwise the player goes on in the open window
  end
end

local level, room, counts, cards  -- chosen for each round

table.insert(deeds, { "does two things at once", doTwoAtOnce })
table.insert(expert.sameFields, "userData.nick_name")

expert.play(function(data)
  if data == record() then
    cards = level and math.random(0, 2) or 0  -- none while prices are tried
    level, room, counts = math.random(0, 3), math.random(0, 20), {}
    for place = 1, #ALL do counts[place] = any { 1, 1, 2, 40 } end
  end
  for _, girl in ipairs(data.staffList) do girl.energy = 30 end
  local stores = data.storageBlock
  stores.storageItemList:clear()
  stores.itemStorageLevel, stores.itemStorageRoundUp = level, false
  for place, item in ipairs(ALL) do stock.set(data, item[2], item[3], item[2] == 66 and 20 or counts[place]) end
  renaming.CARD.set(data, cards)
  local free = stores:getStorageItemLimitSum() - stores:getStorageItemSum() - room
  stock.set(data, Statics.TYPE_BUILDMATERIAL, stock.BRICKS, math.max(free, 20))
end, deeds)
