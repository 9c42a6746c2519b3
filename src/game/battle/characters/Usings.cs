global using ONYR.UI.Utility.Battle;
global using ONYR.UI.Utility.Skeletal;
