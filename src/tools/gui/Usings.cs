global using ONYR.Tools;
