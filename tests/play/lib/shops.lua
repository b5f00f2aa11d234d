-- Steps in the furniture shop.
local shops = {}

function shops.open()
  wait(0.8)  -- buttons that are moving out of the screen can't be tapped
  if not find("Manager/Shop") then
    tap("Normal/management")
    wait(0.8)
  end
  tap("Manager/Shop")
  waitFor("Shop/ContentGroup")
  wait(0.2)
  return ShopInteface.getInstance()
end

-- Tabs are counted from 1, their lists from 0.
function shops.turnTo(tab, list)
  tap("ContentGroup/IconGroup/item" .. tab - 1)
  tap("ContentGroup/TopTable/item" .. list)
  wait(0.2)
end

-- Opens the shop at a list, without a tap, and returns the list.
function shops.list(tab, list)
  UIHelp.showShop():setTypeItemID(tab, list)
  wait(0.6)
  return ShopInteface.getInstance().grids[tab + 1][list + 1]
end

local function shownList()
  local shop = ShopInteface.getInstance()
  return shop.grids[shop.tabIndex + 1][shop.gridIndex + 1]
end

function shops.titles()
  local titles = {}
  for _, card in ipairs(shownList():getTransList()) do titles[#titles + 1] = card.label_Title:text() end
  return table.concat(titles, " ")
end

function shops.card(title)
  for _, card in ipairs(shownList():getTransList()) do
    if card.label_Title:text() == title then return card end
  end
  error("the shop shows no " .. title)
end

function shops.lockOf(title) return shops.card(title).node:child("Unlock/Sprite/Label"):get(Label):text() end

function shops.buy(title) tapOn(shops.card(title).button_Buy.node) end

return shops
