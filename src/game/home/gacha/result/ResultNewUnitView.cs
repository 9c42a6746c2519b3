/*
 * Fills the full-size display with the unit behind unit_id, while Take adds the marks. Setup
 * returns an empty task, so its caller waits for nothing.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>A drawn unit at full size.</summary>
public sealed class ResultNewUnitView : ResultViewBase
{
    [Authored] private UnitStatusDisplay StatusDisplay { get; set; } = null!;

    public override Task Setup(
        ExecuteGachaResponseData.ReceiveData receiveData, SceneObject? newIconResource, SceneObject? rarityEffectResource)
    {
        Take(receiveData, newIconResource, rarityEffectResource);
        StatusDisplay.Setup(GachaParts.UnitOf(receiveData.unit_id));
        return Task.Empty();
    }

    [Callable] public void OnClickDetail() => OpenDetail();

    public override void Release()
    {
        StatusDisplay.Release();
        // Destroys the copies that Take made, which would otherwise remain beside those of the
        // next unit.
        ReleaseEffect();
    }
}
