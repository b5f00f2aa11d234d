-- Furnishes the restaurant by a plan, from the warehouse and the shop, and extends it as soon as possible.
local steps = require("steps")
local hand, lists, wants, arranging, shops = require("hand"), require("lists"), require("wants"), require("arranging"), require("shops")
local furnishing = {}

-- `task` is the kind of task that asks for more of them.
local STOVE = { type = Statics.TYPE_KITCHEN, task = wants.STOVES, designs = F_KitchenDef, tab = 1, list = 0, facing = 2 }
local CABINET = { type = Statics.TYPE_CONTAINER, designs = F_ContainerDef, tab = 1, list = 1, facing = 0 }
local TABLE = { type = Statics.TYPE_TABLE, task = wants.TABLES, designs = F_TableDef, tab = 1, list = 2 }
local CHAIR = { type = Statics.TYPE_CHAIR, designs = F_ChairDef, tab = 1, list = 3 }
local FLOOR = { type = Statics.TYPE_FLOOR, designs = F_FloorDef, tab = 3, list = 0 }
local WALL = { type = Statics.TYPE_WALL, designs = F_WallDef, tab = 3, list = 1 }
local ORNAMENT = { type = Statics.TYPE_DECO, designs = F_DecoDef, tab = 3, list = 3 }

-- The kind, the cell counted from the left and from the back wall (the furniture moves with them), and the width +
-- depth that the room needs for it.
local PLAN = {
  { TABLE, 3, 3, 15 }, { CHAIR, 2, 3, 15 }, { TABLE, 6, 3, 15 }, { CHAIR, 5, 3, 15 }, { TABLE, 6, 5, 15 }, { CHAIR, 6, 6, 15 },
  { STOVE, 3, 1, 15 }, { ORNAMENT, 1, 0, 15 }, { ORNAMENT, 6, 0, 15 }, { ORNAMENT, 0, 6, 15 },
  { CABINET, 0, 4, 16 }, { STOVE, 4, 1, 16 }, { TABLE, 3, 7, 16 }, { CHAIR, 2, 7, 16 }, { ORNAMENT, 0, 7, 16 },
  { CABINET, 7, 2, 17 }, { TABLE, 7, 7, 17 }, { CHAIR, 7, 6, 17 }, { ORNAMENT, 7, 0, 17 },
  { STOVE, 5, 1, 18 }, { ORNAMENT, 0, 8, 18 },
  { ORNAMENT, 8, 0, 19 }, { ORNAMENT, 8, 1, 19 }, { ORNAMENT, 0, 9, 20 }, { ORNAMENT, 1, 9, 20 }, { ORNAMENT, 2, 9, 20 },
}

local function map() return MapLayer.getInstance() end
-- Coins that aren't needed for ingredients.
local function spareCoins()
  local user = UserBean.own()
  return user:getCoins() - 100 * user:getRestaurantLevel() - require("stocking").savings()
end

-- Coins to save for a larger room, if a task asks for one.
local function savedForRoom()
  local size = wants.any(wants.EXPANSION) and arranging.nextSize()
  return size and size.PriceType == Statics.TYPE_COINS and size.Price or 0
end

local function finest(kind, suits)
  return lists.best(kind.designs.datas, function(design)
    return (kind == CABINET or design.XTile * design.YTile == 1) and suits(design) and design.GP
  end)
end

-- Returns the finest piece on sale; nil if there isn't enough money for it, as a plainer one isn't bought instead.
local function finestOnSale(kind, count)
  local design = finest(kind, function(one)
    return one.salesType and one.CurrencyType == Statics.TYPE_COINS and one.UnlockLv <= UserBean.own():getRestaurantLevel()
  end)
  return design.Price * count <= spareCoins() - savedForRoom() and design
end

local function takeFromWarehouse(kind, design)
  hand.open("Normal/management", "Manager/Store", "Store/ContentGroup/IconGroup/item" .. kind.tab - 1,
    "Store/ContentGroup/TopTable/item" .. kind.list)
  local card = steps.row(StoreInteface.getInstance().grid, function(entry) return entry.bean.id == design.Id end)
  hand.press(card:get(StoreItem).but_Put)
end

local function takeFromShop(kind, design)
  hand.open("Normal/management", "Manager/Shop")
  local shop = hand.dialog(ShopInteface)
  shops.turnTo(kind.tab, kind.list)
  local card = steps.row(shop.grids[kind.tab + 1][kind.list + 1], function(entry) return entry.bean == design end)
  hand.press(card:get(ShopRow).button_Buy)
end

-- Pays for the new pieces and saves the room.
function furnishing.finish()
  if arranging.inHand() then hand.press("vjjconfignode/buttons/del") end
  hand.press("FixUp/back")
  hand.agreeIfAsked()
  wait(1)
  if find("botBar/Buy") then hand.press("botBar/Buy") end
  waitFor(function() return not map().configflag end)
end

local function put(kind, x, y)
  local stored = finest(kind, function(design) return UserBean.own():getFurnitureSum(kind.type, design.Id) > 0 end)
  local design = stored or finestOnSale(kind, 1)
  if not design then return false end
  (stored and takeFromWarehouse or takeFromShop)(kind, design)
  waitFor(arranging.inHand)
  waitFor(function() return not map().automoveflag end)
  while kind.facing and arranging.inHand().fx ~= kind.facing do hand.press("vjjconfignode/buttons/fx") end
  arranging.dragTo(x, y)
  hand.press("vjjconfignode/buttons/gou")
  furnishing.finish()
  assert(map():getJiaJuByPos(x, y), design.Name .. " isn't at " .. x .. ", " .. y)
  return true
end

-- Puts down the missing pieces of these kinds, in the plan's order. Returns false if the money doesn't suffice.
local function putMissing(suits)
  for _, piece in ipairs(PLAN) do
    local kind, x, y = piece[1], CellData.roomnowbeginx + piece[2], CellData.roomnowbeginy + CellData.roomheight - 1 - piece[3]
    local fits = CellData.roomwidth + CellData.roomheight >= piece[4]
    if fits and suits(kind) and not map():getJiaJuByPos(x, y) and not put(kind, x, y) then return false end
  end
  return true
end

-- What a task asks for comes first. Otherwise the player would buy a cabinet, and save for the stove for another ten
-- minutes.
function furnishing.followPlan()
  local hasAll = putMissing(function(kind) return kind.task and wants.any(kind.task) end)
  if hasAll then putMissing(function() return true end) end
end

local function cover(kind, slots)
  local design = finestOnSale(kind, #slots)
  if not design or design.GP <= kind.designs.datas[slots[1].jjbean.id + 1].GP then return end
  takeFromShop(kind, design)
  hand.press("vjjconfignode/buttons/all")
  furnishing.finish()
end

function furnishing.renovate()
  cover(FLOOR, map().floorlist)
  cover(WALL, map().walllist)
end

function furnishing.enlarge()
  local user = UserBean.own()
  local size = arranging.nextSize()
  local purse = size.PriceType == Statics.TYPE_COINS and spareCoins() or user:getCrystals()
  if user:getRestaurantLevel() < size.UnlockLv or user:getGpLimit() < size.UnlockGPLimit or purse < size.Price then return end
  hand.open("Normal/management", "Manager/Shop")
  hand.dialog(ShopInteface)
  shops.turnTo(5, 0)
  hand.press(shops.card(size.Name).button_Buy)
  waitFor(function() return user.gameData:getCurrExpandRestaurantBean() == size end)
end

return furnishing
