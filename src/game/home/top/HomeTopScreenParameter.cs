namespace ONYR.UI.Scenes.Myroom.Home;

public sealed class HomeTopScreenParameter : MyroomScreenParameter;
