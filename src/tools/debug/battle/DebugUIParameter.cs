/*
 * Draws buttons that call the managers of the fight's HUD directly. Each press first checks that
 * its manager is there, so without one it does nothing. There is one category, active from the
 * start, and DrawRows draws its buttons in each pass.
 */
namespace ONYR.AppDebug.Menu;

/// <summary>Sets off what the fight's HUD can show.</summary>
public sealed class DebugUIParameter : TwoPaneDebugMenu
{
    public enum CategoryType { NONE = 0, UI = 1 }

    private const float FadeSeconds = 1;

    /// <summary>There is no other category at present.</summary>
    private CategoryType activeCategory = CategoryType.UI;

    /// <summary>
    /// Looked up at each use instead of being kept, so it turns null as soon as there is no
    /// BigBattleManager.
    /// </summary>
    private static BattleFadeManager? Fade => BigBattleManager.Validation() ? BigBattleManager.Instance.BattleFadeManager : null;

    protected override void Created()
    {
        base.Created();
        categoryDict["UI"] = () => activeCategory = CategoryType.UI;
    }

    protected override void DrawRows()
    {
        // The check matters once there are more categories: each would draw its own rows here.
        if (activeCategory == CategoryType.UI) CreateRightUIDebugMenu();
    }

    public void CreateRightUIDebugMenu()
    {
        GUIHelper.Label("-------- 左右利き手配置 --------", Row(0));
        if (GUIHelper.Button("右利き持ち配置", Row(40))) ChangeHand(BattleUIPlacementType.RIGHT);
        if (GUIHelper.Button("左利き持ち配置", Row(30))) ChangeHand(BattleUIPlacementType.LEFT);
        // Enemies' panels have nothing to set off, so their heading has no buttons.
        GUIHelper.Label("-------- 敵情報UI関連 --------", Row(40));
        GUIHelper.Label("-------- 合戦用UI --------", Row(30));
        // The button stands left of && so that it is drawn even without the manager. The other way
        // round it would vanish from the page while no manager is there.
        if (GUIHelper.Button("チャンスタイムUI起動", Row(30)) && BattleChanceTimeManager.Validation())
            BattleChanceTimeManager.Instance.StartChanceTimeUI();
        if (GUIHelper.Button("インサート起動", Row(30)) && BattleInsertUIManager.Validation())
            BattleInsertUIManager.Instance.AddFriendlyInsertData("インサート情報です。");
        // StartFadeOut only gives the routine; StartRoutine has to run it. Both fades last
        // FadeSeconds, which is 1.
        if (GUIHelper.Button("バトル画面　フェードアウト", Row(30)) && Fade.Exists()) StartRoutine(Fade.StartFadeOut(null, FadeSeconds));
        if (GUIHelper.Button("バトル画面　フェードイン", Row(30)) && Fade.Exists()) StartRoutine(Fade.StartFadeIn(null, FadeSeconds));
    }

    /// <summary>
    /// Both hands come through here, so the check for the manager is made once, after the press.
    /// </summary>
    private static void ChangeHand(BattleUIPlacementType hand)
    {
        if (BattleUIObjectPlacementManager.Validation()) BattleUIObjectPlacementManager.Instance.ChangeBattleUIPlacementType(hand);
    }
}
