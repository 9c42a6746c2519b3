/*
 * Fits weapon records to Belongings, so that generic code such as ListFavoriteStateController can
 * read, lock and send them without knowing their fields.
 */
namespace ONYR.UI.Scenes.Myroom;

internal sealed class WeaponBelongings : Belongings<UserWeaponData>
{
    public override List<UserWeaponData> Of(Player owner) => owner.WeaponDataList ?? [];
    public override IEnumerable<UserWeaponData> FitForDecks(Player owner) =>
        Of(owner).Where(weapon => !EnhancementRules.IsSaleOnly(weapon));
    public override int IdOf(UserWeaponData record) => record.user_weapon_id;
    public override int MasterIdOf(UserWeaponData record) => record.weapon_id;
    public override string GetTimeOf(UserWeaponData record) => record.get_time;
    /// <summary>
    /// Handed out by reference, because ListFavoriteStateController assigns through it to lock a
    /// record and to undo that.
    /// </summary>
    public override ref bool Favorite(UserWeaponData record) => ref record.favorite_flag;
    public override bool IsIn(UserDeckData deck, int id) => deck.IsEquipWeapon(id);
    public override ApiCall SendFavorites(UserWeaponData[] records) => WeaponApiClient.SetUserWeaponFavoriteState(new(records));

    public override Traits TraitsOf(UserWeaponData record) => Traits.Of(MasterData.Weapon[record.weapon_id]);

    public override ClientEquipmentData<UserWeaponData> ViewOf(UserWeaponData record, Player? owner)
    {
        var view = new ClientWeaponData(record, owner);
        // The view leaves here with its parameters already calculated, so callers needn't do it.
        view.CalculateParameter(isSafe: false);
        return view;
    }
}
