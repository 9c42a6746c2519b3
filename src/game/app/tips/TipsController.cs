using static ONYR.Config.ResourceSetting.Template.Outgame;
using TipsImageType = ONYR.Data.Const.TipsConst.TipsImageType;

namespace ONYR.UI.Utility.Load;

/// <summary>
/// Shows the tips of one category in turn: another one every few seconds, or when the player taps. While a raid gathers its players, it
/// shows them instead.
/// </summary>
public sealed class TipsController : ComponentBase
{
    private readonly Dictionary<TipsImageType, TipsContent> contents = [];
    private LoadingWindowParameter windowParam = new();
    private Routine? observing, changing;
    private List<int> currentTipIds = [];
    private TipsContent? lastTipsContent;
    private int lastUsedTipsId;
    private float tipsElapsedTime;

    /// <summary>Seconds that a tip stays.</summary>
    [Authored] private float TipsAutoUpdateInterval { get; set; } = 5;
    [Authored] private ObjectLoader TipsContentLoader { get; set; } = null!;
    [Authored] private SceneObject TipsRoot { get; set; } = null!;
    [Authored] private AtlasLoader TipsUIAtlasLoader { get; set; } = null!;

    /// <summary>The sound of a tap.</summary>
    [Authored] private SystemSEKind SeKind { get; set; }

    public MatchingUserTipsContent? MatchingUserTipsContent { get; private set; }

    private bool IsTipsLoad => changing is { IsRunning: true };

    public void Setup(WindowParameter? parameter)
    {
        windowParam = parameter as LoadingWindowParameter ?? new();
        observing = CommonUI.Instance.StartRoutine(ObserveTips());
    }

    private IEnumerator ObserveTips()
    {
        yield return TipsUIAtlasLoader.LoadAsync();
        if (windowParam.tipsDisplayCategory == TipsDisplayCategory.MATCHING_USER) SetupMatchingUserTips();
        else SetupTips();
        while (true)
        {
            yield return null;
            if (!IsTipsLoad && (tipsElapsedTime += Clock.Delta) >= TipsAutoUpdateInterval) UpdateTips();
        }
    }

    private void SetupMatchingUserTips()
    {
        MatchingUserTipsContent = Make<MatchingUserTipsContent>(MatchingUserTipsContentName());
        MatchingUserTipsContent.IsActive = true;
        MatchingUserTipsContent.Setup(new(matchingPlayerArray: windowParam.matchingPlayerArray));
        MatchingUserTipsContent.StartRoutine(MatchingUserTipsContent.FadeInAsync());
    }

    private void SetupTips()
    {
        // Before the tables are there, nobody knows a tip.
        if (MasterData.Tips is not { } tips) return;
        currentTipIds = [.. tips.Values.Where(tip => tip.display_category == (int)windowParam.tipsDisplayCategory)
            .Select(tip => tip.tips_id)];
        UpdateTips();
    }

    /// <summary>Made when the first tip of its kind comes up: most loadings end before the second tip.</summary>
    private TipsContent ContentOf(TipsImageType type)
    {
        if (contents.TryGetValue(type, out var known)) return known;
        TipsContent made = type switch
        {
            TipsImageType.WEAPON => Make<WeaponTipsContent>(WeaponTipsContentName()),
            TipsImageType.UNIT => MakeUnit(),
            TipsImageType.BIG_BATTLE => Make<BigBattleTipsContent>(BigBattleTipsContentName()),
            _ => Make<OtherTipsContent>(OtherTipsContentName()),
        };
        made.OnClickTips = OnClickTextFieldButton;
        return contents[type] = made;
    }

    private UnitTipsContent MakeUnit()
    {
        var unit = Make<UnitTipsContent>(UnitTipsContentName());
        unit.OnPlayVoice = OnPlayVoice;
        return unit;
    }

    private T Make<T>(string template) where T : TipsContent
    {
        var made = TipsContentLoader.Instantiate<T>(template, TipsRoot)!;
        made.Transform.SetLayer(TipsRoot.Layer);
        // The game goes on when it is ready, not when the tips are.
        foreach (var loader in made.GetComponentsInChildren<LoaderBase>(includeInactive: true)) loader.IsWaitedFor = false;
        return made;
    }

    /// <summary>Shows another tip, if there is one.</summary>
    public void UpdateTips()
    {
        if (currentTipIds.Count == 0) return;
        // What went beyond the time of the last tip counts for the next.
        tipsElapsedTime = Math.Max(0, tipsElapsedTime - TipsAutoUpdateInterval);
        var id = Choose();
        if (id == lastUsedTipsId) return;
        lastUsedTipsId = id;
        changing = StartRoutine(Change(id));
    }

    private int Choose()
    {
        if (windowParam.fixedTipsId >= 0) return windowParam.fixedTipsId;
        var others = currentTipIds.FindAll(id => id != lastUsedTipsId);
        return others.Count == 0 ? lastUsedTipsId : others[RandomRange.Int(0, others.Count)];
    }

    private IEnumerator Change(int id)
    {
        if (lastTipsContent.Exists()) yield return lastTipsContent.FadeOutAsync();
        var tip = MasterData.Tips.Get(id);
        if (lastTipsContent.Exists()) lastTipsContent.IsActive = false;
        lastTipsContent = ContentOf((TipsImageType)tip.image_type);
        lastTipsContent.IsActive = true;
        yield return WhenAllTask(new(lastTipsContent.WaitSpecifiedTime()),
            lastTipsContent.SetupAsync(new(tip.title, tip.text, tip.master_id)));
        yield return lastTipsContent.FadeInAsync();
    }

    public void OnClickTextFieldButton()
    {
        if (IsTipsLoad) return;
        OnyrSystemSEPlayer.Play(SeKind);
        UpdateTips();
    }

    /// <summary>Who listens to a unit has the whole time anew.</summary>
    public void OnPlayVoice() => tipsElapsedTime = Math.Max(0, tipsElapsedTime - TipsAutoUpdateInterval);

    public void Release()
    {
        observing?.Stop();
        changing?.Stop();
        foreach (var content in contents.Values.Append<TipsContent?>(MatchingUserTipsContent))
        {
            if (!content.Exists()) continue;
            // It is drawn once more before it is gone, and would have no picture.
            content.IsActive = false;
            content.Release();
            content.SceneObject.Destroy();
        }
        contents.Clear();
        (MatchingUserTipsContent, lastTipsContent, lastUsedTipsId, tipsElapsedTime, currentTipIds) = (null, null, 0, 0, []);
    }

    /// <summary>However the window goes, nothing of the tips stays.</summary>
    protected override void OnDisabled() => Release();
}
