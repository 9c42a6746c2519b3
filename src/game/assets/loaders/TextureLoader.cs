namespace ONYR.Assets;

/// <summary>
/// Shows a picture by its name in a texture widget of its own, or in one that it was given. What it shows is its own handle on the
/// picture, so that it never frees one that others show too.
/// </summary>
public sealed partial class TextureLoader : LoaderBase
{
    public const string DEFAULT_TEXTURE_OBJ_NAME = "UI Texture";

    /// <summary>Hides the loader behind its loading indicator without switching it off.</summary>
    private static readonly Vector3 INACTIVE_SCALE = new(0.0001f);

    /// <summary>By the names that they came under. They are not held: a loader may show hundreds of pictures one after the other.</summary>
    private readonly Dictionary<string, WeakReference<Texture>> loadedTextures = [];
    private Vector3? defaultScale;
    private Routine? depthSetRoutine, colorSetRoutine;

    /// <summary>The picture to load; after a load the one that was asked for.</summary>
    [Authored] public string TextureName { get; set; } = "";
    [Authored] public Pivot Pivot { get; set; } = Pivot.Center;
    [Authored] public TextureFilter Filter { get; set; } = TextureFilter.Bilinear;

    /// <summary>Names of shaders; the first is the usual one.</summary>
    [Authored] public string[] ShaderList { get; set; } = [];
    [Authored] public int Depth { get; set; }
    [Authored] public bool IsAutoStart { get; set; }

    /// <summary>Loads whenever it is shown, and lets go when it is hidden.</summary>
    [Authored] public bool IsAutoOnEnable { get; set; }
    [Authored] public bool IsHideStart { get; set; }

    /// <summary>Gives its handle on a picture back as soon as it shows another. Otherwise the garbage collector does so one day.</summary>
    [Authored] public bool IsAutoDeleteTexture { get; set; }

    /// <summary>In layout units; zero for the picture's own size.</summary>
    [Authored] public Vector2 DrawSize { get; set; }

    /// <summary>Cuts the picture to the draw size, so that the two may differ in proportion.</summary>
    [Authored] public bool IsCropped { get; set; }

    /// <summary>Where it is cut: 0 in its middle, 1 at its top.</summary>
    [Authored] public float CropAt { get; set; }

    /// <summary>How large it shows what it cuts out, compared with the picture's own size.</summary>
    [Authored] public float CropScale { get; set; } = 1;
    [Authored] public TextureLoaderAnchors? TextureAnchors { get; set; }

    /// <summary>A widget to use instead of a new one.</summary>
    [Authored] public TextureWidget? TargetTexture { get; set; }

    /// <summary>Shown while the picture is on its way.</summary>
    [Authored] public SceneObject? LoadingDisplayObj { get; set; }

    /// <summary>The widget in use.</summary>
    public TextureWidget? Texture { get; private set; }

    public bool IsUsed => Texture.Exists();

    public int Width
    {
        get => Texture.Exists() ? Texture.Width : 0;
        set { if (Texture.Exists()) Texture.Width = value; }
    }

    public int Height
    {
        get => Texture.Exists() ? Texture.Height : 0;
        set { if (Texture.Exists()) Texture.Height = value; }
    }

    public Colour TextureColor
    {
        get => Texture.Exists() ? Texture.Colour : Colour.Clear;
        set => SetTextureColor(value);
    }

    public float TextureAlpha
    {
        get => TextureColor.A;
        set { if (Texture.Exists() && Texture.Alpha != value) SetTextureColor(Texture.Colour.WithAlpha(value)); }
    }

    public IEnumerator LoadAsync(string textureName, Action<TextureWidget>? onComplete = null) => LoadAsync(null, textureName, onComplete);

    public IEnumerator LoadAsync(string? abName, string textureName, Action<TextureWidget>? onComplete = null,
        bool containsMultipleAssets = false)
    {
        ShowLoading();
        try
        {
            yield return containsMultipleAssets
                ? LoadOneOfSeveral<Texture>(abName, textureName, Take)
                : Load<Texture>(abName, textureName, Take);
        }
        finally
        {
            // A load that failed or was given up waits no longer either.
            if (!IsLoading) HideLoading();
        }

        void Take(Texture texture)
        {
            // The loader may be gone before its picture comes.
            if (!this.Exists())
            {
                Drop(texture);
                return;
            }
            TextureName = textureName;
            loadedTextures[textureName] = new(texture);
            var shown = Show(texture, textureName);
            onComplete?.Invoke(shown);
        }
    }

    /// <summary>Shows a picture that was loaded elsewhere, and leaves it to its owner.</summary>
    public void SetTexture(Texture? newTexture, string objName = DEFAULT_TEXTURE_OBJ_NAME) =>
        Show(newTexture.Exists() ? newTexture.Share() : null, objName);

    /// <summary>For a picture that can't be had: neither the one before nor the loading indicator stays.</summary>
    public void ShowNone()
    {
        ReleaseTexture();
        HideLoading();
    }

    private void ShowLoading()
    {
        if (!LoadingDisplayObj.Exists()) return;
        LoadingDisplayObj.SetActive(true);
        defaultScale ??= Transform.LocalScale;
        Transform.LocalScale = INACTIVE_SCALE;
    }

    private void HideLoading()
    {
        LoadingDisplayObj.SetShown(false);
        if (defaultScale is { } scale) Transform.LocalScale = scale;
    }

    private TextureWidget Show(Texture? picture, string objName)
    {
        ShowNone();
        var widget = Texture = TargetTexture.Exists() ? TargetTexture : Util.CreateObject<TextureWidget>(objName, SceneObject);
        widget.SceneObject.Layer = SceneObject.Layer;
        if (IsHideStart) widget.Enabled = false;
        if (ShaderList.Length > 0) widget.Shader = ShaderList[0];
        widget.Texture = picture;
        if (!picture.Exists()) return widget;
        picture.Filter = Filter;
        (widget.Pivot, widget.Depth) = (Pivot, Depth);
        if (DrawSize is not { X: 0, Y: 0 }) (widget.Width, widget.Height) = ((int)DrawSize.X, (int)DrawSize.Y);
        else if (TextureAnchors.Exists()) TextureAnchors.Setup(widget);
        else widget.TakeNaturalSize();
        if (IsCropped) SetTextureUVRect();
        // Which picture comes is only known here, so tests and tours do the content check's work for it.
        else if (widget.Distortion() is { } distortion) Debug.LogError($"{objName} in {SceneObject.Name}: {distortion}");
        return widget;
    }

    private void ReleaseTexture()
    {
        if (!Texture.Exists()) return;
        Drop(Texture.Texture);
        Texture.Texture = null;
        Texture.SetSize(Vector2.Zero);
        if (!TargetTexture.Exists()) Texture.SceneObject.DestroyNow();
        Texture = null;
    }

    private void Drop(Texture? picture)
    {
        if (IsAutoDeleteTexture && !AssetBundleSetting.IsAssetBundleDirectAccess) picture.DestroyNow();
    }

    public override void Release()
    {
        base.Release();
        ReleaseTexture();
        loadedTextures.Clear();
    }

    /// <summary>Now, or when the picture has come. A hidden loader forgets it.</summary>
    public void SetTextureColor(Colour color) => Change(ref colorSetRoutine, widget => widget.Colour = color);

    public void SetTextureDepth(int depth)
    {
        Depth = depth;
        Change(ref depthSetRoutine, widget => widget.Depth = depth);
    }

    private void Change(ref Routine? pending, Action<TextureWidget> change)
    {
        pending?.Stop();
        pending = null;
        if (!IsLoading && IsUsed) change(Texture!);
        else if (SceneObject.ActiveInHierarchy) pending = StartRoutine(ChangeLater(change));
    }

    private IEnumerator ChangeLater(Action<TextureWidget> change)
    {
        while (IsLoading) yield return null;
        if (Texture.Exists()) change(Texture);
    }

    /// <summary>An index outside of the list means the first.</summary>
    public void ChangeShader(int index)
    {
        if (Texture.Exists() && ShaderList.Length > 0) Texture.Shader = ShaderList[index >= 0 && index < ShaderList.Length ? index : 0];
    }

    /// <summary>Shows as much of the picture as the draw size holds.</summary>
    public void SetTextureUVRect()
    {
        if (!Texture.Exists()) return;
        Texture.SetUVRect(DrawSize);
        var size = Texture.Part.Size / CropScale;
        Texture.Part = new((1 - size.X) / 2, (1 - size.Y) * (1 + CropAt) / 2, size.X, size.Y);
    }

    protected override void Started()
    {
        if (IsAutoStart) LoadOwn();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (IsAutoOnEnable && !IsAutoStart) LoadOwn();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (LoadingDisplayObj.Exists() && defaultScale is { } scale) Transform.LocalScale = scale;
        defaultScale = null;
        if (IsAutoOnEnable && !IsAutoStart) Release();
    }

    private void LoadOwn()
    {
        if (TextureName.Length > 0) StartRoutine(LoadAsync(TextureName));
    }
}
