/*
 * Lets the attack's clip switch states on its character, such as colliders, counter flags,
 * invincibility, endurance and colour, and set off camera quakes, enemy speech, target icons, form
 * changes and stage events. Most events go through OnCharacter, which does nothing without a
 * character, or OnEnemy, which also skips characters that are not enemies. The values live on the
 * character or the stage, not here. Release clears only this controller's own state before it
 * calls StandbyAttack, so a clip that switches something on should also call the matching event
 * that ends it.
 */
namespace ONYR.UI.Utility.Battle;

// The events that switch something on the character, on its body or on the stage.
public partial class BattleAttackController
{
    [Callable]
    public void SkeletalAnimationLoopOn() => OnCharacter(static character => character.SkeletalController.SkeletalAnimationLoopOn());

    [Callable]
    public void SkeletalAnimationLoopOff() => OnCharacter(static character => character.SkeletalController.SkeletalAnimationLoopOff());

    /// <summary>
    /// The value goes through the generic OnCharacter as an argument because a static lambda cannot
    /// capture timeScale.
    /// </summary>
    [Callable]
    public void ChangeSkeletalAnimationTimeScale(float timeScale) =>
        OnCharacter(timeScale, static (character, to) => character.SkeletalController.ChangeSkeletalAnimationTimeScale(to));

    /// <summary>Walls and others block the character, or nothing does.</summary>
    [Callable] public void FieldColliderOn() => SwitchFieldCollider(true);
    [Callable] public void FieldColliderOff() => SwitchFieldCollider(false);

    /// <summary>The character slides along the bodies of those who may stand in its way, or runs through them.</summary>
    [Callable] public void MovableObjectOn() => SwitchMovableObject(true);
    [Callable] public void MovableObjectOff() => SwitchMovableObject(false);

    /// <summary>
    /// Works through the character's layer methods, not through SwitchFieldCollider, so it is a
    /// separate switch from FieldColliderOn and FieldColliderOff.
    /// </summary>
    [Callable] public void BodyColliderOn() => OnCharacter(static character => character.ResetFieldColliderLayer());

    /// <summary>Lets the character pass through others, but not through walls.</summary>
    [Callable] public void BodyColliderOff() => OnCharacter(static character => character.SetFieldColliderLayerToStaticBody());

    /// <summary>
    /// Each switch checks for its own object, so a character that lacks one of the two still gets
    /// the other. The layer that BodyColliderOff sets is not touched.
    /// </summary>
    [Callable]
    public void AllTouchColliderOn()
    {
        FieldColliderOn();
        MovableObjectOn();
    }

    [Callable]
    public void AllTouchColliderOff()
    {
        FieldColliderOff();
        MovableObjectOff();
    }

    /// <summary>
    /// The two counter flags are independent: SetPerfectCounterAttack does not set IsCounter, and
    /// each flag has its own release event.
    /// </summary>
    [Callable] public void SetCounterAttack() => OnCharacter(static character => character.IsCounter = true);
    [Callable] public void ReleaseCounterAttack() => OnCharacter(static character => character.IsCounter = false);
    [Callable] public void SetPerfectCounterAttack() => OnCharacter(static character => character.IsPerfectCounter = true);
    [Callable] public void ReleasePerfectCounterAttack() => OnCharacter(static character => character.IsPerfectCounter = false);
    /// <summary>
    /// CurrInvincible holds a single kind, so the later call wins: PermitHit followed by EscapeHit
    /// leaves EscapeHit, and one ResetInvincible ends either.
    /// </summary>
    [Callable] public void SetInvinciblePermitHit() => OnCharacter(static character => character.CurrInvincible = InvincibleKind.PermitHit);
    [Callable] public void SetInvincibleEscapeHit() => OnCharacter(static character => character.CurrInvincible = InvincibleKind.EscapeHit);
    [Callable] public void ResetInvincible() => OnCharacter(static character => character.CurrInvincible = InvincibleKind.None);

    /// <summary>Hits of up to this stagger don't make the character flinch.</summary>
    [Callable]
    public void ChangeEndure(int value) => OnCharacter(value, static (character, to) => character.Parameter.BlowInvalidValue = to);

    /// <summary>
    /// The value to return to is left to the character's Parameter; do not replace this with
    /// ChangeEndure(0).
    /// </summary>
    [Callable] public void ResetEndure() => OnCharacter(static character => character.Parameter.ResetBlowInvalidValue());
    [Callable] public void SetUnguard() => OnEnemy(static enemy => enemy.SetUnguard());
    [Callable] public void ResetUnguard() => OnEnemy(static enemy => enemy.ResetUnguard());

    [Callable]
    public void SetEnemyAttackColor() =>
        OnCharacter(static character => character.SetBodyColor(SkeletalCharacterGenerator.Instance.EnemyAttackColor));

    /// <summary>
    /// Reads red, green, blue and alpha in that order, so "1,0,0,1" is opaque red. A text that
    /// cannot be read is logged and the colour stays as it was.
    /// </summary>
    [Callable]
    public void SetBodyColor(string status)
    {
        // Tested here instead of through OnCharacter, because a Span can neither be captured by a
        // lambda nor serve as its type argument T.
        if (!HasCharacter) return;
        Span<float> parts = stackalloc float[4];
        if (EventText.TryRead(status, parts)) CharaController.SetBodyColor(new Colour(parts[0], parts[1], parts[2], parts[3]));
        else Debug.LogError("カラー変更用のステータスが正しくありません。 ※書式:【R】,【G】,【B】,【A】 ⇒ 例（白）: 1,1,1,1 ");
    }

    [Callable] public void ResetBodyColor() => OnCharacter(static character => character.ResetBodyColor());
    [Callable] public void CharacterActiveOn() => OnCharacter(static character => character.SkeletalController.ChangeCharacterActive(true));

    [Callable]
    public void CharacterActiveOff() => OnCharacter(static character => character.SkeletalController.ChangeCharacterActive(false));

    /// <summary>
    /// Needs no character, only a camera controller.
    /// </summary>
    [Callable]
    public void SetCameraQuake(int patternId)
    {
        if (BattleMainCameraController.Validation()) BattleMainCameraController.Instance.SetCustomQuake(patternId);
    }

    /// <summary>
    /// Players have no such speech: the line is looked up with the enemy's status id as well, so
    /// the type test must succeed first.
    /// </summary>
    [Callable]
    public void DisplayCharacterSpeech(int uniqueId)
    {
        if (EnemyInformationUIManager.Validation() && CharaController is BattleEnemyController enemy)
            EnemyInformationUIManager.Instance.ShowSkillSerifInsert(uniqueId, enemy.EnemyParameter.EnemyStatusId);
    }

    /// <summary>Players see again that the enemy is after them.</summary>
    [Callable]
    public void EnemyTargetIconOn()
    {
        if (StageManager.Validation()) OnEnemy(static enemy => StageManager.Instance.ExecuteRemoveDisplayEnemyTargetIcon(enemy));
    }

    /// <summary>
    /// Hiding calls the Add method and showing calls the Remove one. Swapping them to match the
    /// event names would invert both events.
    /// </summary>
    [Callable]
    public void EnemyTargetIconOff()
    {
        if (StageManager.Validation()) OnEnemy(static enemy => StageManager.Instance.ExecuteAddDisplayEnemyTargetIcon(enemy));
    }

    /// <summary>An enemy id, alone or with the index and start time of the new form's first movement.</summary>
    public static bool GetTransformationSettings(string text, out int enemyId, out string? playStatus)
    {
        // "12,3,0.5" gives enemy 12 and the play status "3,0.5", while "12" gives enemy 12 and
        // null. Any count of fields other than three also gives null. The result tells only
        // whether the first field is a number, so "x,3,0.5" returns false although playStatus is
        // filled.
        var fields = text.Split(',');
        playStatus = fields.Length == 3 ? $"{fields[1]},{fields[2]}" : null;
        return int.TryParse(fields[0], out enemyId);
    }

    [Callable]
    public void EnemyTransformation(string status)
    {
        if (CharaController is BattleEnemyController enemy && GetTransformationSettings(status, out var enemyId, out var playStatus))
            enemy.ChangeForm(enemyId, playStatus);
    }

    /// <summary>
    /// Goes back to the form the enemy was changed from, and does nothing for one that has no such
    /// form. The id comes from that form, so the whole text is the play status, without an id in
    /// front as in EnemyTransformation.
    /// </summary>
    [Callable]
    public void CancellationEnemyTransformation(string playStatus)
    {
        if (CharaController is BattleEnemyController { FromTransformationEnemyController: { } origin } enemy)
            enemy.ChangeForm(origin.EnemyParameter.EnemyId, playStatus);
    }

    /// <summary>Sets off the stage events that the enemy's mind has chosen for this attack.</summary>
    [Callable] public void DirectCallEventCustom() => DirectCallEvent(CallEventSetting.eventIdArray);

    /// <summary>
    /// A null array counts as empty and an id of 0 as an unused slot: [0, 7] sets off only event 7.
    /// Without a stage or an event manager nothing happens. It needs no character, so it can be
    /// called without a controller.
    /// </summary>
    public static void DirectCallEvent(int[]? eventIds)
    {
        var stage = StageManager.Instance;
        foreach (var id in eventIds ?? [])
            if (id != 0 && stage.Exists()) stage.eventManager?.ProcessEventDirectCall(id, stage.currentBattleFieldIndex, null);
    }

    /// <summary>
    /// Switches the whole collider object on or off. A character without one is left alone.
    /// </summary>
    private void SwitchFieldCollider(bool on)
    {
        if (HasCharacter && CharaController.FieldColliderObject.Exists()) CharaController.FieldColliderObject.SetActive(on);
    }

    /// <summary>
    /// Sets the controller's own IsEnable flag and leaves its object's active state alone.
    /// </summary>
    private void SwitchMovableObject(bool on)
    {
        if (HasCharacter && CharaController.MovableObjectController.Exists()) CharaController.MovableObjectController.IsEnable = on;
    }

    /// <summary>
    /// HasCharacter also tells the compiler that CharaController is not null, so act never has to
    /// test for it.
    /// </summary>
    private void OnCharacter(Action<BattleCharacterController> act)
    {
        if (HasCharacter) act(CharaController);
    }

    private void OnCharacter<T>(T argument, Action<BattleCharacterController, T> act)
    {
        if (HasCharacter) act(CharaController, argument);
    }

    /// <summary>
    /// The type test fails for null as well as for players, so enemy events may stand in a clip
    /// that players use too.
    /// </summary>
    private void OnEnemy(Action<BattleEnemyController> act)
    {
        if (CharaController is BattleEnemyController enemy) act(enemy);
    }
}
