-- Steps with guests and girls at work. These run the restaurant faster than the frames, until a condition is true.
local guests = {}

local function map() return MapLayer.getInstance() end

-- Runs the restaurant until `test` returns something; returns that, and the number of ticks.
function guests.runUntil(test)
  local found, ticks = nil, 0
  waitFor(function()
    for _ = 1, 30 do
      found = test()
      if found then return true end
      map():logic()
      ticks = ticks + 1
    end
  end, 20)
  return found, ticks
end

-- Waits for the first event of this kind that has begun and reached this step; without a step, for any event of the
-- kind.
function guests.event(kind, step)
  return guests.runUntil(function()
    for _, one in ipairs(map().eventlist) do
      if one.eid == kind and (not step or one.sta == CTEvent.STA_RUNNING and one.runsta == step) then return one end
    end
  end)
end

-- Brings a guest who comes in for sure, and orders this dish if one is given.
function guests.bringGuest(dishId)
  MapLayer.original.addGKLoading(map(), 1)
  local guest = map().pplist[#map().pplist]
  guest.zhongjiflag = true
  if dishId then guest.caiid, guest.wantcaiid = dishId, dishId end
  return guest
end

-- Brings a guest who walks down the street and decides at the door whether to come in.
function guests.bringPasserBy()
  local known = #map().pplist
  map().creatgkdelay = 1000
  MapLayer.original.addGK(map())
  return map().pplist[known + 1] -- sometimes a second guest comes along, for take-out
end

-- Whether all seats are free and no guest is on the way to one.
function guests.areAllGone()
  for _, chair in ipairs(map().jjlist) do
    local itsTable = chair.bigkind == JiaJu.JJK_YIZI and chair.chairdetable
    if itsTable and (chair.jjsta ~= 0 or chair.pp or itsTable.pp or itsTable.jjsta ~= 0) then return false end
  end
  for _, person in ipairs(map().pplist) do
    if person.bigkind == People.PPK_GUKE then return false end
  end
  return true
end

-- Whether no guest is left and the girls have nothing left to do.
function guests.isAllWorkDone()
  for _, person in ipairs(map().pplist) do
    if person.bigkind == People.PPK_FUWUYUAN and person.ppsta ~= 0 then return false end
  end
  return guests.areAllGone()
end

return guests
