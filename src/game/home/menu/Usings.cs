global using ONYR.Data.WebAPI;
global using ONYR.Data.WebAPI.Menu.Request;
global using ONYR.Data.WebAPI.Menu.Response;
global using ONYR.Data.WebAPI.User.Request;
global using ONYR.Data.WebAPI.User.Response;
