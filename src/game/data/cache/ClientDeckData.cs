/*
 * Computes what a deck fights with from a player's deck record, when ClientView asks for it.
 * Calculate brings the main unit and weapon up to date, collects what the sub slots lend, measures
 * the abilities against the main unit and weapon, and sums the parts last. The order matters,
 * since the ability step needs both the main values and the finished ability list. A deck made
 * from a fixed parameter row has no record, so a calculation leaves the values of that row alone.
 */
namespace ONYR.Data.DataCache;

/// <summary>The computed values of a deck: the numbers that the player fights with.</summary>
public sealed partial class ClientDeckData : ClientView<UserDeckData>
{
    public ClientDeckData() { }
    public ClientDeckData(UserDeckData userDeck, Player ownerPlayer) => SetDeckInfoReference(userDeck, ownerPlayer);

    /// <summary>A deck of fixed strength, for allies and characters that a stage imposes.</summary>
    public ClientDeckData(int unitFixedParameterId)
    {
        // An unknown id leaves the status at zero and the ability list null. The row gives four
        // values only, so Total stays 0 here.
        if (MasterData.BigBattleUnitFixedParameter.Get(unitFixedParameterId) is not { } row) return;
        DeckStatus = new(row.total_hit_point, row.total_offense, row.total_defense, row.total_special_offense);
        AbilityDataList = [];
    }

    public int DeckNumber { get; private set; }

    /// <summary>Nobody reads it at present.</summary>
    public int BattleTypeId { get; private set; }

    /// <summary>Unit, weapon, sub slots and abilities.</summary>
    public BasicStatus DeckStatus { get; set; } = new();
    public BasicStatus DeckStatusWithoutAbility { get; set; } = new();
    public BasicStatus SubEquipStatus { get; set; } = new();
    public BasicStatus UnitStatus { get; private set; } = new();
    public BasicStatus WeaponStatus { get; private set; } = new();
    public BasicStatus AbilityStatus { get; private set; } = new();

    /// <summary>Nobody reads it at present.</summary>
    public List<MasterSkillData>? SkillDataList { get; private set; }
    public List<MasterAbilityData>? AbilityDataList { get; private set; }
    public List<MasterAbilityData>? MainAbilityDataList { get; private set; }
    public List<MasterAbilityData>? SubAbilityDataList { get; private set; }

    public void SetDeckInfoReference(UserDeckData userDeck, Player ownerPlayer) => SetReferense(userDeck, ownerPlayer);

    /// <summary>The values to fight with, computed now unless they were given or computed before.</summary>
    public BasicStatus GetBattleStatus()
    {
        // Zero hit points are the sign that nothing has been computed. The safe calculation does
        // nothing for a deck without a record or one already computed, so a status that was set
        // from outside with other hit points is returned as it is.
        if (DeckStatus.Hp == 0) CalculateParameter(isSafe: true);
        return DeckStatus;
    }

    protected override void Calculate(UserDeckData deck)
    {
        DeckNumber = deck.deck_number;
        var owner = ownerPlayer!;
        // What the player no longer owns adds nothing.
        var unit = owner.GetUnitData(deck.main_user_unit_id) is { } main ? Calculated(owner.GetClientUnitData(main.user_unit_id)) : null;
        var weapon = owner.GetWeaponData(deck.main_user_weapon_id) is { } record ? Calculated(owner.GetClientWeaponData(record)) : null;
        BattleTypeId = unit?.BattleTypeId ?? 0;
        SkillDataList = MasterData.CreateSkillListFromUnitId(unit?.UnitId ?? 0);
        UnitStatus = Sum(unit?.Status);
        WeaponStatus = Sum(weapon?.Status);
        // Both sub totals start afresh, because AddSub adds to them. Without this a second
        // calculation would count the sub slots twice.
        SubEquipStatus = new();
        SubAbilityDataList = [];
        // An id of 0 or less marks an empty slot, and a missing list counts as no slots.
        foreach (var slot in deck.sub_unit_list ?? [])
            if (slot.user_unit_id > 0 && owner.GetUnitData(slot.user_unit_id) is not null)
                AddSub(Calculated(owner.GetClientUnitData(slot.user_unit_id)));
        foreach (var slot in deck.sub_weapon_list ?? [])
            if (slot.user_weapon_id > 0 && owner.GetWeaponData(slot.user_weapon_id) is { } lent)
                AddSub(Calculated(owner.GetClientWeaponData(lent)));

        MainAbilityDataList = [.. unit?.MainAbilityList ?? [], .. weapon?.MainAbilityList ?? []];
        AbilityDataList = [.. MainAbilityDataList, .. SubAbilityDataList];
        // Bonuses don't build on one another. Each ability is measured against the same plain unit
        // and weapon values, and the results are added: two unit abilities of 10 percent on an
        // offense of 205 give 21 each, so 42 together.
        AbilityStatus = Sum([.. AbilityDataList.Select(ability =>
            GetAbilityAddStatus(weapon?.masterWeapon?.attribute_id, UnitStatus, WeaponStatus, ability))]);
        // AddStatus doesn't carry Total along, so each sum needs its own CalculateTotal.
        DeckStatusWithoutAbility = Sum(UnitStatus, WeaponStatus, SubEquipStatus);
        DeckStatusWithoutAbility.CalculateTotal();
        DeckStatus = Sum(DeckStatusWithoutAbility, AbilityStatus);
        DeckStatus.CalculateTotal();
    }

    private static T Calculated<T>(T view) where T : IClientView
    {
        // A safe calculation reuses a view that is up to date, so one that several decks share is
        // computed once.
        view.CalculateParameter(isSafe: true);
        return view;
    }

    private void AddSub<T>(ClientEquipmentData<T> equipment) where T : class
    {
        SubEquipStatus.AddStatus(equipment.SubEquipStatus);
        // Equipment without a sub ability still lends its status.
        if (equipment.SubAbility is { } ability) SubAbilityDataList!.Add(ability);
    }

    private static BasicStatus Sum(params ReadOnlySpan<BasicStatus?> statuses)
    {
        var sum = new BasicStatus();
        foreach (var status in statuses) sum.AddStatus(status);
        return sum;
    }

    /// <summary>What an ability adds. Those of sub slots are measured against the main unit and weapon too.</summary>
    internal static BasicStatus GetAbilityAddStatus(int? weaponAttributeId, BasicStatus unitStatus, BasicStatus weaponStatus,
        MasterAbilityData ability)
    {
        // A weapon ability of another attribute falls through to the last case and adds nothing.
        // Percent rounds up after dividing as float: 10 percent of 200 gives 21, not 20, because
        // the float 0.1 lies slightly above a tenth. A change of number type here would change
        // results.
        var fitsWeapon = ability.attribute_id == weaponAttributeId;
        return (AbilityTypeKind)ability.type switch
        {
            AbilityTypeKind.MAIN_WEAPON_PERCENT_STRENGTH when fitsWeapon => new(
                Percent(weaponStatus.Hp, ability.effect_value3), Percent(weaponStatus.Offense, ability.effect_value1),
                Percent(weaponStatus.Defense, ability.effect_value2), Percent(weaponStatus.Special, ability.effect_value4)),
            AbilityTypeKind.MAIN_WEAPON_REALNUM_STRENGTH when fitsWeapon => new(
                (int)ability.effect_value3, (int)ability.effect_value1, (int)ability.effect_value2, (int)ability.effect_value4),
            AbilityTypeKind.MAIN_UNIT_PARAMETER_PERCENT_STRENGTH =>
                One(ability.parameter_type, value => Percent(value, ability.effect_value1), unitStatus),
            AbilityTypeKind.MAIN_UNIT_PARAMETER_REALNUM_STRENGTH =>
                One(ability.parameter_type, _ => (int)ability.effect_value1, unitStatus),
            _ => new(),
        };

        // The server shares the rule, and with it these number types, by which it rounds.
        static int Percent(int value, float percent) => (int)Math.Ceiling(value * (double)(percent / 100));

        // Only the named value is filled and the others stay 0; a parameter type outside these
        // four adds nothing.
        static BasicStatus One(int parameterType, Func<int, int> convert, BasicStatus status) => (AbilityParameterType)parameterType switch
        {
            AbilityParameterType.OFFENSE => new() { Offense = convert(status.Offense) },
            AbilityParameterType.DEFENSE => new() { Defense = convert(status.Defense) },
            AbilityParameterType.HP => new() { Hp = convert(status.Hp) },
            AbilityParameterType.SPECIAL => new() { Special = convert(status.Special) },
            _ => new(),
        };
    }
}
