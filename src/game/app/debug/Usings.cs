global using ONYR.AppDebug.Menu;
