/*
 * Shows the chosen stage, or the random match, above the deck selection, and turns each button
 * into a RoomEntryParameter. All of them go through Enter, which adds stage, deck and error
 * handler, passes the maintenance check, saves the deck and starts RoomEntryTask. When no room is
 * found, callbacks lead back here and offer to make one or to search again. screenParam decides
 * between the two modes throughout, and entering keeps two entries from running at once.
 */
using ONYR.UI.Common.Maintenance;
using static ONYR.Data.Const.BigBattleMenuConst;
using Kind = ONYR.UI.Common.Base.CommonWindowButtonSetting.Kind;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>The last screen before a room: the player chooses a deck, and joins a room or makes one.</summary>
public sealed class BigBattleDeckScreen : MyroomScreenBase, IReturningScreen
{
    private const string NotFoundText = "ルームが見つかりません\n新しくルームを作成しますか？\n\n\n※誰でも参加できるルームが\n作成されます";

    /// <summary>
    /// Starts as an empty parameter, so that the fallback in OnScreenActive is not null.
    /// </summary>
    private BigBattleDeckScreenParameter screenParam = new();
    private Routine? entering;

    [Authored] private RaidBackdrop Backdrop { get; set; } = null!;
    [Authored] private BigBattleAreaStatusDisplay AreaStatusDisplay { get; set; } = null!;
    [Authored] private BigBattleMenuStageSelectItem StageSelectItem { get; set; } = null!;
    [Authored] private DeckSelectController DeckCtrl { get; set; } = null!;
    [Authored] private MaintenanceAnnounceController MaintenanceAnnounceCtrl { get; set; } = null!;
    [Authored] private SceneObject NormalMatchBottomButtonArea { get; set; } = null!;
    [Authored] private SceneObject RandomMatchBottomButtonArea { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // None comes after a unit's story, before which it was put aside, and on the way back from a further screen.
        screenParam = UserData.GetUseScreenParameter(parameter, isUpdateCache: false) as BigBattleDeckScreenParameter ?? screenParam;
        // Just one of the two button areas shows. Enter relies on this: the buttons decide the
        // entry status, while screenParam decides which stages are asked for.
        RandomMatchBottomButtonArea.SetActive(screenParam.isRandomMatch);
        NormalMatchBottomButtonArea.SetActive(!screenParam.isRandomMatch);
        // Backdrop, content and background load side by side, so Fill must not count on the others
        // being done.
        return WhenAllTask(base.OnScreenActive(parameter)!, new Task(Backdrop.LoadAsync()), new Task(Fill()),
            MyroomUI.CreateLoadBgTextureTask(ImageResourceSetting.Other.Deck.GetBgName()));
    }

    private IEnumerator Fill()
    {
        // A random match belongs to no single area, so there is no stage list to fetch. For a
        // chosen stage FetchStages gives null if the list is already kept.
        if (!screenParam.isRandomMatch) yield return Wait.For(RaidLists.FetchStages(screenParam.areaId));
        // The deck controller gets a clone, apart from the parameter that this screen goes on
        // reading.
        yield return DeckCtrl.Setup(UserData.Player.DeckDataList!, UserData.Player, screenParam.Clone(), UserData.CurrentDeckNumber)
            .OrFail();
        StageSelectItem.screenParam = screenParam;
        AreaStatusDisplay.Setup(screenParam.stageId, screenParam.isRandomMatch);
        if (screenParam.isRandomMatch) StageSelectItem.SetupRandomMatch();
        else StageSelectItem.SetupAlone(screenParam.stageId);
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        if (DeckCtrl.AnimationCtrl.Exists()) DeckCtrl.AnimationCtrl.StartAnimation(isWait: false);
        return base.OnScreenFrameInEnd(parameter);
    }

    /// <summary>
    /// The main deck number is saved before the release, because the controller that holds the
    /// choice is let go there.
    /// </summary>
    protected override Task? OnScreenInactive(ScreenParameter? parameter) =>
        base.OnScreenInactive(parameter)!.ContinueWithTask(DeckCtrl.CallUpdateMainDeckNumberApiTask).OnEnd(() =>
        {
            Backdrop.Release();
            AreaStatusDisplay.Release();
            DeckCtrl.Release();
            MaintenanceAnnounceCtrl.Release();
        });

    /// <summary>The guide speaks of buttons that only a chosen stage has.</summary>
    public override TutorialConst.ScreenTutorialCategory GetScreenTutorial(ScreenParameter? parameter) =>
        screenParam.isRandomMatch ? default : base.GetScreenTutorial(parameter);

    /// <summary>
    /// Goes back to where the choice was made: a random match is picked among the areas, a stage in
    /// its own list.
    /// </summary>
    [Callable]
    public void OnClickReturnButton() =>
        GoToMenu(screenParam.isRandomMatch ? ScreenState.AREA_SELECT : ScreenState.STAGE_SELECT);

    protected override bool OnBackKey()
    {
        OnClickReturnButton();
        return false;
    }

    // The ways into a room

    [Callable]
    public void OnClickRoomEntryButton() =>
        Enter(new() { EntryStatus = RoomEntryStatus.AUTO_MATCHING, OnNotFoundError = OnRoomNotFoundError });
    /// <summary>
    /// Needs no handler for a missing room, as it does not look for one. IsAutoMatching stays
    /// unset, unlike in CreateAutoMatchingRoom.
    /// </summary>
    [Callable] public void OnClickRoomMakeButton() => Enter(new() { EntryStatus = RoomEntryStatus.CREATE });
    [Callable]
    public void OnClickRandomMatch() =>
        Enter(new() { EntryStatus = RoomEntryStatus.AUTO_MATCHING_ALL, OnNotFoundError = OnRandomRoomNotFound });

    /// <summary>Makes a room that matching can find.</summary>
    public void CreateAutoMatchingRoom() => Enter(new() { EntryStatus = RoomEntryStatus.CREATE, IsAutoMatching = true });

    private void Enter(RoomEntryParameter entry)
    {
        // Drops further presses while an entry is under way, including those that come from the
        // retry and create callbacks.
        if (entering is { IsRunning: true }) return;
        // A search across all stages sends stage id 0 and relies on StageIds, which Go fills in.
        // The other ways name one stage, though a random match replaces it later with a suited
        // one.
        var isAnywhere = entry.EntryStatus == RoomEntryStatus.AUTO_MATCHING_ALL;
        (entry.StageId, entry.DeckNumber, entry.OnErrorEntryRoom) =
            (isAnywhere ? 0 : screenParam.stageId, DeckCtrl.SelectDeckNumber, OnEntryErrorCallback);
        if (!isAnywhere) entry.RealtimeRoomNotFoundErrorPopupTask = new Task(TellOfConnectionError());
        entering = StartRoutine(Confirm());

        IEnumerator Confirm()
        {
            // The block ends with the coroutine, whichever way it is left. Go takes a block of its
            // own, so it does not lean on this one.
            using var block = CommonUI.BlockInput();
            yield return MaintenanceAnnounceCtrl.ConfirmMaintenanceAnnounceAsync(new Task(Go()));
        }

        IEnumerator Go()
        {
            using var block = CommonUI.BlockInput();
            if (screenParam.isRandomMatch)
            {
                var open = BigBattleMenuApiClient.GetOpenUserAllBigBattleStageIDList(
                    answer => entry.StageIds = answer.open_user_all_big_battle_stage_id_list);
                yield return open;
                // Without the list there is nothing to match, so the entry ends here and the
                // player can press again.
                if (!open.Succeeded) yield break;
            }
            // The chosen deck is saved before the room is entered, not just when the screen is
            // left.
            yield return DeckCtrl.CallUpdateMainDeckNumberApiTask().OrFail();
            // Applies when a random match ends in making a room, since a room needs one definite
            // stage. It has to follow the request above, which fills StageIds.
            if (screenParam.isRandomMatch && !isAnywhere) entry.StageId = SuitedStage(entry.StageIds ?? []);
            yield return RoomEntryTask.Create(entry, SceneObject);
        }
    }

    /// <summary>The hardest that the player's unit is strong enough for, else the easiest.</summary>
    private static int SuitedStage(int[] stageIds)
    {
        var level = MatchingPlayerProperty.OwnSeat().unitLv;
        // Stages within reach sort by their level, those beyond it by the negative. At level 50,
        // stages for 30, 45, 60 and 80 become 30, 45, -60 and -80, and the last in order is 45. At
        // level 20 all turn negative, and -30 comes last: the easiest. An empty list gives 0.
        return stageIds
            .OrderBy(id => MasterData.BigBattleStage[id].recommended_unit_level is var wanted && wanted <= level ? wanted : -wanted)
            .LastOrDefault();
    }

    // What can go wrong there

    public void OnEntryErrorCallback(long errorCode)
    {
        // Other codes open nothing here.
        if (errorCode == BattleEntryCheckWindow.ENTRY_ROOM_ERROR)
            BattleEntryCheckWindow.Instance.Open(BattleEntryCheckWindow.TransitionDestination.BIG_BATTLE_MENU, SceneObject);
    }

    /// <summary>
    /// For a chosen stage the player is asked first, and only the create button leads on to a new
    /// room.
    /// </summary>
    public void OnRoomNotFoundError() => StartRoutine(OfferNewRoom());

    /// <summary>
    /// A random match can search again or make a room. Both choices start a fresh entry through
    /// Enter, so the stage list is asked for anew.
    /// </summary>
    public void OnRandomRoomNotFound() => NavigationHelper.ChangeWindow<BigBattleRandomMatchRetryWindow>(
        toParameter: new BigBattleRandomMatchRetryWindowParameter
        {
            retryCallback = OnClickRandomMatch,
            createCallback = CreateAutoMatchingRoom,
            disableBackKey = false,
        });

    private static void GoToMenu(ScreenState state) =>
        NavigationHelper.GoToScreenWithCleanCache<BigBattleMenuTopScreen>(BigBattleMenuTopScreenParameter.Back(state));

    private IEnumerator OfferNewRoom()
    {
        // Creation is tied to the dialog's centre action after it has gone out, so the new entry
        // does not start under an open dialog.
        var dialog = new CommonWindowHelper { OnActionOutFrameCenter = CreateAutoMatchingRoom };
        try
        {
            yield return dialog.CreateSystemWindow(SceneObject);
            dialog.SetButtonsOutFrame(Kind.CREATE, Kind.QUIT);
            yield return dialog.OpenWindowAsync("", NotFoundText, isAddContextSpace: false);
        }
        finally { dialog.Release(); }
    }

    /// <summary>
    /// Its dialog hangs on the common window root and not on this screen.
    /// </summary>
    private static IEnumerator TellOfConnectionError()
    {
        var dialog = new CommonWindowHelper();
        try
        {
            yield return dialog.CreateSystemWindow(CommonUI.WindowRootTransform);
            yield return dialog.OpenWindowAsync(BigBattleRoomConst.CONNECTION_FAIL_TITLE, BigBattleRoomConst.CONNECTION_FAIL_MESSAGE,
                isAddContextSpace: false, Kind.OK);
        }
        finally { dialog.Release(); }
        // The order matters: the loading window closes, the window beneath goes back, and all
        // transitions end before the screen changes. Otherwise the change of screen would start in
        // the middle of a window's transition.
        yield return LoadingWindow.Instance!.CloseAsync();
        yield return NavigationHelper.GoBackWindowAsync();
        yield return NavigationHelper.WaitAllTransition();
        GoToMenu(ScreenState.AREA_SELECT);
    }
}
