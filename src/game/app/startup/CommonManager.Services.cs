namespace ONYR.Common;

// Small services that the whole game uses.
public sealed partial class CommonManager
{
    /// <summary>Runs the manager's own routines. It outlives all scenes.</summary>
    private ComponentBase? Behaviour { get; set; }

    /// <summary>Of the base system; missing only when that is.</summary>
    private CommonAtlasReplacer? AtlasReplacer { get; set; }
    private DynamicFontReplacer? FontReplacer { get; set; }

    public void ReplaceSystemAtlas() => AtlasReplacer!.ReplaceSystemAtlas();
    public Task ReplaceCommonAtlasAsync() => AtlasReplacer!.ReplaceCommonAtlasAsync();

    /// <summary>The missions' medals lie on a sheet that stays packed until it is drawn, which would hold up the fight.</summary>
    public void ExpectFight()
    {
        if (AtlasReplacer.Exists()) PicturesAhead.Wake(AtlasReplacer.CommonAtlasRefs.Sheets);
    }

    public void ReplaceDynamicFont(SequenceType sequenceType) => FontReplacer!.ReplaceDynamicFont(sequenceType);

    /// <summary>The font that labels call so, else the system's.</summary>
    public Font? GetUIFont(string? fontName) => FontReplacer.Exists() ? FontReplacer.GetUIFont(fontName) : null;

    /// <summary>Signs in again: the server hands out a new key for this run.</summary>
    public IEnumerator UpdateCryptoKeyAsync()
    {
        if (!UserContext.IsUserIdCreated)
        {
            Debug.LogError("ユーザーIDが作成されていません");
            throw new GeneralException(StatusCode.FAILED, ErrorHandleType.CONNECTION_WITH_QUIT, "例外発生");
        }
        Debug.Log("暗号キー更新");
        return UserContext.UpdateCryptoKeyAsync();
    }

    public void OpenOfficialSite() => Machine.Current.Open(OnyrSetting.OFFICIAL_SITE_URL);

    public void ApplicationQuit() => World.Current.Quit();
}
