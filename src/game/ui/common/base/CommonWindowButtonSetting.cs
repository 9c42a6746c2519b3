/*
 * Turns a button kind into the sprite names and sound that CommonWindowButton.Setup takes. The
 * table is built once, when the class is initialised, and GetParameter only looks records up in
 * it, so callers share the same instances. NONE gives null, which Setup treats as hidden.
 */
using System.Collections.Frozen;
using static ONYR.Config.ResourceSetting.Common;

namespace ONYR.UI.Common.Base;

/// <summary>The looks and sounds of the common dialog's buttons.</summary>
public static class CommonWindowButtonSetting
{
    /// <summary>What a button is for. RETRY, YES and REUPDATE look like OK, and NO like CANCEL.</summary>
    public enum Kind
    {
        /// <summary>
        /// OK stands first, so default(Kind) is OK and not NONE.
        /// </summary>
        OK, CANCEL, RETRY, YES, NO, REUPDATE, CONFIRMATION, GOTO_TITLE, UPDATE, QUIT, CLOSE, DECIDE, GOTO_STORY, CHANGE, CREATE,
        /// <summary>No button.</summary>
        NONE,
    }

    /// <summary>
    /// Entries that leave playSe out, such as QUIT, get the cancel sound; a confirming button must
    /// pass OK_01 itself.
    /// </summary>
    public sealed record Parameter(string backgroundSpriteName, string textSpriteName, SystemSEKind playSe = SystemSEKind.CANCEL_01);

    /// <summary>
    /// Must stay above parameterDict: static fields are initialised in textual order, and the table
    /// would otherwise take null names.
    /// </summary>
    private static readonly string red = GetButtonBase1LRedName(), blue = GetButtonBase1LBlueName();

    /// <summary>
    /// A new Kind needs an entry here, or GetParameter throws when asked for it. A repeated key
    /// would silently replace the earlier entry.
    /// </summary>
    private static readonly FrozenDictionary<Kind, Parameter> parameterDict = new Dictionary<Kind, Parameter>
    {
        [Kind.OK] = new(red, GetButtonTextOkName(), SystemSEKind.OK_01),
        [Kind.CANCEL] = new(blue, GetButtonTextCancelName()),
        [Kind.RETRY] = new(red, GetButtonTextOkName(), SystemSEKind.OK_01),
        [Kind.YES] = new(red, GetButtonTextOkName(), SystemSEKind.OK_01),
        [Kind.NO] = new(blue, GetButtonTextCancelName()),
        [Kind.REUPDATE] = new(red, GetButtonTextOkName(), SystemSEKind.OK_01),
        [Kind.CONFIRMATION] = new(red, GetButtonTextDecideName(), SystemSEKind.OK_01),
        // It leads back, and so sounds like that.
        [Kind.GOTO_TITLE] = new(red, GetButtonTextOkName()),
        [Kind.UPDATE] = new(red, GetButtonTextUpdateName(), SystemSEKind.OK_01),
        [Kind.QUIT] = new(GetButtonBase3MBlueName(), GetButtonTextQuitName()),
        [Kind.CLOSE] = new(GetButtonBase3MBlueName(), GetButtonTextCloseName()),
        [Kind.DECIDE] = new(red, GetButtonTextDecideName(), SystemSEKind.OK_01),
        [Kind.GOTO_STORY] = new(GetButtonBase1LGreenName(), GetButtonTextStoryName(), SystemSEKind.OK_01),
        [Kind.CHANGE] = new(red, GetButtonTextChangeName(), SystemSEKind.OK_01),
        [Kind.CREATE] = new(red, GetButtonTextCreateName(), SystemSEKind.OK_01),
    }.ToFrozenDictionary();

    /// <summary>Null for <see cref="Kind.NONE"/>.</summary>
    public static Parameter? GetParameter(Kind kind) =>
        kind == Kind.NONE ? null
        : parameterDict.TryGetValue(kind, out var parameter) ? parameter
        : throw new KeyNotFoundException($"指定ボタンのパラメーターが見つかりません。: [ {kind} ].");
}
