/*
 * Dresses one dialog button from a Parameter record: null switches its scene object off and leaves
 * the former sprites and sound in place, anything else switches it on and replaces all three.
 */
namespace ONYR.UI.Common.Base;

/// <summary>One of the common dialog's buttons.</summary>
public sealed class CommonWindowButton
{
    [Authored] public Button Button { get; set; } = null!;
    [Authored] public Sprite TextSprite { get; set; } = null!;
    [Authored] public UIPlaySoundCue Sound { get; set; } = null!;

    /// <summary>Hidden without a look.</summary>
    public void Setup(CommonWindowButtonSetting.Parameter? look)
    {
        Button.SceneObject.SetActive(look is not null);
        if (look is null) return;
        Button.NormalSprite = look.backgroundSpriteName;
        TextSprite.SetSpriteName(look.textSpriteName);
        Sound.SeKind = look.playSe;
    }
}
