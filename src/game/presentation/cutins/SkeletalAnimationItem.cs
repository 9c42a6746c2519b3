/*
 * Loads a player or enemy character by its id, keeps it hidden below this item, and plays
 * animations from a list on the clip's command. Load ends in a callback that sets the property,
 * whose setter places and hides the character. Playing switches off the character's own animator,
 * and the end of the cut-in switches it on again, so the two steps belong together.
 */
namespace ONYR.Tool.BattleAnimationEditor;

/// <summary>Shows a character in a cut-in, which alone decides what it plays until it ends.</summary>
public sealed class SkeletalAnimationItem : AnimationItemBase
{
    public enum CharacterType { ENEMY, PLAYER }

    private SkeletalCharacterController? skeletalCharacterController;

    [Authored] public bool IsResettable { get; set; } = true;
    [Authored] public int skeletalCharacterId { get; set; }
    [Authored] public string[] animationNameArray { get; set; } = [];
    [Authored] public CharacterType characterType { get; set; }

    public SkeletalCharacterController? SkeletalCharacterController
    {
        get => skeletalCharacterController;
        // Hidden at once, so a freshly loaded character isn't seen before PlayAnimation switches
        // it on.
        set
        {
            skeletalCharacterController = value;
            if (!value.Exists()) return;
            Place(value.SceneObject, SceneObject);
            value.IsActive = false;
        }
    }

    public override IEnumerator Load()
    {
        // Removes the character of an earlier load, which the callback below would merely replace
        // in the field.
        if (skeletalCharacterController.Exists()) skeletalCharacterController.SceneObject.Destroy();
        var name = skeletalCharacterId.ToString();
        var generator = SkeletalCharacterGenerator.Instance;
        // Both generators hand over the character through the callback, so the field stays without
        // a new one until then. An undefined type yields null and loads nothing.
        yield return characterType switch
        {
            CharacterType.PLAYER => generator.CreatePlayerCharaAsync(skeletalCharacterId, SceneObject, name, null, made =>
                SkeletalCharacterController = made, BattleCharacterGenerator.NoCreateId),
            CharacterType.ENEMY =>
                generator.CreateEnemyCharaAsync(skeletalCharacterId, SceneObject, name, made => SkeletalCharacterController = made,
                    BattleCharacterGenerator.NoCreateId),
            _ => null,
        };
    }

    public override IEnumerator WaitLoad()
    {
        yield return null;
    }

    public override void SetUpdateMode(AnimatorClock mode)
    {
        if (skeletalCharacterController.Exists())
            RunUnscaled<IgnoreTimeScaleSkeletalController>(skeletalCharacterController, mode, static skeletons => skeletons.Search());
    }

    /// <param name="command">The place of an animation's name in the list.</param>
    public override void Play(string command)
    {
        // With three names, "1" plays the second one; "3", "-1" or an empty command does nothing.
        if (int.TryParse(command, out var index) && index >= 0 && index < animationNameArray.Length)
            PlayAnimation(animationNameArray[index]);
    }

    public void PlayAnimation(string animationName)
    {
        if (!IsLoaded(skeletalCharacterController)) return;
        // Done before the character is switched on, so that its animator doesn't compete with the
        // animation chosen below.
        if (skeletalCharacterController.Animator.Exists()) skeletalCharacterController.Animator.Enabled = false;
        skeletalCharacterController.IsActive = true;
        skeletalCharacterController.SkeletonAnimation.Play(animationName);
    }

    public override void ResetItem()
    {
        // Leaves the animator off; only the end of the cut-in gives control back.
        if (IsResettable && IsLoaded(skeletalCharacterController)) skeletalCharacterController.IsActive = false;
    }

    public override void OnDirectorAnimationEnd()
    {
        // The character isn't hidden here, unlike a BattleAnimationItem at the same moment; that
        // takes Stop or ResetItem.
        base.OnDirectorAnimationEnd();
        if (skeletalCharacterController.Exists() && skeletalCharacterController.Animator.Exists())
            skeletalCharacterController.Animator.Enabled = true;
    }
}
