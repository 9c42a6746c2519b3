/*
 * Tries the in-game debug menu and its helpers in a headless world: the stack of pages, the gacha
 * page's saved choices, made-up reward ids, list parsing, the log console, clearing of the
 * preference store and the grid that places spawned objects. The constructor prepares the
 * developers' run before each test, and Dispose ends the world after it. Tests for menus and pages
 * make components in that world, while the rest call static helpers or plain objects directly.
 */
using ONYR.Testing;
using ONYR.Tools;
using ONYR.UI.Scenes.Tools.BattleBurdenView;
using ONYR.UI.Scenes.Tools.GachaProductionDebug;
using Xunit;

namespace ONYR.Tests;

public sealed class DebugMenuTests : IDisposable
{
    private readonly HeadlessWorld world = new();

    /// <summary>
    /// xUnit makes a new instance for each test, so no two share a world. The field initializer
    /// runs first, so the world already exists when Prepare is called.
    /// </summary>
    public DebugMenuTests() => DeveloperRun.Prepare(DeveloperRun.ProjectContent);

    public void Dispose() => world.Dispose();

    [Fact]
    public void PagesStackUpAndOnlyTheLastShows()
    {
        var menu = world.Make<DebugMenu>();
        menu.searchNamespaceList = ["ONYR.AppDebug.Menu"];
        menu.configList = [new("a", "FunctionDebugMenu"), new("b", "CrashReportDebugMenu"), new("c", "NoSuchPage")];
        // Of the five requests two leave a page: the second "b" is already open, "c" names a type
        // that isn't found, and "d" isn't configured.
        foreach (var name in (string[])["a", "b", "b", "c", "d"]) menu.OpenChildMenu(name);
        Assert.Equal([("a", false), ("b", true)], menu.Pages.Select(page => (page.Name, page.IsActive)));
        menu.CloseChildMenu("b");
        Assert.True(Assert.Single(menu.Pages).IsActive);
        menu.OpenChildMenu("b");
        // Closing a page also closes those opened above it, so "b" goes along with "a".
        menu.CloseChildMenu("a");
        Assert.Empty(menu.Pages);
    }

    [Fact]
    public void TheGachaPageKeepsItsChoicesOnlyWhenSaved()
    {
        var (page, player) = (world.Make<GachaProductionDebugMenu>(), world.NewPlayer());
        player.Do("tap object 夜空");
        Assert.Equal(GachaProductionDebugMenuConst.GatewayProduction.GORGEOUS, page.GatewayConfiguration);
        Assert.Equal(0, CustomPlayerPrefs.GetInt("GachaDebugGateway"));
        page.Save();
        Assert.Equal(1, CustomPlayerPrefs.GetInt("GachaDebugGateway"));
        player.Do("tap object 夕日");
        Assert.Equal(GachaProductionDebugMenuConst.GatewayProduction.NORMAL, page.GatewayConfiguration);
    }

    /// <summary>
    /// The ids equal the rarities here. The chosen one leads, the others follow in ascending order,
    /// and index 3 starts over: rarity 3 gives 3, 2, 4, 3. An unknown rarity gives 0.
    /// </summary>
    [Theory]
    [InlineData(2, new[] { 2, 3, 4, 2 })]
    [InlineData(3, new[] { 3, 2, 4, 3 })]
    [InlineData(4, new[] { 4, 2, 3, 4 })]
    [InlineData(5, new[] { 0, 0, 0, 0 })]
    public void MadeUpRewardsBeginWithTheChosenRarity(int rarity, int[] ids) =>
        Assert.Equal(ids, Enumerable.Range(0, 4).Select(index => GachaProductionDebugScene.GetId(rarity, index, 4, 3, 2)));

    [Fact]
    public void ListsSkipCommentsAndLinesOfOtherShapes()
    {
        // "b" has no separator and "c@1@2" has two, so both drop out. The later "a" replaces the
        // earlier value, and "d@" keeps an empty one.
        Assert.Equal([new("a", "3"), new("d", "")], DebugResources.TextToDictionary("#x@y\r\na@1\nb\nc@1@2\n\na@3\nd@", '@'));
        Assert.Null(DebugResources.LoadList("Settings/Nothing", '@'));
    }

    [Fact]
    public void TheConsoleSplitsLongMessagesAndKeepsTheLastLines()
    {
        var console = new LogConsole();
        console.Add(new string('x', 2000), null, LogType.Log);
        // Three dots stand for what is cut off.
        Assert.Equal(LogConsole.LOG_LENGTH_MAX + 3, console.Lines.Sum(line => line.Length));
        Assert.Equal(LogConsole.LOG_LINE_CODE_MAX, console.Lines.Max(line => line.Length));
        for (var i = 0; i < 300; i++) console.Add($"{i}", null, LogType.Log);
        // 300 further lines push out the long message and the first hundred numbers, which leaves
        // 200 lines, 100 to 299.
        Assert.Equal(("100", "299"), (console.Lines[0], console.Lines[^1]));
    }

    [Fact]
    public void ClearingTheStoreKeepsTheAccount()
    {
        var store = PreferenceStore.Current;
        store.Set("Other", "x");
        store.Set(DebugCaches.AccountKey, "mine");
        DebugCaches.ClearStoreButAccount();
        Assert.Equal("mine", store.Get(DebugCaches.AccountKey));
        Assert.False(store.Has("Other"));
    }

    [Fact]
    public void PlacesRunToTheRightAndThenNearer()
    {
        var grid = new SpawnGrid(new SceneObject("Root").Transform, 2, 3, rowLimit: 2);
        // With two to a row, the third place goes back to x = 0 and moves 3 along negative z.
        Assert.Equal([new(0, 0, 0), new(2, 0, 0), new Vector3(0, 0, -3)], [grid.Next(), grid.Next(), grid.Next()]);
    }
}
