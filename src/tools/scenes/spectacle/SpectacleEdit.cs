/*
 * Takes a character id from a text input, checks it against CharacterSettingList, and hands that
 * character's skeleton and place to the display controller. SpectacleCast supplies the settings,
 * the controller and the list, and only then enables this component. Each change of id or view
 * type goes through UpdateCharacter, whose overload with a setting does the loading in a routine.
 * The input's text decides who is shown; currViewCharacterIndex only serves the stepping.
 */
using ONYR.Presentation;

namespace ONYR.Tool.SpectacleEditor;

/// <summary>Shows a unit's large figure where, and as large as, the display settings put it in one kind of menu.</summary>
public sealed class SpectacleEdit : Component
{
    public sealed class CharacterSetting
    {
        [Authored] public int charaId { get; set; }

        /// <summary>Without one, it is loaded whenever the character is shown.</summary>
        [Authored] public SkeletonData? skeletonDataAsset { get; set; }
    }

    public sealed class EditMenuUISetting
    {
        [Authored] public SceneObject rootObject { get; set; } = null!;
        [Authored] public TextInput charaIdInput { get; set; } = null!;
        [Authored] public Button activeMenuButton { get; set; } = null!;
        [Authored] public Button saveOffsetButton { get; set; } = null!;
        [Authored] public Label editCharaIdLabel { get; set; } = null!;
    }

    private int currViewCharacterIndex;

    [Authored] public SpectacleViewType viewType { get; set; }
    [Authored] public SpectacleSetting? spectacleSetting { get; set; }
    [Authored] public SpectacleController? spectacleController { get; set; }
    [Authored] public List<CharacterSetting> CharacterSettingList { get; set; } = [];
    [Authored] private EditMenuUISetting menuUISetting { get; set; } = null!;

    protected override void Started()
    {
        menuUISetting.saveOffsetButton.SceneObject.SetActive(false);
        // Has to come before UpdateCharacter, which reads the id back from this input.
        UpdateCharaIdInput();
        UpdateCharacter();
    }

    /// <summary>
    /// Both step buttons only work on the input and the index; neither calls UpdateCharacter
    /// itself.
    /// </summary>
    [Callable] public void OnPrevCharaIdButton() => menuUISetting.charaIdInput.Step(Ids, ref currViewCharacterIndex, -1);
    [Callable] public void OnNextCharaIdButton() => menuUISetting.charaIdInput.Step(Ids, ref currViewCharacterIndex, 1);
    [Callable] public void OnChangeChara() => UpdateCharacter();
    [Callable] public void OnActiveEditMenu() => ShowMenu(true);
    [Callable] public void OnCloseEditMenu() => ShowMenu(false);

    /// <summary>The settings are edited in their file.</summary>
    [Callable] public void OnSaveOffset() { }

    [Callable]
    private void OnChangeViewType(string name)
    {
        // The name has to match a member of the enum exactly, including case, since Parse throws
        // otherwise.
        viewType = Enum.Parse<SpectacleViewType>(name);
        UpdateCharacter();
    }

    private List<int> Ids => CharacterSettingList.ConvertAll(setting => setting.charaId);

    public void UpdateCharaIdInput() => menuUISetting.charaIdInput.Step(Ids, ref currViewCharacterIndex, 0);

    /// <summary>
    /// An empty list is passed over silently, while text that is no number, or an id that is not in
    /// the list, is logged. In all three cases the figure shown before stays.
    /// </summary>
    public void UpdateCharacter()
    {
        if (CharacterSettingList.Count == 0) return;
        var text = menuUISetting.charaIdInput.Value;
        if (!int.TryParse(text, out var id)) Debug.LogError("キャラIDの入力が正しくありません。 入力した文字列: " + text);
        else if (CharacterSettingList.Find(each => each.charaId == id) is not { } setting)
            Debug.LogError("キャラクター設定に存在しないIDです。 キャラID: " + id);
        else
        {
            menuUISetting.editCharaIdLabel.Text = $"{id}";
            UpdateCharacter(setting);
        }
    }

    public void UpdateCharacter(CharacterSetting setting)
    {
        // Ends a load that is still running. Otherwise, after a quick change from one character to
        // another, the first could arrive late and replace the second.
        StopAllRoutines();
        StartRoutine(Show());

        IEnumerator Show()
        {
            var figure = setting.skeletonDataAsset;
            // The loaded skeleton is kept only in this local variable, not in the setting.
            if (!figure.Exists()) yield return ToolAssets.Load<SkeletonData>(ResourceSetting.Skeletal.SpectacleDataName(setting.charaId),
                loaded => figure = loaded);
            // If the load brought nothing or there is no controller, the display is left
            // untouched.
            if (!figure.Exists() || !spectacleController.Exists()) yield break;
            spectacleController.SetCharacterTransform(GetCharacterTransformData(setting.charaId));
            spectacleController.Setup(figure, setting.charaId);
            spectacleController.PlayIdleAnimation();
        }
    }

    /// <summary>The character's own place in this kind of menu, else the usual one.</summary>
    public SpectacleSetting.CharacterTransformData? GetCharacterTransformData(int charaId) =>
        spectacleSetting.Exists() ? spectacleSetting.PlaceOf(charaId, viewType) : null;

    private void ShowMenu(bool isShown)
    {
        menuUISetting.rootObject.SetActive(isShown);
        menuUISetting.activeMenuButton.SceneObject.SetActive(!isShown);
    }
}
