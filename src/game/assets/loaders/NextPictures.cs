namespace ONYR.Assets;

/// <summary>Has the pictures of the next screen unpacked while players still look at the last one.</summary>
public static class NextPictures
{
    private sealed class Expected { public readonly List<PicturesAhead> Pictures = []; }

    private static List<PicturesAhead> Ahead => World.State<Expected>().Pictures;

    /// <summary>They come from the packages of these names.</summary>
    public static void Expect(params IEnumerable<string> packages) => Ahead.Add(AssetBundleManager.Instance.UnpackAhead(packages));

    /// <summary>Those that the scene itself shows.</summary>
    public static void Expect(SceneType scene)
    {
        if (BuiltIn.Load<SceneAsset>("Scenes/" + NavigationHelper.ToSceneName(scene)) is SceneAsset next) Ahead.Add(next.UnpackAhead());
    }

    /// <summary>Call it when the screen shows them.</summary>
    public static void Forget()
    {
        foreach (var pictures in Ahead) pictures.Dispose();
        Ahead.Clear();
    }
}
