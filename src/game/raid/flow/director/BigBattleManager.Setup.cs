/*
 * Builds the battle from stage data to a field with characters, managers and displays, in the
 * fixed order that SetupBattle keeps. The stage's information is loaded first, because fields,
 * events, missions and end conditions are all made from it. The own character is made in a routine
 * of its own and waited for before the displays that need it. In a multiplayer raid the member
 * then announces that it is ready and waits for the others, unless it returns from the title. A
 * timeout watches the first stretch, and HaltSetup stops the routines when the set-up is given up.
 */
using UserStatus = ONYR.Network.Realtime.PlayerPropertiesData.UserStatus;

namespace ONYR.UI.Scenes.BigBattle;

// From an empty scene to a stage on which everybody stands ready.
public sealed partial class BigBattleManager
{
    /// <summary>Seconds after which the host puts out whoever isn't ready, and after which a guest gives up.</summary>
    private const float HostPatience = 100, GuestPatience = 120;

    /// <summary>
    /// Added on the first set-up and used again by later ones.
    /// </summary>
    private BigBattleTimeoutProcessor? timeoutProcessor;
    private BattleEndConditionBase? winCondition;
    /// <summary>
    /// The same object as winCondition under its own type, or null when the stage is won in another
    /// way.
    /// </summary>
    private DefeatSpecificEnemiesWinCondition? defeatSpecificEnemiesWinCondition;
    /// <summary>
    /// Empty until SetupBattleEndCondition has run; SendSingleLoseApi then finds no condition and
    /// has nothing to send.
    /// </summary>
    private BattleEndConditionBase[] loseConditions = [];

    /// <summary>
    /// Rests on the information that LoadStage sets up, so it can't be read before that.
    /// </summary>
    private static int StageId => Stage.stageInformation.stageData.id;

    /// <param name="parameter">None for a battle that a developer started directly.</param>
    public IEnumerator SetupBattle(BigBattleSceneParameter? parameter)
    {
        // A missing parameter counts as needing no room.
        BeginSetup(parameter is { needsRoom: true });
        CommonManager.Instance.ExpectFight();
        // The productions load beside the stage.
        EffectLinkBinder.SetupResourceFromAB();
        yield return LoadStage(parameter);
        yield return BuildFields();
        yield return SetupOwnCharacter();
        // Gathers in the load that SetupResourceFromAB began and that ran beside the steps since.
        yield return EffectLinkBinder.WaitAllEffectLoad();
        // Only one of them will be seen, and late.
        PicturesAhead.Postpone(WinEffectRoot);
        // Mourn wakes these pictures again just before the defeat is shown.
        if (LoseEffectRoot.Exists()) PicturesAhead.Postpone(LoseEffectRoot);
        SetupManagers();
        // SetupOwnCharacter has only started the making. The displays and the camera below take
        // the character as given and would fail without it.
        yield return Stage.WaitForSetPlayer();
        yield return SetupPlayersUI();
        yield return SetupView();
        DoEvent(BattleFieldGenerateEndEvent);
        // The watch ends here. WaitForMembers, further down, keeps its own time.
        timeoutProcessor!.StopTimeoutJudge();

        // The characters of all players must exist before the battle's data is laid on them.
        yield return Stage.StageLoading.PlayerMultiLoader.WaitCreateAllPlayerCharacter();
        BigBattleDataSynchroManager.Instance.Setup();
        // Who returns takes over the state of the running battle from the start data, which must
        // be there in this case.
        if (IsReturnFromTitle)
            yield return BigBattleDataSynchroManager.Instance.WaitReflectBattleData(UserData.BigBattleStartData!.battleData);
        Stage.GenerateNpc(StageId);
        // FinishSetup lets this wave's NPCs appear, so they have to be made by then.
        yield return Stage.StageLoading.PlayerMultiLoader.WaitCreateNpcCharacter(Stage.CurrWaveNumber);
        FinishSetup();
        if (StageManager.IsMulti)
        {
            // Goes out before the wait, because the others look for this very status. If everybody
            // waited first, nobody would become ready.
            PlayerPropertiesData.SetUserStatus(UserStatus.WAIT_BATTLE_START);
            // Who returns starts alone. The others fight already, or wait themselves for the first who is back.
            if (!IsReturnFromTitle) yield return WaitForCompleteAllUserSetting();
        }
        DoEvent(SetupEndEvent);
    }

    private void BeginSetup(bool needsRoom)
    {
        Stage.BlockTouch(true);
        IsSoloBattle = RoomPropertiesData.GetIsSoloBattle();
        // Stays true for a raid that needs a room but has lost its link, so that it isn't taken
        // for a solo battle and put into offline mode.
        isRoomRaid = needsRoom || StageManager.IsMulti;
        if (!isRoomRaid) RealtimeNetwork.OfflineMode = true;
        else if (IsReturnFromTitle) PlayerPropertiesData.SetUserStatus(UserStatus.RETRY_BATTLE);
        ChangeBigBattleStatus(BigBattleStatus.SETUP);
        DoEvent(SetupBeginningEvent);
        BigBattleMemoryManager.Instance.Clear();
        BigBattleMemoryManager.Instance.Setup();

        // Set-up can run more than once. Removing a handler that isn't there does nothing, and
        // without the removal a single fall would be handled twice. The transformation events
        // below follow the same rule.
        Stage.PlayerDeadEvent -= OnPlayerDead;
        Stage.PlayerDeadEvent += OnPlayerDead;
        if (TransformDrennManager.Validation())
        {
            var transformations = TransformDrennManager.Instance;
            transformations.TransformToDrennEvent -= OnStartTransformToDrenn;
            transformations.TransformToDrennEvent += OnStartTransformToDrenn;
            transformations.CutinEndEvent -= OnFinishTransformToDrenn;
            transformations.CutinEndEvent += OnFinishTransformToDrenn;
        }
        // The handler is attached only together with a new component, so it needs no removal
        // first.
        if (!timeoutProcessor.Exists())
        {
            timeoutProcessor = AddComponent<BigBattleTimeoutProcessor>();
            timeoutProcessor.TimeoutEvent += OnSetupBattleTimeout;
        }
        timeoutProcessor.StartTimeoutJudge(SETUP_BATTLE_TIME_OUT_SECONDS);
        // The link has dropped before anybody here could hear of it.
        if (isRoomRaid && !StageManager.IsMulti) BigBattleDataSynchroManager.Instance.OnDisconnectedFromRealtime();
    }

    private IEnumerator LoadStage(BigBattleSceneParameter? parameter)
    {
        onLeave = parameter?.onLeave;
        // A chosen stage id comes first. With id 0 the name is taken from the debug parameter,
        // where there is one.
        var name = UserData.SelectBigBattleStageId != 0 ? ResourceSetting.Text.GetStageName(UserData.SelectBigBattleStageId)
            : BigBattleDebugParameter.Validation() ? BigBattleDebugParameter.Instance.battleStageDataABName : "";
        yield return Stage.LoadStageData(name, parameter?.stageData);

        Stage.SetupStageInformation();
        Stage.SetAllStageColliders();
        // Without a parameter the battle counts as started directly. Mourn then leads to the menu,
        // since there is no result to show.
        Stage.IsDirectStartBattle = parameter?.isDirectStartBattle ?? true;
        var group = parameter?.firstPositionGroup ?? BigBattleSceneParameter.StageDefault;
        // StageDefault is only a mark for "no wish" and is replaced by the stage's own first
        // group; any other group is taken as it is. This needs the stage information set up above.
        if (group == BigBattleSceneParameter.StageDefault) group = Stage.stageInformation.stageData.firstSetPositionGroup;
        Stage.SetNextPlayerSetPositionInformation(group);
        Stage.SetPrioritizedBattleFieldIndexList();

        var (tables, id) = (ServerContext.Instance, ResourceSetting.Text.FormatedStageId(StageId));
        tables.SetupEnemyStatusDatabase(id);
        tables.SetupDropItemDatabase(id);
        tables.SetupBigBattleMissionDatabase(id);
        tables.SetupBattleInsertDatabase(id);
        Stage.LoadSynchronizedResourceAsync();
        yield return Stage.WaitForLoadSynchronizedResource();
    }

    /// <summary>All fields get their enemies and gimmicks now; only the first gets its scenery.</summary>
    private static IEnumerator BuildFields()
    {
        Stage.LoadResourceInBackgroundAsync();
        if (StageProductionManager.Instance.CheckStageIntroSkip()) EffectGenerator.Instance.PreloadEffect();
        // The usual list is kept aside while scenery, colliders and terrain are skipped for all
        // fields.
        var usuallySkipped = Stage.StageLoading.IgnoreStageObjectTypeArray;
        Stage.SetIgnoreStageObjectTypeArray([StageObjectType.BATTLE_FIELD_OBJECT, StageObjectType.COLLIDER, StageObjectType.TERRAIN]);
        yield return Stage.BuildAllBattleField(null);
        yield return Stage.LoadEnvironmentalEffect();
        // Must be put back before the next call, or the first field would be built without its
        // scenery too.
        Stage.SetIgnoreStageObjectTypeArray(usuallySkipped);
        yield return Stage.BuildNextBattleField();
    }

    /// <summary>The character is made beside the rest of the set-up.</summary>
    private IEnumerator SetupOwnCharacter()
    {
        // Group and slot are read once, so position and angle belong to the same place. The slot
        // follows from the join number, the group from what LoadStage has set.
        var (group, slot) = (Stage.nextPlayerSetPositionGroupIndex, Stage.GetRealtimeJoinNumber(RealtimeNetwork.LocalPlayer.ID));
        // Not waited for here; SetupBattle does that later with WaitForSetPlayer.
        StartRoutine(
            Stage.GenerateMyPlayerAsync(Stage.CalcMyPlayerSetPosition(group, slot), StageId, Stage.GetMyPlayerSetAngle(group, slot)));
        Stage.SetupDropItemManager(BigBattleDropItemManager.Instance);
        yield return DropItemUIManager.Instance.Setup();
    }

    private void SetupManagers()
    {
        if (StageManager.IsMulti) StageSynchroManager.Instance.Setup();
        SetupBigBattleEventManager();
        SetupMissionManager();
        SetupBattleEndCondition();
        BigBattleMissionInformation.Instance.Setup();
        EnemyInformationUIManager.Instance.Setup();
        FieldChangeProductionManager.Instance.Setup();
    }

    public void SetupBigBattleEventManager()
    {
        var information = Stage.stageInformation;
        if (StageManager.IsMulti)
        {
            // With several players the synchronizing manager takes the events and is given the
            // local one to work with. Alone, the local manager takes them directly.
            Stage.eventManager = EventSynchroManager.Instance;
            EventSynchroManager.Instance.Setup(BigBattleEventManager.Instance, information);
        }
        else
        {
            Stage.eventManager = BigBattleEventManager.Instance;
            BigBattleEventManager.Instance.Setup(information);
        }
        // Taken off first, so that a repeated set-up doesn't make the same manager hear each
        // trigger twice.
        Stage.ColliderTriggerEntered -= Stage.eventManager.OnColliderTriggerEnter;
        Stage.ColliderTriggerEntered += Stage.eventManager.OnColliderTriggerEnter;
    }

    public void SetupMissionManager() => MissionManager.Instance.Setup(Stage.stageInformation.stageData);

    public void SetupBattleEndCondition()
    {
        // Also kept in ConditionData, where OnPlayerDead looks up what a fall means on this stage.
        var conditions = ConditionData = Stage.stageInformation.stageData.winOrLoseConditionData;
        winCondition = BattleEndConditionBase.CreateWinCondition(conditions);
        // Null for any other kind of win condition; the subscription below is then skipped.
        defeatSpecificEnemiesWinCondition = winCondition as DefeatSpecificEnemiesWinCondition;
        winCondition?.Won += OnBattleWin;
        defeatSpecificEnemiesWinCondition?.AllTargetDeadEvent += OnTargetAllDefeated;
        loseConditions = BattleEndConditionBase.CreateLoseConditions(conditions);
        // Each condition passes on its own finish type, which OnBattleLose takes to the server, in
        // a room by way of the host.
        foreach (var condition in loseConditions) condition.Lost += OnBattleLose;
    }

    /// <summary>The own status display; it is set up again when a member returns.</summary>
    public IEnumerator SetupPlayersUI()
    {
        var status = BattleStatusUIManager.Instance;
        status.SetupMyPlayerStatusUI();
        yield return status.SetupBadgeStatusUI();
        // Needs the own character, so this may run only after it has been made.
        status.SetupPlayerStateIconController(Stage.UserPlayerChara!);
        if (BattleInsertUIManager.Validation()) BattleInsertUIManager.Instance.Setup();
        if (BigBattleMissionInformation.Validation()) BigBattleMissionInformation.Instance.SetupResultUI();
    }

    private static IEnumerator SetupView()
    {
        Stage.AddIgnoreObjectToGesture(BattleCommonUI.InputBlock);
        Stage.SetupMysteryLightIntensity();
        // The cast throws for any other kind of character, and it too relies on the wait in
        // SetupBattle.
        Stage.SetupCamera((BattlePlayerController)Stage.UserPlayerChara!);
        MissionIndicatorManager.Instance.Setup(HudView.Instance.MainCamera, Stage.UICamera!);
        yield return ObjectInfoBoardManager.Instance.SetupAsync();
    }

    private static void FinishSetup()
    {
        // The same wave whose NPCs SetupBattle has just waited for.
        Stage.AppearNpc(Stage.CurrWaveNumber);
        if (BigBattleMemberBoardManager.Validation()) BigBattleMemberBoardManager.Instance.Setup();
        if (BigBattleMemberSelectManager.Validation()) BigBattleMemberSelectManager.Instance.Setup();
        if (BattleSerifCutinUIManager.Validation()) BattleSerifCutinUIManager.Instance.Setup();
        if (BigBattleContinueManager.Validation()) BigBattleContinueManager.Instance.Setup();
        // Set on each set-up, so a change away from SIMPLE also brings the full effects back.
        EffectGenerator.IsOtherPlayerLightweight = BattleMenuSetting.GraphicSetting == SettingConst.GraphicSetting.SIMPLE;
    }

    /// <summary>
    /// BATTLE counts too, since a member may already have moved on from waiting. With members at
    /// WAIT_BATTLE_START, BATTLE and RETRY_BATTLE, only the last is waited for.
    /// </summary>
    public IEnumerator WaitForCompleteAllUserSetting() => WaitForMembers(member =>
        PlayerPropertiesData.GetUserStatus(member.CustomProperties) is UserStatus.WAIT_BATTLE_START or UserStatus.BATTLE);

    /// <summary>In time the host puts out whoever isn't ready, and a guest whose host doesn't do that gives the set-up up.</summary>
    public IEnumerator WaitForMembers(Func<RealtimePlayer, bool> isReady)
    {
        // The time is measured from here, not from the start of the set-up.
        var (began, hasPutOut, wasWatched) = (Clock.SinceStart, false, timeoutProcessor!.IsJudge);
        // The general timeout could strike before the patience here runs out, so it rests during
        // the wait.
        if (wasWatched) timeoutProcessor.StopTimeoutJudge();
        // Once its time is up the set-up is being given up, and doesn't go on from here.
        while (!RealtimeNetwork.PlayerList.All(isReady) || timeoutProcessor.IsTimeout)
        {
            var waited = Clock.SinceStart - began;
            // At 101 seconds the host puts out the late ones; a guest gives up only at 121, which
            // leaves the host 20 seconds to act. The role is read anew in each frame, so a guest
            // that becomes the host puts others out instead of giving up.
            if (waited > GuestPatience && !RaidRoom.IsHost) StopSetupBattle();
            else if (waited > HostPatience && RaidRoom.IsHost && !hasPutOut)
            {
                // The late ones are copied to a list first, since putting them out may change the
                // player list that is being read.
                foreach (var late in RealtimeNetwork.PlayerList.Where(member => !isReady(member)).ToList()) RealtimeNetwork.PutOut(late);
                hasPutOut = true;
            }
            yield return null;
        }
        // The watch begins again with its full time, not with what was left.
        if (wasWatched) timeoutProcessor.StartTimeoutJudge(SETUP_BATTLE_TIME_OUT_SECONDS);
    }

    public void OnSetupBattleTimeout() => StopSetupBattle();

    /// <summary>Gives the set-up up. In a room the lost link tells the player of it; alone a dialog does.</summary>
    public void StopSetupBattle()
    {
        // Loading stops first, so that nothing goes on building while the link is cut or the
        // dialog opens.
        HaltSetup();
        // A room raid whose link is already gone matches neither branch: there is nothing left to
        // cut, and the dialog is for solo battles.
        if (StageManager.IsMulti) RealtimeRoom.Disconnect();
        else if (!isRoomRaid) CreateBattleErrorPopup();
    }

    /// <summary>Stops whatever still loads, without a word to the player.</summary>
    public void HaltSetup()
    {
        if (timeoutProcessor.Exists() && timeoutProcessor.IsJudge) timeoutProcessor.StopTimeoutJudge();
        // Giving up can come at any moment of the set-up, so each owner of routines is checked for
        // before it is told to stop.
        if (BigBattleScene.Instance.Exists()) BigBattleScene.Instance.StopAllRoutines();
        if (OccurObjectGenerator.Validation()) OccurObjectGenerator.Instance.StopAllRoutines();
        if (EffectGenerator.Validation()) EffectGenerator.Instance.StopAllRoutines();
    }
}
