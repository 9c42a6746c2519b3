// The snapshot's records share their names with the player's cache and the stage's records.
global using BattleData = ONYR.Data.BigBattle.Sync.BattleData;
global using SyncEnemyData = ONYR.Data.BigBattle.Sync.EnemyData;
global using SyncEventData = ONYR.Data.BigBattle.Sync.EventData;
global using SyncGimmickData = ONYR.Data.BigBattle.Sync.GimmickData;
global using SyncMissionData = ONYR.Data.BigBattle.Sync.MissionData;
global using SyncStageData = ONYR.Data.BigBattle.Sync.StageData;
global using SyncStatusData = ONYR.Data.BigBattle.Sync.StatusData;
global using SyncUserData = ONYR.Data.BigBattle.Sync.UserData;
