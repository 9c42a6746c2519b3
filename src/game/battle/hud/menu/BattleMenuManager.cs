/*
 * Decides whether the menu button is visible and passes clicks on it to BigBattleManager. The area
 * type read in Setup, which runs when the raid raises BattleFieldGenerateEndEvent, decides the
 * first state, and ChangeDisplay uses that stored type for later changes. Both set IsDisplay and
 * the button together, so the two agree.
 */
using AreaType = ONYR.Data.Const.BigBattleMenuConst.AreaType;

namespace ONYR.UI.Utility.Battle;

/// <summary>The button that opens the raid's menu. The tutorial has none.</summary>
public sealed class BattleMenuManager : SingletonComponentBase<BattleMenuManager>
{
    private readonly Subscriptions events = new();
    private AreaType areaType;

    [Authored] private SceneObject MenuButton { get; set; } = null!;

    public bool IsDisplay { get; private set; }

    protected override void Started()
    {
        if (!BigBattleManager.Validation()) return;
        var raid = BigBattleManager.Instance;
        events.Add(() => raid.BattleFieldGenerateEndEvent += Setup, () => raid.BattleFieldGenerateEndEvent -= Setup);
    }

    protected override void Destroyed() => events.Clear();

    public void Setup()
    {
        areaType = Hud.AreaType;
        IsDisplay = areaType != AreaType.TUTORIAL;
        MenuButton.SetActive(IsDisplay);
    }

    public void ChangeDisplay(bool isActive)
    {
        IsDisplay = isActive && areaType != AreaType.TUTORIAL;
        // Each call that ends hidden also closes the menu, even if the button was hidden already;
        // in the tutorial that includes ChangeDisplay(true).
        if (!IsDisplay && BigBattleManager.Validation()) BigBattleManager.Instance.OnClickMenuClose();
        MenuButton.SetActive(IsDisplay);
    }

    [Callable]
    public void OnClickMenuButton()
    {
        if (BigBattleManager.Validation()) BigBattleManager.Instance.OnClickMenuButton();
    }
}
