global using ONYR.Data.WebAPI.Item;
global using ONYR.Data.WebAPI.Item.Response;
global using ONYR.Data.WebAPI.Unit;
global using ONYR.Data.WebAPI.Unit.Request;
global using ONYR.Data.WebAPI.Unit.Response;
global using ONYR.Data.WebAPI.Weapon;
global using ONYR.Data.WebAPI.Weapon.Request;
global using ONYR.Data.WebAPI.Weapon.Response;
