global using ONYR.UI.Scenes.BigBattle;
