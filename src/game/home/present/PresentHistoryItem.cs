/*
 * Fills one row of the history with the goods and the time they were taken, and hides the row when
 * it gets no entry.
 */
using ONYR.Libraries.Misc;

namespace ONYR.UI.Scenes.Myroom.Present;

/// <summary>A present that was taken, and when.</summary>
public sealed class PresentHistoryItem : GoodsRow
{
    [Authored] private Label ReceiveDateTimeLabel { get; set; } = null!;

    public void Setup(GetPresentListHistoryResponseData.UserPresentHistoryData? entry)
    {
        IsActive = entry is not null;
        if (entry is null) return;
        Show(entry.goods_type_id, entry.goods_id, entry.amount, entry.present_comment);
        // An unreadable time blanks the label, since a reused row would otherwise keep its former
        // text.
        ReceiveDateTimeLabel.Text = DateTimeHelper.TryParse(entry.receive_time) is { } time ? OnyrReceiveDateTime.RestTimeText(time) : "";
    }
}
