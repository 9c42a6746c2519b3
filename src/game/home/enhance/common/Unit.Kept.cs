/*
 * Empties the bar and stops it without calling CompleteUpdate or rewriting the label.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public partial class ExperienceGaugeCtrl
{
    public void Release() => (gaugeMaxExperience, NowExperience, ExperienceGauge.Value, isMoving) = (0, 0, 0, false);
}
