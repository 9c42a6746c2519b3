global using ONYR.UI.Scenes.Myroom.BigBattleMenu;
