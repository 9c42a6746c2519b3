namespace ONYR.UI.Scenes.Myroom;

/// <summary>All in which units and weapons differ, for the icons, lists and windows that treat them alike.</summary>
public abstract class Belongings<T> where T : class
{
    public static readonly Belongings<T> Kind =
        (Belongings<T>)(typeof(T) == typeof(UserUnitData) ? new UnitBelongings() : (object)new WeaponBelongings());

    public abstract List<T> Of(Player owner);
    public abstract int IdOf(T record);
    public abstract int MasterIdOf(T record);
    public abstract string GetTimeOf(T record);
    public abstract ref bool Favorite(T record);
    public abstract Traits TraitsOf(T record);
    public abstract bool IsIn(UserDeckData deck, int id);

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

/// <summary>What lists sort and filter by. Units have no attribute.</summary>
public readonly record struct Traits(int Rarity, int WeaponType, int BattleType, int? Attribute, string Spell)
{
    public static Traits Of(MasterUnitData row) => new(row.rarity_id, row.weapon_type_id, row.battle_type_id, null, row.spell);
    public static Traits Of(MasterWeaponData row) => new(row.rarity_id, row.weapon_type_id, row.battle_type_id, row.attribute_id, row.spell);
}

internal sealed class UnitBelongings : Belongings<UserUnitData>
{
    public override List<UserUnitData> Of(Player owner) => owner.UnitDataList ?? [];
    public override int IdOf(UserUnitData record) => record.user_unit_id;
    public override int MasterIdOf(UserUnitData record) => record.unit_id;
    public override string GetTimeOf(UserUnitData record) => record.get_time;
    public override ref bool Favorite(UserUnitData record) => ref record.favorite_flag;
    public override bool IsIn(UserDeckData deck, int id) => deck.IsEquipUnit(id);
    public override ApiCall SendFavorites(UserUnitData[] records) => UnitApiClient.SetUserUnitFavoriteState(new(records));

    public override Traits TraitsOf(UserUnitData record) => Traits.Of(MasterData.Unit[record.unit_id]);

    public override ClientEquipmentData<UserUnitData> ViewOf(UserUnitData record, Player? owner)
    {
        var view = new ClientUnitData(record, owner ?? UserData.Player);
        view.CalculateParameter(false);
        return view;
    }
}

internal sealed class WeaponBelongings : Belongings<UserWeaponData>
{
    public override List<UserWeaponData> Of(Player owner) => owner.WeaponDataList ?? [];
    public override int IdOf(UserWeaponData record) => record.user_weapon_id;
    public override int MasterIdOf(UserWeaponData record) => record.weapon_id;
    public override string GetTimeOf(UserWeaponData record) => record.get_time;
    public override ref bool Favorite(UserWeaponData record) => ref record.favorite_flag;
    public override bool IsIn(UserDeckData deck, int id) => deck.IsEquipWeapon(id);
    public override ApiCall SendFavorites(UserWeaponData[] records) => WeaponApiClient.SetUserWeaponFavoriteState(new(records));

    public override Traits TraitsOf(UserWeaponData record) => Traits.Of(MasterData.Weapon[record.weapon_id]);

    public override ClientEquipmentData<UserWeaponData> ViewOf(UserWeaponData record, Player? owner)
    {
        var view = new ClientWeaponData(record, owner);
        view.CalculateParameter(false);
        return view;
    }
}
