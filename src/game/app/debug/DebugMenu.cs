/*
 * Keeps the known menu entries and a stack of open pages, of which the last is active. An item
 * name leads through its Config to a component type, found in the listed namespaces, and
 * OpenChildMenu builds that page under menuRoot. Each frame the menu asks the trigger hooks
 * whether to open or close; both ways run as routines that step the status through OPENING or
 * ClOSING. The hooks live in the world's state, so others can subscribe without an instance of the
 * menu.
 */
namespace ONYR.AppDebug.Menu;

/// <summary>The entries of the debug menu and its stack of open pages. Only the developers' program has an instance.</summary>
public sealed class DebugMenu : SingletonComponentBase<DebugMenu>
{
    public enum Status { CLOSED = 0, ClOSING = 1, OPENED = 2, OPENING = 3 }

    /// <summary>A page's name, and the class that shows it.</summary>
    public sealed record Config(string itemName, string componentName);

    private sealed class Hooks
    {
        /// <summary>
        /// With several subscribers each is called, but a delegate returns the last one's value:
        /// that task is waited for, that trigger answer counts.
        /// </summary>
        public Func<Task>? Opening, Closing;
        public Func<bool>? OpenTrigger, CloseTrigger;
    }

    public static readonly Vector2 STACK_BUTTON_SIZE = new(96, 96);

    private readonly List<DebugMenuPage> menuStack = [];
    private SceneObject menuRoot = null!;

    public static event Func<Task> OnOpening { add => All.Opening += value; remove => All.Opening -= value; }
    public static event Func<Task> OnClosing { add => All.Closing += value; remove => All.Closing -= value; }
    public static event Func<bool> OnOpenTriggerObserve { add => All.OpenTrigger += value; remove => All.OpenTrigger -= value; }
    public static event Func<bool> OnCloseTriggerObserve { add => All.CloseTrigger += value; remove => All.CloseTrigger -= value; }

    [Authored] public string[] searchNamespaceList { get; set; } = [];
    [Authored] public List<Config> configList { get; set; } = [];
    [Authored] public List<string> topMenuList { get; set; } = [];

    public Status status { get; private set; }

    /// <summary>Off hides the menu's own buttons and its pages.</summary>
    public bool IsEnableGUI { get; set; } = true;

    /// <summary>Off keeps the trigger from opening and closing the menu.</summary>
    public bool IsEnableMenuControl { get; set; } = true;

    /// <summary>The open pages; the last one shows.</summary>
    public IReadOnlyList<DebugMenuPage> Pages => menuStack;

    private static Hooks All => World.State<Hooks>();

    protected override void Created() => menuRoot = new SceneObject("Menu Root", SceneObject);

    protected override void Frame()
    {
        if (!IsEnableMenuControl) return;
        // The triggers are asked only in the two resting states, so a change under way is not
        // started again from here.
        if (status == Status.CLOSED && All.OpenTrigger?.Invoke() == true) Open();
        else if (status == Status.OPENED && All.CloseTrigger?.Invoke() == true) Close();
    }

    public Config? GetConfig(string itemName) => configList.Find(config => config.itemName == itemName);
    public bool IsOpendChild(string itemName) => menuStack.Exists(page => page.Name == itemName);

    public bool AddConfig(Config config)
    {
        if (GetConfig(config.itemName) is not null)
        {
            Debug.LogWarning("既に同名のメニュー設定が登録されています。: " + config.itemName);
            return false;
        }
        configList.Add(config);
        return true;
    }

    public void AddConfigWithTopMenu(Config config)
    {
        // A refused config must not reach the top menu either, as its name belongs to another
        // entry.
        if (!AddConfig(config)) return;
        if (topMenuList.Contains(config.itemName)) Debug.LogWarning("既に同名のTOPメニューが登録されています。: " + config.itemName);
        topMenuList.Add(config.itemName);
    }

    /// <summary>
    /// Closes the entry's page first, together with those above it. Config is a record, so an equal
    /// copy removes the entry too.
    /// </summary>
    public void RemoveConfig(Config config)
    {
        CloseChildMenu(config.itemName);
        configList.Remove(config);
        topMenuList.Remove(config.itemName);
    }

    /// <summary>
    /// Tries the namespaces in their listed order and stops at the first hit, so order decides
    /// between classes of the same name. Null when none has it.
    /// </summary>
    public Type? SearchMenuType(string componentName) => searchNamespaceList
        .Select(space => TypeNames.Find($"{space}.{componentName}", typeof(Component), out _)).FirstOrDefault(type => type is not null);

    public void OpenChildMenu(string itemName)
    {
        // An unknown name is ignored silently; a page already open or a class that is no
        // DebugMenuPage is warned about.
        if (GetConfig(itemName) is not { } config) return;
        if (IsOpendChild(itemName)) Debug.LogWarning($"このメニューは既に開いてます。 [ {itemName} ].");
        else if (SearchMenuType(config.componentName) is not { } type || !type.IsSubclassOf(typeof(DebugMenuPage)))
            Debug.LogWarning($"このメニューコンポーネントは存在しません。[ {config.componentName} ].");
        else
        {
            // A page may close itself as soon as it shows, so it is on the stack before that.
            var place = new SceneObject(itemName, menuRoot);
            // Stays inactive until it knows its menu: without a parent, the page's CloseMenu would
            // do nothing.
            place.SetActive(false);
            var page = (DebugMenuPage)place.AddComponent(type);
            page.SetParentMenu(this);
            if (menuStack is [.., var head]) head.IsActive = false;
            menuStack.Add(page);
            SetActiveHeadMenu();
        }
    }

    /// <summary>Closes the page and all above it.</summary>
    public void CloseChildMenu(string itemName)
    {
        // The index equals the number of pages below. With [Top, A, B] open, closing A finds 1 and
        // leaves [Top]. A name that isn't open gives -1 and nothing happens.
        if (menuStack.FindLastIndex(page => page.Name == itemName) is >= 0 and var below) CloseChildMenu(below);
    }

    /// <summary>Leaves at most so many pages.</summary>
    public void CloseChildMenu(int stackCount)
    {
        // A negative count is taken as 0; otherwise the loop would go on to read the end of an
        // empty list.
        while (menuStack.Count > Math.Max(0, stackCount))
        {
            var head = menuStack[^1];
            // Off the stack before it is switched off, so code that runs at that moment no longer
            // finds the page open.
            menuStack.RemoveAt(menuStack.Count - 1);
            head.IsActive = false;
            head.SceneObject.Destroy();
        }
        // Uncovers the page that is now last, since opening another one above had switched it off.
        SetActiveHeadMenu();
    }

    public void SetActiveHeadMenu()
    {
        if (menuStack is [.., var head]) head.IsActive = true;
    }

    public void Open() => StartRoutine(OpenAsync());
    public void Close() => StartRoutine(CloseAsync());

    /// <summary>
    /// The root shows and battle touches are blocked before the opening hook runs; OPENED follows
    /// once its task completes. Without a hook an empty task stands in.
    /// </summary>
    public Task OpenAsync() => Task.Empty().ContinueWithTask(() =>
    {
        status = Status.OPENING;
        menuRoot.SetActive(true);
        BlockBattle(true);
        return All.Opening?.Invoke() ?? Task.Empty();
    }).OnComplete(_ => status = Status.OPENED);

    /// <summary>
    /// Hides the root at once but keeps battle touches blocked until the closing hook's task
    /// completes. The stack is left as it is, so the same pages show when the menu opens again.
    /// </summary>
    public Task CloseAsync() => Task.Empty().ContinueWithTask(() =>
    {
        status = Status.ClOSING;
        menuRoot.SetActive(false);
        return All.Closing?.Invoke() ?? Task.Empty();
    }).OnComplete(_ =>
    {
        BlockBattle(false);
        status = Status.CLOSED;
    });

    private static void BlockBattle(bool isBlocked)
    {
        // Touches are blocked only in the big battle scene, and Validation is asked before
        // Instance is used.
        if (!NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE)) return;
        if (StageManager.Validation()) StageManager.Instance.BlockTouch(isBlocked);
    }
}
