/*
 * Joins the shared roster window to units. Setup picks what to show from the parameter, and the
 * end of the frame and the back key get steps of their own for the episodes and the full-size
 * view.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A master unit, when one is given, is shown alone; otherwise the owner's unit.</summary>
public sealed class UnitDetailWindowParameter : RosterDetailWindowParameter
{
    public MasterUnitData? masterUnit { get; set; }
    public UserUnitData? userUnit { get; set; }
    public UnitDetailWindowOption option { get; set; } = new();
}

public sealed class UnitDetailWindow : RosterDetailWindow<UnitDetailWindowController, UserUnitData, UnitIconExtension>
{
    protected override string NothingText => "表示対象となる ユーザー or マスターの武将データが指定されていません。";

    /// <summary>
    /// The order decides: with both units given, the master one wins. With neither, null makes the
    /// base window throw with NothingText.
    /// </summary>
    protected override Task? Setup(RosterDetailWindowParameter parameter) => (UnitDetailWindowParameter)parameter switch
    {
        { masterUnit: { } unit } asked => WindowCtrl.Setup(unit, asked.option),
        { userUnit: { } unit } asked => WindowCtrl.Setup(unit, asked.ownerPlayer, asked.option),
        _ => null,
    };

    protected override Task? OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        WindowCtrl.OpenEpisodesIfAsked();
        return base.OnEndOfFrameInWindow(parameter);
    }

    protected override bool OnBackKey()
    {
        // While the full-size view is open, the back key shuts only that view and the window
        // stays. An embedded window leaves the key to the base.
        if (IsPartOfScreen || !WindowCtrl.IsEnableUnitViewMode) return base.OnBackKey();
        WindowCtrl.OnClickExpansionButton();
        return false;
    }
}
