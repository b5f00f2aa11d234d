-- The numbers of all jumps that lead to a screen, as tasks and help pages use them.
local jumps = {}
for _, ids in ipairs({
  { 20, 24 }, { 30, 39 }, { 42, 43 }, { 46 }, { 50, 53 }, { 60, 67 }, { 90, 104 }, { 131, 139 }, { 150 }, { 160 },
  { 170, 178 }, { 180, 184 }, { 190, 193 }, { 210, 216 }, { 220 }, { 230 }, { 240 }, { 250, 252 }, { 270 }, { 280 },
  { 290, 291 }, { 300, 302 }, { 310 }, { 320 }, { 330 }, { 400 }, { 411, 413 },
}) do
  for id = ids[1], ids[#ids] do jumps[#jumps + 1] = id end
end
return jumps
