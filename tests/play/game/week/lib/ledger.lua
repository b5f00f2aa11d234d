-- Counts the dishes of an hour.
local ledger = {}
local stockThen, made, least, most

local function stock() return require("cooking").portionsInStock() end

function ledger.begin() stockThen, made, least, most = stock(), 0, math.huge, 0 end
function ledger.cooked(portions) made = made + portions end
function ledger.noteCoins()
  local coins = UserBean.own():getCoins()
  least, most = math.min(least, coins), math.max(most, coins)
end

-- Portions that are gone. Most were eaten; a few were sent with orders or given to the visitor.
local function gone() return math.max(stockThen + made - stock(), 1) end

function ledger.cookedPerSold() return made / gone() end

function ledger.summary()
  return ("%d portions made, %d gone, %d left, purse %d to %d"):format(made, gone(), stock(), least, most)
end

return ledger
