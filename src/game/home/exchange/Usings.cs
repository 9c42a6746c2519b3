global using ONYR.Data.WebAPI.Exchange;
global using ONYR.Data.WebAPI.Exchange.Request;
global using ONYR.Data.WebAPI.Exchange.Response;
global using ONYR.UI.Scenes.Myroom.Exchange;
