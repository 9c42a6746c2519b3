global using ONYR.Data.WebAPI.BigBattleMatching.Request;
global using ONYR.Data.WebAPI.BigBattleMatching.Response;
global using ONYR.UI.Scenes.BigBattleRoom;
