namespace ONYR.Libraries.Utility;

public partial class ContentsDownloader
{
    /// <summary>Fails with what went wrong last with the archives.</summary>
    [DoesNotReturn]
    public void OnCPKDownloadError()
    {
        Debug.Log("IsDownloadError");
        throw Archives.DownloadFailure;
    }

    public bool IsShortageDiskSpaceTutorialAfter => AfterTutorialDownloadContentsTotalCount > 0 && Lack(TotalDownloadSizeAfterTutorial) > 0;
}
