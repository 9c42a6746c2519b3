namespace ONYR.Assets;

/// <summary>Has the pictures of the next screen unpacked while players still look at the last one.</summary>
public static partial class NextPictures
{
    [PerWorld] private static partial PicturesAhead? Ahead { get; set; }

    /// <summary>They come from the packages of these names. What was expected before no longer is.</summary>
    public static void Expect(params IEnumerable<string> packages)
    {
        Forget();
        Ahead = AssetBundleManager.Instance.UnpackAhead(packages);
    }

    /// <summary>Call it when the screen shows them.</summary>
    public static void Forget()
    {
        Ahead?.Dispose();
        Ahead = null;
    }
}
