/*
 * Takes in download progress for the loading window: a report passes the counts to the window and
 * stores the fraction that Frame shows, switching progress on.
 */
namespace ONYR.UI.Utility.Load;

public partial class LoadingController
{
    public float LoadingProgress { set => (isEnableProgress, currentProgress) = (true, value); }
    public bool SafeActiveProgress { set => isEnableProgress = value; }

    public void SetDownloadCount(int current, int total)
    {
        isEnableProgress = true;
        Window.SetDownloadCount(current, total);
    }

    public static void OnReportDownloadCount(int current, int total)
    {
        if (!Validation()) return;
        Instance.SetDownloadCount(current, total);
        // Cuts to whole hundredths: 1 of 3 gives 33.3, then 33, then 0.33. A total of zero counts
        // as full.
        Instance.LoadingProgress = total == 0 ? MAX_PROGRESS_VALUE : (int)((float)current / total * 100) / 100f;
    }
}
