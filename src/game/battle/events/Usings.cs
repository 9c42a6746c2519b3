global using ONYR.Battle.Events;
