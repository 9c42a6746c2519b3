global using ONYR.Data.WebAPI.Friend;
global using ONYR.Data.WebAPI.Friend.Request;
global using ONYR.UI.Scenes.Myroom.Menu.Friend;
