namespace ONYR.UI.Scenes.Myroom;

/// <summary>All in which units and weapons differ, for the icons, lists and windows that treat them alike.</summary>
public abstract class Belongings<T> where T : class
{
    public static readonly Belongings<T> Kind =
        (Belongings<T>)(typeof(T) == typeof(UserUnitData) ? new UnitBelongings() : (object)new WeaponBelongings());

    public abstract List<T> Of(Player owner);
    public abstract int IdOf(T record);
    public abstract int MasterIdOf(T record);

    /// <summary>When the player got it, as the server writes times.</summary>
    public abstract string GetTimeOf(T record);
    public abstract ref bool Favorite(T record);
    public abstract Traits TraitsOf(T record);
    public abstract bool IsIn(UserDeckData deck, int id);

    /// <summary>What the player could fight with.</summary>
    public virtual IEnumerable<T> FitForDecks(Player owner) => Of(owner);

    /// <summary>What the record comes to. Worked out afresh, so that it may be a copy or a preview.</summary>
    public abstract ClientEquipmentData<T> ViewOf(T record, Player? owner);

    public abstract ApiCall SendFavorites(T[] records);

    public T? Find(Player owner, int id) => Of(owner).Find(record => IdOf(record) == id);

    /// <summary>Tells the server of a lock that was set or opened; when that fails, the lock is as it was.</summary>
    public IEnumerator SetFavoriteAsync(T record, bool isFavorite, Action<bool>? changed = null)
    {
        if (Favorite(record) == isFavorite) yield break;
        Favorite(record) = isFavorite;
        var call = SendFavorites([record]);
        try { yield return call; }
        finally { Favorite(record) = call.Succeeded ? isFavorite : !isFavorite; }
        if (call.Succeeded) changed?.Invoke(isFavorite);
    }

    public ClientAbilitySlotData AbilitiesOf(T record, ClientEquipmentData<T> view, bool isMain)
    {
        var owner = record is UserUnitData ? ClientAbilitySlotData.OwnerType.UNIT : ClientAbilitySlotData.OwnerType.WEAPON;
        return isMain
            ? new(MasterIdOf(record), owner, view.MainAbilityList, view.MainAbilityUseSlotList)
            : new(MasterIdOf(record), owner, view.SubAbility, view.SubAbilityUseSlot);
    }
}
