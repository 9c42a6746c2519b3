using ONYR.UI.Scenes.Myroom.Home;
using ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay;
using static ONYR.Data.Const.ChallengeConst.TransitionType;
using static ONYR.Data.Const.TutorialConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>Leads from a challenge to the menu in which it is done.</summary>
public static class ChallengeTransitions
{
    public static void Go(string code)
    {
        if (NavigationHelper.IsTransition()) return;
        // Events take place in raids.
        switch (TryGetEventId(code, out _) ? BIG_BATTLE_TOP : code)
        {
            case BIG_BATTLE_TOP: Go<BigBattleMenuTopScreen>(new BigBattleMenuTopScreenParameter()); break;
            case EXCHANGE: Go<ExchangeTopScreen>(new ExchangeTopScreenParameter()); break;
            case HOME: Go<HomeTopScreen>(new MyroomScreenParameter()); break;
            case GACHA_TOP: Go<GachaTopScreen>(new GachaTopScreenParameter(), Footer.ButtonType.GACHA); break;
            case UNIT_TOP:
                Go<UnitTopMenuScreen>(new UnitTopMenuScreenParameter(), Footer.ButtonType.BUILDUP, ScreenTutorialCategory.UNIT);
                break;
            case WEAPON_TOP:
                Go<WeaponTopScreen>(new MyroomScreenParameter(), Footer.ButtonType.BUILDUP, ScreenTutorialCategory.WEAPON);
                break;
            case WEAPON_LIST: Go<WeaponListScreen>(new WeaponListScreenParameter { isLoadingBG = true }, Footer.ButtonType.BUILDUP); break;
            case FRIEND: Go<FriendListScreen>(new FriendListScreenParameter()); break;
            case UNIT_LIBRALY:
                UserData.StoryTransitionParameter = new() { TabState = TabState.ALLY_UNIT };
                Go<DictionaryScreen>(new DictionaryScreenParameter(), hasTips: true);
                break;
        }
    }

    /// <param name="parameter">For the menu.</param>
    /// <param name="button">The one of the footer that belongs to the menu.</param>
    /// <param name="story">A menu that begins with a story is reached through that story the first time.</param>
    private static void Go<T>(ScreenParameterBase parameter, Footer.ButtonType button = Footer.ButtonType.NONE,
        ScreenTutorialCategory? story = null, bool hasTips = false)
        where T : NavigationScreen
    {
        if (story is { } category && EnhanceDoors.PlaysStory<T>(category)) return;
        (parameter.isEnableFade, parameter.isEnableTips) = (true, hasTips);
        NavigationHelper.GoToScreen<T>(parameter);
        MyroomUI.Footer.IsActive = false;
        MyroomUI.Footer.SetActiveButton(button);
    }
}
