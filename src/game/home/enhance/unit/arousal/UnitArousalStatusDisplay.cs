namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A unit beside its next form, with the stars that it would gain.</summary>
public sealed class UnitArousalStatusDisplay : ComponentBase
{
    private const int PictureSize = 116, PictureDepth = 2;

    [Authored] private UnitStatusComparisonDisplay StatusComparisonDisplay { get; set; } = null!;
    [Authored] private RarityIconData BeforeStars { get; set; } = new();
    [Authored] private RarityIconData AfterStars { get; set; } = new();
    [Authored] private RarityFrame BeforeRarity { get; set; } = null!;
    [Authored] private RarityFrame AfterRarity { get; set; } = null!;

    /// <summary>A copy of the unit in its next form, which is not among the player's units.</summary>
    public UserUnitData? AfterArousalUserUnit { get; set; }

    public static void SetupRarityIcon(RarityIconData iconData, int baseRarity, int differenceRarity, RarityIconType iconType) =>
        iconData.Show(baseRarity, differenceRarity, iconType);

    /// <param name="isNextArousalUnit">False shows the unit as it is on both sides; nobody asks for that at present.</param>
    public void Setup(UserUnitData userUnit, MasterUnitData? nextArousalUnitData, bool isNextArousalUnit, Player ownerPlayer)
    {
        var now = MasterData.Unit[userUnit.unit_id];
        var next = isNextArousalUnit ? nextArousalUnitData! : now;
        AfterArousalUserUnit = UserUnitData.Create(UnitConst.DUMMY_USER_UNIT_ID, next.unit_id, userUnit.level, userUnit.limit_break_level);
        StatusComparisonDisplay.Setup(userUnit, ownerPlayer, isMainEquip: true);
        StatusComparisonDisplay.SetCompareUnitStatus(AfterArousalUserUnit);
        SetupRarityIcon(BeforeStars, now.rarity_id, next.rarity_id - now.rarity_id, RarityIconType.GRAY);
        SetupRarityIcon(AfterStars, now.rarity_id, next.rarity_id - now.rarity_id, RarityIconType.ORANGE);
        BeforeRarity.Show(now.rarity_id, PictureSize, PictureDepth);
        AfterRarity.Show(next.rarity_id, PictureSize, PictureDepth);
    }

    public void Release()
    {
        StatusComparisonDisplay.Release();
        AfterArousalUserUnit = null;
    }
}
