using static ONYR.Libraries.CustomSound.OnyrSoundArchive;

namespace ONYR.AppDebug.Menu;

/// <summary>Lists the cues of the sound archives, and plays them.</summary>
public sealed class SoundDebugMenu : DebugMenuItem
{
    public enum SoundDebugState { INITIALIZE = 0, BEFORE_LOAD = 1, LOADING = 2, COMPLETED_LOAD = 3 }
    public enum SoundType { BGM = 0, VOICE = 1, SE = 2, SYSTEM = 3, JINGLE = 4, NUM = 5 }

    private const string RESOURCE_LOAD_PATH_TYPE_KEY = "ResourceLoadPathType";
    private const float FadeSeconds = 0.6f;

    public static readonly IReadOnlyList<string> SOUND_LOAD_PATH_LABELS = ["ダウンロードCPK", "ローカルCPK"];

    private static readonly string[] SOUND_LABELS = ["BGM", "ボイス", "SE・ジングル", "システム内包"];
    private static readonly Vector2 SOUND_TYPE_BUTTON_SIZE = new(120, 48), SOUND_PLAY_BUTTON_SIZE = new(300, 48);
    private static readonly Vector2 SOUND_LIST_SCROLL_VIEW_SIZE = new(360, 400), BarSize = new(25, 400);

    private readonly Vector2[] soundScrolls = new Vector2[(int)SoundType.NUM];
    private SoundDebugState soundDebugState;
    private SoundType soundType = SoundType.SYSTEM;
    private string lastPlayVoiceSEDataName = "";

    private static OnyrSoundArchive Archive => OnyrSound.SoundArchive;
    private static OnyrSound Sound => OnyrSound.Instance;

    /// <summary>Always the download, since the page's buttons for it are off.</summary>
    public static ResourceLoadPathType GetResourceLoadPathType() =>
        (ResourceLoadPathType)CustomPlayerPrefs.GetInt(RESOURCE_LOAD_PATH_TYPE_KEY);

    // Loads run on the archive, so that closing the menu doesn't leave the game without its cues.
    protected override void Started() => Archive.StartRoutine(Initialize());

    private IEnumerator Initialize()
    {
        yield return Archive.BindSystemCPK();
        soundDebugState = SoundDebugState.BEFORE_LOAD;
    }

    private IEnumerator Load()
    {
        soundDebugState = SoundDebugState.LOADING;
        try
        {
            Sound.StopBGM(FadeSeconds);
            Archive.CpkSoundDataDict.Clear();
            World.State<Sounds>().RemoveAllSheets();
            Array.Clear(soundScrolls);
            yield return Archive.BindSystemCPK();
            // The server tells its lists only to somebody who is signed in.
            if (!CommonManager.Instance.IsInitialized && FindObject<ToolStartup>() is ToolStartup startup)
            {
                startup.Begin();
                yield return CommonManager.Instance.WaitInitStartup();
                LoadingWindow.Instance!.Close();
            }
            SetDownloadListServerUrl(BootStrapDebugMenu.GetAssetServerUrl());
            SetServerUrl(BootStrapDebugMenu.GetAssetServerUrl());
            // The title's music is among these.
            yield return Archive.DownloadStartupCPKAll();
            yield return Archive.DownloadBeforeTutorialCPKList();
            yield return Archive.AllDownloadCPK(null, DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD);
            yield return Archive.DownloadAfterTutorialCPKList();
            yield return Archive.AllDownloadCPK(null, DownloadTime.AFTER_TUTORIAL_CONTENT_DOWNLOAD);
        }
        finally { soundDebugState = SoundDebugState.COMPLETED_LOAD; }
    }

    public override void OnDebugGUI()
    {
        GUIHelper.Label("【オーディオルーム】", TITLE_LABEL_SIZE);
        if (soundDebugState == SoundDebugState.INITIALIZE)
        {
            GUIHelper.Label("初期化中です。", LABEL_SIZE);
            return;
        }
        DrawSource();
        if (soundDebugState == SoundDebugState.LOADING)
        {
            GUIHelper.Label("サウンドリストとサウンドデータを取得中です。", LABEL_SIZE);
            return;
        }
        if (soundDebugState == SoundDebugState.BEFORE_LOAD)
            GUIHelper.Label("「読み込み」ボタンを押して、サウンドリストとサウンドデータを取得してください。", LABEL_SIZE);
        if (soundDebugState == SoundDebugState.COMPLETED_LOAD && Archive.CpkPropertyDict.Count == 0)
        {
            GUIHelper.Label("サウンドリストとサウンドデータの取得に失敗した可能性があります。", LABEL_SIZE);
            GUIHelper.Label("「読み込み」ボタンを押して、再取得してください。", LABEL_SIZE);
        }
        else DrawCategories();
        GUIHelper.Space(VERTICAL_SPACE);
        if (GUIHelper.Button("戻る", SELECT_BUTTON_SIZE)) CloseMenu();
    }

    private void DrawSource()
    {
        var (download, local) = (SOUND_LOAD_PATH_LABELS[0], SOUND_LOAD_PATH_LABELS[1]);
        GUIHelper.Label($"「{download}」「{local}」ボタンを押して、\nサウンドデータの読み取り先を設定してください。\nこの設定は、ゲーム中にも反映されます。", LABEL_SIZE_3);
        // Neither can be chosen: nothing puts sounds into the local folder.
        using (GUI.Horizontal())
            foreach (var source in SOUND_LOAD_PATH_LABELS) ButtonIf(false, source, SELECT_BUTTON_SIZE);
        GUIHelper.Label($"現在の設定 : {download}\nパス : {InstallPath}", LABEL_SIZE_2);
        GUIHelper.Label("「読み込み」ボタンを押すと、指定したパスからサウンドデータを読み込みます。\n"
            + $"「{download}」の場合、指定のパスにデータが存在しなければ通信で取得します。", LABEL_SIZE_2);
        if (ButtonIf(soundDebugState != SoundDebugState.LOADING, "読み込み", SELECT_BUTTON_SIZE)) Archive.StartRoutine(Load());
    }

    private void DrawCategories()
    {
        using (GUI.Horizontal())
            for (var type = SoundType.BGM; type <= SoundType.SYSTEM; type++)
                if (ButtonIf(type == SoundType.SYSTEM || soundDebugState == SoundDebugState.COMPLETED_LOAD, SOUND_LABELS[(int)type],
                    SOUND_TYPE_BUTTON_SIZE))
                    soundType = type;
        GUIHelper.Label($"【{SOUND_LABELS[(int)soundType]}】", LABEL_SIZE);
        ref var scroll = ref soundScrolls[(int)soundType];
        scroll = GUIHelper.ScrollView(scroll, SOUND_LIST_SCROLL_VIEW_SIZE, BarSize, null, null, DrawCues);
        GUIHelper.Label("再生中BGM : " + (Sound.IsPlayingBGM() ? Sound.GetPlayingBGMName() : "-"), LABEL_SIZE);
        if (ButtonIf(Sound.IsPlayingBGM(), "停止", BUTTON_SIZE_L)) Sound.StopBGM(FadeSeconds);
        var (asked, lost) = Sound.EffectTally;
        GUIHelper.Label($"鳴らなかったSE : {lost.Count} / {asked}", LABEL_SIZE);
    }

    private void DrawCues()
    {
        var count = 0;
        foreach (var (name, cue) in Archive.CpkSoundDataDict)
        {
            if (!IsListed(name, cue)) continue;
            // There are hundreds of voices; only those near the view get a button.
            var isNear = MathF.Abs(count++ * SOUND_PLAY_BUTTON_SIZE.Y - soundScrolls[(int)soundType].Y) < 2 * SOUND_LIST_SCROLL_VIEW_SIZE.Y;
            if (!isNear) GUIHelper.Space(SOUND_PLAY_BUTTON_SIZE.Y);
            else if (GUIHelper.Button(name, SOUND_PLAY_BUTTON_SIZE)) Play(name, cue);
        }
        if (count == 0) GUIHelper.Label("該当する音声がありません。", LABEL_SIZE);
    }

    private bool IsListed(string name, CPKProperty cue) => soundType switch
    {
        _ when cue.IsSystem => soundType == SoundType.SYSTEM,
        SoundType.BGM => name.StartsWith(OnyrSound.PREFIX_BGM_NAME),
        SoundType.VOICE => cue.DataName.StartsWith("voice_"),
        SoundType.SE => name.StartsWith(OnyrSound.PREFIX_SE_NAME)
            || name.StartsWith(OnyrSound.PREFIX_JINGLE_NAME),
        _ => false,
    };

    private void Play(string name, CPKProperty cue)
    {
        if (soundType == SoundType.BGM)
        {
            Sound.PlayBGM(name, 0, FadeSeconds);
            return;
        }
        Sound.UnbindVoiceSE(lastPlayVoiceSEDataName);
        if (soundType == SoundType.VOICE) Sound.PlayVoice(name);
        else Sound.PlaySE(name);
        lastPlayVoiceSEDataName = cue.DataName;
    }
}
