-- Searches lists.
local lists = {}

function lists.where(list, suits)
  local found = {}
  for _, one in ipairs(list) do
    if suits(one) then found[#found + 1] = one end
  end
  return found
end

function lists.first(list, suits) return lists.where(list, suits)[1] end

-- Returns the first element with the highest worth, without those for which `worthOf` returns nil.
function lists.best(list, worthOf)
  local best, most
  for _, one in ipairs(list) do
    local worth = worthOf(one)
    if worth and (not most or worth > most) then best, most = one, worth end
  end
  return best
end

function lists.lines(text)
  local found = {}
  for line in text:gmatch("[^\n]+") do found[#found + 1] = line end
  return found
end

return lists
