/*
 * Reads and writes the parameters of the user's own character for the debug page. The character is
 * looked up anew through UserPlayerChara on each access, so no reference to one that has gone is
 * kept. Reads go through Read, writes through Save, which parses the text; values shown on the HUD
 * pass through SaveShown, which raises their change event afterwards.
 */
namespace ONYR.AppDebug.Menu;

public sealed partial class DebugCharacterParameter
{
    /// <summary>
    /// The numbers are indexes into the preset arrays and the level names, so they must start at 0,
    /// have no gaps and keep the same order as both.
    /// </summary>
    public enum PowerLevel { HIYOKO = 0, BEGINEER = 1, INTERMEDIATE = 2, ADVANCED = 3 }

    /// <summary>A set of values. A preset's hit points are also its most, so nobody reads <c>customMaxHp</c>.</summary>
    public sealed record CustomUserParameterData(int customHp, int customOffence, int customDefense, int customSpiritual,
        int customMaxHp = 0);

    /// <summary>Reads and sets the values of the user's own character, in this game only. Without one they are 0.</summary>
    public sealed class DebugUserCharacterData
    {
        /// <summary>
        /// Validation stands before Instance, and a character that fails Exists becomes null, so
        /// callers have one case to check.
        /// </summary>
        public BattleCharacterController? UserPlayerChara =>
            StageManager.Validation() && StageManager.Instance.UserPlayerChara is var user && user.Exists() ? user : null;

        /// <summary>
        /// Only a BattlePlayerController has a weapon kind. NONE therefore means either no
        /// character or one of another type.
        /// </summary>
        public WeaponKind WeaponKind =>
            UserPlayerChara is BattlePlayerController unit ? (WeaponKind)unit.PlayerParameter.WeaponKind : WeaponKind.NONE;
        public int Hp => Read(values => values.Hp);
        public int MaxHp => Read(values => values.MaxHp);
        public int MysteryGauge => Read(values => values.MysteryGauge);
        public int MaxMysteryGauge => Read(values => values.MaxMysteryGauge);
        public int Offence => Read(values => values.Offense);
        public int Defense => Read(values => values.Defense);
        public int Spiritual => Read(values => values.Spiritual);

        public OrderedDictionary<StateConsts.CharacterState, CharacterStateBase>? StateObjectDict =>
            UserPlayerChara.Exists() ? UserPlayerChara.CharacterState.StateObjectDict : null;

        /// <summary>
        /// Hp and MaxHp raise the same event. Its listeners get the whole parameter object, not the
        /// one value.
        /// </summary>
        public void SaveHp(string text) => SaveShown(text, "HP", user => user.ChangeHpEvent, (values, value) => values.Hp = value);
        public void SaveMaxHp(string text) => SaveShown(text, "MaxHP", user => user.ChangeHpEvent, (values, value) => values.MaxHp = value);

        public void SaveMystery(string text) =>
            SaveShown(text, "奥義ゲージ", user => user.ChangeMysteryGaugeEvent, (values, value) => values.MysteryGauge = value);

        public void SaveOffense(string text) => Save(text, "攻撃力", (values, value) => values.Offense = value);
        public void SaveDefense(string text) => Save(text, "防御力", (values, value) => values.Defense = value);
        public void SaveSpiritual(string text) => Save(text, "特殊力", (values, value) => values.Spiritual = value);

        public void InactiveAllState()
        {
            if (UserPlayerChara.Exists()) UserPlayerChara.CharacterState.InactiveAllState();
        }

        private int Read(Func<BattleObjectParameter, int> value) => UserPlayerChara.Exists() ? value(UserPlayerChara.Parameter) : 0;

        /// <summary>A value of the HUD is set only while somebody listens to it.</summary>
        private void SaveShown(string text, string name, Func<BattleCharacterController, Action<BattleObjectParameter>?> listeners,
            Action<BattleObjectParameter, int> set)
        {
            // The listeners are fetched before the value is set and called after it, so they see
            // the new value. They hear nothing when Save gives false.
            var tell = UserPlayerChara.Exists() ? listeners(UserPlayerChara) : null;
            if (Save(tell is null ? "" : text, name, set)) tell!(UserPlayerChara!.Parameter);
        }

        private bool Save(string text, string name, Action<BattleObjectParameter, int> set)
        {
            // Text that isn't a whole number within int, such as "12.5" or "3000000000", ends like
            // a missing character: a log line with the value's name, and nothing is set.
            if (!int.TryParse(text, out var value) || !UserPlayerChara.Exists())
            {
                Debug.Log(name + "のセットに失敗しました");
                return false;
            }
            set(UserPlayerChara.Parameter, value);
            return true;
        }
    }
}
