namespace ONYR.Presentation;

/// <summary>A production template and the objects below which it appears.</summary>
public sealed class EffectLinkData
{
    [Authored] public string assetBundleName { get; set; } = "";
    [Authored] public SceneObject[]? roots { get; set; }
}

/// <summary>Loads the productions of a scene, and lets its owner wait until they are there.</summary>
public sealed partial class EffectLinkBinder : ComponentBase
{
    private readonly List<EffectLinkController> effectLinkControllerList = [];
    private Routine[] awaited = [];

    [Authored] public SceneObject? Root { get; set; }
    [Authored] public List<EffectLinkData> EffectLinkDataList { get; set; } = [];

    /// <summary>Those that nobody waits for. At present only a gallery has some.</summary>
    [Authored] public List<EffectLinkData> DelayLoadEffectLinkDataList { get; set; } = [];
    [Authored] public bool IsInitLoad { get; set; }

    public bool HasRoot
    {
        get
        {
            if (!Root.Exists()) Debug.LogError("rootが未指定です.");
            return Root.Exists();
        }
    }

    protected override void Created()
    {
        if (IsInitLoad) SetupResourceFromAB();
    }

    public void SetupResourceFromAB()
    {
        CreateEffectRoot();
        StartRoutine(LoadAllResource());
    }

    /// <summary>Hides everything that productions will appear below.</summary>
    public void CreateEffectRoot()
    {
        if (!HasRoot) return;
        foreach (var data in EffectLinkDataList)
        {
            if (data.roots is null) Debug.LogError($"EffectLinkBinder:{data.assetBundleName}のrootが登録されていません");
            foreach (var root in data.roots ?? []) root.SetActive(false);
        }
    }

    public IEnumerator LoadAllResource()
    {
        effectLinkControllerList.Clear();
        awaited = [.. EffectLinkDataList.Select(data => StartRoutine(LoadEffect(data.assetBundleName, data.roots)))];
        foreach (var data in DelayLoadEffectLinkDataList) StartRoutine(LoadEffect(data.assetBundleName, data.roots));
        return WaitAllEffectLoad();
    }

    public IEnumerator LoadEffect(string assetBundleName, SceneObject[]? roots) =>
        EffectLinkGenerator.Instance.LoadEffect(assetBundleName, AddEffectLinkController, roots);

    public void AddEffectLinkController(EffectLinkController controller) => effectLinkControllerList.Add(controller);

    /// <summary>Ends a frame after the last load, also when one has found nothing.</summary>
    public IEnumerator WaitAllEffectLoad()
    {
        while (Array.Exists(awaited, load => load.IsRunning)) yield return null;
        yield return null;
    }

    /// <summary>The first production that appeared below an object.</summary>
    public EffectLinkController? GetEffectLinkController(SceneObject effectRootObject) =>
        effectLinkControllerList.Find(controller => controller.Exists() && controller.SceneObject.Parent == effectRootObject);
}
