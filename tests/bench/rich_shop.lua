-- options: --player rich
-- Played by figures.py. Measures opening the shop, with its first frame. It is created once and then kept.
require("steps").waitForRoom()
for _, name in ipairs({ "open_shop", "open_shop_again" }) do
  local began = Clock.sinceStart()
  local shop = UIHelp.showShop()
  wait()
  print("time: " .. name .. " " .. (Clock.sinceStart() - began) * 1000)
  UIHelp.removeNotification(shop)
  wait(1)
end
