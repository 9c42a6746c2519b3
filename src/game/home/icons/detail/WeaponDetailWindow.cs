namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>What the detail window of a weapon offers. Screens begin with a preset.</summary>
public sealed class WeaponDetailWindowOption
{
    /// <summary>Show the highest level of a weapon that nobody owns yet.</summary>
    public bool isMaxLevelDisplay;
    public int baseDepth = (int)OnyrPanelDepth.OverlayWindow;
    public int depthOffset;
    public Action? onCloseDetailWindow;

    public static WeaponDetailWindowOption CreateNotAcquiredWeaponPreset(Action? onCloseDetailWindow) => new() { onCloseDetailWindow = onCloseDetailWindow };
}

public sealed class WeaponDetailWindowParameter : WindowParameterBase
{
    public MasterWeaponData? masterWeapon { get; set; }
    public WeaponDetailWindowOption option { get; set; } = new();
}

/// <summary>Tells what a weapon is.</summary>
public sealed class WeaponDetailWindow : GoodsDetailWindow
{
    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var asked = (WeaponDetailWindowParameter)parameter!;
        var (weapon, option) = (asked.masterWeapon!, asked.option);
        var values = new ClientWeaponData(UserWeaponData.CreateTemporary(weapon.weapon_id, option.isMaxLevelDisplay ? MasterData.Rarity[weapon.rarity_id].weapon_max_level : 1, 0, 1), null);
        values.CalculateParameter(true);
        var kind = $"{MasterData.Attribute[weapon.attribute_id].name}の{MasterData.WeaponType[weapon.weapon_type_id].display_name}";
        Display.Setup(ImageResourceSetting.Weapon.GetWeaponThumbTextureName(weapon.weapon_id), weapon.rarity_id, weapon.name, weapon.explanation, kind, values.Status);
        Opened((OnyrPanelDepth)option.baseDepth, option.depthOffset, option.onCloseDetailWindow);
        return null;
    }
}
