/*
 * Collects notices in a queue and plays them one by one. The Add methods only enqueue; Frame takes
 * the next notice once the routine of the last one has ended, and Show picks the controller by
 * insert type. Mission notices also use an effect that Setup loads in the background, and they
 * still run their course if it is missing.
 */
using ONYR.Presentation;
using ONYR.UI.Utillity.Battle;
using BigBattleStatus = ONYR.UI.Scenes.BigBattle.BigBattleManager.BigBattleStatus;

namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Shows notices in the middle of the screen, one after the other: missions, the time limit, members who drop out or return.
/// </summary>
public sealed partial class BattleInsertUIManager : SingletonComponentBase<BattleInsertUIManager>
{
    /// <summary>When a row of the table of spoken lines is used. No row has one of the last four at present.</summary>
    public enum SituationType
    {
        ENEMY_APPEARANCE = 1,
        ENEMY_DEAD = 2,
        ENEMY_SKILL = 3,
        STAGE_BOSS_DEAD = 4,
        MISSION_START_BEFORE = 19,
        MISSION_START_AFTER = 20,
        MISSION_SUCCESS = 21,
        MISSION_FAILED = 22,
    }

    /// <summary>
    /// Holds only what still waits: a notice leaves the queue before it is shown, so clearing the
    /// queue doesn't touch the one on the screen.
    /// </summary>
    private readonly Queue<CenterInformationData> centerInformationDataList = [];
    private EffectLinkController? missionProduction;
    private Routine? showing;

    [Authored] private EffectLinkBinder? EffectLinkBinder { get; set; }
    [Authored] private SceneObject MissionInsertEffectRoot { get; set; } = null!;
    [Authored] private BattleInsertUIController StandardInsertController { get; set; } = null!;
    [Authored] private BattleInsertUIController MissionSingleInsertController { get; set; } = null!;

    public void Setup()
    {
        // May be called again: once the effect is there, it isn't loaded a second time.
        if (!EffectLinkBinder.Exists()) Debug.LogError($"[{Name}] EffectLinkBinderへの参照が取得できませんでした。");
        else if (!missionProduction.Exists()) StartRoutine(LoadMissionProduction(EffectLinkBinder));
    }

    private IEnumerator LoadMissionProduction(EffectLinkBinder binder)
    {
        var name = ResourceSetting.Battle.MissionInsertEffectName();
        yield return EffectLinkGenerator.Instance.LoadEffect(name, loaded => missionProduction = loaded, MissionInsertEffectRoot);
        // The callback has set the field by now if the load succeeded, so the field tells success
        // from failure.
        if (missionProduction.Exists()) MissionInsertEffectRoot.Transform.ResetFrame(binder.SceneObject);
        else Debug.LogWarning($"ミッションインサートエフェクトのロードに失敗しました。:{name}");
    }

    public void AddFriendlyInsertData(string text) =>
        centerInformationDataList.Enqueue(new() { informationText = text, seName = SoundResourceSetting.SE.InGame.InsertFriendly() });

    public void AddTimeLimitSituationData(string text) =>
        centerInformationDataList.Enqueue(
            new() { informationText = text, seName = SoundResourceSetting.SE.InGame.InsertBattleInformation() });

    /// <summary>The notice looks the same for every kind of result.</summary>
    public void AddMissionInsertData(
        string missionName, IEnumerator? onStart, IEnumerator? onCenter, IEnumerator? onComplete, MissionCompleteResultType resultType) =>
        centerInformationDataList.Enqueue(new()
        {
            insertType = InsertType.MISSION,
            informationText = missionName,
            seName = SoundResourceSetting.SE.InGame.MissionStart(),
            onStartInsertRoutine = onStart,
            onDisplayCenterRoutine = onCenter,
            onCompleteInsertRoutine = onComplete,
        });

    /// <summary>
    /// What waits already isn't said twice: missions wait behind it, and a game that told of its return without end would hold them up.
    /// </summary>
    public void AddPlayerConnectionStatusInsertData(string? playerName, BattleMemberConnectionStatus status)
    {
        // Changes of connection count only during the fight itself, and a member without a name
        // gets no notice.
        if (Hud.Status != BigBattleStatus.BATTLE || string.IsNullOrEmpty(playerName)) return;
        var text = status switch
        {
            BattleMemberConnectionStatus.DISCONNECTING => $"{playerName} さんの接続が切れました",
            BattleMemberConnectionStatus.CONNECTING => $"{playerName} さんが合戦に復帰しました",
            _ => null,
        };
        // Only waiting notices are compared. If the same text is on the screen right now, it can
        // be queued once more. Any status other than the two above gives null and adds nothing.
        if (text is not null && !centerInformationDataList.Any(waiting => waiting.informationText == text)) AddFriendlyInsertData(text);
    }

    protected override void Frame()
    {
        // The running check comes first, so nothing is dequeued while a notice plays. At most one
        // notice is started per frame.
        if (showing is not { IsRunning: true } && centerInformationDataList.TryDequeue(out var next)) showing = StartRoutine(Show(next));
    }

    private IEnumerator Show(CenterInformationData notice)
    {
        // Waiting on the inner routine keeps this one running for the whole notice, and that is
        // what holds back the next in Frame.
        if (notice.insertType == InsertType.DEFAULT) yield return StandardInsertController.StartInsertData(notice);
        else
        {
            // The text is set before the root is activated, so the effect doesn't appear with the
            // previous mission's name.
            if (missionProduction.Exists()) missionProduction.SetText(0, notice.informationText);
            MissionInsertEffectRoot.SetActive(true);
            yield return MissionSingleInsertController.StartMissionInsertData(notice);
            MissionInsertEffectRoot.SetActive(false);
        }
        notice.isValid = false;
    }
}
