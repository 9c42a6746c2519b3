global using ONYR.Data.WebAPI.BigBattle;
global using ONYR.Data.WebAPI.BigBattle.Request;
global using ONYR.Data.WebAPI.BigBattle.Response;
global using ONYR.Data.WebAPI.BigBattleMenu;
global using ONYR.Data.WebAPI.BigBattleMenu.Request;
global using ONYR.UI.Scenes.BigBattleResult.Common;
