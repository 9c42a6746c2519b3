namespace ONYR.UI.Scenes.Myroom.Weapon;

public sealed class WeaponListScreenParameter : WeaponScreenParameter;

/// <summary>All the player's weapons, and the way to their sale.</summary>
public sealed partial class WeaponListScreen : WeaponOperationScreen<WeaponListScreenParameter>
{
    public const string LIST_WINDOW_TITLE = "武器一覧・売却";

    protected override Window[] SetUpWindowList() => [new Window<WeaponListWindow>(LIST_WINDOW_TITLE)];

    protected override WindowParameterBase CreateWindowParameter() => new();
}
