global using ONYR.UI.Utility.Battle;
global using ONYR.UI.Utility.Battle.Memory;
global using ONYR.UI.Utility.Skeletal;
