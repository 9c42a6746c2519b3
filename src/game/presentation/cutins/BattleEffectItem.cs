namespace ONYR.Tool.BattleAnimationEditor;

/// <summary>Shows an effect of fights in a cut-in. At present only a gallery shows it.</summary>
public sealed class BattleEffectItem : AnimationItemBase
{
    private BattleEffectController? managedEffect;
    private bool hasFailed;

    [Authored] public string EffectName { get; set; } = "";
    [Authored] public bool IsResettable { get; set; } = true;

    public BattleEffectController? ManagedEffect
    {
        get => managedEffect;
        set
        {
            managedEffect = value;
            if (!value.Exists()) return;
            Place(value.SceneObject, SceneObject);
            value.IsActive = false;
        }
    }

    public override IEnumerator Load()
    {
        hasFailed = false;
        yield return EffectGenerator.Instance.GetEffectAsync(EffectName, Transform.Position, Transform.LocalRotation, effect =>
        {
            hasFailed = !effect.Exists();
            if (effect.Exists())
            {
                effect.Init();
                ManagedEffect = effect;
            }
            else Debug.LogError("リソースのロードに失敗しました：" + EffectName);
        });
    }

    /// <summary>Ends too when there is no such effect: the cut-in goes on without it.</summary>
    public override IEnumerator WaitLoad()
    {
        while (!managedEffect.Exists() && !hasFailed) yield return Wait.EndOfFrame;
    }

    public override void SetUpdateMode(AnimatorClock mode)
    {
        if (!managedEffect.Exists()) return;
        if (managedEffect.GetComponent<Animator>() is Animator animator) animator.Clock = mode;
        RunUnscaled<IgnoreTimeScaleParticleController>(managedEffect, mode, static particles => particles.Search());
    }

    /// <summary>From its beginning. An effect that was switched off only plays when it is set up again.</summary>
    public override void Play(string command)
    {
        if (!IsLoaded(managedEffect)) return;
        managedEffect.IsActive = false;
        managedEffect.Setup();
        managedEffect.IsActive = true;
    }

    public override void ResetItem()
    {
        if (IsResettable && IsLoaded(managedEffect)) managedEffect.IsActive = false;
    }

    public override void OnDirectorAnimationEnd()
    {
        base.OnDirectorAnimationEnd();
        ResetItem();
    }
}
