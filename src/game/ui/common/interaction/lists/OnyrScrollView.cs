namespace ONYR.UI.Common.Interaction;

/// <summary>
/// A scroll view that is filled with copies of templates, which stand below its child "Grid". Only the developers' scenes have it.
/// </summary>
public sealed partial class OnyrScrollView : Component
{
    private SceneObject? addTargetObj;
    private Arranger? grid;
    private OnyrGrid? onyrGrid;

    [Authored] public SceneObject[] ItemObjs { get; set; } = [];
    [Authored] public ScrollView? ScrollView { get; set; }

    public void Init()
    {
        GetUIScrollView();
        addTargetObj = SceneObject.Find("Grid");
        if (!addTargetObj.Exists())
        {
            Debug.LogError("-- OnyrScrollView -- Missing Grid obj!");
            return;
        }
        grid = addTargetObj.GetComponent<Arranger>();
        if (!grid.Exists()) Debug.LogError("-- OnyrScrollView -- Missing Grid component!");
        onyrGrid = addTargetObj.GetComponent<OnyrGrid>();
    }

    public ScrollView? GetUIScrollView() => ScrollView.Exists() ? ScrollView : ScrollView = GetComponent<ScrollView>();

    /// <summary>A copy of a template, or none when there is no such template.</summary>
    public SceneObject? Add(int index)
    {
        if (!IsReady()) return null;
        if (index < ItemObjs.Length) return Add(ItemObjs[index].Instantiate());
        Debug.LogError("-- OnyrScrollView -- Index over!");
        return null;
    }

    public T? Add<T>(int index) where T : class => Add(index) is SceneObject added ? added.GetComponent<T>() : null;

    /// <summary>Takes an object as it is, and numbers its name.</summary>
    public SceneObject? Add(SceneObject addObj)
    {
        if (!IsReady()) return null;
        addObj.SetParent(addTargetObj, keepWorld: false);
        addObj.Name = $"{addObj.Name} {GetChildList().Count}";
        Reposition(isSizeFit: false);
        return addObj;
    }

    /// <param name="isSizeFit">Gives each item the room that it needs, if the content has a grid for that; else all get the same.</param>
    public void Reposition(bool isSizeFit)
    {
        if (isSizeFit && onyrGrid.Exists()) onyrGrid.Reposition();
        else if (!isSizeFit && grid.Exists()) grid.LayOut();
    }

    public List<SceneObject> GetChildList() => grid.Exists() ? grid.Items : [];

    public void Clear()
    {
        foreach (var child in GetChildList()) child.Destroy();
    }

    public void ResetPosition()
    {
        if (ScrollView.Exists()) ScrollView.ResetPosition();
    }

    protected override void Created() => Init();

    private bool IsReady()
    {
        if (GetUIScrollView().Exists() && addTargetObj.Exists()) return true;
        Debug.LogError("-- OnyrScrollView -- Missing ScrollView component! Setup may have failed.");
        return false;
    }
}
