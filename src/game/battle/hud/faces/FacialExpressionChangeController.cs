/*
 * Shows one character's face by enabling, among widgets that each hold one expression, those of
 * the active type. Setup registers the icon with the manager, has the textures loaded and then
 * runs the caller's action. Later requests come through ChangeFacialExpression, where Priority
 * decides whether a new type may replace the present one, while Show sets a type without asking.
 * Whoever sets the type alone must call ActiveFacialExpression as well, or the widgets keep the
 * old face.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>A character's face in one of several expressions. An enemy's anger stays until it is finished.</summary>
public sealed class FacialExpressionChangeController : ComponentBase
{
    private Routine? loading;

    [Authored] private UnitImageType UnitImageType { get; set; } = UnitImageType.ThumbCharaBattle;
    [Authored] public FacialExpressionChangeControllerData[] FacialExpressionChangeControllerList { get; set; } = [];

    public FacialExpressionType ActiveFacialExpressionType { get; private set; }
    /// <summary>
    /// The manager passes a request on only while this is the character it is about, which lets one
    /// icon serve several enemies in turn.
    /// </summary>
    public BattleCharacterController? TargetCharacterController { get; private set; }

    /// <summary>No expression shows until somebody asks for one, which the action is the place for.</summary>
    public void Setup(BattleCharacterController? character, Action? setCompleteAction)
    {
        if (!FacialExpressionChangeManager.Validation() || !character.Exists()) return;
        var manager = FacialExpressionChangeManager.Instance;
        manager.AddFacialExpressionData(character, this);
        TargetCharacterController = character;

        // The icon may be hidden until its faces are there, so the manager waits for them.
        StopRoutine(loading);
        loading = manager.StartRoutine(LoadIcons(manager, character, setCompleteAction));
    }

    private IEnumerator LoadIcons(FacialExpressionChangeManager manager, BattleCharacterController character, Action? then)
    {
        var prefix = ImageSizeTypeStringConverter.GetStringName(UnitImageType);
        // ConvertAll runs through the whole list at once, so the loads are all started before the
        // first wait below.
        var loads = Array.ConvertAll(FacialExpressionChangeControllerList, entry =>
        {
            var name = ImageResourceSetting.Battle.FacialExpressionChange.GetUnitIconTextureName(character, prefix,
                (int)entry.facialExpressionType);
            entry.textureLoader.Release();
            return manager.LoadAndSetIconTexture(name, entry.uiTexture, () => entry.textureLoader.SetTexture(entry.uiTexture.Texture));
        });
        InactiveAllFacialExpressionChangeObject();
        foreach (var load in loads) yield return load;
        if (FacialExpressionChangeControllerList.Any(entry => !entry.uiTexture.Texture.Exists()))
            Debug.LogWarning("表情差分サムネイル画像の並列ロードに失敗しました。");
        // Drops an expression that was asked for during the load, so the action decides which face
        // comes first.
        InactiveAllFacialExpressionChangeObject();
        then?.Invoke();
    }

    /// <summary>
    /// Without a target, Priority gives null for each type, so ChangeFacialExpression does nothing
    /// until the next Setup.
    /// </summary>
    public void ResetController(BattleCharacterController? character)
    {
        if (!FacialExpressionChangeManager.Validation() || !character.Exists()) return;
        FacialExpressionChangeManager.Instance.RemoveFacialExpressionData(character);
        StopRoutine(loading);
        TargetCharacterController = null;
        foreach (var entry in FacialExpressionChangeControllerList) entry.textureLoader.Release();
    }

    /// <summary>
    /// Equal priorities replace each other, so NORMAL (1) and SORROW (1) change freely. An enemy's
    /// ANGER (3) replaces both, but SORROW can't replace it, as 1 &gt;= 3 is false. A comparison
    /// with null is false too, so ANGER is ignored for a player.
    /// </summary>
    public void ChangeFacialExpression(FacialExpressionType type)
    {
        if (type != ActiveFacialExpressionType && Priority(type) >= Priority(ActiveFacialExpressionType)) Show(type);
    }

    /// <summary>None for an expression that this kind of character doesn't have.</summary>
    private int? Priority(FacialExpressionType type) => (TargetCharacterController, type) switch
    {
        (not (BattlePlayerController or BattleEnemyController), _) => null,
        (_, FacialExpressionType.NONE) => 0,
        (_, FacialExpressionType.NORMAL or FacialExpressionType.SORROW) => 1,
        (BattleEnemyController, FacialExpressionType.ANGER) => 3,
        _ => null,
    };

    /// <summary>Goes back to the face that the hit points call for.</summary>
    public void FinishFacialExpression()
    {
        // Goes through Show because Priority would refuse to let a calmer face follow anger.
        if (TargetCharacterController.Exists()) Show(Hud.MoodOf(TargetCharacterController));
    }

    public void ActiveFacialExpression()
    {
        foreach (var entry in FacialExpressionChangeControllerList)
            entry.uiTexture.Enabled = entry.facialExpressionType == ActiveFacialExpressionType;
    }

    public void InactiveAllFacialExpressionChangeObject() => Show(FacialExpressionType.NONE);

    /// <summary>
    /// Changes no widget: the old face stays visible until the next refresh. The priority falls to
    /// 0, though, so even NORMAL can follow anger.
    /// </summary>
    public void ResetFacialExpressionType() => ActiveFacialExpressionType = FacialExpressionType.NONE;

    public void SetAllIconColor(float r, float g, float b, float a)
    {
        foreach (var entry in FacialExpressionChangeControllerList) entry.uiTexture.Colour = new(r, g, b, a);
    }

    public void ChangeAllTweenColor(bool isActive)
    {
        foreach (var entry in FacialExpressionChangeControllerList)
            if (entry.tweenColor.Exists()) entry.tweenColor.Enabled = isActive;
    }

    public void ChangeAllIconShader(int index)
    {
        foreach (var entry in FacialExpressionChangeControllerList) entry.textureLoader.ChangeShader(index);
    }

    private void Show(FacialExpressionType type)
    {
        ActiveFacialExpressionType = type;
        ActiveFacialExpression();
    }

    /// <summary>
    /// The routine runs on the manager and would otherwise go on after this icon is gone.
    /// </summary>
    protected override void Destroyed() => StopRoutine(loading);
}
