namespace ONYR.UI.Common.Depth;

/// <summary>The layers of a screen, from the back to the front. An offset from 0 to 9 keeps a panel inside its layer.</summary>
public enum OnyrPanelDepth
{
    UIRoot = 0,
    BackScreen = 10,
    BackUI = 20,
    BackWindow = 30,
    FrontScreen = 40,
    FrontUI = 50,
    FrontWindow = 60,
    OverlayScreen = 70,
    OverlayUI = 80,
    OverlayWindow = 90,
    SystemWindow = 100,
}
