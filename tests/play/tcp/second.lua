-- The same player on a second device.
waitFor(function() return NetSender.isOnlogin end, 30)
