/*
 * Repeats the members of LayerName as int constants, so that code can use them without a cast,
 * even where a constant is required. Each value is taken from the enum, so renumbering there
 * carries over, but a new layer has to be added here by hand.
 */
namespace ONYR.Config;

/// <summary>The layers as plain numbers, for masks.</summary>
public static class LayerValue
{
    /// <summary>
    /// These are positions, not bits. A mask needs a shift first: Wall is 15, so its mask is 1
    /// &lt;&lt; 15, or 32768.
    /// </summary>
    public const int UICommon = (int)LayerName.UICommon;
    public const int Cutscene = (int)LayerName.Cutscene;
    public const int ColliderToMovableObject = (int)LayerName.ColliderToMovableObject;
    public const int StageObstacle = (int)LayerName.StageObstacle;
    public const int FullscreenLayer = (int)LayerName.FullscreenLayer;
    public const int Wall = (int)LayerName.Wall;
    public const int Background = (int)LayerName.Background;
    public const int StaticEnemy = (int)LayerName.StaticEnemy;
    public const int StaticBoss = (int)LayerName.StaticBoss;
    public const int StaticPlayer = (int)LayerName.StaticPlayer;
    public const int UIPrerender = (int)LayerName.UIPrerender;
    public const int PlayerBody = (int)LayerName.PlayerBody;
    public const int EnemyBody = (int)LayerName.EnemyBody;
    public const int ThroughBody = (int)LayerName.ThroughBody;
    public const int Novel = (int)LayerName.Novel;
    public const int NovelUI = (int)LayerName.NovelUI;
    public const int NovelBG = (int)LayerName.NovelBG;
    public const int FloorGimmickBody = (int)LayerName.FloorGimmickBody;
    public const int NovelFade = (int)LayerName.NovelFade;
    public const int NovelBackChara = (int)LayerName.NovelBackChara;
    public const int NovelFrontChara = (int)LayerName.NovelFrontChara;
}
