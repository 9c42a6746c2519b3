/*
 * Turns mission events into records and two queues, one of starts to announce and one of results
 * to celebrate. Frame serves a queue's head only once the battle has begun and no start, result or
 * bar slide is under way. A start ends in CompleteInsertCotoutine and a result in
 * FinishResultAnimation, and there the playing flag falls so that the next can begin. Grade
 * changes skip the queues and play at once or not at all. Restore swaps the records under running
 * presentations, so later steps look a record up again by its id.
 */
namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Announces each mission, keeps its bar up to date and celebrates its end. These presentations never overlap.</summary>
public sealed class BigBattleMissionInformation : SingletonComponentBase<BigBattleMissionInformation>
{
    /// <summary>
    /// One record per mission id, from its start or a snapshot until its result has been shown or
    /// another snapshot replaces it.
    /// </summary>
    private readonly List<MissionInformationData> missionInformationDataList = [];
    /// <summary>
    /// Ids only, not records: the record is looked up when its turn comes, as a snapshot may have
    /// replaced or removed it by then.
    /// </summary>
    private readonly List<int> missionAnimationPlayList = [];
    private readonly List<MissionResultData> missionResultPlayList = [];
    private readonly Subscriptions events = new();
    private bool isStartAnimationPlaying, isResultAnimationPlaying;

    /// <summary>A mission's start has been announced.</summary>
    public event Action? MissionInformationDisplayEnd;

    /// <summary>A mission's end has been shown, and its bar has gone.</summary>
    public event Action? FinishMissionInformationDisplay;

    [Authored("missionInformationTopUiManager")] public MissionInformationTopUIManager Bar { get; set; } = null!;

    /// <summary>
    /// The flags and the bar's slide are read anew at each call, so a presentation started earlier
    /// in the same frame already holds back the next.
    /// </summary>
    private bool CanPresent => BigBattleManager.Validation() && BigBattleManager.Instance.IsStartBattle && !CheckOtherAnimationPlaying();

    public bool CheckOtherAnimationPlaying() => isStartAnimationPlaying || isResultAnimationPlaying || Bar.IsSlidingAnimation;

    public void Setup()
    {
        var missions = MissionManager.Instance;
        events.Add(() => missions.MissionStartEvent += SetStartMission, () => missions.MissionStartEvent -= SetStartMission);
        events.Add(() => missions.MissionUpdateEvent += SetUpdateMission, () => missions.MissionUpdateEvent -= SetUpdateMission);
        events.Add(() => missions.MissionCompleteEvent += SetCompleteMission, () => missions.MissionCompleteEvent -= SetCompleteMission);
        events.Add(() => missions.MissionGradeChangeEvent += SetUpdateMissionGrade,
            () => missions.MissionGradeChangeEvent -= SetUpdateMissionGrade);
        Bar.Setup();
    }

    public void SetupResultUI() => Bar.MissionInformationResultUIManager.Setup();

    protected override void Destroyed() => events.Clear();

    private MissionInformationData? Find(int missionId)
    {
        foreach (var record in missionInformationDataList)
            if (record.missionId == missionId) return record;
        return null;
    }

    public void SetStartMission(BattleMissionData mission)
    {
        var record = MissionInformationData.GetMissionInformationData(mission);
        // A second start for a known id is dropped; it would otherwise add a second record and
        // announce the mission twice.
        if (Find(record.missionId) is not null)
        {
            Debug.LogWarning($"すでに処理中のミッション情報データです。：{record.missionId}");
            return;
        }
        missionInformationDataList.Add(record);
        missionAnimationPlayList.Add(record.missionId);
    }

    public void SetUpdateMission(BattleMissionData mission)
    {
        // Progress is dropped while a result plays or the bar is slid out for a grade change. In
        // the latter case the animation's own callback refreshes the bar.
        if (!isResultAnimationPlaying && !Bar.IsGradeChangeSlidOutAnimation) Refresh(mission);
    }

    /// <summary>A change that comes during another presentation reaches the bar with the next progress.</summary>
    public void SetUpdateMissionGrade(BattleMissionData mission)
    {
        if (CanPresent) StartRoutine(Bar.StartGradeChangeAnimation(() => Refresh(mission)));
    }

    private void Refresh(BattleMissionData mission)
    {
        // An unknown mission and a completed one both end here, so late progress can't overwrite
        // the final numbers that the result is to show.
        if (Find(MissionInformationData.IdOf(mission)) is not { isMissionCompleted: false } record) return;
        record.Follow(mission);
        SetTopInformationUIData(record);
    }

    public void SetCompleteMission(BattleMissionData mission)
    {
        var id = MissionInformationData.IdOf(mission);
        if (Find(id) is not { } record)
        {
            // A member who was away at its start learns of it from the next snapshot.
            if (mission.IsStart) Debug.LogError($"ミッションデータに指定されたミッションIDが見つかりませんでした：{id}");
            return;
        }
        // The final numbers are taken before the record is marked, because Refresh ignores a
        // completed one.
        record.Follow(mission);
        record.isMissionCompleted = true;
        // A repeated completion updates the record but queues no second result.
        if (!missionResultPlayList.Exists(result => result.missionId == id)) missionResultPlayList.Add(new(id, true));
    }

    /// <summary>Shows the mission of a snapshot without announcing it. Between two missions there is none.</summary>
    public void Restore(BattleMissionData? battleMissionData)
    {
        // Only the records go; the queues stay. A queued start whose id is no longer known is
        // discarded on its turn, while a queued result still plays, just without fresh texts.
        missionInformationDataList.Clear();
        var isRunning = battleMissionData is { IsStart: true, IsComplete: false };
        if (isRunning)
        {
            missionInformationDataList.Add(MissionInformationData.GetMissionInformationData(battleMissionData!));
            // A host that knew less than this member may have completed the mission before it.
            missionResultPlayList.RemoveAll(result => Find(result.missionId) is not null);
        }
        // The running presentation keeps the bar for now. When a start or a result ends, it looks
        // up its mission again and so picks up the new record.
        if (CheckOtherAnimationPlaying()) return;
        if (isRunning) SetTopInformationUIData(missionInformationDataList[0]);
        Bar.ShowMissionTopUI(isRunning);
    }

    protected override void Frame()
    {
        // Starts go before results: a mission that starts and completes before its announcement is
        // first announced and then celebrated.
        if (missionAnimationPlayList.Count > 0 && CanPresent) StartMissionAnimation(missionAnimationPlayList[0]);
        if (missionResultPlayList.Count == 0 || !CanPresent) return;
        // A result needs the bar in view. If it is hidden, this frame only brings it in, and the
        // result stays queued for a later frame.
        if (Bar.IsTopUIActive) StartMissionResultAnimation(missionResultPlayList[0]);
        else Bar.ShowMissionTopUI(true);
    }

    private void StartMissionAnimation(int missionId)
    {
        // An id whose record a snapshot has taken away leaves the queue too, or no later mission would be announced.
        missionAnimationPlayList.RemoveAll(id => id == missionId);
        if (Find(missionId) is not { } record)
        {
            Debug.LogWarning("ミッション開始アニメーション　開始時に指定されたミッションデータが見つかりませんでした。");
            return;
        }
        // Raised before the announcement is handed over, so that Frame starts nothing else until
        // the end routine has run.
        isStartAnimationPlaying = true;
        var end = CompleteInsertCotoutine(missionId);
        // Without an insert display the end routine runs directly. Otherwise it goes along with
        // the insert, since it alone lowers the flag and shows the bar.
        if (!BattleInsertUIManager.Validation()) StartRoutine(end);
        else BattleInsertUIManager.Instance.AddMissionInsertData(record.missionName, null, null, end, MissionCompleteResultType.NONE);
    }

    private IEnumerator CompleteInsertCotoutine(int missionId)
    {
        // Lowered first, because the check two steps below reads this flag too and would otherwise
        // never let the bar in.
        isStartAnimationPlaying = false;
        if (Find(missionId) is { } record) SetTopInformationUIData(record);
        if (!CheckOtherAnimationPlaying()) Bar.ShowMissionTopUI(true);
        MissionInformationDisplayEnd?.Invoke();
        yield break;
    }

    private void StartMissionResultAnimation(MissionResultData result)
    {
        isResultAnimationPlaying = true;
        if (Find(result.missionId) is { } record) SetTopInformationUIData(record);
        // The steps are chained by callbacks: the effect plays, then the bar goes, and only then
        // are the record and the queue entry cleared.
        Bar.StartMissionResultEffect(result.isSuccess, () => Bar.ShowMissionTopUI(false, () => FinishResultAnimation(result.missionId)));
    }

    private void FinishResultAnimation(int missionId)
    {
        Bar.MissionInformationResultUIManager.InactiveDisplay();
        // A record that a snapshot has put in place of the completed one isn't marked as
        // completed, so it survives and is shown again below.
        missionInformationDataList.RemoveAll(record => record.missionId == missionId && record.isMissionCompleted);
        // The entry stays queued while its result plays, which keeps a repeated completion from
        // adding another.
        missionResultPlayList.RemoveAll(result => result.missionId == missionId);
        isResultAnimationPlaying = false;
        // A snapshot has come meanwhile, in which the mission runs on.
        if (Find(missionId) is { } record)
        {
            SetTopInformationUIData(record);
            Bar.ShowMissionTopUI(true);
        }
        FinishMissionInformationDisplay?.Invoke();
    }

    private void SetTopInformationUIData(MissionInformationData record)
    {
        // The time is hidden if the mission has no clear grade or doesn't want it displayed;
        // either is enough.
        var hasNoTime = record.missionClearGradeType == MissionClearGradeType.NOTHING || !record.isDisplayTime;
        Bar.SetMissionInformationTopText(record.missionName);
        Bar.SetMissionInformationTopTimeText(record.elapsedTime, hasNoTime);
        Bar.SetSubjugationLabelValue(record.subjugateValue, record.subjugateTotal);
        Bar.SetClearGradeIcon(record.missionClearGradeType);
    }

    public static void StartTweenAlphaAnimation(TweenAlpha tween, float from, float to, float duration, TweenStyle style)
    {
        tween.Style = style;
        Play(tween, from, to, duration);
    }

    public static void StartTweenRotationAnimation(TweenRotation tween, Vector3 from, Vector3 to, float duration) =>
        Play(tween, from, to, duration);

    public static void StartTweenScaleAnimation(TweenScale tween, Vector3 from, Vector3 to, float duration) =>
        Play(tween, from, to, duration);

    private static void Play<T>(Tween<T> tween, T from, T to, float duration)
    {
        (tween.From, tween.To, tween.Duration) = (from, to, duration);
        // The range and duration are set beforehand, so that the replay begins from the new start
        // value.
        tween.PlayAnew();
    }
}
