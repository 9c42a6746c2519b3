global using ONYR.Battle.Field;
