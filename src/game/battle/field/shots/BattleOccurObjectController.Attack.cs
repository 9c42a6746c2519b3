/*
 * Loads an attack onto the hit sender and manages the warning areas on the ground. Begin first
 * calls RestoreOwnAttack, which undoes what an earlier use left on the sender, then
 * SetupAttackAreaView. Only then does Setup pass the character's attack to SetupAttackStatus,
 * whose merge reads the buffers that RestoreOwnAttack has filled. While the object lives, callable
 * events switch the warnings through AttackAreaEnable, which finds them by follow-up index.
 */
namespace ONYR.UI.Utility.Battle;

// The attack that it carries, and the warnings of where it or its follow-ups will hit.
public partial class BattleOccurObjectController
{
    /// <summary>One warning: the object's own, or that of a follow-up.</summary>
    public sealed class AttackAreaViewData
    {
        /// <summary>-1 for the object's own.</summary>
        [Authored] public int otherOccurObjectIndex { get; set; } = -1;
        [Authored] public AttackAreaStatus attackAreaStatus { get; set; } = null!;
        [Authored] public AttackAreaViewSetting attackAreaViewSetting { get; set; } = new();

        public List<AttackAreaView> attackAreaViewList { get; } = [];
        public bool EnableAttackAreaViewSetting => attackAreaViewSetting.TypeId != 0;

        public void StopViews()
        {
            foreach (var view in attackAreaViewList) view.StopView();
        }
    }

    // The template's own values, from before any attacker's.
    private AttackParameter? attackParameterBuffer;
    private StateObject? stateObjectBuffer;

    private OccurAttackStatus? occurAttackStatus;
    private bool isSetupAttackArea;

    [Authored] public List<AttackAreaViewData> AttackAreaViewDataList { get; set; } = [];
    [Authored] public OccurAttackStatusSetting? OccurAttackStatusSetting { get; set; }

    /// <summary>Takes over a character's attack. One that hits nothing itself still hands it on to its follow-ups.</summary>
    public void SetupAttackStatus(OccurAttackStatus? status)
    {
        // An incomplete status changes nothing: the sender keeps the template's values, and
        // follow-ups get the null that RestoreOwnAttack left.
        if (status is not { attackData: not null, attackParameter: not null, stateObject: not null }) return;
        occurAttackStatus = status;
        if (!hitSender.Exists()) return;
        // Merges into a new status, so the character's own isn't reassigned. As the field now
        // holds the merged one, PlayOccurObject hands the merged values on to follow-ups too.
        if (OccurAttackStatusSetting.Exists())
            occurAttackStatus = new()
            {
                attackData = status.attackData,
                attackParameter = OccurAttackStatusSetting.Merge(attackParameterBuffer!, status.attackParameter),
                stateObject = OccurAttackStatusSetting.Merge(stateObjectBuffer!, status.stateObject),
            };
        hitSender.SetupAttackData(status.attackData);
        (hitSender.attackParameter, hitSender.stateObject) = (occurAttackStatus.attackParameter!, occurAttackStatus.stateObject!);
    }

    public void SetupAttackAreaView(bool isForce)
    {
        // Views outlive a single use: Begin asks without force, so a reused object keeps those of
        // its first use and only stops them.
        if (isSetupAttackArea && !isForce) return;
        foreach (var data in AttackAreaViewDataList)
        {
            DestroySceneObject(data.attackAreaViewList);
            data.attackAreaViewList.Clear();
            // A follow-up with a num of 3 gets three views, one for each shot. Index -1 and an
            // empty slot find no option and get one.
            var count = FollowUp(data.otherOccurObjectIndex) is OccurObjectOption option ? option.num : 1;
            for (var i = 0; i < count; i++)
                data.attackAreaViewList.Add(CreateAttackAreaView(data.attackAreaStatus, data.attackAreaViewSetting));
        }
        isSetupAttackArea = true;
    }

    public static AttackAreaView CreateAttackAreaView(AttackAreaStatus attackAreaStatus, AttackAreaViewSetting attackAreaViewSetting) =>
        AttackAreaView.Create(attackAreaStatus.SceneObject, attackAreaViewSetting.TypeId, attackAreaStatus);

    [Callable] public void AttackAreaOn() => AttackAreaEnable(true, -1);
    [Callable] public void AttackAreaOff() => AttackAreaEnable(false, -1);
    [Callable] public void AttackAreaOnToOccurObject(int index) => AttackAreaEnable(true, index);
    [Callable] public void AttackAreaOffToOccurObject(int index) => AttackAreaEnable(false, index);

    public void AttackAreaEnable(bool isEnable, int otherOccurObjectIndex)
    {
        var data = AttackAreaViewDataList.Find(data => data.otherOccurObjectIndex == otherOccurObjectIndex);
        if (data is null) Debug.LogError("該当する攻撃範囲表示設定がありません。 otherOccurObjectIndex: " + otherOccurObjectIndex);
        else if (!data.EnableAttackAreaViewSetting) Debug.LogWarning(AttackAreaViewSetting.NotSetWarning);
        else if (otherOccurObjectIndex >= OtherOccurObjects.Length) Debug.LogError("攻撃範囲表示: 発生オブジェクト一覧の個数以上のインデックスは使用できません。");
        else if (!isEnable) data.StopViews();
        else
        {
            // An object without a direction shows its warning unrotated, in keeping with
            // SetupStatus, which resets its rotation when it starts.
            var rotation = directionType == DirectionType.Direction360 ? Transform.Rotation : Quaternion.Identity;
            AttackAreaView.StartAll(data.attackAreaViewList, data.attackAreaViewSetting, FollowUp(otherOccurObjectIndex),
                Transform.Position, rotation);
        }
    }

    /// <summary>
    /// Null for -1, for an index past the end and for an empty slot, so callers needn't check the
    /// range first.
    /// </summary>
    private OccurObjectOption? FollowUp(int index) => OtherOccurObjects.ElementAtOrDefault(index);

    private void RestoreOwnAttack(BattleHitSender sender)
    {
        // The first use builds the buffer from the sender before any attacker's values reach it;
        // later uses put that same buffer back. Calling this only after SetupAttackStatus would
        // make an attacker's values the template's.
        sender.attackParameter = attackParameterBuffer ??= new(sender.attackParameter);
        sender.stateObject = stateObjectBuffer ??= new(sender.stateObject);
        sender.SetupAttackData(null);
        occurAttackStatus = null;
    }
}
