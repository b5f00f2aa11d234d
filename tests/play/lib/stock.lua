-- Steps at the cabinets, in the ingredient shop and in the dialogs for enlarging them.
local steps = require("steps")
local stock = { BRICKS = 14 }

function stock.stackOf(type, id, count)
  local stack = StorageItem()
  stack.type, stack.id, stack.sum = type, id, count
  return stack
end

function stock.giveBricks(data, count)
  data.storageBlock.storageItemList:add(stock.stackOf(Statics.TYPE_BUILDMATERIAL, stock.BRICKS, count))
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
