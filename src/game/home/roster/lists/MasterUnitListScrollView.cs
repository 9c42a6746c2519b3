namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>Units as the tables know them, owned or not, in a grid that scrolls. At present only a gallery shows it.</summary>
public sealed class MasterUnitListScrollView : ComponentBase
{
    private readonly List<UnitIconExtension> made = [];
    private List<UnitIconExtension> iconList = [];

    [Authored] public ScrollView ItemScrollView { get; set; } = null!;
    [Authored] public Grid IconGrid { get; set; } = null!;

    /// <summary>The owner makes no difference.</summary>
    public void Setup(MasterUnitData[] masterUnits, Player? ownerPlayer)
    {
        Release();
        foreach (var unit in masterUnits)
        {
            made.Add(ObjectFactory.Icon.CreateUnitIconExtension(SceneObject)!);
            (made[^1].IsEquipIcon, made[^1].IsFavoriteIcon) = (false, false);
            made[^1].Setup(unit, 0, 0, 0, 0);
        }
        Sort(masterUnits);
        ItemScrollView.ResetPosition();
    }

    /// <summary>Units that are not named are hidden until a later order names them.</summary>
    public void Sort(MasterUnitData[] masterUnits)
    {
        DisconnectIcons();
        iconList = [.. masterUnits.Select(unit => made.Find(icon => icon.UnitId == unit.unit_id)).OfType<UnitIconExtension>()];
        foreach (var icon in made) icon.IsActive = iconList.Contains(icon);
        ConnectIcons();
    }

    public void ProcessingItems(Action<UnitIconExtension> action) => iconList.ForEach(action);
    public void DisconnectIcons() => MoveIcons(SceneObject);

    public void ConnectIcons()
    {
        MoveIcons(IconGrid.SceneObject);
        ItemScrollView.KeepWithinView(isInstant: true);
    }

    public void Release()
    {
        foreach (var icon in made) icon.SceneObject.DestroyNow();
        made.Clear();
        iconList.Clear();
        ItemScrollView.ResetPosition();
    }

    private void MoveIcons(SceneObject parent)
    {
        foreach (var icon in iconList) icon.SceneObject.SetParent(parent, keepWorld: false);
        IconGrid.LayOut();
    }
}
