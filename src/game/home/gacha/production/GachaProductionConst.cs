namespace ONYR.UI.Scenes.Myroom.GachaProduction.Const;

public enum GatewayProduction { NORMAL, GORGEOUS }

public enum BgProduction { BLUE_SKY, SUNSET, NIGHT_SKY }

/// <summary>A turn of luck in the middle of the presentation: lightning, a promise that is broken, or one that is kept.</summary>
public enum ReverseProduction { NONE, THUNDER, FAILURE, SUCCESS }

public enum ProductionStage { TOP_LOOP, FIRST, SECOND, THIRD, LAST, NUM_PRODUCTION }

/// <summary>The rarities that can be drawn. NUM is how many there are.</summary>
public enum Rarity { STAR_2 = 2, STAR_3 = 3, STAR_4 = 4, NUM = STAR_3 }

/// <summary>How the stages follow each other. The second is for a promise that is kept.</summary>
public enum GachaAnimationControllerType { NORMAL, DROP_LAKE_PRODUCTION }

public static class GachaProductionConst
{
    /// <summary>Places in the lists of a reward's <see cref="Presentation.EffectLinkController"/>.</summary>
    public const int INDEX_TEX_CHARA = 0, INDEX_TEX_BG_WHITE = 1, INDEX_RARITY_OBJ = 1, INDEX_NEW_OBJ = 2;

    /// <summary>The most items of one draw, and how high their pictures are.</summary>
    public const int MAX_TIMES = 10, UNIT_SIZE = 800, WEAPON_SIZE = 512;

    /// <summary>Between loading the presentation and filling it.</summary>
    public const float SETUP_WAIT_SECONDS = 1;
}
