global using ONYR.Data.WebAPI.Chat;
global using ONYR.Data.WebAPI.Chat.Request;
global using ONYR.Data.WebAPI.Chat.Response;
global using ONYR.UI.Scenes.Myroom.Chat;
global using ONYR.UI.Scenes.Myroom.Chat.Const;
