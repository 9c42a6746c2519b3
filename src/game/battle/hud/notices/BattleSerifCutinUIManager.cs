/*
 * Queues spoken lines and plays them in a cut-in effect with portrait, frame images and voice.
 * Setup starts loading the effect and the portraits; both StartSerifCutin overloads enqueue and
 * call RunQueue, which does nothing until the effect exists and then lets one routine empty the
 * queue. Lines that come during loading therefore wait, and LoadProduction starts them at its end.
 * Frame adjusts the effect's depth and visibility apart from the queue.
 */
using ONYR.Presentation;

namespace ONYR.UI.Utility.Battle;

/// <summary>Shows spoken lines with the speaker's portrait, one after the other in the order in which they came.</summary>
public sealed class BattleSerifCutinUIManager : SingletonComponentBase<BattleSerifCutinUIManager>
{
    public const int REPLACEMENT_CHARACTER_TEXTURE_INDEX = 0, REPLACEMENT_SERIF_LABEL_INDEX = 0;
    public const int REPLACEMENT_TOP_LINE_TEXTURE_INDEX = 0, REPLACEMENT_BOTTOM_LINE_TEXTURE_INDEX = 1;
    public const int DEFAULT_ENEMY_ID = 0;

    /// <summary>Last words lie over the productions that end a raid, at this depth.</summary>
    private const int LastWordsDepth = 90;
    private const string NoPortrait = "セリフカットイン画像の取得に失敗しました。";

    private readonly Queue<BattleSerifCutinData> serifCutinDataList = [];
    private readonly TextureCache portraits = new();
    private EffectLinkController? production;
    /// <summary>
    /// The one routine that empties the queue. Whether it runs decides if RunQueue starts another.
    /// </summary>
    private Routine? queue;

    [Authored] private SceneObject SerifCutinRootObject { get; set; } = null!;
    [Authored] private float SerifCutinEffectDisplayTime { get; set; } = 3;

    protected override void Frame()
    {
        if (!production.Exists() || production.GetComponent<Panel>() is not Panel panel) return;
        // Nothing here lowers the depth again, so it stays raised once the battle is decided.
        if (Hud.IsDecided) panel.Depth = LastWordsDepth;
        // The words of the own special move stand in the same place.
        panel.Alpha = Hud.HasCutIn ? 0 : 1;
    }

    /// <summary>Loads the cut-in and the portraits of all who speak on this stage.</summary>
    public void Setup()
    {
        if (!production.Exists()) StartRoutine(LoadProduction());
        // Rows whose speaker can't be found are left out, as they have no portrait to load.
        // Several rows can share one portrait, hence the Distinct below.
        var names = MasterData.BattleInsert!.Values.Where(row => SpeakerOf(row) != DEFAULT_ENEMY_ID).Select(PortraitOf);
        if (BattleChanceTimeManager.Validation())
            names = names.Append(BattleChanceTimeManager.Instance.GetChanceTimeCharacterTextureName());
        foreach (var name in names.Distinct()) StartRoutine(LoadPortrait(name));
    }

    private IEnumerator LoadProduction()
    {
        var name = ResourceSetting.Battle.SerifCutinEffectName();
        yield return EffectLinkGenerator.Instance.LoadEffect(name, loaded => production = loaded, SerifCutinRootObject);
        if (!production.Exists()) Debug.LogWarning($"セリフカットインエフェクトのロードに失敗しました。:{name}");
        // Needed for lines queued before the effect was there: their own call to RunQueue had no
        // effect.
        RunQueue();
    }

    private IEnumerator LoadPortrait(string name)
    {
        yield return portraits.Load(name);
        if (portraits.Entries[name].isReady && !portraits[name].Exists()) Debug.LogWarning($"セリフカットイン画像のロードに失敗しました。：{name}");
    }

    /// <summary>
    /// Goes from the row to the enemy's status and from there to the enemy's id. A missing status
    /// gives DEFAULT_ENEMY_ID, which the callers treat as no speaker.
    /// </summary>
    private static int SpeakerOf(MasterBattleInsertData row) =>
        MasterData.EnemyStatus!.GetSpecifiedMaster(row.enemy_status_id)?.enemy_id ?? DEFAULT_ENEMY_ID;

    private static string PortraitOf(MasterBattleInsertData row) =>
        ImageResourceSetting.Battle.GetSerifCutinTextureName(SpeakerOf(row), row.facial_id);

    public void StartSerifCutin(List<MasterBattleInsertData> rows)
    {
        // Sorts the caller's own list in place, lowest insert_order first.
        rows.Sort((a, b) => a.insert_order - b.insert_order);
        foreach (var row in rows)
        {
            // The single & is deliberate: all three checks run, so a row with several faults logs
            // a warning for each. With && only the first would show.
            var isValid = Holds(!string.IsNullOrEmpty(row.insert_word), "マスターからセリフカットインテキストの取得に失敗しました。もしくは空です。")
                & Holds(SpeakerOf(row) != DEFAULT_ENEMY_ID, "マスターからEnemyIdの取得に失敗しました。")
                & Holds(portraits[PortraitOf(row)].Exists(), NoPortrait);
            // An invalid row is queued all the same, and ShowSerifInsert skips it when its turn
            // comes.
            serifCutinDataList.Enqueue(new(isValid, row.insert_word ?? "", PortraitOf(row), BattleSerifCutinType.ENEMY, row.voice_id));
        }
        RunQueue();
    }

    public void StartSerifCutin(BattleSerifCutinData data)
    {
        serifCutinDataList.Enqueue(data);
        RunQueue();
    }

    /// <summary>Ends what is being said, and forgets what was to follow.</summary>
    public void Interrupt()
    {
        serifCutinDataList.Clear();
        StopRoutine(queue);
        // The stopped routine no longer reaches its own last step, so the cut-in has to be hidden
        // here.
        SerifCutinRootObject.SetActive(false);
    }

    private static bool Holds(bool condition, string warning)
    {
        if (!condition) Debug.LogWarning(warning);
        return condition;
    }

    /// <summary>Whether a line could show right now.</summary>
    public bool CheckSerifInsertProcess() => production.Exists() && queue is not { IsRunning: true };

    private void RunQueue()
    {
        // If the routine is already running, nothing needs starting: its loop picks up the new
        // line when it comes to it.
        if (CheckSerifInsertProcess()) queue = StartRoutine(ShowAll());

        IEnumerator ShowAll()
        {
            while (serifCutinDataList.TryDequeue(out var next))
            {
                yield return ShowSerifInsert(next);
                // Leaves a frame between two lines, in which the root stays inactive before it is
                // switched on again.
                yield return null;
            }
        }
    }

    public IEnumerator ShowSerifInsert(BattleSerifCutinData? data)
    {
        if (data is not { IsValid: true } || !production.Exists())
        {
            Debug.LogWarning("セリフカットイン表示処理を中断しました。");
            yield break;
        }
        // Lines handed over ready-made, such as those of the chance time, have had no portrait
        // check before this one.
        if (!Holds(portraits[data.CutinTextureName].Exists(), NoPortrait)) yield break;
        // Any type but CHANCE_TIME gets the enemy's line image, and the same image serves as top
        // and bottom line.
        var line = data.CutinType == BattleSerifCutinType.CHANCE_TIME
            ? ImageResourceSetting.Battle.GetSerifCutinChanceTimeLineImageName()
            : ImageResourceSetting.Battle.GetSerifCutinEnemyLineImageName();
        production.ReplaceUITexture(REPLACEMENT_CHARACTER_TEXTURE_INDEX, portraits[data.CutinTextureName]!);
        production.ReplaceUISprite(REPLACEMENT_TOP_LINE_TEXTURE_INDEX, line);
        production.ReplaceUISprite(REPLACEMENT_BOTTOM_LINE_TEXTURE_INDEX, line);
        // The strip has room for one line.
        production.SetText(REPLACEMENT_SERIF_LABEL_INDEX, data.SerifText.Replace("\n", ""));
        // Shown only after all parts are replaced, so that the previous speaker isn't seen.
        SerifCutinRootObject.SetActive(true);
        if (!string.IsNullOrEmpty(data.VoiceName)) OnyrSound.Instance.PlayBattleVoice(data.VoiceName);
        yield return Wait.Seconds(SerifCutinEffectDisplayTime);
        SerifCutinRootObject.SetActive(false);
    }
}
