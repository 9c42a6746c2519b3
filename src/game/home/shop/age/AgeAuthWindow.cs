/*
 * Lets the player pick a year and a month from two drop-down lists and hands the pair to the
 * window that shows it again. The two labels hold the choice: opening presets them, a tapped entry
 * overwrites one, and the decision parses them back into numbers. The lists exclude one another,
 * since opening one hides the other. Year entries live from one opening to the closing after it,
 * while the month entries stay in the scene. The purchase callback only passes through.
 */
using Plovak.Brova.Client.Purchase;

namespace ONYR.UI.Scenes.Myroom.Shop;

public sealed class AgeAuthWindowParameter : CoinShopWindowParameterBase
{
    /// <summary>Handed on from window to window. Who calls it is <see cref="PurchaseController"/>, after each purchase.</summary>
    public Action<bool>? onPurchaseComplete { get; set; }
}

/// <summary>Asks for the year and month of the player's birth, on which the monthly cap depends.</summary>
public sealed class AgeAuthWindow : CoinShopWindowBase
{
    /// <summary>
    /// The preselected year is the server's year less the default age, so in 2024 the label starts
    /// at 1999 and the month at 1.
    /// </summary>
    public const int START_SELECT_YEAR = 1900, DEFAULT_AGE = 25, FIRST_DISPLAY_MONTH = 1;

    /// <summary>The age table's rows for children and for youths.</summary>
    public const int MIN_AGE_RANGE_INDEX = 1, MIDDLE_AGE_RANGE_INDEX = 2;

    private Action<bool>? onPurchase;
    /// <summary>
    /// False from the opening until the year list is first unfolded; it keeps later taps from
    /// scrolling the list away from where the player left it.
    /// </summary>
    private bool isInitializeYearListPosition;

    [Authored] private Label YearLabel { get; set; } = null!;
    [Authored] private Label MonthLabel { get; set; } = null!;
    [Authored] private SceneObject YearListObj { get; set; } = null!;
    [Authored] private SceneObject MonthListObj { get; set; } = null!;
    [Authored] private SceneObject YearItem { get; set; } = null!;
    [Authored] private Grid YearListGrid { get; set; } = null!;
    [Authored] private ScrollView YearListScrollView { get; set; } = null!;
    [Authored] private Label MinAgeRangeText { get; set; } = null!;
    [Authored] private Label MiddleAgeRangeText { get; set; } = null!;
    [Authored] private Label MaxAgeRangeText { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        onPurchase = (parameter as AgeAuthWindowParameter)?.onPurchaseComplete;
        AgeBands.Show(MinAgeRangeText, MiddleAgeRangeText, MaxAgeRangeText);
        var thisYear = ServerDateTime.Now.Year;
        (YearLabel.Text, MonthLabel.Text, isInitializeYearListPosition) = ($"{thisYear - DEFAULT_AGE}", $"{FIRST_DISPLAY_MONTH}", false);
        // Runs from the newest year down, both ends included: in 2024 that makes 125 entries, with
        // the preset 1999 at index 25, well below the top.
        for (var year = thisYear; year >= START_SELECT_YEAR; year--)
        {
            var entry = Util.Instantiate(YearItem, YearListGrid.SceneObject);
            entry.GetComponent<Label>()!.Text = $"{year}";
            entry.GetComponent<Button>()!.Clicked.Add(() => OnClickYearItem(entry));
        }

        // The month buttons are not made here, so the same ones are wired again at each opening.
        // Inactive ones must be asked for, or a hidden list would yield no buttons.
        foreach (var entry in MonthListObj.GetComponentsInChildren<Button>(includeInactive: true))
            entry.Clicked.Set(() => OnClickMonthItem(entry.SceneObject));
        return null;
    }

    [Callable]
    public void OnClickYear()
    {
        MonthListObj.SetActive(false);
        YearListObj.SetActive(!YearListObj.ActiveSelf);
        if (isInitializeYearListPosition) return;
        isInitializeYearListPosition = true;
        // The grid has to place its entries before a position can be read from one. The scroll
        // then undoes the chosen entry's offset: an entry at Y -1000 moves the view by 1000. If no
        // entry carries the label's text, the list stays at its top.
        YearListGrid.LayOut();
        YearListScrollView.ResetPosition();
        if (YearListGrid.GetComponentsInChildren<Label>().Find(entry => entry.Text == YearLabel.Text) is Label chosen)
            YearListScrollView.Move(new(0, -chosen.Transform.LocalPosition.Y));
    }

    [Callable]
    public void OnClickMonth()
    {
        YearListObj.SetActive(false);
        MonthListObj.SetActive(!MonthListObj.ActiveSelf);
    }

    public void OnClickYearItem(SceneObject entry) => Choose(YearLabel, entry);
    public void OnClickMonthItem(SceneObject entry) => Choose(MonthLabel, entry);

    private void Choose(Label field, SceneObject entry)
    {
        field.Text = entry.GetComponent<Label>()!.Text;
        HideLists();
    }

    private void HideLists()
    {
        YearListObj.SetActive(false);
        MonthListObj.SetActive(false);
    }

    /// <summary>
    /// While a list is open the key only folds it up; the window's own handling comes with the next
    /// press.
    /// </summary>
    protected override bool OnBackKey()
    {
        if (!YearListObj.ActiveSelf && !MonthListObj.ActiveSelf) return base.OnBackKey();
        HideLists();
        return false;
    }

    [Callable]
    public void OnClickDecide()
    {
        if (IsReady && int.TryParse(YearLabel.Text, out var year) && int.TryParse(MonthLabel.Text, out var month))
            ChangeTo<DisplayInputtedBirthWindow>(
                new DisplayInputBirthWindowParamater { birthYear = year, birthMonth = month, onPurchaseComplete = onPurchase });
    }

    protected override void Close()
    {
        // Leaving the birth entry counts as a failed age authentication, so phase and state are
        // both written before the window goes back.
        PurchaseStatus.SetPhase(PurchasePhase.FinishAgeAuthentication);
        PurchaseStatus.SetState(PurchaseState.Failed);
        NavigationHelper.GoBackWindow();
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        // Opening fills the grid anew without emptying it first; years left here would appear
        // twice next time.
        YearListGrid.SceneObject.DestroyChildren();
        HideLists();
        return null;
    }
}
