global using ONYR.Server.Chat;
