/*
 * Shows the palette window, waits for BattleStampDataManager to choose and load the stamps, then
 * writes them into the slots by index.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Fills the palette with the stamps once their pictures are there.</summary>
public sealed class BattleStampUIManager : SingletonComponentBase<BattleStampUIManager>
{
    [Authored] private BattleStampUIController? Controller { get; set; }

    public void Setup()
    {
        if (!Controller.Exists()) Debug.LogWarning("BattleStampUIControllerの参照取得に失敗しました。");
        else if (BattleStampDataManager.Validation()) StartRoutine(Fill(Controller, BattleStampDataManager.Instance));
    }

    private static IEnumerator Fill(BattleStampUIController palette, BattleStampDataManager data)
    {
        palette.ChangeDisplayStampWindow(true);
        yield return data.Load();
        // Read only after the wait, because Load replaces the stamp list that both are built from.
        var (pictures, names) = (data.StampTextureNameList, data.StampNameList);
        for (var i = 0; i < palette.StampTextureList.Length; i++)
        {
            // With 9 slots and 7 stamps, slots 7 and 8 are hidden. Each filled slot needs a label
            // at the same index.
            palette.StampTextureList[i].SetShown(i < pictures.Count);
            if (i >= pictures.Count) continue;
            palette.StampTextureList[i].Texture = data.StampTextureDict[pictures[i]];
            palette.StampLabelList[i].Text = names[i];
        }
    }
}
