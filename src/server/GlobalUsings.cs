global using ONYR.Server.Pages;
global using ONYR.Server.Players;
global using ONYR.Server.Protocol;
global using ONYR.Server.Storage;
global using Plovak.Brova.Client.Purchase;
global using Plovak.Brova.Client.Purchase.Billing;
