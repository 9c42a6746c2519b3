using ONYR.Presentation;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Directs one raid from its set-up to its end. This file holds its status and events; each phase has a file of its own.</summary>
public sealed partial class BigBattleManager : SingletonComponentBase<BigBattleManager>, IBattleManager
{
    public enum BigBattleStatus { NULL, SETUP, BATTLE, BATTLEFIELD_TRANSITION, LOSE, WIN, RETRY_BATTLE, MAINTENANCE }

    public const float WIN_EFFECT_WAIT_TIME = 5.5f, LOSE_EFFECT_WAIT_TIME = 3, DEFAULT_PLAY_SPEED = 1;
    public const float SETUP_BATTLE_TIME_OUT_SECONDS = 90, CONDITION_CHECK_COUNT_TIME = 10;
    public const int API_ERROR_RESPONSE_CODE = 1, LOSE_SUCCESS_RESPONSE_CODE = 1;

    public BigBattleStatus bigBattleStatus;

    /// <summary>The host's message that the raid is lost has arrived.</summary>
    public bool sendedBattleLoseApi;

    /// <summary>Asks pop-ups to close at once.</summary>
    public Action? OnUIAutoCloseAction;

    /// <summary>Tells that a production is about to fill the screen.</summary>
    public Action? OnBattleEffectAction;

    private RaidPhase phase = RaidPhase.Created;

    /// <summary>Known from the set-up on, and still true when the link has dropped.</summary>
    private bool isRoomRaid;

    [Authored] private SceneObject WinEffectRoot { get; set; } = null!;
    [Authored] private SceneObject? LoseEffectRoot { get; set; }
    [Authored] private SceneObject? EnemyDefeatEffectRoot { get; set; }
    [Authored] private SceneObject BattleStartEffectRoot { get; set; } = null!;
    [Authored] private List<SceneObject> BattleEndDeactiveObjectList { get; set; } = [];
    [Authored] private SceneObject WindowRoot { get; set; } = null!;
    [Authored] private EffectLinkBinder EffectLinkBinder { get; set; } = null!;
    [Authored] public BattleFadeManager? BattleFadeManager { get; private set; }

    /// <summary>Damage numbers stay away while it is set. Nobody sets it at present.</summary>
    [Authored] public bool isBattleLoading { get; set; }

    public WinOrLoseConditionData? ConditionData { get; private set; }
    public bool IsStartBattle { get; private set; }

    /// <summary>How the host is ending the raid.</summary>
    public BattleFinishType FinishType { get; set; }

    /// <summary>Both are 0 without a room.</summary>
    public int BigBattleRoomId { get; private set; }
    public int RoomIncrementCount { get; private set; }

    /// <summary>The room set out with one player.</summary>
    public bool IsSoloBattle { get; private set; }

    public bool IsReturnFromTitle => UserData.BigBattleStartData is { isReturn: true };
    public int BattleRealtimeDisconnectStatusCode => (int)phase;

    /// <summary>Won or lost.</summary>
    public bool IsDecided => bigBattleStatus is BigBattleStatus.WIN or BigBattleStatus.LOSE;

    /// <summary>The notice of a maintenance may come now. It waits for productions and for the move to another field.</summary>
    public bool CanBigBattleMaintenance =>
        bigBattleStatus == BigBattleStatus.SETUP ? !isProcessingBattleStartEffect : bigBattleStatus == BigBattleStatus.BATTLE || IsDecided;

    private static StageManager Stage => StageManager.Instance;
    private static BattleTimeManager BattleClock => BattleTimeManager.Instance;

    public event Action? BattleFieldGenerateEndEvent, SetupEndEvent;

    /// <summary>Once in a raid.</summary>
    public event Action? BigBattleStartEvent;

    /// <summary>At the start, and again on each further field.</summary>
    public event Action? BattleStartEvent;
    public event Action? BattlefieldTransitionFadeOutBeginningEvent, BattlefieldTransitionFadeOutEndEvent;
    public event Action? BattlefieldTransitionFadeInBeginningEvent;
    public event Action? BattleWinEvent;

    // To these nobody listens at present.
    public event Action? SetupBeginningEvent, BattlefieldTransitionFadeInEndEvent, BattleLoseEvent;

    /// <summary>Just before the scene is left. Only tests listen at present.</summary>
    public event Action? BigBattleEndEvent;

    private Action? onLeave;

    /// <summary>The server has answered that nobody stands any more. Only a stage with a condition for that listens.</summary>
    public event Action? GameOverResponseEvent, RetireResponseEvent;

    /// <summary>Takes the room's numbers at once: a member may leave, and must be reported, before the set-up begins.</summary>
    protected override void Created()
    {
        if (StageManager.IsMulti) (BigBattleRoomId, RoomIncrementCount) = (RaidRoom.Id, RoomPropertiesData.GetRoomIncrementCount());
    }

    public IEnumerator Init()
    {
        yield return Stage.Init(this);
        BigBattleMultiPlayManager.Instance.Init();
        CreateGuidePopup();
    }

    /// <param name="isSynchro">The host also writes the status into the room.</param>
    public void ChangeBigBattleStatus(BigBattleStatus nextBigBattleStatus, bool isSynchro = true)
    {
        bigBattleStatus = nextBigBattleStatus;
        phase = nextBigBattleStatus switch
        {
            BigBattleStatus.SETUP => RaidPhase.Setup,
            BigBattleStatus.BATTLE when phase is not (RaidPhase.BossHasAppeared or RaidPhase.Transformed) => RaidPhase.Battle,
            BigBattleStatus.BATTLEFIELD_TRANSITION => RaidPhase.FieldChange,
            _ => phase,
        };
        if (isSynchro && RaidRoom.IsHost) RoomPropertiesData.SetBattleStatus((int)nextBigBattleStatus);
    }

    public void OnStartTransformToDrenn() => phase = RaidPhase.Transforming;
    public void OnFinishTransformToDrenn() => phase = RaidPhase.Transformed;

    public void ChangeInputBlockState(bool isActive)
    {
        if (CommonUI.Validation())
        {
            if (isActive) CommonUI.EnableInputBlock();
            else CommonUI.DisableInputBlock();
        }
        if (StageManager.Validation()) Stage.BlockTouch(isActive);
    }

    [Callable]
    public void OnClickMenuButton()
    {
        OnUIAutoCloseAction?.Invoke();
        if (bigBattleStatus == BigBattleStatus.BATTLE) NavigationHelper.GoToWindow<BigBattleMenuTopWindow>(new WindowParameter());
    }

    [Callable]
    public void OnClickMenuClose()
    {
        NavigationHelper.CloseWindow<BigBattleMenuTopWindow>(new WindowParameter());
        NavigationHelper.CloseWindow<BigBattleSettingWindow>(new WindowParameter());
        NavigationHelper.CloseWindow<BigBattleRetireWindow>(new WindowParameter());
    }

    /// <summary>The one way out of the raid.</summary>
    public void GoToScene(SceneType sceneType, SceneParameter sceneParameter)
    {
        DoEvent(BigBattleEndEvent);
        OnyrSound.Instance.StopJingle();
        if (onLeave is not null) onLeave();
        else NavigationHelper.GoToScene(sceneType, sceneParameter);
    }

    /// <summary>The members for the loading window, but for those who have just come back and not told their unit yet.</summary>
    public Player[] GetPlayerDataArray() =>
        [.. RealtimeNetwork.PlayerList.Select(MatchingPlayerProperty.GetPlayerData).Where(one => one.UnitDataList![0].unit_id != 0)];

    protected override void Frame()
    {
        if (StageManager.IsMulti) isLastMember = RealtimeNetwork.PlayerList.Count == 1;
        CheckWinCondition();
    }

    /// <summary>A suspended game can't keep up with the others.</summary>
    protected override void Paused(bool paused)
    {
        if (!paused || !StageManager.IsMulti) return;
        phase = RaidPhase.Suspended;
        RealtimeRoom.Disconnect();
    }

    protected override void Destroyed()
    {
        if (StageManager.Validation()) Stage.PlayerDeadEvent -= OnPlayerDead;
        if (!AssetBundleSetting.IsAssetBundleDirectAccess)
        {
            if (EffectGenerator.Validation()) EffectGenerator.Instance.ClearEffects();
            if (OccurObjectGenerator.Validation()) OccurObjectGenerator.Instance.ClearObjects();
        }
        if (CommonUI.Validation()) CommonUI.DisableInputBlock();
        if (!isRoomRaid) RealtimeNetwork.OfflineMode = false;
    }
}
