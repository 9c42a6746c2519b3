/*
 * Opens the shared windows from buttons: questions, code entry, unlocked features, a guide and the
 * loading window. Most buttons fill a parameter object and hand it to a window, often through a
 * routine because opening takes several frames. The question window and the guide are kept in
 * fields between presses, which is how a second press knows that one is still there. The loading
 * examples also write a player and a friend into UserData.
 */
using Kind = ONYR.UI.Common.Base.CommonWindowButtonSetting.Kind;

namespace ONYR.Tools;

/// <summary>Opens the windows that all screens share, for those who build them or write tips.</summary>
public sealed class WindowViewer : ContentViewer
{
    private const string ShortText = "「ほむら」と出陣しますか？", LongText = "朝霧の里から迷い墨があふれています。\n関を守る者はもうおりません。\n\nほむらを先頭に、今すぐ出陣しますか？";

    private readonly CommonWindowHelper dialog = new();
    /// <summary>
    /// Counts the questions asked; its value picks the buttons, and whether it is odd picks the
    /// long or the short form.
    /// </summary>
    private int question;
    private GuidePopUpWindowController? explained;

    /// <summary>The tip that the loading window shows; nothing for any.</summary>
    [Authored] private TextInput TipId { get; set; } = null!;

    protected override void Destroyed()
    {
        base.Destroyed();
        dialog.Release();
    }

    /// <summary>Asks with the next two kinds of buttons in the frame, and with two below it.</summary>
    [Callable]
    private void Ask()
    {
        // While a question is open, another press does nothing, so question moves on only with a
        // window that is really shown.
        if (!dialog.CommonWindow.Exists() || !dialog.CommonWindow.IsActive) StartRoutine(Steps());

        IEnumerator Steps()
        {
            // The window is created at the first question and used again for later ones; Destroyed
            // releases it.
            if (!dialog.CommonWindow.Exists()) yield return dialog.CreateSystemWindow(CommonUI.WindowRootTransform);
            // Each question takes the next pair of kinds and begins again at NONE. If NONE were 6,
            // the questions 0, 1, 2 and 3 would start at 0, 2, 4 and 0. Odd questions are the long
            // ones.
            var (first, isLong) = (question * 2 % (int)Kind.NONE, question % 2 == 1);
            question++;
            // Has to come before the window opens, as it moves the buttons of this question out of
            // the frame.
            if (isLong) dialog.SetButtonsOutFrameDecideQuit();
            yield return dialog.OpenWindowAsync(isLong ? "出陣の確認" : "", isLong ? LongText : ShortText, isAddContextSpace: !isLong,
                (Kind)first, (Kind)(first + 1));
        }
    }

    [Callable]
    private void AskForRoom() => AskForCode(new() { titleText = "パスワード参戦", headlineText = "パスワードを入力して合戦に参加しましょう" });

    [Callable]
    private void AskForPlayer() => AskForCode(new()
    {
        titleText = "IDで検索",
        headlineText = "あなたのプレイヤーID : 123456789",
        inputCharNum = 9,
        decideButtonType = PasswordInputWindow.DecideButtonType.SEARCH,
    });

    private void AskForCode(PasswordInputWindowParameter parameter)
    {
        // Set here for both callers, so that neither the room nor the player example has to name
        // what happens on a decision.
        parameter.decideActionType = PasswordInputWindow.DecideActionType.CLOSE_IMMEDIATELY;
        StartRoutine(NavigationHelper.GoToWindowAsync(ObjectFactory.Window.Single<PasswordInputWindow>()!, parameter));
    }

    /// <summary>Names the first two features that players reach with a rank, then explains them.</summary>
    [Callable]
    private void Unlock() => ObjectFactory.Window.Single<TutorialUnlockWindow>()!.Open(new TutorialUnlockWindowParameter
    {
        tutorialMasterDatas =
            [.. MasterData.Tutorial.Values.Where(row => row.type_id == (int)TutorialConst.TutorialType.UNLOCK_TUTORIAL).Take(2)],
    });

    /// <summary>Shows what a raid explains.</summary>
    [Callable]
    private void Explain()
    {
        // One guide at a time: the field still holds the last one until it has been closed.
        if (explained.Exists()) return;
        var place = new SceneObject("Explained", CommonUI.WindowRootTransform);
        place.AddComponent<Panel>();
        place.AddComponent<OnyrPanelDepthSetting>().Setup(OnyrPanelDepth.OverlayWindow, 0, isImmediate: true);
        explained = Util.Instantiate<GuidePopUpWindowController>(BuiltIn.Load<SceneObject>("Guide/GuidePopUp")!, place);
        explained.Setup(null,
        [
            new() { pageValue = 1, imageName = "2",
                charTalk = new() { charIconName = "f809999011_1", talkText = "門番は、正面がいちばん固いのじゃ。横へ回ってみよ。" } },
            new() { pageValue = 2, formatType = DisplayGuidePopUpDefine.GuidePopUpFormatType.ONE_IMAGE_TYPE, imageName = "3" },
        ], this, nameof(OnClickCloseButton));
        // Done after the guide has been created under place, so that the recursion reaches its
        // children too.
        place.SetLayer((int)LayerName.UICommon, isRecursion: true);
        StartRoutine(Open());

        IEnumerator Open()
        {
            // In a raid the pictures load while the stage is set up.
            yield return Wait.Seconds(3);
            // The guide may have been closed during the three seconds, and then there is nothing
            // left to open.
            if (!explained.Exists()) yield break;
            explained.OpenWindowStartEvent();
            explained.OpenWindowEndEvent();
        }
    }

    [Callable]
    private void OnClickCloseButton()
    {
        explained!.Release();
        // Destroys the object that Explain made to hold the guide, and with it the panel and its
        // depth setting; destroying the guide alone would leave that holder behind.
        explained.SceneObject.Parent!.Destroy();
    }

    /// <summary>Loads nothing for a while.</summary>
    [Callable]
    private void Load(float seconds) =>
        Load(seconds, new LoadingWindowParameter { fixedTipsId = int.TryParse(TipId.Value, out var id) ? id : -1 });

    /// <summary>Loads nothing for a while, with the tips that show while players gather for a raid.</summary>
    [Callable]
    private void Gather(float seconds)
    {
        // Player 1 becomes the user and player 2 a friend, so the three players gathered below are
        // a friend, the user and a stranger.
        UserData.Player.Status = Somebody(1).Status;
        UserData.Player.FriendList = [new(new FriendData { user_id = 2 })];
        Load(seconds, new LoadingWindowParameter
        {
            tipsDisplayCategory = TipsDisplayCategory.MATCHING_USER,
            matchingPlayerArray = [Somebody(2), Somebody(1), Somebody(3)]
        });
    }

    /// <summary>
    /// The number sets everything that differs: player 2 has rank 14 and takes the unit at 6 and
    /// the weapon at 10. The tables must be long enough for player 3, with 9 and 15.
    /// </summary>
    private static Player Somebody(int number) => new()
    {
        Status = new()
        {
            user_id = number,
            name = number == 1 ? "あなた" : $"旅の絵師{number}",
            rank = 7 * number,
            comment = "よろしくお願いします！　ゆっくり参ります。"
        },
        UnitDataList = [new() { unit_id = MasterData.Unit.GetAt(number * 3).Key }],
        WeaponDataList = [new() { weapon_id = MasterData.Weapon.GetAt(number * 5).Key }],
    };

    private static void Load(float seconds, LoadingWindowParameter parameter)
    {
        // A static method has no component of its own to run a routine, so CommonUI runs it.
        CommonUI.Instance.StartRoutine(Steps());

        IEnumerator Steps()
        {
            // Held in a local, so that the window closed at the end is the same one that was
            // opened.
            var window = LoadingWindow.Instance!;
            yield return window.OpenAsync(parameter);
            yield return Wait.Seconds(seconds);
            yield return window.CloseAsync();
        }
    }
}
