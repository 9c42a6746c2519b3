global using ONYR.Server.Raids;
global using ConditionType = ONYR.UI.Scenes.Myroom.BigBattleMenu.BigBattleConditionIconDisplay.ConditionType;
