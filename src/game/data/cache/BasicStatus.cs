namespace ONYR.Data.DataCache;

public sealed partial class ClientDeckData
{
    /// <summary>The four values that a unit, a weapon or a deck fights with.</summary>
    public sealed partial class BasicStatus
    {
        public int Hp, Offense, Defense, Special;

        /// <summary>The sum, where a calculation sets it.</summary>
        public int Total;

        public BasicStatus() { }
        public BasicStatus(int hp, int offense, int defense, int special) =>
            (Hp, Offense, Defense, Special) = (hp, offense, defense, special);

        public void Reset() => Hp = Offense = Defense = Special = Total = 0;

        public void AddStatus(BasicStatus? addStatus)
        {
            if (addStatus is null) return;
            Hp += addStatus.Hp;
            Offense += addStatus.Offense;
            Defense += addStatus.Defense;
            Special += addStatus.Special;
        }

        public void CalculateTotal() => Total = Hp + Offense + Defense + Special;

        /// <summary>A new status, each value made from this one's.</summary>
        internal BasicStatus Each(Func<int, int> convert) => new(convert(Hp), convert(Offense), convert(Defense), convert(Special));
    }
}
