global using ONYR.Battle.Combat;
