namespace Plovak.Brova.Client.Purchase.Panels;

/// <summary>A row of the purchase library's own panels, filled by the names of its children.</summary>
public abstract class PanelRow
{
    private readonly SceneObject? measure;

    /// <summary>The named child says how high the row is.</summary>
    protected PanelRow(SceneObject obj, SceneObject parent, string measure)
    {
        Object = obj;
        this.measure = obj.Find(measure);
        obj.SetParent(parent, keepWorld: false);
        AdjustHeight();
    }

    public SceneObject Object { get; }

    /// <summary>Makes the row as high as the child is wide, which is its share of the screen.</summary>
    public void AdjustHeight()
    {
        if (!measure.Exists() || measure.GetComponent<Anchors>() is not { Left.Part: var left, Right.Part: var right }) return;
        var row = Object.GetComponent<ONYR.Engine.Widget>();
        if (row.Exists()) row.Height = (int)(GameScreen.Width * ((right ?? 1) - (left ?? 0)));
    }

    protected T Get<T>(string child) where T : class => Object.Find(child)!.GetComponent<T>()!;
    protected string Write(string child, string text) => Get<Label>(child).Text = text;
}

/// <summary>A button that knows its caption.</summary>
public abstract class CaptionedButton : Component
{
    public Label? ButtonText { get; private set; }

    protected override void Created()
    {
        var text = SceneObject.Find("Text");
        if (text.Exists()) ButtonText = text.GetComponent<Label>();
    }
}
