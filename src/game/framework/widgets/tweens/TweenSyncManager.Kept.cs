namespace ONYR.Widget.Extensions;

/// <summary>Keeps a group of tweens at the same moment as a leading one.</summary>
public sealed class TweenSyncManager : ComponentBase
{
    private TweenSynchronizer[]? known;
    private List<TweenSynchronizer>? group;

    [Authored] public Tween? Tweener { get; set; }
    /// <summary>Where the followers are. The set-up takes this object when there is none.</summary>
    [Authored] public SceneObject? SyncRoot { get; set; }

    [Authored]
    public int SyncTargetGroup
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (group is not null) CreateSyncronizerList();
        }
    }

    /// <summary>Gathers the group's followers; those that are new below the root only when forced.</summary>
    public void CreateSyncronizerList(bool isForceUpdateCache = false)
    {
        if (isForceUpdateCache || known is null) known = [.. SyncRoot!.GetComponentsInChildren<TweenSynchronizer>(includeInactive: true)];
        group = [.. known.Where(follower => follower.SyncGroup == SyncTargetGroup)];
    }

    public void SyncAll()
    {
        if (group is null || !Tweener.Exists()) return;
        foreach (var follower in group) follower.SyncTween(Tweener.Factor);
    }

    public void Release() => (known, group) = (null, null);

    public void Setup()
    {
        if (!SyncRoot.Exists()) SyncRoot = SceneObject;
        CreateSyncronizerList();
    }

    protected override void Frame() => SyncAll();
    protected override void Destroyed() => Release();
}

/// <summary>Lets a tween follow the leader of its group.</summary>
public sealed class TweenSynchronizer : ComponentBase
{
    [Authored] public int SyncGroup { get; set; }
    [Authored] public Tween? Tweener { get; set; }

    public void SyncTween(float tweenFactor)
    {
        if (Tweener.Exists()) Tweener.Factor = tweenFactor;
    }

    public void SetTween(Tween tweener) => Tweener = tweener;

    protected override void OnEnabled()
    {
        if (!Tweener.Exists()) Tweener = GetComponent<Tween>();
    }
}
