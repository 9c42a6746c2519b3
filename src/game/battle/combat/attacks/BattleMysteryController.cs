/*
 * Builds the numbers of a special move from the master tables and hands them to the base attack
 * controller. MysteryId has to be set before Setup, because Setup looks up a table row with it.
 * While the move runs, callable methods open and close the cancel window, play motions that depend
 * on the motion type, and report the end to the character. StandbyEvent then puts back the window,
 * the attack index and the animator flags.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Performs a player's special move.</summary>
public sealed class BattleMysteryController : BattleAttackController
{
    private const string NoSetting = "奥義の共通設定を取得できません。BattleCharacterGeneratorの初期化が必要です。";

    [Authored] public List<AttackAnimData> AnimNameWithMotionTypeList { get; set; } = [];
    [Authored, MysteryStartEffectId] public int mysteryStartEffectId { get; set; } = 1;
    [Authored, MysteryLoopEffectId] public int mysteryLoopEffectId { get; set; } = 1;

    /// <summary>
    /// The key into MasterData.Mysteries, from which Setup takes only the magic flag; the other
    /// numbers hang on the weapon.
    /// </summary>
    public int MysteryId { get; set; }

    /// <summary>The player's input may cut the move short now.</summary>
    public bool CanMysteryCancel { get; set; }
    public BattlePlayerController? PlayerController { get; set; }

    /// <summary>
    /// Gives null while the generator is not valid, so that Instance is not touched too early; the
    /// effect getters then pass on a null list together with the NoSetting message.
    /// </summary>
    private static MysteryCommonSetting? Common =>
        BattleCharacterGenerator.Validation() ? BattleCharacterGenerator.Instance.MysteryCommonSetting : null;

    /// <summary>Makes the move's numbers from those of the player's weapon, and sets the size of the player's gauge.</summary>
    public void Setup(BattlePlayerController player)
    {
        (PlayerController, animationType) = (player, AnimationType.MYSTERY);
        // Without the tables the move is still set up, with the defaults of BattleAttackData such
        // as a Power of 1, and the player's gauge stays as it was.
        var data = new BattleAttackData { AttackController = this };
        if (MasterData.MysteriesParameter is not null && MasterData.Mysteries is not null)
        {
            // Two lookups: the weapon's row names the parameter row, so another weapon can change
            // the power and the gauge of the same move.
            var row = MasterData.MysteriesParameter[MasterData.Weapon[player.PlayerParameter.WeaponId].mysteries_parameter_id];
            player.PlayerParameter.MaxMysteryGauge = row.motion_point;
            (data.Power, data.CriticalProbability, data.Hate, data.HitHateFlag) =
                (row.power, row.critical_probability, row.hate, row.hit_hate_flag);
            (data.LimitDamageMin, data.LimitDamageMax) = (row.limit_damage_min, row.limit_damage_max);
            (data.AngerAccumulationValue, data.MysteryFlag) = (row.anger_accumulation_value, true);
            data.MagicFlag = MasterData.Mysteries[MysteryId].magic_flag;
        }
        Setup(player, data);
    }

    public string GetStartEffectName() => CommonEffect(mysteryStartEffectId, Common.Exists() ? Common.startEffectNameList : null, NoSetting,
        "奥義の開始エフェクトIDが一覧の個数を超えています。一覧に存在するIDを指定して下さい。");

    public string GetLoopEffectName() => CommonEffect(mysteryLoopEffectId, Common.Exists() ? Common.loopEffectNameList : null, NoSetting,
        "奥義のループエフェクトIDが一覧の個数を超えています。一覧に存在するIDを指定して下さい。");

    /// <summary>Resets less than other attacks do: a special move is not among the character's running attacks.</summary>
    public override void StandbyEvent()
    {
        (CanMysteryCancel, currAttackIndex) = (false, 0);
        // The flag is cleared on the character's skeleton as well as on this controller's own
        // animator; the skeleton is reached only if there is a character.
        if (HasCharacter) CharaController.SkeletalController.SetAnimatorBool(ActionTrigger.MYSTERY_ATTACK, false);
        SetAnimatorBool(ActionTrigger.MYSTERY_ATTACK, false);
    }

    /// <summary>
    /// The window stays open until MysteryCancelOff or StandbyEvent closes it.
    /// </summary>
    [Callable] public void MysteryCancelOn() => CanMysteryCancel = true;
    [Callable] public void MysteryCancelOff() => CanMysteryCancel = false;

    [Callable]
    public void MysteryAttackEnd()
    {
        if (HasCharacter) CharaController.MysteryAttackEnd();
    }

    [Callable]
    public void PlaySkeletalAnimWithMotionType(string playStatus) =>
        PlayByMotionType(PlayerController, AnimNameWithMotionTypeList, playStatus, force: false);

    [Callable]
    public void PlayForceSkeletalAnimWithMotionType(string playStatus) =>
        PlayByMotionType(PlayerController, AnimNameWithMotionTypeList, playStatus, force: true);
}
