/*
 * Decides what a cell shows and whether a press on it leads anywhere. A row calls Setup for every
 * page with an entry or null, and the subclass says whether the entry is met, draws it and opens
 * its details.
 */
using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;
using TabState = ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.TabState;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>One entry of the dictionary: its picture, which leads to its details, or a question mark until the player has met it.</summary>
public abstract class DictionaryCell<TEntry>(TabState tab) : ComponentBase where TEntry : class
{
    protected const int IconSize = ThumbnailIcon.TEMPLATE_SIZE;

    /// <summary>
    /// Null for an empty cell and for an entry not yet met, which is what keeps a press on either
    /// from opening anything.
    /// </summary>
    private TEntry? met;

    [Authored] private SceneObject QuestionMarkIcon { get; set; } = null!;
    [Authored] private SceneObject Picture { get; set; } = null!;
    [Authored("frame")] private RarityFrame RarityFrame { get; set; } = null!;
    [Authored] private OnyrHoldButton HoldButton { get; set; } = null!;

    /// <summary>
    /// Three cases: null hides the cell, an unmet entry shows the question mark, and a met one
    /// shows its picture.
    /// </summary>
    public void Setup(TEntry? entry)
    {
        (IsActive, met) = (entry is not null, entry is not null && IsMet(entry) ? entry : null);
        QuestionMarkIcon.SetActive(met is null);
        Picture.SetActive(met is not null);
        (HoldButton.OnNormalPress, HoldButton.OnHoldPress) = (OnPressIcon, OnHoldPressIcon);
        if (met is not null) RarityFrame.Show(Show(met), IconSize, UNIT_ICON_DEPTH);
    }

    public abstract void Release();

    public void OnPressIcon()
    {
        if (met is not null) OnyrSound.Instance.PlaySE(OutGameSEKind.ICON_SELECT);
        OpenUnitDetailWindow();
    }

    /// <summary>
    /// Opens the same details as a press, but without the sound.
    /// </summary>
    public void OnHoldPressIcon() => OpenUnitDetailWindow();

    public void OpenUnitDetailWindow()
    {
        if (met is null || NavigationHelper.IsTransition()) return;
        // The dictionary reads this at its next setup and so comes back to the tab that the player
        // left.
        UserData.StoryTransitionParameter = new() { TabState = tab };
        Open(met);
    }

    protected abstract bool IsMet(TEntry entry);

    /// <returns>Its rarity; 0 for none.</returns>
    protected abstract int Show(TEntry entry);

    protected abstract void Open(TEntry entry);
}
