global using ONYR.UI.Scenes.Myroom.Weapon.LimitBreak;
global using ONYR.UI.Scenes.Myroom.Weapon.Production;
