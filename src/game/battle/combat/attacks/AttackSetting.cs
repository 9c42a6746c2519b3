/*
 * Ties the hit objects of one hit to their shared effect, and manages the ground warnings that go
 * with it. Setup passes the parameters to the senders, makes the warnings and then hides the hit
 * objects, so it has to run before FindDirectionObject's result is used for a hit.
 * InactiveHitObject ends the hit. The targeting settings are looked up separately, by
 * SetupAttackTargetingSetting, and stay null until then.
 */
using static ONYR.UI.Utility.Battle.BattleObjectAngleType;

namespace ONYR.UI.Utility.Battle;

/// <summary>One hit of an attack: its hit objects, what they do, its warning on the ground and the shot it may fire.</summary>
public sealed class AttackSetting : ComponentBase
{
    /// <summary>NoDirection has one hit object, which turns; the others have one for each facing.</summary>
    public enum AttackType { Direction4, NoDirection, Direction8, Direction2, Direction12 }

    /// <summary>The hit object for one facing.</summary>
    public sealed class DirectionObject
    {
        [Authored] public BattleObjectAngleType angleType { get; set; } = BackRight;
        [Authored] public SceneObject? sceneObj { get; set; }
    }

    private OccurObjectOption? occurObjectOption;
    private SceneObject? attackAreaViewRoot;

    [Authored] public AttackType attackType { get; set; }
    [Authored] public List<DirectionObject> directionObjectList { get; set; } = [];
    [Authored] public List<string> HitEffectNameList { get; set; } = [];
    [Authored] public AttackParameter attackParameter { get; set; } = new();
    [Authored] public StateObject stateObject { get; set; } = new();
    [Authored] public AttackAreaViewSetting AttackAreaViewSetting { get; set; } = new();
    [Authored] public int PlayerAttackTargetingSettingPatternTypeIndex { get; set; }
    [Authored] public int EnemyAttackTargetingSettingPatternTypeIndex { get; set; }

    /// <summary>
    /// Type 0 means that the attack has no warning; SetupAttackAreaView then makes none.
    /// </summary>
    public bool EnableAttackAreaViewSetting => AttackAreaViewSetting.TypeId != 0;
    public OccurObjectOption? OccurObjectOption => GetOccurObjectOption();
    public List<AttackAreaView> AttackAreaViewList { get; } = [];
    public PlayerAttackTargetingSetting? PlayerAttackTargetingSetting { get; private set; }
    public EnemyAttackTargetingSetting? EnemyAttackTargetingSetting { get; private set; }

    public void Setup()
    {
        foreach (var direction in directionObjectList)
        {
            // An entry without an object, or whose object has no sender, is skipped and doesn't
            // stop the others from being set up.
            if (!direction.sceneObj.Exists() || direction.sceneObj.GetComponent<BattleHitSender>() is not BattleHitSender sender) continue;
            // An empty list leaves the sender with the effect names it already has.
            if (HitEffectNameList.Count > 0) sender.SetHitEffectNameList(HitEffectNameList);
            (sender.attackParameter, sender.stateObject) = (attackParameter, stateObject);
        }
        SetupAttackAreaView();
        InactiveHitObject();
    }

    /// <summary>
    /// Warnings stop with the hit only if CancelFlag is set; otherwise they are left running, and
    /// StopAttackAreaViews ends them.
    /// </summary>
    public void InactiveHitObject()
    {
        foreach (var direction in directionObjectList)
            direction.sceneObj.SetShown(false);
        if (EnableAttackAreaViewSetting && AttackAreaViewSetting.CancelFlag) StopAttackAreaViews();
    }

    /// <summary>
    /// The component is kept once found. While there is none, each call looks again, so one that is
    /// added later is still noticed.
    /// </summary>
    public OccurObjectOption? GetOccurObjectOption() =>
        occurObjectOption.Exists() ? occurObjectOption : occurObjectOption = GetComponent<OccurObjectOption>();

    /// <summary>The hit object that is used with a facing.</summary>
    public SceneObject? FindDirectionObject(BattleObjectAngleType facing)
    {
        // A turning hit object is listed under None, whatever the facing. New entries start as
        // BackRight, so with NoDirection an entry left at that value isn't found. The other types
        // need an exact match: a facing without an entry gives null, not its nearest neighbour.
        var wanted = attackType == AttackType.NoDirection ? None : facing;
        foreach (var direction in directionObjectList)
            if (direction.angleType == wanted) return direction.sceneObj;
        return null;
    }

    /// <summary>Looks up how far a targeted shot of this character searches.</summary>
    public void SetupAttackTargetingSetting(BattleCharacterController? character)
    {
        var generator = BattleCharacterGenerator.Instance;
        // Fills only the property for the character's side. An index without a setting gives a
        // default one, and a null character changes nothing.
        if (character is BattlePlayerController)
            PlayerAttackTargetingSetting = generator.GetPlayerAttackTargetingSetting(PlayerAttackTargetingSettingPatternTypeIndex) ?? new();
        else if (character is BattleEnemyController)
            EnemyAttackTargetingSetting = generator.GetEnemyAttackTargetingSetting(EnemyAttackTargetingSettingPatternTypeIndex) ?? new();
    }

    /// <summary>Makes one warning, or one for each shot of a volley.</summary>
    public void SetupAttackAreaView()
    {
        if (!EnableAttackAreaViewSetting) return;
        // The old views are destroyed before the list forgets them, so a second setup replaces the
        // warnings and doesn't pile them up.
        DestroySceneObject(AttackAreaViewList);
        AttackAreaViewList.Clear();
        // An option with num 3 gives three views; without an option there is one.
        var count = OccurObjectOption.Exists() ? OccurObjectOption.num : 1;
        for (var i = 0; i < count; i++) CreateAttackAreaView();
    }

    public AttackAreaView? CreateAttackAreaView()
    {
        // The status is needed to create a view. Without it nothing joins the list, and the caller
        // gets null.
        if (GetComponent<AttackAreaStatus>() is not AttackAreaStatus status)
        {
            Debug.LogError("攻撃範囲ステータス（Attack Area Status）が設定されていません。");
            return null;
        }
        // The root is made with the first view and shared by the later ones; it is made again if
        // it no longer exists.
        if (!attackAreaViewRoot.Exists()) attackAreaViewRoot = new SceneObject("Attack Area Root", SceneObject.Parent);
        var view = AttackAreaView.Create(attackAreaViewRoot, AttackAreaViewSetting.TypeId, status);
        AttackAreaViewList.Add(view);
        return view;
    }

    public void StopAttackAreaViews()
    {
        foreach (var view in AttackAreaViewList) view.StopView();
    }
}
