namespace ONYR.UI.Scenes.Myroom.Weapon;

public sealed class WeaponInheritanceScreenParameter : WeaponScreenParameter
{
    /// <summary>The player's weapon that was chosen as material; 0 for none.</summary>
    public int materialWeaponId { get; set; }
}

public sealed class WeaponInheritanceParameter : WeaponWindowParameter<ClientWeaponInheritanceData>;

/// <summary>Moves an ability from one weapon, which is used up, into a slot of another.</summary>
public sealed partial class WeaponInheritanceScreen : WeaponOperationScreen<WeaponInheritanceScreenParameter>
{
    public const int TOP = 0, BASE_SELECT = 1, MATERIAL_SELECT = 2, SLOT_ABILITY_SELECT = 3, CONFIRMATION_POPUP = 4;

    /// <summary>
    /// By window. Players first come to the overview when only the material is missing, so it is the 素材選択. The list behind the
    /// material's box is the 素材確認.
    /// </summary>
    public static readonly IReadOnlyList<string> SCREEN_TITLE_TABLE = ["継承素材選択", "継承武器選択", "継承素材確認", "継承スロット選択"];

    protected override int UsualFirstWindow => BASE_SELECT;

    protected override Window[] SetUpWindowList() =>
    [
        new Window<WeaponInheritanceTopWindow>(SCREEN_TITLE_TABLE[TOP]),
        new Window<WeaponInheritanceBaseSelectWindow>(SCREEN_TITLE_TABLE[BASE_SELECT]),
        new Window<WeaponInheritanceMaterialSelectWindow>(SCREEN_TITLE_TABLE[MATERIAL_SELECT]),
        new Window<WeaponInheritanceSlotAbilityWindow>(SCREEN_TITLE_TABLE[SLOT_ABILITY_SELECT]),
        new Window<WeaponInheritanceConfirmationPopupWindow>(),
    ];

    /// <summary>The material of an earlier visit may have been locked or put into a deck since.</summary>
    protected override WindowParameterBase CreateWindowParameter()
    {
        var parameter = Bound(new WeaponInheritanceParameter());
        if (UserData.Player.GetWeaponData(ScreenParam.materialWeaponId) is { } material
            && ClientWeaponInheritanceData.CanBeMaterial(material))
            parameter.ClientData.SetMaterialWeapon(material.user_weapon_id);
        return parameter;
    }

    protected override bool CanBeginAt(int windowType, WindowParameterBase parameter) =>
        windowType < SLOT_ABILITY_SELECT || ((WeaponInheritanceParameter)parameter).ClientData.HasBothWeapons;

    protected override void OnStep(int windowType, WindowParameter? parameter)
    {
        base.OnStep(windowType, parameter);
        ScreenParam.materialWeaponId = (parameter as WeaponInheritanceParameter)?.ClientData.MaterialWeaponData?.user_weapon_id ?? 0;
    }
}
