/*
 * Lets a tester set up a gacha draw on a debug page and watch its presentation, again and again.
 * ShowPage makes the page once the scene is active, and OnGUI adds the play button next to it.
 * Play turns the page's choices into a screen parameter, removes the page and opens the
 * presentation over a blank screen. When that ends, OnEndProduction starts Return, which goes back
 * to the blank screen and makes a new page. The field debugMenu is null in between, and that keeps
 * the button away.
 */
using ONYR.UI.Scenes.Myroom.GachaProduction.Logic;
using static ONYR.Data.WebAPI.Gacha.Response.ExecuteGachaResponseData;
using RewardType = ONYR.AppDebug.Menu.GachaProductionDebugMenuConst.RewardType;

namespace ONYR.UI.Scenes.Tools.GachaProductionDebug;

/// <summary>Plays the gacha's presentation with made-up rewards. The server hears nothing of it.</summary>
public sealed class GachaProductionDebugScene : SceneBase, IGUIRenderer
{
    private static readonly Colour DEFAULT_COLOR = Colour.FromBytes(49, 79, 117);

    private GachaProductionDebugMenu? debugMenu;

    [Authored] public Vector2 categoryButtonSize { get; set; } = new(500, 64);
    [Authored] private Camera bgCamera { get; set; } = null!;

    /// <summary>One of each rarity: 4, 3 and 2.</summary>
    [Authored] private int[] UnitIds { get; set; } = [];
    [Authored] private int[] WeaponIds { get; set; } = [];

    /// <summary>The chosen rarity comes first, and then the others from the lowest. Any rarity but 2 to 4 gives 0.</summary>
    public static int GetId(int rarity, int index, int idRare4, int idRare3, int idRare2) => (rarity switch
    {
        2 => [idRare2, idRare3, idRare4],
        3 => [idRare3, idRare2, idRare4],
        4 => [idRare4, idRare2, idRare3],
        _ => new int[3],
    })[index % 3];

    /// <summary>
    /// Needs three ids in UnitIds, since all are read whatever the rarity. Rarity 3 with index 4
    /// takes place 4 % 3 = 1, the id of rarity 2. For weapons it is 0, so a reward has an id of one
    /// kind only.
    /// </summary>
    public int GetUnitId(int rarity, int index, RewardType rewardType) =>
        rewardType == RewardType.UNIT ? GetId(rarity, index, UnitIds[0], UnitIds[1], UnitIds[2]) : 0;

    public int GetWeaponId(int rarity, int index, RewardType rewardType) =>
        rewardType == RewardType.WEAPON ? GetId(rarity, index, WeaponIds[0], WeaponIds[1], WeaponIds[2]) : 0;

    protected override void Created() => GUICanvas.Add(this);
    protected override void Destroyed() => ToolScenes.GiveMenuBack();
    protected override Task? OnSceneActive(SceneParameter? parameter) => Task.Empty();
    protected override Task? OnSceneInactive(SceneParameter? parameter) => Task.Empty();

    /// <summary>
    /// The page appears only after the transition's own loading step has completed.
    /// </summary>
    protected override Task? OnSceneActivated(SceneParameter? parameter) =>
        Task.Empty().ContinueWithTask(() => NavigationHelper.SceneTransition!.LoadedAsync(parameter)).OnComplete(_ => ShowPage());

    public void OnGUI()
    {
        if (!debugMenu.Exists() || !debugMenu.IsActive) return;
        GUI.Skin = debugMenu.Skin;
        if (GUIHelper.Button("ガチャ演出再生", categoryButtonSize, DebugMenuItem.TEXT_FIELD_FONT_SIZE)) StartRoutine(Play(debugMenu));
    }

    private void ShowPage()
    {
        debugMenu = Util.CreateObject<GachaProductionDebugMenu>("Menu", SceneObject);
        DebugMenu.Instance.IsEnableMenuControl = false;
    }

    /// <summary>
    /// The index runs from 0, so more than three rewards repeat the same three ids: with a chosen
    /// rarity of 4, the fourth reward equals the first.
    /// </summary>
    private ReceiveData[] CreateReceiveList(GachaProductionDebugMenu page) =>
    [
        .. Enumerable.Range(0, Math.Max(0, page.RewardConfiguration)).Select(index => new ReceiveData
        {
            unit_id = GetUnitId(page.RarityConfiguration, index, page.RewardTypeConfiguration),
            weapon_id = GetWeaponId(page.RarityConfiguration, index, page.RewardTypeConfiguration),
            new_flag = page.IsNewGet,
        }),
    ];

    /// <summary>Only the result's screen would show them, and the way back doesn't lead there.</summary>
    private static ReceiveBonusData[] CreateReceiveBonusList() => [new() { goods_type_id = 1, goods_id = 1, amount = 5 }];

    private IEnumerator Play(GachaProductionDebugMenu page)
    {
        var parameter = new GachaProductionScreenParameter
        {
            isEnableFade = true,
            probabilityTable = new GachaProductionProbabilityTable.ProbabilityTable
            {
                gateway = (int)page.GatewayConfiguration,
                bg = (int)page.BgConfiguration,
                reverseProduction = (int)page.ReverseConfiguration,
            },
            receiveList = CreateReceiveList(page),
            receiveBonusList = CreateReceiveBonusList(),
            onEndProduction = OnEndProduction,
        };
        // The page made after the presentation is a new object and knows these choices only
        // through the preferences.
        page.Save();
        page.SceneObject.Destroy();
        // Takes the play button away at once, so a second press can't start another presentation
        // over this one.
        debugMenu = null;
        yield return null;
        bgCamera.Background = Colour.Black;
        ToolScenes.GiveMenuBack();
        // Return goes back one screen, so the blank one must lie under the presentation. Later
        // rounds find it still there and don't add another.
        if (!FindObject<BlankScreen>().Exists())
            yield return NavigationHelper.GoToScreenAsync<BlankScreen>(new ScreenParameterBase { isEnableLoading = false });
        NavigationHelper.GoToScreen<GachaProductionScreen>(parameter);
    }

    /// <summary>
    /// The callback itself can't wait, so the way back runs as a routine.
    /// </summary>
    private void OnEndProduction(bool isSkip) => StartRoutine(Return(isSkip));

    private IEnumerator Return(bool isSkip)
    {
        // A presentation watched to its end stays until a new touch begins. A finger already held
        // down doesn't count, and a skipped one closes without waiting.
        if (!isSkip) yield return WaitInput();
        yield return NavigationHelper.GoBackScreenAsync(new ScreenParameterBase { isEnableFade = true });
        // Undoes the black that Play set, only after the presentation's screen has been left.
        bgCamera.Background = DEFAULT_COLOR;
        ShowPage();
    }

    private static IEnumerator WaitInput()
    {
        while (Input.Touches is not [{ Phase: TouchPhase.Began }, ..]) yield return null;
    }
}
