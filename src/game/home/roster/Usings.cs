global using ONYR.UI.Scenes.Myroom.Deck;
global using ONYR.UI.Scenes.Myroom.Item;
global using ONYR.UI.Scenes.Myroom.Sort;
global using ONYR.UI.Scenes.Myroom.Unit;
global using ONYR.UI.Scenes.Myroom.Weapon;
