/*
 * Adds texts and fade defaults to CommonUIConst; as constants they are compiled into the code
 * using them.
 */
namespace ONYR.UI.Common.Const;

public static partial class CommonUIConst
{
    public const string NG_WORD_ERROR_TEXT = "\n\n\n使用できないワードが含まれています\n\n";
    public const string PUNCTUATION_TEXT = "/";
    public const string PLUS_SYMBOL_TEXT = "+";
    public const float NO_LOADING_ICON_FADE_IN_DEFAULT_VALUE = 0.2f;
    public const float NO_LOADING_ICON_FADE_OUT_DEFAULT_VALUE = 0;
}
