global using ONYR.Data.WebAPI.Myroom;
global using ONYR.Data.WebAPI.Myroom.Request;
