-- Steps at the market.
local steps = require("steps")
local market = { BUTTER = 4 }

local function ready(class)
  waitFor(function() return class.getInstance() and class.getInstance():isReadyFlag() end)
  wait(0.1)
  return class.getInstance()
end
market.ready = ready

function market.open()
  tap("Normal/market")
  return ready(MarketInteface)
end

-- Returns a row from the list of that screen, counted from 0.
function market.row(class, place) return ready(class).grid:getTransList()[place + 1] end

function market.text(row, path) return row.node:child(path):get(Label):text() end

-- Chooses an item in a dialog; tabs are counted from 0.
function market.pick(class, tab, name)
  ready(class)
  tap("TopTable/item" .. tab)
  for _, row in ipairs(ready(class).grid:getTransList()) do
    if market.text(row, "Title/Label_Title") == name then return steps.tapNode(row.node) end
  end
  error("the dialog for choosing an item doesn't show " .. name)
end

function market.typePassword(digits)
  for digit in digits:gmatch(".") do tap(digit == "<" and "PwdInput/NumDel" or "PwdInput/Num" .. digit) end
end

return market
