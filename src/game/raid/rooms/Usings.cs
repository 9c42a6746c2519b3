global using ONYR.Data.WebAPI.BigBattleMatching;
global using ONYR.Data.WebAPI.BigBattleMatching.Request;
global using ONYR.Data.WebAPI.BigBattleMatching.Response;
global using ONYR.UI.Scenes.BigBattleRoom;
global using ONYR.UI.Scenes.BigBattleRoom.Const;
global using ONYR.UI.Scenes.Matching;
global using ONYR.UI.Scenes.Matching.Logic;
