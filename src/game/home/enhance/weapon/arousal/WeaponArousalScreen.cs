namespace ONYR.UI.Scenes.Myroom.Weapon;

public sealed class WeaponArousalScreenParameter : WeaponScreenParameter
{
    /// <summary>The way back, for a player who has come from the buildup.</summary>
    public WeaponScreenParameter? buildupScreenParameter { get; set; }
}

public sealed partial class WeaponArousalParameter : WeaponWindowParameter<ClientWeaponArousalData>
{
    public WeaponScreenParameter? buildupScreenParameter { get; set; }
}

/// <summary>Turns a weapon at its highest level into the next form of its family.</summary>
public sealed partial class WeaponArousalScreen : WeaponOperationScreen<WeaponArousalScreenParameter>
{
    public const int BASE_SELECT = 0, MATERIAL_CONFIRMATION = 1, CONFIRMATION_POPUP = 2;

    public static readonly IReadOnlyList<string> SCREEN_TITLE_TABLE = ["覚醒武器選択", "覚醒素材確認"];

    protected override Window[] SetUpWindowList() =>
    [
        new Window<WeaponArousalBaseSelectWindow>(SCREEN_TITLE_TABLE[0]),
        new Window<WeaponArousalMaterialConfirmationWindow>(SCREEN_TITLE_TABLE[1]),
        new Window<WeaponArousalConfirmationPopupWindow>(),
    ];

    protected override WindowParameterBase CreateWindowParameter() =>
        Bound(new WeaponArousalParameter { buildupScreenParameter = ScreenParam.buildupScreenParameter });
}
