namespace ONYR.Data.Const;

public static partial class OnyrConst
{
    public static BigBattleData BigBattle => Received!.big_battle!;

    public partial class LimitBreakData
    {
        public int CalculateStatusBonusMin() => CalculateStatusBonus(MinLimitBreakLevel);
        public int CalculateStatusBonusMax() => CalculateStatusBonus(MaxLimitBreakLevel);
    }
}
