namespace ONYR.UI.Scenes.Myroom;

/// <summary>Says with which screen the home opens.</summary>
public sealed class MyroomSceneParameter : SceneParameterBase
{
    public const Footer.ButtonType DEFAULT_FOOTER_BUTTON_TYPE = Footer.ButtonType.HOME;

    /// <summary>None stands for the home top.</summary>
    public Type? bootScreenType { get; set; }
    public Footer.ButtonType footerButtonType { get; set; } = DEFAULT_FOOTER_BUTTON_TYPE;

    /// <summary>The loading window of screens that open after the change of scenes.</summary>
    public LoadingWindowParameter? myroomLoadingParam { get; set; }
}

/// <summary>How a menu of the home is opened; menus that need to know more derive from it.</summary>
public class MyroomScreenParameter : ScreenParameterBase;
