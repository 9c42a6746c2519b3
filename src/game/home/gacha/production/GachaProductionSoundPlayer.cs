using ONYR.Presentation;

namespace ONYR.UI.Scenes.Myroom.GachaProduction.Logic;

/// <summary>The sounds of a reward, with a jingle for each rarity.</summary>
public sealed class GachaProductionSoundPlayer : AnimatorSoundController
{
    public int Rarity { get; set; }

    /// <summary>A new jingle waits until the last one has faded, so that one fades while the doors are still closed.</summary>
    [Callable] public void EndLastJingle() => OnyrSound.Instance.StopJingle(fadeOutTime: 0.4f);

    [Callable]
    public void PlayProductionJingle() =>
        OnyrSound.Instance.PlayJingle(
            SoundResourceSetting.JINGLE.OutGame.JingleGachaProductionGetItemName(Rarity), isRestartSameJingle: true);
}
