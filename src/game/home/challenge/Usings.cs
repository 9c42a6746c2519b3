global using ONYR.Data.WebAPI.Challenge;
global using ONYR.Data.WebAPI.Challenge.Request;
global using ONYR.Data.WebAPI.Challenge.Response;
global using ONYR.UI.Scenes.Myroom.Menu.Challenge;
