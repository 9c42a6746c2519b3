namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The picture of a weapon.</summary>
public sealed partial class WeaponIcon : ThumbnailIcon
{
    private sealed class WeaponPictures : PooledPictures;

    /// <summary>0 for a weapon that nobody owns. Nobody reads it at present.</summary>
    public int UserWeaponId { get; private set; }

    public Action? OnCompleteLoad { get; set; }

    private protected override PooledPictures Pictures => World.State<WeaponPictures>();

    /// <summary>The owner makes no difference; units' icons are set up in the same way.</summary>
    public void Setup(UserWeaponData? userWeapon, Player? ownerPlayer, int iconSize, int depth)
    {
        UserWeaponId = userWeapon?.user_weapon_id ?? 0;
        Setup(userWeapon is null ? null : MasterData.Weapon[userWeapon.weapon_id], iconSize, depth);
    }

    public void Setup(MasterWeaponData? masterWeapon, int iconSize, int depth)
    {
        var id = masterWeapon?.weapon_id ?? 0;
        Show(id, ImageResourceSetting.Weapon.GetWeaponThumbTextureName(id), iconSize, depth);
    }

    public override void Release()
    {
        base.Release();
        UserWeaponId = 0;
    }

    protected override void Shown() => OnCompleteLoad?.Invoke();
}
