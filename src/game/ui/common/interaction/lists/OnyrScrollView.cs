namespace ONYR.UI.Common.Interaction;

/// <summary>A scroll view that is filled with copies of templates. They stand below its child "Grid".</summary>
public sealed class OnyrScrollView : Component
{
    private SceneObject? addTargetObj;
    private Arranger? grid;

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
    }

    public ScrollView? GetUIScrollView() => ScrollView.Exists() ? ScrollView : ScrollView = GetComponent<ScrollView>();

    /// <summary>A copy of a template, or none when there is no such template.</summary>
    public SceneObject? Add(int index)
    {
        if (index < ItemObjs.Length) return Add(ItemObjs[index].Instantiate());
        Debug.LogError("-- OnyrScrollView -- Index over!");
        return null;
    }

    public T? Add<T>(int index) where T : class => Add(index) is SceneObject added ? added.GetComponent<T>() : null;

    /// <summary>Takes an object as it is, and numbers its name.</summary>
    public SceneObject? Add(SceneObject addObj)
    {
        if (!GetUIScrollView().Exists() || !addTargetObj.Exists())
        {
            Debug.LogError("-- OnyrScrollView -- Missing ScrollView component! Setup may have failed.");
            return null;
        }
        addObj.SetParent(addTargetObj, keepWorld: false);
        addObj.Name = $"{addObj.Name} {GetChildList().Count}";
        Reposition();
        return addObj;
    }

    public void Reposition()
    {
        if (grid.Exists()) grid.LayOut();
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

    public void UpdateScrollBarView()
    {
        if (ScrollView.Exists()) ScrollView.UpdateBars();
    }

    public void SetDragAmount(float x, float y)
    {
        if (ScrollView.Exists()) ScrollView.Position = new(x, y);
    }

    public void SetCustomSortFunc(Comparison<SceneObject> func)
    {
        if (grid.Exists()) (grid.Order, grid.CustomOrder) = (ChildOrder.Custom, func);
    }

    protected override void Created() => Init();
}
