/*
 * Edits the pages of a guide through three views that have to agree: the page count, the format
 * labels and the pages themselves. Edited takes the view that was changed as the guide, adapts the
 * pages to it, and lets UpdatePopupInfoListSize and FollowPages bring the others into line.
 * FindObject fills the views from the record, and UpdateDependentData writes only the timing and
 * the pages back.
 */
using static ONYR.UI.Common.Window.DisplayGuidePopUpDefine;

namespace ONYR.Tool.LevelEditor;

/// <summary>The model of the event that shows pages of the guide. Each page has a label for its format.</summary>
public sealed class DisplayGuidePopUpEventModel : EventModel<DisplayGuidePopUpEventData>, IDependent
{
    public enum DisplayTimingTypeString { Wave開始時 }

    /// <summary>
    /// The labels are cast to GuidePopUpFormatType by number, so their order matters.
    /// </summary>
    public enum GuidePopUpFormatTypeString { キャラ_セリフ_ボイス_一枚絵, 一枚絵 }

    private const int MostPages = 99;

    [Inspected(nameof(DisplayGuidePopUpEventData.displayTimingValue))] public DisplayTimingTypeString displayTiming;

    /// <summary>The number of pages that the designer asks for.</summary>
    [Inspected] public int pageValue;
    [Inspected] public List<GuidePopUpFormatTypeString> guidePopUpFormatTypeStringList = [];
    [Inspected(nameof(DisplayGuidePopUpEventData.popupArray))] public List<GuidePopUpFormat> popupInfoList = [];

    public void FindObject(ObjectModelBase[]? objects)
    {
        // A stored number without a label leaves the present timing as it is.
        displayTiming = Labels([data.displayTimingValue], [displayTiming])[0];
        // The list is new, but its pages are the record's own objects, so renumbering them changes
        // the record at once.
        popupInfoList = [.. data.popupArray ?? []];
        FollowPages();
    }

    public void UpdateDependentData() => (data.displayTimingValue, data.popupArray) = ((int)displayTiming, [.. popupInfoList]);

    /// <summary>
    /// Puts a new page in the slot rather than changing the old one; elementCount is its index and
    /// must lie within the list.
    /// </summary>
    public void UpdatePopupInfo(
        int elementCount, int pageValue, GuidePopUpFormatType type, CharTalkFormat charTalk, string titelName, string imageName) =>
        popupInfoList[elementCount] =
            new() { pageValue = pageValue, formatType = type, charTalk = charTalk, titelName = titelName, imageName = imageName };

    /// <summary>Gives each page the format of its label.</summary>
    public void UpdateGuidePopUpFormatTypeStringList()
    {
        // The pairs are copied first, because replacing a page during the enumeration of its list
        // would throw. Zip stops at the shorter list, so a label without a page is passed over.
        foreach (var (i, (label, page)) in guidePopUpFormatTypeStringList.Zip(popupInfoList).ToList().Index())
            if ((int)page.formatType != (int)label)
                UpdatePopupInfo(i, page.pageValue, (GuidePopUpFormatType)label, page.charTalk, page.titelName, page.imageName);
    }

    /// <summary>Drops pages from the end, or adds empty ones, until there are as many as asked for.</summary>
    public void UpdatePopupInfoListSize()
    {
        // With 3 wanted, five pages lose the last two, and a single page is joined by pages 2 and
        // 3.
        var wanted = Math.Clamp(pageValue, 0, MostPages);
        while (popupInfoList.Count > wanted) popupInfoList.RemoveAt(popupInfoList.Count - 1);
        while (popupInfoList.Count < wanted) popupInfoList.Add(new() { pageValue = popupInfoList.Count + 1 });
        // Writes the limited count back, so an entered 120 shows as 99.
        FollowPages();
    }

    public override void Edited(string member)
    {
        if (member == nameof(guidePopUpFormatTypeStringList))
        {
            // The labels must reach the pages before the resize below, which rebuilds the labels
            // from the pages.
            UpdateGuidePopUpFormatTypeStringList();
            pageValue = guidePopUpFormatTypeStringList.Count;
        }
        else if (member == nameof(popupInfoList) && pageValue != popupInfoList.Count)
        {
            // Without this the resize below would undo the adding or removing of a page. The pages
            // are then numbered anew: removing the second of three leaves 1 and 3, which become 1
            // and 2.
            pageValue = popupInfoList.Count;
            foreach (var (i, page) in popupInfoList.Index()) page.pageValue = i + 1;
        }
        // Runs after an edit of any member, and is all that an edit of pageValue needs.
        UpdatePopupInfoListSize();
    }

    /// <summary>
    /// The pages decide here: count and labels are made from them, and a format without a label
    /// shows as the first one.
    /// </summary>
    private void FollowPages()
    {
        pageValue = popupInfoList.Count;
        guidePopUpFormatTypeStringList =
            [.. Labels<GuidePopUpFormatTypeString>([.. popupInfoList.Select(page => (int)page.formatType)], null)];
    }
}
