/*
 * Sets the list's choice to NON_SELECTION without calling onUpdateView, and strips white space
 * from input text.
 */
namespace Widget.Extensions;

public partial class UICustomPopupList
{
    public void NonSelection() => nowSelection = NON_SELECTION;
}

public static partial class UIInputExtensions
{
    /// <summary>The text without any white space.</summary>
    public static string RemoveSpace(this TextInput _, string text) => string.Concat(text.Where(c => !char.IsWhiteSpace(c)));
}
