/*
 * Plays a named effect at all places of a grid or on each character, and stops or fades what is
 * still playing. PlayEffectBase chooses between the two ways, and both end in Keep, which records
 * the effect and hooks its stop event. That event takes the effect off the list again, so the stop
 * and fade buttons reach only running ones.
 */
namespace ONYR.UI.Scenes.Tools.BattleBurdenView;

/// <summary>Plays many effects at once.</summary>
public sealed class BattleBurdenEffectView : BattleBurdenGridView
{
    private readonly List<BattleEffectController> createEffectList = [];
    /// <summary>
    /// Starts before the list, so the first step in either direction shows entry 0: both -1 + 1 and
    /// -1 - 1 are clamped to it.
    /// </summary>
    private int effectListIndex = -1;

    [Authored] public List<string> EffectNameList { get; set; } = [];
    [Authored] private TextInput effectNameInput { get; set; } = null!;
    [Authored] private TextInput fadeTimeInput { get; set; } = null!;
    [Authored] private Button fadeOutButton { get; set; } = null!;

    [Callable] public void PrevEffectName() => effectNameInput.Step(EffectNameList, ref effectListIndex, -1);
    [Callable] public void NextEffectName() => effectNameInput.Step(EffectNameList, ref effectListIndex, 1);
    [Callable] public void PlayEffect() => StartRoutine(PlayEffectBase());

    [Callable]
    public void StopEffect()
    {
        // FindAll makes a copy. Stopping an effect can raise EffectStopEvent, which removes it
        // from the list, and that would break a loop over the list itself.
        foreach (var effect in createEffectList.FindAll(effect => effect.Exists())) effect.StopEffect();
    }

    [Callable]
    public void FadeOutEffect()
    {
        if (!fadeTimeInput.TryRead(out float seconds)) return;
        foreach (var effect in createEffectList.FindAll(effect => effect.Exists())) effect.FadeOutAll(seconds);
    }

    public void EffectStopEvent(BattleEffectController effect) => createEffectList.Remove(effect);

    private IEnumerator PlayEffectBase()
    {
        var name = effectNameInput.Value;
        playButton.Enabled = stopButton.Enabled = fadeOutButton.Enabled = false;
        try
        {
            // On the grid all effects start together and the buttons return without waiting for
            // them. On characters each effect is awaited before the next, and the buttons stay off
            // until the last.
            if (!fromCharaToggle.IsChecked) foreach (var place in GridPlaces()) StartRoutine(CreateEffect(name, place));
            else
                foreach (var chara in Characters)
                    yield return EffectGenerator.Instance.GetEffectToCharacterAsync(name, chara, null, Keep, isCheckLightweight: false);
        }
        finally
        {
            if (playButton.Exists()) playButton.Enabled = stopButton.Enabled = fadeOutButton.Enabled = true;
        }
    }

    private IEnumerator CreateEffect(string name, Vector3 place) =>
        EffectGenerator.Instance.GetEffectAsync(name, place, Quaternion.Identity, effect =>
    {
        if (!effect.Exists()) return;
        // With nothing to follow it plays where it was put.
        effect.Setup((SceneObject)null!, BattleObjectAngleType.FrontLeft);
        Keep(effect);
    });

    private void Keep(BattleEffectController effect)
    {
        effect.StopEvent = EffectStopEvent;
        createEffectList.Add(effect);
    }
}
