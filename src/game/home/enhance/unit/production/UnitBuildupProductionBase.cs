/*
 * Runs the authored Products in their order. Setup loads clips and pictures, puts the pictures
 * into the slots of the starting part and then sets isInit; it has to end before the production is
 * played. ExecutePlay starts the first part, and from there OnFinishProduction, as the finish
 * callback, starts the next until the end is reached and OnFinish is called. Stars run beside this
 * chain with a callback of their own. Playing, finishing and skipping share productIndex, and
 * subclasses choose the pictures through ExecuteSetup, Loaders and GetReplaceTextureLoader.
 */
using static ONYR.Data.Code.UnitBuildupProductType;

namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>
/// Plays the parts of a unit's production one after the other. Stars go alongside, and a skip leads to what stays in the end.
/// </summary>
public abstract partial class UnitBuildupProductionBase : ProductionDataBase
{
    public sealed class UnitBuildupProductionData
    {
        [Authored] public UnitBuildupProductType ProductType { get; set; }
        [Authored] public ProductionDataControllerBase ProductCtrl { get; set; } = null!;

        /// <summary>At the start, the next one begins with it. No production does so at present.</summary>
        [Authored] public bool IsPlayNextProduct { get; set; }

        /// <summary>It is hidden when the next one takes over.</summary>
        [Authored] public bool IsInactiveFinish { get; set; } = true;
    }

    /// <summary>
    /// The part that plays now. At Products.Length the production is over or skipped, and
    /// OnFinishProduction does nothing more.
    /// </summary>
    private int productIndex;
    private string? voiceDataName;
    private bool isInit;

    [Authored] private UnitBuildupProductionData[] Products { get; set; } = [];
    [Authored] public UnitBuildupProductionScreenType ProductScreenType { get; private set; } = UnitBuildupProductionScreenType.BUILDUP;
    [Authored] protected TextureLoader UnitTextureLoader { get; private set; } = null!;
    [Authored] protected TextureLoader MaterialItemTextureLoader { get; private set; } = null!;
    [Authored] private SceneObject SkipButtonObj { get; set; } = null!;

    /// <summary>How many slots the first part has; the last that takes the unit's picture, and the last that takes the item's.</summary>
    [Authored] private int TotalTextureNum { get; set; } = 1;
    [Authored] protected int UnitTextureMaxIndex { get; private set; }
    [Authored] protected int MaterialTextureMaxIndex { get; private set; }

    /// <summary>
    /// Hiding after the load and Release both go through this list, so a subclass with a further
    /// loader must add it here.
    /// </summary>
    protected virtual TextureLoader[] Loaders => [UnitTextureLoader, MaterialItemTextureLoader];

    /// <summary>None for a unit that the tables don't know.</summary>
    public static string? GetVoiceName(UserUnitData unitData, UnitBuildupProductionScreenType screenType) =>
        MasterData.Unit.GetSpecifiedMaster(unitData.unit_id)?.voice_character_id is not { } voice ? null : screenType switch
        {
            UnitBuildupProductionScreenType.LIMIT_BREAK => SoundResourceSetting.VOICE.GetLimitBreakVoiceDataName(voice),
            UnitBuildupProductionScreenType.AROUSAL => SoundResourceSetting.VOICE.GetArousalVoiceDataName(voice),
            _ => SoundResourceSetting.VOICE.GetBuildUpVoiceDataName(voice),
        };

    /// <summary>
    /// Switches the loader on for the load; Setup switches it off again through Loaders once the
    /// pictures have been handed on.
    /// </summary>
    public static Task CreateLoadTextureTask(TextureLoader textureLoader, string textureName)
    {
        textureLoader.IsActive = true;
        return new(textureLoader.LoadAsync(textureName));
    }

    /// <summary>Ends when all parts are loaded and the pictures are in their places.</summary>
    public Task Setup(UserUnitData beforeUnitData, UserUnitData afterUnitData, UnitBuildupProductionScreenType screenType)
    {
        (productIndex, isInit, voiceDataName) = (0, false, GetVoiceName(afterUnitData, screenType));
        SkipButtonObj.SetActive(true);
        var rarityId = MasterData.Unit[afterUnitData.unit_id].rarity_id;
        // ExecuteSetup is called while this chain is built, but the parts are set up only when the
        // chain is walked. They read voiceDataName, which is why it is set above.
        var loads = Products.Select(product => SetupProductionData(product, screenType, rarityId))
            .Append(ExecuteSetup(beforeUnitData, afterUnitData, screenType));
        return WhenAllTask(loads).OnEnd(() =>
        {
            // With TotalTextureNum 2 and UnitTextureMaxIndex 0, a limit break puts the unit into
            // slot 0 and the material into slot 1. A slot whose loader holds no TextureWidget is
            // left as it is.
            foreach (var start in Of(BUILDUP_START))
                for (var slot = 0; slot < TotalTextureNum; slot++)
                    if (GetReplaceTextureLoader(slot).Texture is TextureWidget loaded) start.Animator.ShowPicture(slot, loaded.Texture);
            foreach (var loader in Loaders) loader.IsActive = false;
            isInit = true;
        });
    }

    /// <summary>A part that is missing stays empty, and is over as soon as it is played.</summary>
    public Task SetupProductionData(UnitBuildupProductionData productData, UnitBuildupProductionScreenType screenType, int rarityId)
    {
        var (part, type) = (productData.ProductCtrl, productData.ProductType);
        var name = ResourceSetting.Animation.Outgame.GetUnitBuildupAnimationName($"{(int)screenType}", type, rarityId);
        part.IsActive = true;
        // Stars don't move productIndex on: their end starts the loops, and a loop has no
        // follow-up. The other types lead to the next part.
        part.ProductData.OnFinishProduct = type switch { STAR => OnFinishStarProduction, STAR_LOOP => null, _ => OnFinishProduction };
        if (type == BUILDUP_STATUS) part.SetupTweenListProduct(OnFinishProduction);
        else if (Enhancement.HasProduction(name))
            return part.SetupAnimatorProductAsync(name, part.ProductData.OnFinishProduct, voiceDataName ?? "");
        return Task.Empty();
    }

    public virtual TextureLoader GetReplaceTextureLoader(int index) => UnitTextureLoader;

    public void OnFinishProduction()
    {
        if (productIndex >= Products.Length) return;
        // Kept before the index moves. A missing part ends inside Play below and enters this
        // method again, and the outer call must still hide its own part.
        var ended = Products[productIndex];
        // With BUILDUP_START, STAR, STAR_LOOP, BUILDUP_STATUS, the end of index 0 plays the star
        // at 1, passes over the loop at 2 and stops at 3, which is played below.
        while (++productIndex < Products.Length && Products[productIndex].ProductType is STAR or STAR_LOOP)
            if (Products[productIndex].ProductType == STAR) Products[productIndex].ProductCtrl.Play();
        // This returns before the hiding below, so the part that ends the production stays visible
        // whatever its IsInactiveFinish says.
        if (productIndex == Products.Length)
        {
            SkipButtonObj.SetActive(false);
            OnFinish();
            return;
        }
        Products[productIndex].ProductCtrl.Play();
        if (ended.IsInactiveFinish) ended.ProductCtrl.IsActive = false;
    }

    /// <summary>
    /// Puts the loops in the place of the stars without touching productIndex, so the chain of
    /// parts goes on undisturbed.
    /// </summary>
    public void OnFinishStarProduction()
    {
        foreach (var stars in Of(STAR)) stars.IsActive = false;
        foreach (var loop in Of(STAR_LOOP)) loop.Play();
    }

    public override void Release()
    {
        foreach (var product in Products) product.ProductCtrl.Release();
        foreach (var loader in Loaders) loader.Release();
    }

    /// <summary>Loads the pictures.</summary>
    protected abstract Task ExecuteSetup(UserUnitData beforeUnitData, UserUnitData afterUnitData,
        UnitBuildupProductionScreenType screenType);

    protected static Task LoadUnit(TextureLoader loader, UserUnitData unit) =>
        CreateLoadTextureTask(loader, ImageResourceSetting.Unit.GetUnitViewModeTextureName(unit.unit_id));

    protected Task LoadItem(int itemId) =>
        CreateLoadTextureTask(MaterialItemTextureLoader, ImageResourceSetting.Goods.GetItemDetailImageName(itemId));

    protected override void ExecutePlay()
    {
        // The field itself is the counter, so that OnFinishProduction goes on from the part at
        // which the loop stopped.
        for (productIndex = 0; productIndex < Products.Length; productIndex++)
        {
            Products[productIndex].ProductCtrl.Play();
            if (!Products[productIndex].IsPlayNextProduct) return;
        }
    }

    /// <summary>What has been reached already goes on as it is.</summary>
    protected override void ExecuteSkip()
    {
        var reached = productIndex;
        // Moved to the end before any part is touched, so that a finish callback set off below
        // returns at once and doesn't start the chain again.
        productIndex = Products.Length;
        SkipButtonObj.SetActive(false);
        // Take a skip at index 0 of BUILDUP_START, STAR, STAR_LOOP, BUILDUP_STATUS, BUILDUP_LAST.
        // The start is skipped, star and status are played, the last part is not, and start and
        // last are hidden if IsInactiveFinish is set. The loop is left out because the end of the
        // star starts it.
        foreach (var (index, product) in Products.Index())
            if (product.ProductType is BUILDUP_START or BUILDUP_LAST)
            {
                if (index == reached) product.ProductCtrl.Skip();
                if (product.IsInactiveFinish) product.ProductCtrl.IsActive = false;
            }
            else if (index > reached && product.ProductType != STAR_LOOP) product.ProductCtrl.Play();
    }

    private IEnumerable<ProductionDataControllerBase> Of(UnitBuildupProductType type) =>
        Products.Where(product => product.ProductType == type).Select(product => product.ProductCtrl);
}
