namespace ONYR.Tool.LevelEditor;

/// <summary>The containers that sort the children of a stage or battle field by their kind.</summary>
public sealed class ObjectModelRoot
{
    /// <summary>Which object of a container holds the models: itself, or one of its branches once a base stage is merged.</summary>
    public enum RootType { ROOT, OVERRIDE_BRANCH, BASE_BRANCH }

    /// <summary>The container of one kind, and its branches.</summary>
    public sealed class RootChoice(StageObjectType kind)
    {
        public StageObjectType Kind => kind;
        public SceneObject? Root, OverrideBranch, BaseBranch;
    }

    /// <summary>In the order in which they are walked.</summary>
    private readonly RootChoice[] choices =
    [
        new(StageObjectType.EVENT), new(StageObjectType.TERRAIN), new(StageObjectType.BATTLE_FIELD_OBJECT), new(StageObjectType.GIMMICK),
        new(StageObjectType.COLLIDER), new(StageObjectType.OCCUR_SET_POSITION), new(StageObjectType.PLAYER_SET_POSITION),
        new(StageObjectType.ENEMY),
    ];

    public RootType CurrentType { get; set; }

    // Of these only EventR and Terrain are asked for at present: callers mostly name the kind.
    public SceneObject? EventR => GetRoot(StageObjectType.EVENT, CurrentType);
    public SceneObject? Terrain => GetRoot(StageObjectType.TERRAIN, CurrentType);
    public SceneObject? BattleFieldObject => GetRoot(StageObjectType.BATTLE_FIELD_OBJECT, CurrentType);
    public SceneObject? Gimmick => GetRoot(StageObjectType.GIMMICK, CurrentType);
    public SceneObject? Collider => GetRoot(StageObjectType.COLLIDER, CurrentType);
    public SceneObject? OccurSetPosition => GetRoot(StageObjectType.OCCUR_SET_POSITION, CurrentType);
    public SceneObject? PlayerSetPosition => GetRoot(StageObjectType.PLAYER_SET_POSITION, CurrentType);
    public SceneObject? Enemy => GetRoot(StageObjectType.ENEMY, CurrentType);

    public void Init(Transform modelTransform)
    {
        foreach (var choice in choices) choice.Root = modelTransform.SceneObject.Find(choice.Kind.SnakeToPascalCase());
        CurrentType = RootType.ROOT;
    }

    public void InitWithCurrentType(Transform modelTransform)
    {
        if (CurrentType == RootType.ROOT) Init(modelTransform);
        else InitWithOverrideSystem(modelTransform);
    }

    /// <summary>Gives each container a branch for the stage's own models and one for those of its base.</summary>
    public void InitWithOverrideSystem(Transform modelTransform)
    {
        Init(modelTransform);
        foreach (var choice in choices)
        {
            if (!choice.Root.Exists()) continue;
            choice.OverrideBranch = Branch(choice.Root, LevelEditorDefine.OVERRIDE_BRANCH_NAME);
            choice.BaseBranch = Branch(choice.Root, LevelEditorDefine.BASE_BRANCH_NAME);
        }
        CurrentType = RootType.OVERRIDE_BRANCH;

        static SceneObject Branch(SceneObject root, string name) => root.Find(name) is SceneObject found ? found : new(name, root);
    }

    public static SceneObject? ChooseRoot(RootChoice choice, RootType rootType) => rootType switch
    {
        RootType.ROOT => choice.Root,
        RootType.OVERRIDE_BRANCH => choice.OverrideBranch,
        RootType.BASE_BRANCH => choice.BaseBranch,
        _ => null,
    };

    public SceneObject? GetRoot(StageObjectType kind, RootType rootType)
    {
        if (Array.Find(choices, choice => choice.Kind == kind) is { } found) return ChooseRoot(found, rootType);
        PassLog.Error("未設定のタイプが指定されています：" + kind);
        return null;
    }

    public List<T> CollectComponents<T>(RootType rootType) where T : class =>
    [
        .. choices.Select(choice => ChooseRoot(choice, rootType)).Where(root => root.Exists())
            .SelectMany(root => root!.GetComponentsInChildren<T>()),
    ];

    /// <summary>Moves the own models of a kind to the override branch, and those of another root to the emptied base branch.</summary>
    public void TransferObjectWithOverride<T>(StageObjectType kind, ObjectModelRoot transferred) where T : Component
    {
        var baseBranch = GetRoot(kind, RootType.BASE_BRANCH)!;
        GetRoot(kind, RootType.ROOT)!.Transform.TransferChildren<T>(GetRoot(kind, RootType.OVERRIDE_BRANCH)!, recursive: false);
        baseBranch.Transform.DestroyChildrenImmediate<T>();
        transferred.GetRoot(kind, RootType.ROOT)!.Transform.TransferChildren<T>(baseBranch);
    }
}
