-- Steps in the warehouse.
local warehouse = {}

function warehouse.screen() return StoreInteface.getInstance() end

-- Opens the warehouse if needed, and shows a list.
function warehouse.show(icon, tab)
  if not warehouse.screen() then
    MainScreen.doShowNormal()
    wait(0.8)
    tap("Normal/management")
    wait(0.8)
    tap("Manager/Store")
    waitFor("Store")
    wait(0.3)
  end
  tap("Store/ContentGroup/IconGroup/item" .. icon)
  tap("Store/ContentGroup/TopTable/item" .. tab)
  wait(0.2)
end

-- Scrolls until the card of this item is in view, and names it "Wanted".
function warehouse.card(type, id)
  local grid = warehouse.screen().grid
  if find("Wanted") then find("Wanted").name = "Card" end
  for _ = 1, 40 do
    for _, row in ipairs(grid.itemList) do
      local isWanted = row and row.bean and row.bean.type == type and row.bean.id == id
      if isWanted and math.abs(row.node:worldPosition().x) < grid.showRange / 2 - 150 then
        row.node.name = "Wanted"
        return row
      end
    end
    grid:getScrollPanel():get(ScrollView):moveBy({ x = -600, y = 0 })
    wait(0.1)
  end
  error("the warehouse has no card of " .. type .. "_" .. id)
end

return warehouse
