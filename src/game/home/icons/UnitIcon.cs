/*
 * Finds the id and texture name of a unit, owned or not, and hands them to the base class, which
 * loads the picture through a pool shared by units' icons. The Setup for an owned unit looks up
 * its master record and then takes the same path as the other.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>The picture of a unit.</summary>
public sealed class UnitIcon : ThumbnailIcon
{
    private sealed class UnitPictures : PooledPictures;

    /// <summary>0 for a unit that nobody owns. Nobody reads it at present.</summary>
    public int UserUnitId { get; private set; }
    public int UnitId => MasterId;

    /// <summary>Nobody reads it at present.</summary>
    public Player? OwnerPlayer { get; private set; }

    public Action<TextureWidget>? OnLoadComplete { get; set; }

    private protected override PooledPictures Pictures => World.State<UnitPictures>();

    public void Setup(UserUnitData? userUnit, Player? ownerPlayer, int iconSize, int depth)
    {
        (UserUnitId, OwnerPlayer) = (userUnit?.user_unit_id ?? 0, ownerPlayer);
        Setup(userUnit is null ? null : MasterData.Unit[userUnit.unit_id], iconSize, depth);
    }

    public void Setup(MasterUnitData? masterUnit, int iconSize, int depth)
    {
        // A null record becomes id 0, for which the base class switches the loader off and returns
        // before any load, so OnLoadComplete is not called.
        var id = masterUnit?.unit_id ?? 0;
        Show(id, ImageResourceSetting.Unit.GetUnitThumbTextureName(id), iconSize, depth);
    }

    public override void Release()
    {
        base.Release();
        (UserUnitId, OwnerPlayer) = (0, null);
    }

    protected override void Shown() => OnLoadComplete?.Invoke(IconTexture!);
}
