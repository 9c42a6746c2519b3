/*
 * Plays the object's effects and figures on request and ends the effects when it dies.
 * GenerateEffect takes an effect that is already loaded or starts LoadEffect to wait for it; both
 * ways lead to Keep, which lists it. Vanish calls EndEffects to empty that list. Death reads
 * effectsOnTheirWay and, while loads are pending, leaves the end to a routine that waits for them.
 */
namespace ONYR.UI.Utility.Battle;

// What it shows: effects while it lives and when it vanishes, and figures.
public partial class BattleOccurObjectController
{
    private readonly List<BattleEffectController> effectList = [];
    private Action<BattleEffectController>? forgetEffect;
    /// <summary>
    /// Loads begun by LoadEffect and not yet ended. Above zero, Death can't vanish at once, or an
    /// effect arriving late would miss EndEffects.
    /// </summary>
    private int effectsOnTheirWay;

    [Authored] public float fadeOutTime { get; set; } = 1;

    /// <summary>What its effects stay with; none for the object itself.</summary>
    [Authored] public SceneObject? effectTargetRoot { get; set; }
    [Authored] public string[] EffectNames { get; set; } = [];
    [Authored] public string[] VanishEffectNames { get; set; } = [];
    [Authored] public VanishPositionType vanishPositionType { get; set; }
    [Authored] public SkeletonFigure[] skeletalDatas { get; set; } = [];
    [Authored] public string[] skeletalAnimNames { get; set; } = [];

    [Callable]
    public void PlayEffect(int index)
    {
        if (index >= 0 && index < EffectNames.Length) GenerateEffect(EffectNames[index]);
        else Debug.LogError("エフェクト名一覧の個数以上のインデックスは使用できません。");
    }

    [Callable]
    public void PlayEffectAll()
    {
        for (var i = 0; i < EffectNames.Length; i++) PlayEffect(i);
    }

    /// <summary>These outlive the object.</summary>
    [Callable]
    public void PlayVanishEffect()
    {
        // The generator runs these routines and Keep never lists their effects, so neither hiding
        // the object nor EndEffects cuts them short.
        var generator = EffectGenerator.Instance;
        if (!generator.Exists()) return;
        var target = vanishPositionType == VanishPositionType.EFFECT_TARGET_ROOT ? effectTargetRoot : null;
        foreach (var name in VanishEffectNames)
            generator.StartRoutine(
                generator.GetEffectToOccurObjectAsync(name, SceneObject, target, static effect => effect.LeaveTargetObject()));
    }

    /// <summary>The index of a figure and that of a movement, with a comma between them.</summary>
    [Callable]
    public void PlaySkeletalAnimation(string playStatus)
    {
        const string complaint = "Skeletalアニメ再生のステータス指定が正しくありません。 ⇒ 【再生するSkeletalデータ一覧のインデックス】,【再生するSkeletalアニメ一覧のインデックス】";
        // "1,0" plays the first animation name on the second figure.
        if (!EventText.TryReadPair(playStatus, out var data, out var animation, complaint)) return;
        if (!(data >= 0 && data < skeletalDatas.Length)) Debug.LogError("Skeletalデータ一覧の個数以上のインデックスは使用できません。");
        else if (!(animation >= 0 && animation < skeletalAnimNames.Length)) Debug.LogError("Skeletalアニメ一覧の個数以上のインデックスは使用できません。");
        else
        {
            var figure = skeletalDatas[(int)data];
            figure.SceneObject.SetActive(true);
            figure.Initialise();
            figure.Play(skeletalAnimNames[(int)animation]);
        }
    }

    private void GenerateEffect(string effectName)
    {
        if (!EffectGenerator.Validation()) return;
        if (CharaController.Exists() && CharaController.CheckChangeEffectLightweight())
            effectName = CharaController.GetSimpleEffectName(effectName);
        // A meteor's effects start at its falling part, because the object itself stays where it
        // will land.
        var source = objectType == ObjectType.Meteor && fallRootObj.Exists() ? fallRootObj : SceneObject;
        if (EffectGenerator.Instance.TakeLoaded(effectName, source.Transform.Position,
            Quaternion.Identity) is BattleEffectController effect)
        {
            effect.Setup(effectTargetRoot.Exists() ? effectTargetRoot : source);
            Keep(effect);
        }
        else StartRoutine(LoadEffect(effectName, source));
    }

    private IEnumerator LoadEffect(string effectName, SceneObject source)
    {
        // Counted down in a finally block, so that a routine disposed halfway doesn't leave the
        // count raised and the dying object waiting.
        effectsOnTheirWay++;
        try { yield return EffectGenerator.Instance.GetEffectToOccurObjectAsync(effectName, source, effectTargetRoot, Keep); }
        finally { effectsOnTheirWay--; }
    }

    private void Keep(BattleEffectController effect)
    {
        effectList.Add(effect);
        // One that ends by itself may soon be somebody else's.
        effect.StopEvent += forgetEffect ??= ended => effectList.Remove(ended);
    }

    private void EndEffects()
    {
        // Each effect leaves the list before it is stopped, since stopping may raise StopEvent,
        // whose handler removes from the same list. A foreach would throw on that change; here the
        // handler just finds nothing to remove.
        while (effectList is [.., var effect])
        {
            effectList.RemoveAt(effectList.Count - 1);
            // An effect may have been destroyed while listed; it is dropped without a call.
            if (!effect.Exists()) continue;
            effect.LeaveTargetObject();
            if (deathType == DeathType.FADE_OUT) effect.FadeOutAll(fadeOutTime);
            else effect.StopEffect();
        }
    }
}
