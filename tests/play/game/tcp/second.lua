-- The same player on a second device.
require("steps").openLogin()
tap("Login/but_Login")
waitFor(function() return NetSender.isOnlogin end, 30)
