namespace ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay;

public static partial class DictionaryConst
{
    public const string LOADER_DICTIONARY_ADJUST_OBJ_NAME = "DictionaryAdjustObj";

    /// <summary>The keys of a tab button's two sprite names. The present tabs are lettered by a font and need neither.</summary>
    public const string KEY_TEXT = "text", KEY_BASE = "base";
    public const float MOVE_UP_POWER = 240, PANEL_CENTER_POWER = 0.5f, SPRING_PANEL_STRENGTH = 10, SCROLL_ADJUST_VALUE = -0.001f;
}
