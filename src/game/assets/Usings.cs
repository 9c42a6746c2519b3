global using ONYR.Assets;
global using ONYR.Common.Utility;
global using ONYR.Config;
global using ONYR.Libraries.AssetBundles;
