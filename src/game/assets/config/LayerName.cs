namespace ONYR.Config;

/// <summary>What the 32 layers are for: cameras and touch areas choose by them, and so do the figures that block each other.</summary>
[LayerNames]
public enum LayerName
{
    UICommon = 8,
    Cutscene = 9,
    ColliderToMovableObject = 11,
    StageObstacle = 13,
    FullscreenLayer = 14,
    Wall = 15,
    Background = 16,
    StaticEnemy = 17,
    StaticBoss = 18,
    StaticPlayer = 19,
    UIPrerender = 20,
    PlayerBody = 21,
    EnemyBody = 22,
    ThroughBody = 23,
    Novel = 24,
    NovelUI = 25,
    NovelBG = 26,
    FloorGimmickBody = 27,
    NovelFade = 28,
    NovelBackChara = 29,
    NovelFrontChara = 30,
}
