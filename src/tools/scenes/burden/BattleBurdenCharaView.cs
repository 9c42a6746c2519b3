/*
 * Creates a typed number of players or enemies and measures the time. The create buttons all run
 * CreateCharaBase, which checks the input, marks the view as loading and hands over to
 * CreateBattleChara or CreateSkeletalChara. The generators give each result to AddBattleChara or
 * AddSkeletalChara, which place it on one shared grid and record it in a list. DeleteChara uses
 * those lists to remove everything and drops the grid, so the next batch starts on a new one.
 */
using Stopwatch = System.Diagnostics.Stopwatch;

namespace ONYR.UI.Scenes.Tools.BattleBurdenView;

/// <summary>Makes many characters, whole or only their figures, in turn or all at once, and tells how long that took.</summary>
public sealed class BattleBurdenCharaView : ComponentBase
{
    private readonly List<SkeletalCharacterController> createSkeletalCharaList = [];
    /// <summary>
    /// These are positions in the lists, not ids. Typing an id does not move them, so the next step
    /// goes on from the entry last stepped to.
    /// </summary>
    private int unitIdIndex, enemyIdIndex, weaponIdIndex;
    private SpawnGrid? grid;

    [Authored] private SceneObject createCharaRoot { get; set; } = null!;
    [Authored] private float spaceX { get; set; } = 2;
    [Authored] private float spaceZ { get; set; } = 2;
    [Authored] private float rowLimit { get; set; } = 5;
    [Authored] private List<int> unitIdList { get; set; } = [];
    [Authored] private List<int> enemyIdList { get; set; } = [];
    [Authored] private List<int> weaponIdList { get; set; } = [];
    [Authored] private TextInput unitIdInput { get; set; } = null!;
    [Authored] private TextInput enemyIdInput { get; set; } = null!;
    [Authored] private TextInput weaponIdInput { get; set; } = null!;
    [Authored] private TextInput countInput { get; set; } = null!;
    [Authored] private TextInput actionSkillIdInput1 { get; set; } = null!;
    [Authored] private TextInput actionSkillIdInput2 { get; set; } = null!;
    [Authored] private TextInput actionSkillIdInput3 { get; set; } = null!;
    [Authored] private Label timeLabel { get; set; } = null!;
    [Authored] private CheckBox inputToggle { get; set; } = null!;
    [Authored] private CheckBox skeletalToggle { get; set; } = null!;

    /// <summary>A layout without it leaves the enemies idle.</summary>
    [Authored] private CheckBox? aiToggle { get; set; }

    public List<BattleCharacterController> CreateCharaList { get; } = [];

    private static BattleBurdenSystemView View => BattleBurdenSystemView.Instance;
    /// <summary>
    /// Made at first use and kept over batches, so later characters take further places instead of
    /// the first ones again. The spacing and row limit are handed over only then; changed values
    /// count after DeleteChara.
    /// </summary>
    private SpawnGrid Places => grid ??= new(createCharaRoot.Transform, spaceX, spaceZ, rowLimit);

    protected override void Created()
    {
        // A step of 0 shows the first entry without moving. An empty list leaves the field's text
        // as it was.
        unitIdInput.Step(unitIdList, ref unitIdIndex, 0);
        enemyIdInput.Step(enemyIdList, ref enemyIdIndex, 0);
        weaponIdInput.Step(weaponIdList, ref weaponIdIndex, 0);
    }

    [Callable] public void PrevUnitId() => unitIdInput.Step(unitIdList, ref unitIdIndex, -1);
    [Callable] public void NextUnitID() => unitIdInput.Step(unitIdList, ref unitIdIndex, 1);
    [Callable] public void PrevEnemyId() => enemyIdInput.Step(enemyIdList, ref enemyIdIndex, -1);
    [Callable] public void NextEnemyID() => enemyIdInput.Step(enemyIdList, ref enemyIdIndex, 1);
    [Callable] public void PrevWeaponId() => weaponIdInput.Step(weaponIdList, ref weaponIdIndex, -1);
    [Callable] public void NextWeaponId() => weaponIdInput.Step(weaponIdList, ref weaponIdIndex, 1);

    [Callable] public void CreatePlayerChara() => StartRoutine(CreateCharaBase(isAbreast: false, BattleCharacterKind.PLAYER));
    [Callable] public void CreatePlayerCharaAbreast() => StartRoutine(CreateCharaBase(isAbreast: true, BattleCharacterKind.PLAYER));
    [Callable] public void CreateEnemyChara() => StartRoutine(CreateCharaBase(isAbreast: false, BattleCharacterKind.ENEMY));
    [Callable] public void CreateEnemyCharaAbreast() => StartRoutine(CreateCharaBase(isAbreast: true, BattleCharacterKind.ENEMY));

    [Callable]
    public void DeleteChara()
    {
        // Characters that are already gone are skipped. The query reads both lists as it runs, so
        // they may be cleared only afterwards.
        DestroySceneObject(createSkeletalCharaList.Concat<Component>(CreateCharaList).Where(chara => chara.Exists()));
        // The stage's list may hold other players, so just those made here are taken out. This
        // needs CreateCharaList still filled.
        StageManager.Instance.ExistPlayerList.RemoveAll(CreateCharaList.Contains);
        createSkeletalCharaList.Clear();
        CreateCharaList.Clear();
        grid = null;
    }

    private IEnumerator CreateCharaBase(bool isAbreast, BattleCharacterKind kind)
    {
        var isPlayer = kind == BattleCharacterKind.PLAYER;
        // Unreadable input ends the routine before the loading mark is set, so nothing has to be
        // undone.
        if (!countInput.TryRead(out int count) || !(isPlayer ? unitIdInput : enemyIdInput).TryRead(out int id)) yield break;
        View.IsLoading = true;
        try
        {
            // One frame passes with the loading mark set before the watch starts, and so does not
            // count towards the time.
            yield return null;
            var watch = Stopwatch.StartNew();
            yield return skeletalToggle.IsChecked
                ? CreateSkeletalChara(isAbreast, isPlayer, id, count) : CreateBattleChara(isAbreast, isPlayer, id, count);
            // Shown in seconds but measured in whole milliseconds: 1234 ms becomes 1.23400, so the
            // last two digits are always 0.
            timeLabel.Text = $"{watch.ElapsedMilliseconds * 0.001:F5}";
            yield return null;
        }
        finally
        {
            // The view may no longer exist when this runs, so it is checked before Instance is
            // used.
            if (BattleBurdenSystemView.Validation()) View.IsLoading = false;
        }
    }

    private IEnumerator CreateBattleChara(bool isAbreast, bool isPlayer, int id, int count)
    {
        var (generator, running) = (BattleCharacterGenerator.Instance, new List<int>());
        var deck = new BattleDeckData(null, 0);
        // Only players need a weapon and three skills. The first field that cannot be read ends
        // the batch before any character is made. The one deck then serves all players of the
        // batch.
        if (isPlayer && !(weaponIdInput.TryRead(out deck.weaponId) && actionSkillIdInput1.TryRead(out deck.skillParameterId1)
            && actionSkillIdInput2.TryRead(out deck.skillParameterId2) && actionSkillIdInput3.TryRead(out deck.skillParameterId3)))
            yield break;
        // Abreast, each call only starts a creation and its id is collected; in turn, each
        // character is waited for before the next begins. A count of 0 or less makes none.
        for (var i = 0; i < count; i++)
        {
            if (isAbreast)
                running.Add(isPlayer
                    ? generator.CreatePlayerChara(id, deck, createCharaRoot, "", AddBattleChara)
                    : generator.CreateEnemyChara(id, createCharaRoot, "", AddBattleChara, enemyStatusId: 0));
            else
                yield return isPlayer
                    ? generator.CreatePlayerCharaAsync(id, deck, createCharaRoot, "", AddBattleChara)
                    : generator.CreateEnemyCharaAsync(id, createCharaRoot, "", AddBattleChara, enemyStatusId: 0);
        }
        // Waits for all that were started abreast, so that the measured time includes them. After
        // creation in turn the list is empty.
        yield return isPlayer ? generator.WaitCreatePlayerCharaAsync(running) : generator.WaitCreateEnemyCharaAsync(running);
    }

    /// <summary>
    /// Works like CreateBattleChara but reads no weapon or skill fields, so these may be blank for
    /// figures.
    /// </summary>
    private IEnumerator CreateSkeletalChara(bool isAbreast, bool isPlayer, int id, int count)
    {
        var (generator, running) = (SkeletalCharacterGenerator.Instance, new List<int>());
        for (var i = 0; i < count; i++)
        {
            if (isAbreast)
                running.Add(isPlayer
                    ? generator.CreatePlayerChara(id, createCharaRoot, "", null, AddSkeletalChara)
                    : generator.CreateEnemyChara(id, createCharaRoot, "", AddSkeletalChara));
            else
                yield return isPlayer
                    ? generator.CreatePlayerCharaAsync(id, createCharaRoot, "", null, AddSkeletalChara, BattleCharacterGenerator.NoCreateId)
                    : generator.CreateEnemyCharaAsync(id, createCharaRoot, "", AddSkeletalChara, BattleCharacterGenerator.NoCreateId);
        }
        yield return isPlayer ? generator.WaitCreatePlayerCharaAsync(running) : generator.WaitCreateEnemyCharaAsync(running);
    }

    public void AddBattleChara(BattleCharacterController? chara)
    {
        // A failed creation takes no place on the grid and is not recorded, so it leaves no gap.
        if (!chara.Exists()) return;
        // Places go by the order in which characters arrive, which abreast need not be the order
        // of the requests.
        chara.Transform.Position = Places.Next();
        if (inputToggle.IsChecked) chara.AddComponent<BattleUserGestureInput>().Setup(View.GestureController, isInputBlock: false);
        if (chara is BattlePlayerController unit)
        {
            unit.isUser = true;
            unit.SetTargeting();
            // Called for each player, so in a batch of several the last call is for the one that
            // arrived last.
            StageManager.Instance.SetUserPlayerChara(unit);
            StageManager.Instance.ExistPlayerList.Add(unit);
        }
        else if (aiToggle.Exists() && aiToggle.IsChecked) chara.AIController!.ChangeActive(true);
        chara.testMode = true;
        // DeleteChara finds characters only through this list; one left out would stay in the
        // scene.
        CreateCharaList.Add(chara);
    }

    public void AddSkeletalChara(SkeletalCharacterController? chara)
    {
        if (!chara.Exists()) return;
        chara.Transform.Position = Places.Next();
        createSkeletalCharaList.Add(chara);
    }
}
