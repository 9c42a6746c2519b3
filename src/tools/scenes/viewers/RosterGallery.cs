/*
 * Fills a gallery with sample goods, marks, gauges and players, partly from the master tables and
 * partly from values written here. Opened lets the base class set up the constants first, then
 * runs one Show method for each group and joins the pager, the hold buttons and the badges. After
 * that, Step changes count and NextButtons changes buttonType, rebuilding the list of players each
 * time.
 */
namespace ONYR.Tools;

/// <summary>Fills the gallery's pages that need goods, players and their values.</summary>
public sealed class RosterGallery : MenuViewer
{
    private const int IconDepth = 2, KindSize = 96;

    private static readonly int[] sizes = [48, 72, 96, 128];
    private static readonly (string Name, string Comment)[] others =
    [
        ("あさぎり", ""), ("しぐれ丸", "雨の日だけ強い。"), ("かげろう", "迷い墨の歌を聞いたことがあるか、わたしはある。"), ("つゆくさ", "毎晩九時から"),
        ("鉄丸", "刀、打ちます。"), ("緋衣", "花見の用意はできた"), ("篝", "見張りは交代制"),
    ];

    private int count, buttonType;

    [Authored] private SceneObject Kinds { get; set; } = null!;
    [Authored] private SceneObject Sizes { get; set; } = null!;
    [Authored] private SceneObject Marks { get; set; } = null!;
    [Authored] private FavoriteIconController Lock { get; set; } = null!;
    [Authored] private Label Level { get; set; } = null!;
    [Authored] private LimitBreakLevelDisplay LimitBreak { get; set; } = null!;
    [Authored] private GaugeController Gauge { get; set; } = null!;
    [Authored] private SoulDisplay Soul { get; set; } = null!;
    [Authored] private PlayerStatusDisplay Self { get; set; } = null!;
    [Authored] private SceneObject Others { get; set; } = null!;
    [Authored] private RadioButtonController Qualities { get; set; } = null!;
    [Authored] private SwipePagerController Swipe { get; set; } = null!;
    [Authored] private Label Count { get; set; } = null!;
    [Authored] private UIButtonHoldPress Less { get; set; } = null!;
    [Authored] private UIButtonHoldPress More { get; set; } = null!;
    [Authored] private SceneObject[] Badges { get; set; } = [];

    protected override void Opened()
    {
        base.Opened();
        ShowGoods();
        ShowMarks();
        ShowValues();
        ShowPlayers();
        Swipe.Setup(null, 1, isChangeFinished: false);
        Qualities.SetButtonEnableState(0, false);
        Less.SetHoldPressAction(() => Step(-1));
        More.SetHoldPressAction(() => Step(1));
        var badges = Array.ConvertAll(Badges, button =>
            Instantiate<NumberBadgeUnit>(BuiltIn.Load<SceneObject>("Home/NumberBadge")!, button));
        // Four badges are needed in Badges: a plain number, the highest number, one above it, and
        // a badge that calls for attention without a number set here.
        for (var i = 0; i < badges.Length; i++) badges[i].Transform.LocalPosition = new(34, 34, 0);
        (badges[0].Number, badges[1].Number, badges[2].Number) = (5, NumberBadgeUnit.NUMBER_MAX, NumberBadgeUnit.NUMBER_MAX + 1);
        badges[3].AttentionOn();
    }

    /// <summary>
    /// The new count is stored and shown in one go, and Math.Max stops it at 0, however long Less
    /// is held.
    /// </summary>
    private void Step(int by) => Count.Text = $"{count = Math.Max(0, count + by)}";

    private void ShowGoods()
    {
        var (unit, weapon, item) = (MasterData.Unit.Keys, MasterData.Weapon.Keys, MasterData.MaterialItem.Keys);
        // By the numbers of the table of goods types. Money, souls and coins have no id.
        foreach (var (type, id) in new[]
        {
            (1, unit.First()), (1, unit.Last()), (2, weapon.First()), (2, weapon.Last()), (5, item.First()), (5, item.Last()),
            (3, 0), (4, 0), (7, 0), (6, MasterData.GachaTicket.Keys.First()),
        })
            Add(Kinds, type, id, KindSize);
        Kinds.GetComponent<Grid>()!.LayOut();
        // x is the left edge of the next icon, while a position is its centre. The icon of 48
        // therefore stands at -176 + 24 = -152, and the next edge is -176 + 48 + 20 = -108.
        var x = -176;
        foreach (var size in sizes)
        {
            Add(Sizes, 1, unit.First(), size).Transform.LocalPosition = new(x + size / 2, 0, 0);
            x += size + 20;
        }
    }

    private static GoodsIcon Add(SceneObject parent, int goodsType, int id, int size)
    {
        var icon = ObjectFactory.Icon.Create<GoodsIcon>(parent)!;
        icon.Setup(goodsType, id, size, IconDepth, OnyrPanelDepth.OverlayScreen, isEnableInteract: true, null);
        return icon;
    }

    private void ShowMarks()
    {
        Lock.Setup(isFavorite: true, null, isOwnerPlayer: true, isShow: true);
        // The third is greyed, and its number has two digits.
        for (var i = 0; i < 3; i++)
        {
            // Takes the weapons at positions 0, 3 and 6, so the table must hold at least seven.
            var icon = Add(Marks, 2, MasterData.Weapon.Keys.ElementAt(i * 3), KindSize);
            icon.Transform.LocalPosition = new(-210 + i * 140, 0, 0);
            if (i == 2) icon.SetColor(new(0.5f, 0.5f, 0.5f));
            var number = ObjectFactory.Myroom.Create<MyroomNumberIcon>(icon.SceneObject)!;
            (number.Number, var cursor) = (i == 2 ? 10 : i + 1, ObjectFactory.Myroom.Create<MyroomIconSelectCursor>(icon.SceneObject)!);
            number.SetParentIcon(icon.SceneObject, KindSize);
            cursor.SetSize(KindSize);
            // Each icon gets a cursor, but the first icon alone shows it.
            cursor.IsActive = i == 0;
        }
    }

    private void ShowValues()
    {
        new LevelDisplayData { LevelAndMaxLevelLabel = Level, MaxLevelColorCode = "6b5a44" }.SetLevel(27, 40);
        LimitBreak.Setup(2, 4);
        Gauge.GaugeMaxValue = 1200;
        Gauge.SetupGauge(0, 840, isPlay: true);
        Soul.Setup(128_450);
    }

    private void ShowPlayers()
    {
        Self.Setup(new Player
        {
            Status = new()
            {
                user_id = 100200300,
                name = "朝霧",
                rank = 12,
                experience_value = MasterData.GetUserGrowFromRank(12)!.sum_experience_value + 40,
                friend_number = 7,
                money = 245_300,
                soul = 128_450,
                coin_data = new() { payment = 20, free = 310 },
                last_login_time = DateTimeHelper.ToStringFull(Clock.Now.AddHours(-5)),
            },
        }, PlayerStatusDisplay.LoginDisplayType.ELAPSED_TIME);
        // The rank is shown from a routine because it has to wait for the atlas; the rest of the
        // page doesn't wait with it.
        StartRoutine(ShowRank());
        NextButtons();

        IEnumerator ShowRank()
        {
            // SetBigBattleRank comes after this wait, so that the atlas has been loaded by the
            // time the rank is set.
            yield return GetComponent<AtlasLoader>()!.LoadAsync();
            Self.SetBigBattleRank(3);
        }
    }

    /// <summary>Shows the other players with the buttons of the next kind of list.</summary>
    [Callable]
    private void NextButtons()
    {
        // ToArray takes a copy first, so that destroying children can't disturb the collection
        // being walked.
        foreach (var child in Others.Children.ToArray()) child.DestroyNow();
        // Runs from 1 up to REQUEST and then back to 1, never through 0. If REQUEST were 3, the
        // values would be 1, 2, 3, 1.
        buttonType = buttonType % (int)UserDataDisplayButtonType.REQUEST + 1;
        var list = ObjectFactory.Myroom.Create<UserListPageView>(Others)!;
        (list.ButtonType, list.PageItemNum, list.OnClickButton) = ((UserDataDisplayButtonType)buttonType, 3, (_, _) => NextButtons());
        // The list below numbers its players from 1, so this makes the second of them the one
        // friend. It is set before the list is filled.
        UserData.Player.FriendList = [new() { user_id = 2 }];
        // The values grow with i to show different ranks and times: the third player (i = 2) has
        // rank 3 + 14 = 17 and logged in 2 * 2 * 3 = 12 hours ago. Each player takes another unit,
        // so the table needs as many units as there are names.
        list.Setup([.. others.Select((other, i) => new UserLiteData
        {
            user_id = i + 1, name = other.Name, comment = other.Comment, rank = 3 + i * 7, unit_id = MasterData.Unit.Keys.ElementAt(i),
            last_login_time = DateTimeHelper.ToStringFull(Clock.Now.AddHours(-i * i * 3)),
        })], null);
    }
}
