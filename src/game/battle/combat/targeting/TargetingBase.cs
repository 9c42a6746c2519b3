namespace ONYR.UI.Utility.Battle;

/// <summary>What all target finders do: search until something is found, keep it while they may, and tell of every change.</summary>
public abstract partial class TargetingBase : ITargetFinder
{
    protected readonly List<ITargetable> candidateList = [];

    private readonly Action<ITargetable?> choose;
    private ITargetable? target;

    protected TargetingBase(BattleCharacterController finder)
    {
        Finder = finder;
        choose = chosen => Target = chosen;
        finder.DisableEvent += OnDisable;
        finder.DeadStartEvent += OnDeadStart;
    }

    public event EventHandler<TargetChangedEventArgs>? TargetChanged;

    public BattleCharacterController Finder { get; }
    public bool Enabled { get; set; } = true;

    /// <summary>The layers that block the view.</summary>
    public int MaskedLayer { get; private set; }
    public VisualFieldType CurrentTargetVisualFieldType { get; set; }

    public ITargetable? Target
    {
        get => target;
        set
        {
            if (ReferenceEquals(value, target)) return;
            var before = target;
            target = value;
            OnTargetChanged(value, before);
        }
    }

    public void DeregisterEvent()
    {
        Finder.DisableEvent -= OnDisable;
        Finder.DeadStartEvent -= OnDeadStart;
    }

    /// <summary>
    /// A lost target is replaced in the same frame; a new one is first checked in the next, so that no frame can go round for ever.
    /// </summary>
    public virtual IEnumerator Activate(Component processor)
    {
        MaskedLayer = 1 << (int)LayerName.StageObstacle;
        for (var isKeeping = Target is not null; ;)
        {
            // A target that somebody else has set during a search stays wherever it goes, but not beyond its end.
            if (Target is { } given && !(given.ObjectController.Exists() && given.IsTargetable)) Target = null;
            isKeeping = isKeeping && CheckKeepTarget() || CheckFindTarget();
            yield return null;
        }
    }

    public virtual ITargetable? Search()
    {
        CheckFindTarget();
        return Target;
    }

    /// <summary>Chooses among the candidates. True when the search is satisfied.</summary>
    public abstract bool FindTarget(Action<ITargetable?> callback);
    public abstract bool KeepTarget();
    public abstract void UpdateCandidates();
    public bool ExistsInterception(SceneObject obj, int layerMask) => BattleTargetingUtility.ExistsInterception(Finder, obj, layerMask);

    public override string ToString() => $"[Targeting: Finder={Finder}, Target={Target}]";

    protected virtual void OnDisable(ObjectController obj) => Target = null;
    protected virtual void OnDeadStart(BattleCharacterController character) => Target = null;
    protected virtual void OnTargetChanged(ITargetable? target, ITargetable? prevTarget) =>
        TargetChanged?.Invoke(this, new(target, prevTarget));

    private bool CheckFindTarget()
    {
        UpdateCandidates();
        return FindTarget(choose);
    }

    private bool CheckKeepTarget()
    {
        if (KeepTarget()) return true;
        Target = null;
        return false;
    }
}
