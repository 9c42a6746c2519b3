/*
 * Stops the rescue gauge's fade at its set alpha, and converts positions through HudView.
 */
namespace ONYR.UI.Utility.Battle;

public partial class ObjectInfoBoardController
{
    public void ShowRescueGaugeAlpha() => ChangeDisplayRescueGauge(true);
}

public partial class ObjectInfoBoardManager
{
    public Vector3 ConvertPositionMainToUI(Vector3 position) => HudView.Instance.ToHud(position);
}
