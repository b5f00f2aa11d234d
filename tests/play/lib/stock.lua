-- Steps at the cabinets, in the ingredient shop and in the dialogs for enlarging them.
local steps = require("steps")
local stock = { BRICKS = 14, PLANKS = 15 }

function stock.stackOf(type, id, count)
  local stack = StorageItem()
  stack.type, stack.id, stack.sum = type, id, count
  return stack
end

function stock.giveBricks(data, count)
  data.storageBlock.storageItemList:add(stock.stackOf(Statics.TYPE_BUILDMATERIAL, stock.BRICKS, count))
end

-- ---- dishes in the store, ingredients and other items, by type and id

local function find(stores, type, id)
  if type == Statics.TYPE_STORAGE_DISH then return stores:getStorageDish(id) end
  if type == Statics.TYPE_DISH_MATERIAL then return stores:getMaterial(id) end
  return stores:getItem(type, id)
end

function stock.count(data, type, id)
  local stack = find(data.storageBlock, type, id)
  return stack and stack:getSum() or 0
end

function stock.set(data, type, id, count)
  local stores = data.storageBlock
  local stack = find(stores, type, id)
  if stack then
    stack.sum = count
  elseif type == Statics.TYPE_STORAGE_DISH then
    stack = StorageDish()
    stack.id, stack.sum = id, count
    stores:addStorageDish(stack)
  elseif type == Statics.TYPE_DISH_MATERIAL then
    stack = StorageMaterial()
    stack.type, stack.id, stack.sum = type, id, count
    stores:addMaterialCategories(stack)
  else
    stores:addItem(stock.stackOf(type, id, count))
  end
end

-- Returns for how many more dishes and ingredients the store has room.
function stock.room(data)
  local stores = data.storageBlock
  local room = F_ShelfLimitDef.datas[stores.addStorageLengthTimes + 1].Limit - stores:getAllMaterialCount()
  for _, category in ipairs(stores.dishCategories) do
    for _, dish in ipairs(category.items) do room = room - dish.sum end
  end
  return room
end

-- Leaves room for so many more items in the warehouse, by the number of planks.
function stock.leaveRoom(data, room)
  stock.set(data, Statics.TYPE_BUILDMATERIAL, stock.PLANKS, 0)
  local free = data.storageBlock:getStorageItemLimitSum() - data.storageBlock:getStorageItemSum()
  stock.set(data, Statics.TYPE_BUILDMATERIAL, stock.PLANKS, math.max(free - room, 0))
end

-- Returns the card of an ingredient, after bringing it into view by the arrows.
function stock.card(id)
  waitFor(function() return MaterialShopInteface.getInstance() and MaterialShopInteface.getInstance():isReadyFlag() end)
  local shop = MaterialShopInteface.getInstance()
  for aisle, grid in ipairs { shop.gridBase, shop.gridSenior } do
    for _, card in ipairs(grid:getTransList()) do
      if card:get(MaterialItem).itemDef.Id == id then
        for _ = 1, 8 do
          local x = card:worldPosition().x - grid.scrollView.node:parent():worldPosition().x
          if x > -360 and x < 450 then return card end
          tap("MaterialShop/Title" .. aisle .. (x < 0 and "/Left" or "/Right"))
          wait(0.1)
        end
        return card -- it is the last one of its row
      end
    end
  end
end

-- The reply to this purchase has all of the player's ingredients, so that the game gets those that only the server had.
function stock.buyIngredient()
  local block = UserBean.own().gameData.storageBlock
  local before, lot = block:getAllMaterialCount(), UserBean.own().gameData:getMatshopBlock().items[1]
  NetSender.sendMaterial_Buy(M_MainIngreDef.datas[lot.itemId + 1], lot)
  waitFor(function() return block:getAllMaterialCount() > before end)
end

function stock.tapIngredient(id) steps.tapNode(stock.card(id)) end

return stock
