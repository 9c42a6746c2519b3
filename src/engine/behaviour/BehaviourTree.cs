namespace ONYR.Engine;

/// <summary>Runs a tree of tasks, one tick a frame. It starts from the top each time it is switched on, and keeps its variables.</summary>
public sealed class BehaviourTree : Component
{
    private readonly Dictionary<string, SharedVariable> variables = [];
    private readonly List<TreeTask> asleep = [];
    private TreeTask? root;
    private bool startsAnew = true, hasEnded;

    [Authored]
    public TreeAsset? Asset
    {
        get;
        set => (field, root, startsAnew) = (value, null, true);
    }

    internal bool IsGoing => IsLive && !startsAnew;

    /// <summary>The next tick begins at the top.</summary>
    public void Restart() => startsAnew = true;

    public SharedVariable? GetVariable(string name)
    {
        Build();
        return variables.GetValueOrDefault(name);
    }

    /// <summary>For tasks that ask for it when they wake. A number that the tree itself names is changed in its variable.</summary>
    public void SetVariable(string name, SharedVariable variable)
    {
        variable.Name = name;
        variables[name] = variable;
    }

    protected internal override void OnDisabled() => Restart();

    protected internal override void Frame()
    {
        Build();
        if (startsAnew)
        {
            root?.GiveUp();
            foreach (var task in asleep) task.Woken();
            asleep.Clear();
            startsAnew = hasEnded = false;
        }
        if (root is not null && !hasEnded) hasEnded = root.Run() != TreeStatus.Running;
    }

    protected internal override void Step()
    {
        if (IsGoing) root?.RunStep();
    }

    private void Build()
    {
        if (root is not null || !Asset.Exists()) return;
        asleep.Clear();
        // What doesn't fit was told when the asset was read.
        root = new TreeReader(new ValueReader([]), Share, asleep).ReadRoot(Asset.Source);
        foreach (var task in asleep) task.Tree = this;
    }

    private SharedInt Share(SharedInt written)
    {
        if (written.Name.Length == 0) return written;
        variables.TryAdd(written.Name, written);
        return variables[written.Name] as SharedInt ?? written;
    }
}
