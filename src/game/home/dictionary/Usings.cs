global using ONYR.Data.WebAPI.Dictionary;
global using ONYR.Data.WebAPI.Dictionary.Response;
global using ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;
global using ONYR.UI.Scenes.Myroom.Menu.Screen;
global using ONYR.UI.Scenes.Myroom.Menu.Window.Dictionary;
