global using ONYR.Data.WebAPI.Friend;
global using ONYR.Data.WebAPI.Friend.Request;
