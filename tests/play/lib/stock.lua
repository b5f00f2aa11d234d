-- At the shelves, in the ingredient shop and in their upgrade dialogs.
local stock = { BRICKS = 14 }

function stock.tapNode(node)
  wait(0.4)
  tapOn(node)
  wait(0.2)
end

-- The standard button with this caption, in the dialog on top.
function stock.press(caption)
  wait(0.5)
  local top
  for _, dialog in ipairs(UIHelp.getNotifyArray()) do
    if not dialog.isPassing then top = dialog end
  end
  for _, child in ipairs(top.node:children()) do
    local button = child:get(PellixButton) or child:get(PellixButtonCurrency)
    if button and child:active() and button.label:text() == caption then return stock.tapNode(child) end
  end
  expect(false, "there is a button " .. caption)
end

-- On both sides at once.
function stock.change(how)
  local user = UserBean.own()
  how(user.gameData)
  server.change(user:getUserId(), how)
end

function stock.stackOf(type, id, count)
  local stack = StorageItem()
  stack.type, stack.id, stack.sum = type, id, count
  return stack
end

function stock.giveBricks(data, count)
  data.storageBlock.storageItemList:add(stock.stackOf(Statics.TYPE_BUILDMATERIAL, stock.BRICKS, count))
end

-- The card of an ingredient; the arrows bring it into view.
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
        return card -- the last of its row
      end
    end
  end
end

-- The answer tells of everything that he has in store.
function stock.buyIngredient()
  local block = UserBean.own().gameData.storageBlock
  local before, lot = block:getAllMaterialCount(), UserBean.own().gameData:getMatshopBlock().items[1]
  NetSender.sendMaterial_Buy(M_MainIngreDef.datas[lot.itemId + 1], lot)
  waitFor(function() return block:getAllMaterialCount() > before end)
end

function stock.tapIngredient(id) stock.tapNode(stock.card(id)) end

return stock
