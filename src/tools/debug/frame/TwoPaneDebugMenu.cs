namespace ONYR.AppDebug.Menu;

/// <summary>A debug page with a list of categories at the left, and the rows of the chosen one at the right.</summary>
public abstract class TwoPaneDebugMenu : DebugMenuItem
{
    protected const string DEBUG_GUI_SKIN_DATA_PATH = "Settings/GUISkin/debugGUISkin";
    protected const int BUTTON_WIDTH = 150, BUTTON_HEIGHT = 60, LABEL_POSITION_X = 5, CATEGORY_LABEL_WIDTH = 300,
        CATEGORY_LABEL_HEIGHT = 30;

    private const float BarWidth = 4;

    private static readonly Rect viewPositionRect = new(25, 180, 150, 400), dataWindowRect = new(180, 180, 310, 400);

    protected readonly OrderedDictionary<string, Action> categoryDict = [];

    /// <summary>Where the next row of the right pane goes.</summary>
    protected int lineTotalY;

    private GUISkin? debugGUISkin;
    private Vector2 scrollViewCategoryVector, scrollViewWindowVector;

    public override float Veil => 0.4f;

    protected override void Created()
    {
        base.Created();
        debugGUISkin = BuiltIn.Load<GUISkin>(DEBUG_GUI_SKIN_DATA_PATH);
    }

    public override void OnDebugGUI()
    {
        GUI.Skin = debugGUISkin;
        using (GUI.ScrollView(GUIHelper.CalcRect(viewPositionRect), ref scrollViewCategoryVector, BUTTON_HEIGHT * categoryDict.Count,
            BarWidth))
            CreateLeftMenuButtons();
        GUIHelper.Box("", dataWindowRect);
        using (GUI.ScrollView(GUIHelper.CalcRect(dataWindowRect), ref scrollViewWindowVector, barWidth: BarWidth))
        {
            lineTotalY = 0;
            DrawRows();
            GUIHelper.Space(lineTotalY + CATEGORY_LABEL_HEIGHT);
        }
        GUI.Skin = null;
    }

    public void CreateLeftMenuButtons()
    {
        for (var i = 0; i < categoryDict.Count; i++)
        {
            var (text, choose) = categoryDict.GetAt(i);
            if (!GUIHelper.Button(text, new Rect(0, BUTTON_HEIGHT * i, BUTTON_WIDTH, BUTTON_HEIGHT))) continue;
            choose();
            scrollViewWindowVector = Vector2.Zero;
            CategoryChosen();
        }
    }

    protected abstract void DrawRows();
    protected virtual void CategoryChosen() { }

    /// <summary>Goes down, and gives the place there.</summary>
    protected Rect Row(int down, int width = CATEGORY_LABEL_WIDTH, int x = LABEL_POSITION_X, int height = CATEGORY_LABEL_HEIGHT) =>
        new(x, lineTotalY += down, width, height);
}
