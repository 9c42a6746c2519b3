/*
 * Fills a settings screen by copying a template for each tab under that tab's root, then hands tab
 * changes to the tab display. Setup comes first and Release ends what it made. A second Setup
 * without Release between would add another set of panels and lose hold of the earlier fight and
 * sound panels.
 */
namespace ONYR.UI.Common.Setting;

/// <summary>
/// The settings of the game on three tabs: options, fights and sound. Its screen gives the options. The panels exist while it is open.
/// </summary>
public sealed class SettingController : ComponentBase
{
    public const int TAB_NUMBER_OPTION = 0, TAB_NUMBER_BATTLE = 1, TAB_NUMBER_SOUND = 2;

    private BattleSettingController? battleSettingCtrl;
    private SoundSettingController? soundSettingCtrl;

    [Authored] private TabDisplayController? TabDisplayCtrl { get; set; }
    [Authored] private RadioButtonController? TabButtonCtrl { get; set; }
    [Authored] private SceneObject? OptionSettingRoot { get; set; }
    [Authored] private SceneObject? BattleSettingRoot { get; set; }
    [Authored] private SceneObject? SoundSettingRoot { get; set; }
    [Authored] private SceneObject? OptionSettingTemplate { get; set; }
    [Authored] private SceneObject? BattleSettingTemplate { get; set; }
    [Authored] private SceneObject? SoundSettingTemplate { get; set; }

    public void Setup(BattleSettingController.BattleSettingLayoutType layoutType)
    {
        // No reference to this copy is kept, so Release has to find it through its root.
        if (OptionSettingRoot.Exists() && OptionSettingTemplate.Exists()) OptionSettingTemplate.Instantiate(OptionSettingRoot);
        battleSettingCtrl = Build<BattleSettingController>(BattleSettingRoot, BattleSettingTemplate);
        if (battleSettingCtrl.Exists()) battleSettingCtrl.Setup(layoutType);
        soundSettingCtrl = Build<SoundSettingController>(SoundSettingRoot, SoundSettingTemplate);
        if (soundSettingCtrl.Exists()) soundSettingCtrl.Setup();
        if (TabButtonCtrl.Exists()) TabButtonCtrl.SetSelection(TAB_NUMBER_OPTION);
        if (TabDisplayCtrl.Exists()) TabDisplayCtrl.Setup(-1);
    }

    public void Release()
    {
        // Clears whatever lies under the root, not just the copy from Setup; the root itself stays
        // for the next one.
        if (OptionSettingRoot.Exists()) Destroy(OptionSettingRoot.Children);
        if (battleSettingCtrl.Exists()) battleSettingCtrl.SceneObject.Destroy();
        if (soundSettingCtrl.Exists()) soundSettingCtrl.SceneObject.Destroy();
        (battleSettingCtrl, soundSettingCtrl) = (null, null);
    }

    [Callable]
    public void OnChangeTab(int selectionIndex)
    {
        if (TabDisplayCtrl.Exists()) TabDisplayCtrl.SelectDisplay(selectionIndex);
    }

    /// <summary>
    /// Null when the root or the template is missing. That tab then stays without a panel, and
    /// Setup and Release pass over it.
    /// </summary>
    private static T? Build<T>(SceneObject? root, SceneObject? template) where T : Component =>
        root.Exists() && template.Exists() ? Util.Instantiate<T>(template, root) : null;
}
