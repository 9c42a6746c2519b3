using System.Collections.Frozen;

namespace ONYR.UI.Common.Base;

/// <summary>The looks and sounds of the common dialog's buttons.</summary>
public static class CommonWindowButtonSetting
{
    public enum Kind
    {
        OK, CANCEL, RETRY, YES, NO, REUPDATE, CONFIRMATION, GOTO_TITLE, UPDATE, QUIT, CLOSE, DECIDE, GOTO_STORY, CHANGE, CREATE,
        /// <summary>No button.</summary>
        NONE,
    }

    public sealed record Parameter(string backgroundSpriteName, string textSpriteName, SystemSEKind playSe = SystemSEKind.CANCEL_01);

    private const string Red = "btnbase1_l_rd", Blue = "btnbase1_l_bl", Green = "btnbase1_l_gn", SmallBlue = "btnbase3_m_bl";

    private static readonly FrozenDictionary<Kind, Parameter> parameterDict = new Dictionary<Kind, Parameter>
    {
        [Kind.OK] = new(Red, "btntxt_ok", SystemSEKind.OK_01),
        [Kind.CANCEL] = new(Blue, "btntxt_cancel"),
        [Kind.RETRY] = new(Red, "btntxt_ok", SystemSEKind.OK_01),
        [Kind.YES] = new(Red, "btntxt_ok", SystemSEKind.OK_01),
        [Kind.NO] = new(Blue, "btntxt_cancel"),
        [Kind.REUPDATE] = new(Red, "btntxt_ok", SystemSEKind.OK_01),
        [Kind.CONFIRMATION] = new(Red, "btntxt_decide", SystemSEKind.OK_01),
        [Kind.GOTO_TITLE] = new(Red, "btntxt_ok"),
        [Kind.UPDATE] = new(Red, "btntxt_update", SystemSEKind.OK_01),
        [Kind.QUIT] = new(SmallBlue, "btntxt_quit"),
        [Kind.CLOSE] = new(SmallBlue, "btntxt_close"),
        [Kind.DECIDE] = new(Red, "btntxt_decide", SystemSEKind.OK_01),
        [Kind.GOTO_STORY] = new(Green, "btntxt_story", SystemSEKind.OK_01),
        [Kind.CHANGE] = new(Red, "btntxt_change", SystemSEKind.OK_01),
        [Kind.CREATE] = new(Red, "btntxt_create2", SystemSEKind.OK_01),
    }.ToFrozenDictionary();

    /// <summary>Null for <see cref="Kind.NONE"/>.</summary>
    public static Parameter? GetParameter(Kind kind) =>
        kind == Kind.NONE ? null
        : parameterDict.TryGetValue(kind, out var parameter) ? parameter
        : throw new KeyNotFoundException($"指定ボタンのパラメーターが見つかりません。: [ {kind} ].");
}
