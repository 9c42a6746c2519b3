namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The place of the icon of a weapon that is about to be used up.</summary>
public sealed class MaterialWeaponSlot : ComponentBase
{
    private WeaponIconExtension? icon;

    [Authored] private int IconSize { get; set; } = ThumbnailIcon.TEMPLATE_SIZE;
    [Authored] private int IconDepth { get; set; } = 4;
    [Authored] private SelectStateDisplayController? SelectStateCtrl { get; set; }

    /// <summary>Its detail window offers no lock, which would come too late.</summary>
    public void Show(UserWeaponData? weapon, Action? tapped = null)
    {
        Release();
        if (SelectStateCtrl.Exists()) SelectStateCtrl.SetDisplayObjectState(weapon is not null);
        if (weapon is null) return;
        icon = ObjectFactory.Icon.Create<WeaponIconExtension>(SceneObject)!;
        (icon.IsStatus, icon.IsShowFavoriteButtonInDetail, icon.IsEnableClick) = (true, false, tapped is not null);
        icon.OnClickIcon = _ => tapped!();
        icon.Setup(weapon, UserData.Player, IconSize, IconDepth);
        icon.SwitchStatus(StatusKind.LEVEL);
    }

    public void Release()
    {
        if (icon.Exists()) icon.SceneObject.Destroy();
        icon = null;
    }
}
