namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

/// <summary>Shows one of a tool's menus at a time, or hides them all.</summary>
public sealed class SelectMenuView : Component
{
    private bool isDisplay;
    private SceneObject? currViewTargetMenuObject;

    [Authored] private List<SceneObject> menuObjectList { get; set; } = [];

    /// <summary>Hidden together with the menus.</summary>
    [Authored] private List<SceneObject> displayControlObjectList { get; set; } = [];

    /// <summary>Without one the menus are hidden at first.</summary>
    [Authored] private SceneObject? firstViewMenuObject { get; set; }

    protected override void Started()
    {
        OnChangeViewMenuObject(firstViewMenuObject);
        isDisplay = firstViewMenuObject.Exists();
    }

    /// <summary>By its place in the list, for a row of tabs.</summary>
    [Callable] public void OnChangeViewMenu(int index) => OnChangeViewMenuObject(menuObjectList.ElementAtOrDefault(index));

    public void OnChangeViewMenuObject(SceneObject? menu)
    {
        if (menu.Exists()) ChangeViewMenuObject(currViewTargetMenuObject = menu);
    }

    [Callable]
    public void OnChangeDisplay()
    {
        isDisplay = !isDisplay;
        foreach (var thing in displayControlObjectList) thing.SetActive(isDisplay);
        ChangeViewMenuObject(isDisplay ? currViewTargetMenuObject : null);
    }

    private void ChangeViewMenuObject(SceneObject? menu)
    {
        foreach (var each in menuObjectList) each.SetActive(false);
        if (menu.Exists()) menu.SetActive(true);
    }
}
