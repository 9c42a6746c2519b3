global using ONYR.Network.Realtime;
global using ONYR.Rooms;
