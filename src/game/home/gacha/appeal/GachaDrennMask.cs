using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>The picture of a weapon's beast, cut to the upper or the lower half of the featured weapons.</summary>
public sealed class GachaDrennMask : ComponentBase
{
    private readonly PooledPictures pictures = new();
    private Task? setupTask;
    private int enemyId;
    private string maskMaterialName = "";

    [Authored] private TextureLoader TextureLoader { get; set; } = null!;

    /// <summary>Whether the mask's material leaves the pool with the picture, as it always does at present.</summary>
    [Authored] public bool IsAutoReleaseMask { get; set; } = true;

    /// <summary>The work for the caller to run. A hidden object does it when it is shown.</summary>
    public Task Setup(int enemyId, AppealWeaponViewType viewType)
    {
        if (enemyId == this.enemyId) return Task.Empty();
        this.enemyId = enemyId;
        if (SceneObject.ActiveInHierarchy) return ExecuteSetup(enemyId, viewType);
        setupTask = ExecuteSetup(enemyId, viewType);
        return Task.Empty();
    }

    public Task ExecuteSetup(int enemyId, AppealWeaponViewType viewType) => new(Load(enemyId, viewType));

    private IEnumerator Load(int enemy, AppealWeaponViewType viewType)
    {
        maskMaterialName = ResourceSetting.Material.Gacha.GetDrennMaskName(viewType == AppealWeaponViewType.TOP ? "_up" : "_under");
        var mask = ObjectPool.Instance.GetPoolingAsset(maskMaterialName) as Material;
        if (!mask.Exists())
            yield return AssetLoader.Instance.LoadAsync<Material>(
                maskMaterialName, loaded => ObjectPool.Instance.RegisterAsset(maskMaterialName, mask = loaded));
        pictures.Show(ImageResourceSetting.Unit.GetEnemyCutinImgTextureName(enemy), TextureLoader, _ =>
        {
            if (TextureLoader.Texture is TextureWidget shown) shown.Material = mask;
        });
    }

    public void Release()
    {
        if (!TextureLoader.Exists()) return;
        if (TextureLoader.Texture is TextureWidget shown) shown.Material = null;
        if (IsAutoReleaseMask && enemyId != 0 && ObjectPool.Validation())
            ObjectPool.Instance.UnregisterAsset(maskMaterialName, isDestroy: true);
        pictures.Release(TextureLoader);
        (enemyId, setupTask) = (0, null);
    }

    protected override void OnEnabled()
    {
        if (setupTask is not null) StartRoutine(setupTask);
        setupTask = null;
    }

    protected override void Destroyed()
    {
        IsAutoReleaseMask = true;
        Release();
    }
}
