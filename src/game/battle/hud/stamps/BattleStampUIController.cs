/*
 * Holds the slots that BattleStampUIManager fills, and sends the stamp whose place in
 * BattleStampDataManager's list matches the tapped slot.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>The palette of stamps, with a picture and a name in each slot.</summary>
public sealed class BattleStampUIController : ComponentBase
{
    [Authored] public TextureWidget[] StampTextureList { get; set; } = [];
    [Authored] public Label[] StampLabelList { get; set; } = [];
    [Authored] private SceneObject StampWindowObject { get; set; } = null!;

    public void OnTapStampObject(int index)
    {
        if (!BattleStampDataManager.Validation()) return;
        var stampId = BattleStampDataManager.Instance.GetTargetStampId(index);
        // An index beyond the chosen stamps gives -1, so the tap logs a warning and sends nothing.
        if (stampId < 0) Debug.LogWarning("スタンプIDの取得に失敗しました。");
        else StampManager.SendOwn(stampId);
    }

    public void ChangeDisplayStampWindow(bool isDisplay) => StampWindowObject.SetActive(isDisplay);
}
