namespace ONYR.UI.Utility.Battle;

/// <summary>Knows which icon shows a character's face, and loads each face once for the whole battle.</summary>
public sealed partial class FacialExpressionChangeManager : SingletonComponentBase<FacialExpressionChangeManager>
{
    private readonly Dictionary<BattleCharacterController, FacialExpressionChangeController> allFacialExpressionDataDict = [];
    private readonly TextureCache faces = new();

    /// <summary>The first icon that is registered for a character stays.</summary>
    public void AddFacialExpressionData(BattleCharacterController character, FacialExpressionChangeController icon) =>
        allFacialExpressionDataDict.TryAdd(character, icon);

    public void RemoveFacialExpressionData(BattleCharacterController character) => allFacialExpressionDataDict.Remove(character);

    public void ChangeIconFacialExpression(BattleCharacterController character, FacialExpressionType type)
    {
        if (IconShowing(character) is FacialExpressionChangeController icon) icon.ChangeFacialExpression(type);
    }

    public void FinishFacialExpression(BattleCharacterController character)
    {
        if (IconShowing(character) is FacialExpressionChangeController icon) icon.FinishFacialExpression();
    }

    /// <summary>The enemy panel's one icon is registered for all its enemies, and shows one of them at a time.</summary>
    private FacialExpressionChangeController? IconShowing(BattleCharacterController character) =>
        allFacialExpressionDataDict.TryGetValue(character, out var icon) && icon.TargetCharacterController == character ? icon : null;

    public IEnumerator LoadAndSetIconTexture(string dataName, TextureWidget widget, Action? callback)
    {
        StartRoutine(LoadIconTexture(dataName));
        return SetIconTexture(dataName, widget, callback);
    }

    public IEnumerator LoadIconTexture(string textureName) => faces.Load(textureName);

    public IEnumerator SetIconTexture(string textureName, TextureWidget widget, Action? completeAction)
    {
        if (!faces.Entries.TryGetValue(textureName, out var entry))
        {
            Debug.LogError("アイコン画像の取得に失敗しました。 : " + textureName);
            yield break;
        }
        while (!entry.isReady) yield return null;
        widget.Texture = entry.texture;
        widget.TakeNaturalSize();
        completeAction?.Invoke();
    }
}
