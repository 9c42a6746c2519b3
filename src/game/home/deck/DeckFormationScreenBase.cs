/*
 * Gives the deck screens their background, music and way back, and declares the parameters they
 * are opened with. Whoever opens such a screen stores a type and a parameter to return to;
 * OnScreenActive keeps them, and the return button and the back key use them.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

public class DeckFormationScreenParameterBase : MyroomScreenParameter
{
    public Type? goBackScreenType { get; set; }
    public ScreenParameterBase? goBackScreenParam { get; set; }
}

public sealed class DeckFormationTopScreenParameter : DeckFormationScreenParameterBase;

/// <summary>The parameter of a screen that shows one deck and is opened by the deck selector.</summary>
public abstract class OneDeckScreenParameter : DeckFormationScreenParameterBase
{
    public UserDeckData userDeck { get; set; } = null!;
    public Player ownerPlayer { get; set; } = null!;
    public int slotNumber { get; set; } = 1;
}

/// <summary>The ground, the music and the way back that all deck screens share.</summary>
public abstract class DeckFormationScreenBase : MyroomScreenBase, IReturningScreen
{
    /// <summary>
    /// Null if the screen was opened with another kind of parameter; the way back then leads to the
    /// deck top.
    /// </summary>
    private DeckFormationScreenParameterBase? opened;

    [Callable]
    public virtual void OnClickReturnButton()
    {
        // Both the type and its parameter must be there. If only one is set, the pair is replaced
        // by the deck top.
        if (opened is not { goBackScreenType: { } type, goBackScreenParam: { } back })
            (type, back) = (typeof(DeckFormationTopScreen), new DeckFormationTopScreenParameter());
        (back.transitionType, back.isPushHistory, back.isEnableFade, back.isEnableLoading) =
            (ScreenParameterBase.ScreenTransitionType.BACK, false, false, false);
        // The flags were set on the very object that the opener handed over, so the screen there
        // gets its other settings back unchanged.
        NavigationHelper.GoToScreen(type, back);
    }

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        opened = parameter as DeckFormationScreenParameterBase;
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.DeckFormation());
        return WhenAllTask(base.OnScreenActive(parameter)!, MyroomUI.CreateLoadBgTextureTask(ImageResourceSetting.Other.Deck.GetBgName()));
    }

    protected override bool OnBackKey()
    {
        // The method is virtual, so the back key also follows an override, such as the one that
        // leads to the home top.
        OnClickReturnButton();
        return false;
    }
}
