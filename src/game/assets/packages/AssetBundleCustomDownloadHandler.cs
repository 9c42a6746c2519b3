namespace Plovak.Brova.Client.AssetBundle;

/// <summary>Hands a download's chunks on with the place at which each belongs. All downloads of one owner may share the buffer.</summary>
public class AssetBundleCustomDownloadHandler : HttpReceiver
{
    /// <summary>False ends the request.</summary>
    public delegate bool OnReceiveDataDelegate(byte[] data, int dataLength, int lastOffset);

    public delegate void OnCompleteContentDelegate();

    private int lastOffset;

    public AssetBundleCustomDownloadHandler() { }
    public AssetBundleCustomDownloadHandler(byte[] buffer) : base(buffer) { }

    public event OnReceiveDataDelegate? OnReceiveData;

    /// <summary>Nobody listens at present.</summary>
    public event OnCompleteContentDelegate? OnCompleteContent;

    protected override bool ReceiveData(byte[] data, int dataLength)
    {
        if (OnReceiveData is null) return true;
        var offset = lastOffset;
        lastOffset += dataLength;
        return OnReceiveData(data, dataLength, offset);
    }

    protected override void CompleteContent() => OnCompleteContent?.Invoke();
}
