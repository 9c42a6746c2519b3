/*
 * Shows the player's own decks in the selector, and leads back to the home top. The selector is
 * filled when the screen becomes active, animated once it has come in, and emptied when it goes.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

public sealed class DeckFormationTopScreen : DeckFormationScreenBase
{
    private DeckFormationTopScreenParameter? screenParam;

    [Authored] public DeckSelectController DeckSelectCtrl { get; private set; } = null!;

    public override void OnClickReturnButton() => GoToHomeTopScreen();

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // The base and the selector get this same object, and the selector hands it on as the
        // parameter for coming back.
        var own = screenParam = UserData.GetUseScreenParameter(parameter, isUpdateCache: true) as DeckFormationTopScreenParameter ?? new();
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.FORMATION);
        return WhenAllTask(base.OnScreenActive(own)!,
            DeckSelectCtrl.Setup(UserData.Player.DeckDataList!, UserData.Player, own, UserData.CurrentDeckNumber));
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        DeckSelectCtrl.StartAnimation(screenParam);
        return base.OnScreenFrameInEnd(parameter);
    }

    /// <summary>
    /// The deck number must be sent before Release, which forgets the shown deck: SelectDeckNumber
    /// would then be 0 and nothing would be sent.
    /// </summary>
    protected override Task? OnScreenInactive(ScreenParameter? parameter) =>
        base.OnScreenInactive(parameter)!.ContinueWithTask(DeckSelectCtrl.CallUpdateMainDeckNumberApiTask).OnEnd(DeckSelectCtrl.Release);
}
