using ONYR.Presentation;

namespace ONYR.UI.Scenes.Myroom.GachaProduction.Logic;

/// <summary>The sounds of a reward, with a jingle for each rarity.</summary>
public sealed class GachaProductionSoundPlayer : AnimatorSoundController
{
    public int Rarity { get; set; }

    [Callable]
    public void PlayProductionJingle() =>
        OnyrSound.Instance.PlayJingle(
            SoundResourceSetting.JINGLE.OutGame.JingleGachaProductionGetItemName(Rarity), isRestartSameJingle: true);
}
