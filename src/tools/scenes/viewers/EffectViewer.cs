/*
 * Plays the effects listed in Names, one at a time. NextEffect chooses an index and calls
 * PlayEffect, which stops the active effect and starts a routine to get the new one. Show receives
 * the result and keeps it, so that the next call can stop it.
 */
namespace ONYR.Tools;

/// <summary>Plays the effects of fights where a character stands, one after the other.</summary>
public sealed class EffectViewer : ComponentBase
{
    private BattleEffectController? effect;
    private int which = -1;

    [Authored] public string[] Names { get; set; } = [];

    /// <summary>Where feet stand, and the middle of a body.</summary>
    [Authored] public SceneObject Foot { get; set; } = null!;
    [Authored] public SceneObject Body { get; set; } = null!;
    [Authored] public Label NameLabel { get; set; } = null!;

    [Callable]
    private void NextEffect(int step)
    {
        // From the unset -1, a step of -1 gives the last name. With five names, 4 + 1 wraps to 0,
        // and 0 - 1 + 5 gives 4.
        which = which < 0 && step < 0 ? Names.Length - 1 : (which + step + Names.Length) % Names.Length;
        PlayEffect();
    }

    [Callable]
    private void PlayEffect()
    {
        if (which < 0) return;
        if (effect.Exists() && effect.IsActive) effect.StopEffect();
        NameLabel.Text = "";
        StartRoutine(EffectGenerator.Instance.GetEffectAsync(Names[which], Foot.Transform.Position, Quaternion.Identity, Show));
    }

    private void Show(BattleEffectController? made)
    {
        if (!made.Exists()) return;
        effect = made;
        made.SceneObject.SetLayer(Foot.Layer, isRecursion: true);
        made.Setup(made.centerPositionType == BattleEffectController.CenterPositionType.CharaFoot ? Foot : Body);
        NameLabel.Text = Names[which];
    }
}
