namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Colours, names and formats of the workshop.</summary>
public static partial class MyRoomWeaponConst
{
    public const float ALPHA_MAX = 1;
    public const string FORGING_FORMAT = "+{0}", MAIN_ABILITY_ICON_NAME = "icon_main", SUB_ABILITY_ICON_NAME = "icon_sub";

    public static readonly Colour COLOR_RED = MyroomConst.Label.COLOR_RED, COLOR_BLUE = Colour.FromBytes(26, 80, 204),
        COLOR_BLACK = MyroomConst.Label.COLOR_BLACK, COLOR_WHITE = MyroomConst.Label.COLOR_WHITE;

    /// <summary>The workshop calls an ability by its explanation, which says what it does. Empty for one that there isn't.</summary>
    public static string GetAbilityName(int abilityId) =>
        abilityId < 1 ? "" : MasterData.Ability.GetSpecifiedMaster(abilityId)?.explanation ?? "";

    public static string ForgingText(int level) => string.Format(FORGING_FORMAT, level);
}
