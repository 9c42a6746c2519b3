global using ONYR.UI.Utility.StampChat;
