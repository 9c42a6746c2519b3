namespace ONYR.UI.Scenes.Myroom;

/// <summary>Shows a unit's large picture, cut to the shape of its place on a screen. Pictures and shapes are shared.</summary>
public sealed partial class UnitTextureMask : ComponentBase
{
    /// <summary>Those that have a shape, which may be destroyed only when the last of them lets go.</summary>
    private sealed class Masked : HashSet<UnitTextureMask>;

    private Task? setupTask;
    private Routine? setupCoroutine;
    private int unitId;
    private ScreenType screenType = ScreenType.INVALID;

    [Authored] private TextureLoader UnitTextureLoader { get; set; } = null!;

    /// <summary>Whether the last that lets go of a shape destroys it. The pages of decks keep it for their next unit.</summary>
    [Authored] public bool IsAutoReleaseMask { get; set; } = true;
    public string MaskMaterialName { get; private set; } = "";
    public string UnitTextureName { get; private set; } = "";

    public bool IsSetupBusy() => setupCoroutine is { IsRunning: true };

    /// <summary>The work for the caller to run. A hidden object does it when it is shown.</summary>
    public Task SetupTask(ScreenType screenType, int unitId)
    {
        if (!Take(screenType, unitId)) return Task.Empty();
        setupTask = CreateSetupTask();
        return SceneObject.ActiveInHierarchy ? setupTask : Task.Empty();
    }

    public void Setup(ScreenType screenType, int unitId)
    {
        if (!Take(screenType, unitId)) return;
        setupCoroutine?.Stop();
        setupTask = CreateSetupTask();
        if (SceneObject.ActiveInHierarchy) setupCoroutine = StartRoutine(setupTask);
    }

    private bool Take(ScreenType wantedScreen, int wantedUnit)
    {
        if ((wantedScreen, wantedUnit) == (screenType, unitId)) return false;
        (screenType, unitId) = (wantedScreen, wantedUnit);
        return true;
    }

    private Task CreateSetupTask() => new Task(Load()).OnComplete(_ => (setupTask, setupCoroutine) = (null, null));

    private IEnumerator Load()
    {
        MaskMaterialName = ResourceSetting.Material.Unit.GetMaskMaterialName(screenType);
        World.State<Masked>().Add(this);
        var mask = Pooled<Material>(MaskMaterialName);
        if (!mask.Exists() && MaskMaterialName.Length > 0)
            yield return AssetLoader.Instance.LoadAsync<Material>(MaskMaterialName, loaded => Keep(MaskMaterialName, mask = loaded));

        // Released meanwhile.
        if (unitId == 0) yield break;
        var name = UnitTextureName = ImageResourceSetting.Unit.GetUnitLargeTextureName(unitId, (int)FacialExpressionType.NORMAL);
        if (Pooled<Texture>(UnitTextureName) is Texture picture) UnitTextureLoader.SetTexture(picture, UnitTextureName);
        else yield return UnitTextureLoader.LoadAsync(UnitTextureName, widget => Keep(name, widget.Texture));
        if (UnitTextureLoader.Texture is TextureWidget shown) shown.Material = mask;
        // A picture that did not come is tried again when it is next asked for.
        else if (name == UnitTextureName) (unitId, screenType) = (0, ScreenType.INVALID);
    }

    private static T? Pooled<T>(string name) where T : EngineObject =>
        ObjectPool.Validation() ? ObjectPool.Instance.GetPoolingAsset(name) as T : null;

    private static void Keep(string name, EngineObject? asset)
    {
        if (ObjectPool.Validation()) ObjectPool.Instance.RegisterAsset(name, asset);
    }

    public void Release()
    {
        setupCoroutine?.Stop();
        (setupTask, setupCoroutine) = (null, null);
        var masked = World.State<Masked>();
        var isLast = masked.Remove(this) && !masked.Any(other => other.MaskMaterialName == MaskMaterialName);
        if (UnitTextureLoader.Texture is TextureWidget shown) shown.Material = null;
        if (ObjectPool.Validation())
        {
            if (IsAutoReleaseMask && isLast) ObjectPool.Instance.UnregisterAsset(MaskMaterialName, isDestroy: true);
            ObjectPool.Instance.UnregisterAsset(UnitTextureName);
        }
        UnitTextureLoader.Release();
        (unitId, screenType) = (0, ScreenType.INVALID);
    }

    protected override void OnEnabled()
    {
        if (setupTask is not null && !IsSetupBusy()) setupCoroutine = StartRoutine(setupTask);
    }

    protected override void Destroyed()
    {
        IsAutoReleaseMask = true;
        Release();
    }
}
