global using ONYR.Data.WebAPI.Gacha;
global using ONYR.Data.WebAPI.Gacha.Request;
global using ONYR.Data.WebAPI.Gacha.Response;
global using ONYR.UI.Scenes.Myroom.Gacha;
global using ONYR.UI.Scenes.Myroom.Gacha.Const;
global using ONYR.UI.Scenes.Myroom.GachaProduction;
