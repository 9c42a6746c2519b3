/*
 * Holds one instance of a production template for a cut-in and shows or hides it by switching its
 * object on and off. Load makes the instance and the property's setter places it; Play, ResetItem
 * and the texture methods then work on it, and log an error while there is none.
 */
using ONYR.Presentation;

namespace ONYR.Tool.BattleAnimationEditor;

/// <summary>Shows a production template in a cut-in.</summary>
public sealed class BattleAnimationItem : AnimationItemBase
{
    private EffectLinkController? managedEffectLinkController;

    [Authored] public EffectLinkController? DebugEffectLinkController { get; set; }

    /// <summary>Nobody reads it at present: the template itself is linked.</summary>
    [Authored] public string EffectName { get; set; } = "";
    [Authored] public SceneObject? Parent { get; set; }
    [Authored] public bool IsResettable { get; set; } = true;

    public EffectLinkController? ManagedEffectLinkController
    {
        get => managedEffectLinkController;
        // Takes the instance from Load or from outside. The one held before is only let go here,
        // not destroyed; Load does that itself beforehand.
        set
        {
            managedEffectLinkController = value;
            if (value.Exists()) Place(value.SceneObject, Parent.Exists() ? Parent : SceneObject);
        }
    }

    public override IEnumerator Load()
    {
        // Loading again would otherwise leave the earlier instance in the scene beside the new
        // one.
        if (managedEffectLinkController.Exists()) managedEffectLinkController.SceneObject.Destroy();
        if (DebugEffectLinkController.Exists())
            ManagedEffectLinkController = Instantiate(DebugEffectLinkController, Transform.Position, Transform.LocalRotation);
        // Nothing is waited for, but this makes the method an iterator: its body runs when the
        // routine is advanced, not when Load is called.
        yield break;
    }

    public override IEnumerator WaitLoad()
    {
        while (!managedEffectLinkController.Exists()) yield return Wait.EndOfFrame;
    }

    public override void SetUpdateMode(AnimatorClock mode)
    {
        if (!managedEffectLinkController.Exists()) return;
        if (managedEffectLinkController.GetComponent<Animator>() is Animator animator) animator.Clock = mode;
        // The controller is added in either mode and enabled only in the unscaled one.
        RunUnscaled<IgnoreTimeScaleParticleController>(managedEffectLinkController, mode, static particles => particles.Search());
    }

    public override void Play(string command)
    {
        if (IsLoaded(managedEffectLinkController)) managedEffectLinkController.IsActive = true;
    }

    public override void ResetItem()
    {
        // The flag is asked first, so an item that is to stay visible logs no error when nothing
        // is loaded.
        if (IsResettable && IsLoaded(managedEffectLinkController)) managedEffectLinkController.IsActive = false;
    }

    public override void OnDirectorAnimationEnd()
    {
        base.OnDirectorAnimationEnd();
        ResetItem();
    }

    public void ReplaceTexture(int index, Texture texture)
    {
        if (IsLoaded(managedEffectLinkController)) managedEffectLinkController.ReplaceTexture(index, texture);
    }

    public void ReplaceUITexture(int index, Texture texture)
    {
        if (IsLoaded(managedEffectLinkController)) managedEffectLinkController.ReplaceUITexture(index, texture);
    }
}
