namespace ONYR.UI.Common.Window;

/// <summary>How a guide's pages are turned.</summary>
public sealed class GuidePopUpWindowDetailOption
{
    /// <summary>The first page follows the last one again.</summary>
    public bool isEnableLoopScroll { get; init; }
}
