/*
 * Supplies the unit side of Belongings, so that shared code can read, lock and evaluate units as
 * it does weapons.
 */
namespace ONYR.UI.Scenes.Myroom;

internal sealed class UnitBelongings : Belongings<UserUnitData>
{
    /// <summary>
    /// Without a list the caller gets a new empty one, which isn't attached to the owner.
    /// </summary>
    public override List<UserUnitData> Of(Player owner) => owner.UnitDataList ?? [];
    public override int IdOf(UserUnitData record) => record.user_unit_id;
    public override int MasterIdOf(UserUnitData record) => record.unit_id;
    public override string GetTimeOf(UserUnitData record) => record.get_time;
    /// <summary>
    /// Returns the field itself by reference, so that SetFavoriteAsync can write the lock straight
    /// into the record.
    /// </summary>
    public override ref bool Favorite(UserUnitData record) => ref record.favorite_flag;
    public override bool IsIn(UserDeckData deck, int id) => deck.IsEquipUnit(id);
    public override ApiCall SendFavorites(UserUnitData[] records) => UnitApiClient.SetUserUnitFavoriteState(new(records));

    public override Traits TraitsOf(UserUnitData record) => Traits.Of(MasterData.Unit[record.unit_id]);

    public override ClientEquipmentData<UserUnitData> ViewOf(UserUnitData record, Player? owner)
    {
        // Unlike a weapon's, a unit's view wants an owner, whoever that is.
        var view = new ClientUnitData(record, owner ?? UserData.Player);
        // Works out the parameters before the view is handed over.
        view.CalculateParameter(isSafe: false);
        return view;
    }
}
