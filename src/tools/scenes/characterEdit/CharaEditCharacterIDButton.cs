/*
 * Shows an id with a short description in a list row, and on a press enters the id in the scene's
 * unit or enemy input and hides the matching list.
 */
namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

/// <summary>A row of the list of units or enemies. Its object is called like its id.</summary>
public sealed class CharaEditCharacterIDButton : ComponentBase
{
    /// <summary>
    /// Indexed by the sex or attribute number. A number outside the array gives null, which adds no
    /// text, so attribute 6 leaves just the enemy's name.
    /// </summary>
    private static readonly string[] sexMarks = ["(男)", "(女)"], attributeMarks = ["", "(火)", "(水)", "(風)", "(光)", "(闇)"];

    private bool isUnit;

    [Authored] private Label charaIDLabel { get; set; } = null!;
    [Authored] private Label charaInfoLabel { get; set; } = null!;

    public void SetupUnitClassInfo(int unitId, string name, int sex, int rarity, bool isUnit) =>
        Setup(unitId, $"{name}{sexMarks.ElementAtOrDefault(sex)}(レア{rarity})", isUnit);

    public void SetupEnemyInfo(int enemyId, string name, int attribute, bool isUnit) =>
        Setup(enemyId, name + attributeMarks.ElementAtOrDefault(attribute), isUnit);

    [Callable]
    public void InputCharacterID()
    {
        var scenes = World.Current.Scenes;
        // Name is the id as text, set by Setup, so renaming the row's object would change what
        // gets entered.
        if (scenes.FindObject(isUnit ? "InputUnitID" : "InputEnemyID") is SceneObject input) input.GetComponent<TextInput>()!.Value = Name;
        if (scenes.FindObject(isUnit ? "UISelectUnitClassIDList" : "UISelectEnemyIDList") is SceneObject list) list.SetActive(false);
    }

    private void Setup(int id, string description, bool isOfUnit) =>
        (Name, charaIDLabel.Text, charaInfoLabel.Text, isUnit) = ($"{id}", $"{id}", description, isOfUnit);
}
