namespace ONYR.AppDebug.Menu;

/// <summary>The base of all debug pages. A page lies on the debug menu's stack, or stands in a tool scene by itself.</summary>
public abstract class DebugMenuItem : DebugMenuPage, IGUIRenderer
{
    public const float VERTICAL_SPACE = 10, HORIZONTAL_SPACE = 20;
    public const int TEXT_FIELD_MAX_LENGTH = 600, TEXT_FIELD_FONT_SIZE = 20;

    public static readonly Vector2 BUTTON_SIZE_L = new(160, 48), SELECT_BUTTON_SIZE = new(160, 48), SMALL_BUTTON_SIZE = new(48, 48);
    public static readonly Vector2 CATEGORY_BUTTON_SIZE = new(305, 64);
    public static readonly Vector2 LABEL_SIZE = new(640, 24), LABEL_SIZE_2 = new(640, 44), LABEL_SIZE_3 = new(640, 64);
    public static readonly Vector2 SCENE_LABEL_SIZE = new(640, 24), TITLE_LABEL_SIZE = new(640, 24);
    public static readonly Vector2 TEXT_FIELD_SIZE = new(500, 36), SMALL_TEXT_FIELD_SIZE = new(128, 24);
    public static readonly Vector2 HORIZONTAL_SLIDER_SIZE = new(200, 20), HORIZONTAL_SLIDER_THUMBNAIL_SIZE = new(20, 20);
    // No page uses these at present.
    public const float LONG_VERTICAL_SPACE = 20;
    public const int TEXT_FIELD_VERTICAL_SIZE = 24;
    public static readonly Rect RESET_CONFIRM_RECT = new(20, 400, 600, 568);

    /// <summary>How much of the menu's veil lies over the game while this page shows.</summary>
    public virtual float Veil => 1;

    public virtual void OnGUI()
    {
        // The open menu hides the pages of the scene below it.
        if (DebugMenu.Validation() && (IsInMenu ? !DebugMenu.Instance.IsEnableGUI : DebugMenu.Instance.status != DebugMenu.Status.CLOSED))
            return;
        DebugMenu.BeginMenuItem();
        OnDebugGUI();
        DebugMenu.EndMenuItem();
    }

    public abstract void OnDebugGUI();

    protected override void Created() => GUICanvas.Add(this);

    /// <summary>A field whose number stays as it is while the text is none.</summary>
    protected static T NumberField<T>(T value, int maxLength, Vector2 size) where T : struct, INumber<T> =>
        T.TryParse(GUIHelper.TextField($"{value}", maxLength, size), null, out var typed) && T.IsFinite(typed) ? typed : value;

    /// <summary>A button that can be pressed only while the condition holds.</summary>
    protected static bool ButtonIf(bool isEnabled, string text, Vector2 size)
    {
        GUI.Enabled = isEnabled;
        var isPressed = GUIHelper.Button(text, size);
        GUI.Enabled = true;
        return isPressed;
    }
}
