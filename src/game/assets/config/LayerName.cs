namespace ONYR.Config;

/// <summary>
/// What the 32 layers are for: cameras and touch areas choose by them, and so do the figures that block each other.
/// Layer 0 is that of everything that names none.
/// </summary>
[LayerNames]
public enum LayerName
{
    UICommon = 8,
    Cutscene = 9,
    [MeetsOnly(ColliderToMovableObject)] ColliderToMovableObject = 11,
    StageObstacle = 13,
    FullscreenLayer = 14,
    Wall = 15,
    [MeetsOnly] Background = 16,
    [MeetsOnly(0, StageObstacle, Wall, StaticEnemy, StaticBoss, StaticPlayer)] StaticEnemy = 17,
    [MeetsOnly(0, StageObstacle, Wall, StaticEnemy, StaticBoss, StaticPlayer)] StaticBoss = 18,
    [MeetsOnly(0, StageObstacle, Wall, StaticEnemy, StaticBoss, StaticPlayer)] StaticPlayer = 19,
    UIPrerender = 20,
    PlayerBody = 21,
    EnemyBody = 22,
    [MeetsOnly(0, StageObstacle, Wall)] ThroughBody = 23,
    Novel = 24,
    NovelUI = 25,
    NovelBG = 26,
    FloorGimmickBody = 27,
    NovelFade = 28,
    NovelBackChara = 29,
    NovelFrontChara = 30,
}
