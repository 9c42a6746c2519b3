namespace ONYR.UI.Utility.Battle;

/// <summary>Picks the stamps that can be sent in a battle, and loads their pictures.</summary>
public sealed class BattleStampDataManager : SingletonComponentBase<BattleStampDataManager>
{
    private List<MasterStampData> stamps = [];

    [Authored] private int LoadStampCount { get; set; } = 9;

    public TextureCache StampTextureDict { get; } = new();
    public List<string> StampNameList => stamps.ConvertAll(stamp => stamp.name);
    public List<string> StampTextureNameList => stamps.ConvertAll(stamp => ImageResourceSetting.Battle.GetStampTextureName(stamp.stamp_id));

    /// <summary>Nobody reads it at present.</summary>
    public bool IsLoadCompleteStampTexture { get; private set; }

    /// <summary>The stamp at a place of the palette, or -1.</summary>
    public int GetTargetStampId(int index) => stamps.ElementAtOrDefault(index)?.stamp_id ?? -1;

    /// <summary>Only a raid that shows the palette asks for it, so that the tutorial needs none of its pictures.</summary>
    public IEnumerator Load()
    {
        if (MasterData.Stamp is not { Count: > 0 } table)
        {
            if (StampWindowManager.Validation()) StampWindowManager.Instance.ChangeDisplay(false);
            yield break;
        }
        stamps = [.. table.Values.Where(row => (StampActionType)row.action_type is StampActionType.ALL or StampActionType.BATTLE)
            .OrderBy(row => row.sort_order).Take(LoadStampCount)];
        foreach (var load in StampTextureNameList.ConvertAll(name => StartRoutine(StampTextureDict.Load(name)))) yield return load;
        if (StampTextureNameList.Exists(name => !StampTextureDict[name].Exists())) Debug.LogWarning("スタンプ画像のロードに失敗しました。");
        IsLoadCompleteStampTexture = true;
    }
}
