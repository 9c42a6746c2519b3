global using ONYR.UI.Scenes.Myroom.LuckyBox;
global using ONYR.UI.Scenes.Myroom.Shop;
global using ONYR.UI.Scenes.Myroom.Shop.Const;
