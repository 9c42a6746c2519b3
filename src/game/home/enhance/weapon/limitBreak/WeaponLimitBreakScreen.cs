/*
 * Sets up the four windows of a limit break and binds them to one parameter, through which they
 * share the chosen weapons. It also offers the warning popup that the material list opens.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Melts a weapon into another of its family.</summary>
public sealed partial class WeaponLimitBreakScreen : WeaponOperationScreen<WeaponScreenParameter>
{
    /// <summary>
    /// Each number is the window's position in SetUpWindowList, so the two must be changed
    /// together.
    /// </summary>
    public const int BASE_SELECT = 0, OVERVIEW = 1, MATERIAL_SELECT = 2, CONFIRMATION_POPUP = 3;

    /// <summary>
    /// The 10 is fixed in the text, while the check that leads here compares with LIMIT_BREAK_MAX.
    /// </summary>
    public const string MATERIAL_WARNING_TEXT =
        "素材として選択された武器はすでに\n最大である10段階目まで限界突破されています\n\n限界突破の段階は10が最大です。\nそれでも限界突破を行いますか？";

    /// <summary>
    /// The second title serves both the overview and the material list; the popup has none.
    /// </summary>
    public static readonly IReadOnlyList<string> SCREEN_TITLE_TABLE = ["限界突破武器選択", "限界突破素材選択"];

    public void OpenMaterialWarningPopup(Action callback) =>
        StartRoutine(Dialogs.AskAsync(MATERIAL_WARNING_TEXT, CommonWindowButtonSetting.Kind.DECIDE, callback));

    protected override Window[] SetUpWindowList() =>
    [
        new Window<WeaponLimitBreakBaseSelectWindow>(SCREEN_TITLE_TABLE[0]),
        new Window<WeaponLimitBreakMaterialSelectTopWindow>(SCREEN_TITLE_TABLE[1]),
        new Window<WeaponLimitBreakMaterialSelectWindow>(SCREEN_TITLE_TABLE[1]),
        new Window<WeaponLimitBreakConfirmationPopupWindow>(),
    ];

    protected override WindowParameterBase CreateWindowParameter() => Bound(new WeaponLimitBreakParameter());
}
