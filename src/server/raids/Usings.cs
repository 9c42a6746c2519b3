global using ONYR.Server.Raids;
