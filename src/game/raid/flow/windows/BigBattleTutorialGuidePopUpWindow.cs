/*
 * Explains the fall of the own character and revives it when the player closes the window. It
 * shares the reminder button's state with the stage's guides through BigBattleGuidePopUpManager,
 * and switches the AI of enemies and NPCs on opening and back on closing. Unlike the stage's guide
 * window it does so during a change of field too.
 */
using ONYR.Common.UI.Utillity.Window;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Shows when the own character falls on a stage that can't be lost. Closing it brings the character back.</summary>
public sealed partial class BigBattleTutorialGuidePopUpWindow : BattleWindowBase
{
    private const string TemplatePath = "Prefabs/BigBattle/UI/Window/BigBattleTutorialGuidePopUpWindow";

    public static IEnumerator TutorialCreate(SceneObject parent, Action<BigBattleTutorialGuidePopUpWindow>? callBack) =>
        BigBattleGuidePopUpManager.CreateWindow(TemplatePath, parent, callBack);

    public void ChangeAI(bool isDisplay) => BigBattleManager.Instance.ChangeActiveAI(isDisplay, isEnemy: true, isNpc: true);

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        ChangeAI(true);
        // Without this, DisplayUI(true) would keep the reminder button hidden after closing.
        BigBattleGuidePopUpManager.Instance.IsGuidePopUp = true;
        return base.OnWindowActive(parameter);
    }

    protected override Task? OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        BigBattleGuidePopUpManager.Instance.DisplayUI(false);
        // Input is let through once the window has come in, or its close button could not be
        // pressed.
        BattleCommonUI.InputBlock.SetActive(false);
        return null;
    }

    protected override Task? OnEndOfFrameOutWindow(WindowParameter? parameter)
    {
        BigBattleGuidePopUpManager.Instance.DisplayUI(true);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        ChangeAI(false);
        return base.OnWindowInactive(parameter);
    }

    /// <summary>
    /// The back key must not pass by the button, since closing there also revives the character.
    /// </summary>
    protected override bool OnBackKey() => false;

    [Callable]
    public void OnClickCloseButton()
    {
        // Keeps a second press from reviving twice. Without an own character the revival is
        // skipped, but the window still closes.
        if (IsClosing()) return;
        if (Hud.User is BattlePlayerController user) user.Revival(isSynchro: false, null, RevivalType.AUTO);
        BigBattleManager.Instance.CloseTutorialGuidPopUp();
    }
}
