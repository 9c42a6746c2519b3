global using ONYR.Battle.Stage;
