global using ONYR.Data.WebAPI.Present;
global using ONYR.Data.WebAPI.Present.Request;
global using ONYR.UI.Scenes.Myroom.Present;
