global using ONYR.Libraries.CustomSound;
