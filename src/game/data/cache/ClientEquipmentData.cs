using BasicStatus = ONYR.Data.DataCache.ClientDeckData.BasicStatus;

namespace ONYR.Data.DataCache;

/// <summary>
/// What units and weapons have in common: a status that grows with level and limit break, and abilities.
/// Number types and rounding are part of the rules, which the server shares.
/// </summary>
public abstract class ClientEquipmentData<TRecord> : ClientView<TRecord> where TRecord : class
{
    /// <summary>At the current level.</summary>
    public BasicStatus BaseStatus { get; } = new();

    /// <summary>The values with all enhancements.</summary>
    public BasicStatus Status { get; } = new();

    /// <summary>What it lends to a deck from a sub slot.</summary>
    public BasicStatus SubEquipStatus { get; private set; } = new();

    /// <summary>Compares equipment with one number.</summary>
    public int RecommendedStatus { get; private set; }
    public int Level { get; protected set; }
    public int MaxLevel { get; protected set; }
    public int LimitBreakLevel { get; protected set; }
    public int BattleTypeId { get; protected set; }
    public List<MasterAbilityData> MainAbilityList { get; } = [];

    /// <summary>The slot of each main ability.</summary>
    public List<int> MainAbilityUseSlotList { get; } = [];

    /// <summary>Counts when the equipment is in a sub slot.</summary>
    public MasterAbilityData? SubAbility { get; private set; }
    public int SubAbilityUseSlot { get; private set; }

    protected void SetStatus(BasicStatus min, BasicStatus max, float limitBreakRate, int subSlotPercentage,
        Func<BasicStatus, BasicStatus>? forge = null)
    {
        Fill(BaseStatus, new(AtLevel(min.Hp, max.Hp), AtLevel(min.Offense, max.Offense), AtLevel(min.Defense, max.Defense),
            AtLevel(min.Special, max.Special)));
        var status = BaseStatus.Each(value => CalculateLimitBreakStatus(value, limitBreakRate));
        status.AddStatus(forge?.Invoke(BaseStatus));
        Fill(Status, status);
        SubEquipStatus = Status.Each(value => (int)Math.Ceiling(subSlotPercentage / 100.0 * value));
        RecommendedStatus = CalculateRecommendedStatus(Status);

        static void Fill(BasicStatus target, BasicStatus values)
        {
            target.Reset();
            target.AddStatus(values);
            target.CalculateTotal();
        }
    }

    private int AtLevel(int min, int max) =>
        Level >= MaxLevel ? max : (int)Math.Ceiling(min + (double)(max - min) / (MaxLevel - 1) * (Level - 1));

    internal static int CalculateLimitBreakStatus(int baseStatus, float limitBreakRate) =>
        baseStatus + (int)Math.Ceiling(baseStatus * (double)limitBreakRate);

    internal static int CalculateRecommendedStatus(BasicStatus status)
    {
        var weights = UnitConst.RECOMMENDED_FORMATION_STATUS_COEFFICIENT;
        var sum = status.Hp * weights[StatusKind.HP];
        sum += status.Offense * weights[StatusKind.OFFENSE];
        sum += status.Defense * weights[StatusKind.DEFENSE];
        sum += status.Special * weights[StatusKind.SPECIAL];
        return (int)MathF.Ceiling(sum);
    }

    protected void SetAbilities(IEnumerable<(MasterAbilityData Ability, bool IsMain, int Slot)> abilities)
    {
        MainAbilityList.Clear();
        MainAbilityUseSlotList.Clear();
        (SubAbility, SubAbilityUseSlot) = (null, 0);
        foreach (var (ability, isMain, slot) in abilities)
            if (isMain)
            {
                MainAbilityList.Add(ability);
                MainAbilityUseSlotList.Add(slot);
            }
            else (SubAbility, SubAbilityUseSlot) = (ability, slot);
    }
}
