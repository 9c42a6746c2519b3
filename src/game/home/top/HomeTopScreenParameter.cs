namespace ONYR.UI.Scenes.Myroom.Home;

public sealed class HomeTopScreenParameter : MyroomScreenParameter
{
    /// <summary>Nobody reads it at present: the home fades in like any other screen.</summary>
    public bool isShowHomeBGLoading;
}
