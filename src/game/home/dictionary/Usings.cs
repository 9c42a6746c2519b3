global using ONYR.Data.WebAPI.Dictionary;
global using ONYR.Data.WebAPI.Dictionary.Response;
