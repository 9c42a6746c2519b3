namespace ONYR.Presentation;

/// <summary>
/// Takes the animation events of a battle's characters and objects: it drives the animator's parameters and plays sounds and voices.
/// </summary>
public class AnimatorEventController : ComponentBase
{
    public enum AnimationType { NONE, STANDARD_ATTACK, SKILL, MYSTERY, ENEMY_ATTACK }

    protected BattleCharacterController? characterController;

    [Authored] public Animator? Animator { get; set; }

    /// <summary>The cues that events name by their index.</summary>
    [Authored] public List<string> SoundNameList { get; set; } = [];
    [Authored] public AnimationType animationType { get; set; }

    public void SetupCharacterController(BattleCharacterController characterController) => this.characterController = characterController;

    /// <summary>Whether a character of a raid stands on the battle field that the player sees.</summary>
    public static bool IsOnShownField(BattleCharacterController? character) => character switch
    {
        BattlePlayerController player =>
            StageSynchroManager.Instance.GetPlayerBattleField(player.TypeUniqueId) == StageManager.Instance.currentBattleFieldIndex,
        BattleEnemyController enemy => enemy.enemyData?.battleFieldIndex == StageManager.Instance.currentBattleFieldIndex,
        _ => false,
    };

    /// <summary>Unlike the others also while the animator is hidden.</summary>
    public void SetAnimatorBool(string paramName, bool isValid)
    {
        if (Animator.Exists()) Animator.SetBool(paramName, isValid);
    }

    [Callable]
    public void SetAnimatorTrigger(string triggerName) => WhileShown(triggerName, static (animator, name) => animator.SetTrigger(name));
    [Callable]
    public void ResetAnimationTrigger(string triggerName) =>
        WhileShown(triggerName, static (animator, name) => animator.ResetTrigger(name));
    [Callable]
    public void SetAnimatorBoolOn(string boolName) => WhileShown(boolName, static (animator, name) => animator.SetBool(name, true));
    [Callable]
    public void SetAnimatorBoolOff(string boolName) => WhileShown(boolName, static (animator, name) => animator.SetBool(name, false));
    [Callable]
    public void CountUpAnimatorParameter(string parameterName) =>
        WhileShown(parameterName, static (animator, name) => animator.SetInt(name, animator.GetInt(name) + 1));
    [Callable]
    public void CountDownAnimatorParameter(string parameterName) =>
        WhileShown(parameterName, static (animator, name) => animator.SetInt(name, animator.GetInt(name) - 1));
    [Callable]
    public void CountResetAnimatorParameter(string parameterName) =>
        WhileShown(parameterName, static (animator, name) => animator.SetInt(name, 0));

    // Light and middling blows share a shout.
    [Callable] public void AttackVoiceEventLow() => PlayBattleVoice(VoiceCategory.SecondCategory.ATTACK_LOW);
    [Callable] public void AttackVoiceEvenMiddle() => PlayBattleVoice(VoiceCategory.SecondCategory.ATTACK_LOW);
    [Callable] public void AttackVoiceEventHigh() => PlayBattleVoice(VoiceCategory.SecondCategory.ATTACK_HIGH);

    /// <summary>Marks the last frame of a clip.</summary>
    [Callable] public void EndFrame() { }

    [Callable]
    public void PlayBattleVoice(string voiceSecondCategoryId)
    {
        if (characterController is not BattlePlayerController player || IsOthersStandardAttack(player)) return;
        var unitId = player.PlayerParameter.UnitID;
        if (player.isUser) BattleUserCharacterVoice.Play(unitId, voiceSecondCategoryId);
        else OnyrSound.Instance.PlayBattleVoice(SoundResourceSetting.VOICE.GetBattleVoiceDataName(unitId, voiceSecondCategoryId));
    }

    [Callable]
    public void PlaySound(int index)
    {
        if (NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE) && !IsHeard()) return;
        if (index >= 0 && index < SoundNameList.Count) FightSounds.Play(SoundNameList[index]);
    }

    private void WhileShown(string parameter, Action<Animator, string> act)
    {
        if (Animator.Exists() && Animator.SceneObject.ActiveInHierarchy) act(Animator, parameter);
    }

    /// <summary>In a raid the player hears what happens on the battle field before his eyes.</summary>
    protected virtual bool IsHeard() =>
        !(characterController is BattlePlayerController player && IsOthersStandardAttack(player)) && IsOnShownField(characterController);

    private bool IsOthersStandardAttack(BattlePlayerController player) => animationType == AnimationType.STANDARD_ATTACK && !player.isUser;
}
