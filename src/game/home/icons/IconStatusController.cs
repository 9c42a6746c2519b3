namespace ONYR.UI.Scenes.Myroom;

/// <summary>Shows one value over an icon: the level, an attack, whatever the list is sorted by.</summary>
public sealed class IconStatusController : ComponentBase
{
    public sealed class StatusObjectInfo
    {
        [Authored] public SceneObject StatusObj { get; set; } = null!;
        [Authored] public Table? StatusTable { get; set; }
        [Authored] public StatusKind StatusKind { get; set; }
    }

    private StatusKind displayStatusKind = StatusKind.LEVEL;

    [Authored] private SceneObject StatusParentObj { get; set; } = null!;

    /// <summary>One for each value, in the looks for the main and for the sub equipment.</summary>
    [Authored] private StatusObjectInfo[] StatusObjects { get; set; } = [];
    [Authored] private StatusObjectInfo[] SubStatusObjects { get; set; } = [];
    [Authored] private SceneObject? MainEquipStatusParent { get; set; }
    [Authored] private SceneObject? SubEquipStatusParent { get; set; }

    /// <summary>Shows or hides the value.</summary>
    public void IsActiveStatusDisplay(bool isActive) => StatusParentObj.SetActive(isActive);

    public void SwitchStatus(StatusKind statusKind, bool isMainEquipStatus)
    {
        MainEquipStatusParent.SetShown(isMainEquipStatus);
        SubEquipStatusParent.SetShown(!isMainEquipStatus);
        var values = isMainEquipStatus ? StatusObjects : SubStatusObjects;
        Array.Find(values, value => value.StatusKind == displayStatusKind)?.StatusObj.SetActive(false);
        displayStatusKind = statusKind;
        if (statusKind == StatusKind.INVALID || Array.Find(values, value => value.StatusKind == statusKind) is not { } shown) return;
        shown.StatusObj.SetActive(true);
        if (shown.StatusTable.Exists()) shown.StatusTable.LayOut();
    }
}
