/*
 * Holds the character's values as text for the input fields and writes them back through debugUser
 * when a button is pressed. A category entry sets activeCategory, CategoryChosen reloads the
 * texts, and DrawRows draws that category in each pass. After values are set, UpdateCustomUserData
 * reads them back, so the fields show what the character has. Status effects take another way:
 * AddState hands them to the character's state object, and the list of active ones is read from it
 * directly.
 */
namespace ONYR.AppDebug.Menu;

/// <summary>Edits the user's own character while a fight runs: its values and its status effects.</summary>
public sealed partial class DebugCharacterParameter : TwoPaneDebugMenu
{
    public enum CategoryType
    {
        NONE = 0, PARAMETER_BULK_SET = 1, PARAMETER_INDIVIDUAL_SET = 2, ADD_USER_STATE = 3, CHECK_USER_ACTIVE_STATE = 4
    }

    private const int DEBUG_PARAMETER_VALUE = 99999, MAX_INPUT_LENGTH = 255;
    private const int TEXT_POSITION_X = 130, RIGHT_BUTTON_X = 210, TEXT_WIDTH = 200, RIGHT_BUTTON_WIDTH = 60;
    private const int LINE_SHORT_HEIGHT = 30, SPACE_HEIGHT = 40, LINE_STATE_HEIGHT = 25;

    /// <summary>
    /// Indexed by PowerLevel, so each level needs its name at the same place.
    /// </summary>
    private static readonly string[] powerLeveNames = ["ひよこ", "初級レベル", "中級レベル", "上級レベル"];
    /// <summary>
    /// Enum.GetValues orders the states by number. uiSelectStateCount is a place in this array, not
    /// the number of a state.
    /// </summary>
    private static readonly StateConsts.CharacterState[] stateNameList = Enum.GetValues<StateConsts.CharacterState>();

    private readonly DebugUserCharacterData debugUser = new();
    private readonly Dictionary<WeaponKind, CustomUserParameterData[]> customDataDict = CreateDebugParameterData();
    private CategoryType activeCategory = CategoryType.PARAMETER_BULK_SET;
    /// <summary>
    /// Text rather than numbers, since a field may be half typed. It is parsed only when a button
    /// uses it.
    /// </summary>
    private string uiHp = "0", uiMaxHp = "0", uiMystery = "0", uiMaxMystery = "0", uiOffence = "0", uiDefense = "0", uiSpiritual = "0";
    private string uiTotalStateTime = "15", uiCountStateTime = "0", uiPotencyValue = "1", uiPotencyPercentage = "1";
    private string uiAdditionalProbability = "100";
    /// <summary>
    /// Lies between 0 and stateNameList.Length - 1 whenever the array is read, because
    /// ShowDebugUserAddStateUI takes the remainder right after moving it.
    /// </summary>
    private int uiSelectStateCount;

    /// <summary>For each role the presets of all levels, in their order.</summary>
    public static Dictionary<WeaponKind, CustomUserParameterData[]> CreateDebugParameterData() => new()
    {
        [WeaponKind.SWORD] =
            [new(2070, 1455, 1215, 123), new(2415, 1698, 1418, 144), new(4830, 3395, 2835, 287), new(9660, 6790, 5670, 574)],
        [WeaponKind.BOW] =
            [new(1770, 486, 1044, 1293), new(2065, 567, 1218, 1509), new(4130, 1134, 2436, 3017), new(8260, 2268, 4872, 6034)],
        [WeaponKind.LANCE] =
            [new(2790, 936, 1617, 168), new(3255, 1092, 1887, 196), new(6510, 2184, 3773, 392), new(13020, 4368, 7546, 784)],
    };

    public static string GetPowerLevelName(PowerLevel level) => powerLeveNames[(int)level];

    protected override void Created()
    {
        base.Created();
        // The entries only switch activeCategory. The drawing follows in DrawRows, so a new
        // category needs an entry here and a case there.
        categoryDict["パラメータ一括設定"] = () => activeCategory = CategoryType.PARAMETER_BULK_SET;
        categoryDict["パラメータ個別設定"] = () => activeCategory = CategoryType.PARAMETER_INDIVIDUAL_SET;
        categoryDict["状態変化追加"] = () => activeCategory = CategoryType.ADD_USER_STATE;
        categoryDict["効果中の状態変化"] = () => activeCategory = CategoryType.CHECK_USER_ACTIVE_STATE;
        // Hate is shown by a page of its own, HateViewerDebugMenu.
        categoryDict["ヘイトビュアー"] = () => { };
        // Fills the fields for the first showing, before a category has been chosen.
        GetUserData();
    }

    /// <summary>Nobody calls it at present: the base draws the list.</summary>
    public void CreateCategoryListButton() => CreateLeftMenuButtons();
    /// <summary>
    /// Brings in what the fight has changed since the last reading. Text that was typed but not
    /// saved is lost.
    /// </summary>
    protected override void CategoryChosen() => GetUserData();

    protected override void DrawRows()
    {
        // NONE has no case, so nothing is drawn for it.
        switch (activeCategory)
        {
            case CategoryType.PARAMETER_BULK_SET: ShowParameterBukkSet(); break;
            case CategoryType.PARAMETER_INDIVIDUAL_SET: ShowParameterIndividualSet(); break;
            case CategoryType.ADD_USER_STATE: ShowDebugUserAddStateUI(); break;
            case CategoryType.CHECK_USER_ACTIVE_STATE: ShowDebugUserActiveStateUI(); break;
        }
    }

    /// <summary>
    /// Replaces all seven texts, with "0" for each when there is no character. uiMaxMystery is only
    /// shown in a label and has no way back to the character.
    /// </summary>
    public void GetUserData()
    {
        (uiHp, uiMaxHp) = ($"{debugUser.Hp}", $"{debugUser.MaxHp}");
        (uiMystery, uiMaxMystery) = ($"{debugUser.MysteryGauge}", $"{debugUser.MaxMysteryGauge}");
        (uiOffence, uiDefense, uiSpiritual) = ($"{debugUser.Offence}", $"{debugUser.Defense}", $"{debugUser.Spiritual}");
    }

    /// <summary>
    /// customHp serves both as maximum and as present hit points. The maximum goes first: should Hp
    /// be held to MaxHp, a preset of 9660 would otherwise meet an old maximum such as 2070. Each
    /// value is set by itself, so one that is refused doesn't stop the rest.
    /// </summary>
    public void SetUserData(CustomUserParameterData preset)
    {
        debugUser.SaveMaxHp($"{preset.customHp}");
        debugUser.SaveHp($"{preset.customHp}");
        debugUser.SaveOffense($"{preset.customOffence}");
        debugUser.SaveDefense($"{preset.customDefense}");
        debugUser.SaveSpiritual($"{preset.customSpiritual}");
    }

    /// <summary>The HUD makes room for the new most hit points.</summary>
    public void UpdateCustomUserData()
    {
        // Comes after the writing, so the fields show what was taken over rather than what was
        // typed. A refused entry is thus replaced by the old value.
        GetUserData();
        // SetupHpLabelViewPosition gets a BattlePlayerController, so for a character of another
        // type the HUD is left as it is.
        if (BattleStatusUIManager.Validation() && debugUser.UserPlayerChara is BattlePlayerController unit)
            BattleStatusUIManager.Instance.MyPlayerStatusUI.SetupHpLabelViewPosition(unit);
    }

    /// <summary>
    /// The presets on offer follow the weapon kind, which is looked up in each pass, so they change
    /// with the character. With NONE, or with a kind that customDataDict lacks, a message takes the
    /// buttons' place.
    /// </summary>
    public void ShowParameterBukkSet()
    {
        GUIHelper.Label("--------パラメータの一括設定--------", Row(0));
        if (GUIHelper.Button("さいきょう", Row(SPACE_HEIGHT)))
        {
            SetUserData(new(DEBUG_PARAMETER_VALUE, DEBUG_PARAMETER_VALUE, DEBUG_PARAMETER_VALUE, DEBUG_PARAMETER_VALUE));
            // The gauge isn't part of a preset, so SetUserData leaves it alone and it is set here.
            // UpdateCustomUserData has to come last to read it back too.
            debugUser.SaveMystery($"{DEBUG_PARAMETER_VALUE}");
            UpdateCustomUserData();
        }
        // The level picks the preset by its number: for SWORD, ADVANCED takes presets[3] with 9660
        // hit points. Each array therefore needs four entries, or the loop below runs past its
        // end.
        var role = debugUser.WeaponKind;
        GUIHelper.Label("ロール情報：" + role, Row(SPACE_HEIGHT));
        if (role == WeaponKind.NONE) GUIHelper.Label("ロール種類が正常に取得できませんでした。", Row(SPACE_HEIGHT));
        else if (!customDataDict.TryGetValue(role, out var presets)) GUIHelper.Label("対象のロール情報が正常に取得できませんでした。", Row(SPACE_HEIGHT));
        else for (var level = PowerLevel.HIYOKO; level <= PowerLevel.ADVANCED; level++)
            CreateDebugBulkParameterSetButton(presets[(int)level], level);
    }

    public void CreateDebugBulkParameterSetButton(CustomUserParameterData preset, PowerLevel level)
    {
        var values = $"HP:{preset.customHp} 攻撃:{preset.customOffence} 防御:{preset.customDefense} 特殊:{preset.customSpiritual}";
        // The caption has two lines, the level's name above the values, so the button is 40 + 2 =
        // 42 high.
        if (!GUIHelper.Button($"{GetPowerLevelName(level)}\n{values}", Row(SPACE_HEIGHT, height: SPACE_HEIGHT + 2))) return;
        SetUserData(preset);
        UpdateCustomUserData();
    }

    public void ShowParameterIndividualSet()
    {
        GUIHelper.Label("--------ステータス情報--------", Row(0));
        // The label is built from the same text as the field, so it follows what is being typed,
        // before anything is saved.
        CreateDebugUserStatusFieldUI(ref uiHp, "<現在HP> 最大値以下：" + uiHp, "SAVE", debugUser.SaveHp);
        CreateDebugUserStatusFieldUI(ref uiMaxHp, "<最大HP> 最大値：" + uiMaxHp, "SAVE", debugUser.SaveMaxHp);
        CreateDebugUserStatusFieldUI(ref uiMystery, "<奥義ゲージ> 最大値：" + uiMaxMystery, "SAVE", debugUser.SaveMystery);
        CreateDebugUserStatusFieldUI(ref uiOffence, "<攻撃力>", "SAVE", debugUser.SaveOffense);
        CreateDebugUserStatusFieldUI(ref uiDefense, "<防御力>", "SAVE", debugUser.SaveDefense);
        CreateDebugUserStatusFieldUI(ref uiSpiritual, "<特殊力>", "SAVE", debugUser.SaveSpiritual);
    }

    /// <summary>
    /// The text comes by ref, so typing goes straight into the page's field. The action gets the
    /// text as this pass left it. Then all the fields are read back, so entries in the other fields
    /// that weren't saved yet are lost.
    /// </summary>
    public void CreateDebugUserStatusFieldUI(ref string text, string label, string buttonText, Action<string> action)
    {
        CreateDebugUserStateFieldUI(ref text, label);
        // The 0 keeps the button on the line of the text field just drawn, to the right of it.
        if (!GUIHelper.Button(buttonText, Row(0, RIGHT_BUTTON_WIDTH, RIGHT_BUTTON_X))) return;
        action(text);
        UpdateCustomUserData();
    }

    /// <summary>
    /// Label and field alone. The status values add a SAVE button to it, while the inputs of a new
    /// state share the one button that adds it.
    /// </summary>
    public void CreateDebugUserStateFieldUI(ref string text, string label)
    {
        GUIHelper.Label(label, Row(LINE_SHORT_HEIGHT));
        text = GUIHelper.TextField(text, MAX_INPUT_LENGTH, Row(LINE_SHORT_HEIGHT, TEXT_WIDTH));
    }

    public void ShowDebugUserAddStateUI()
    {
        GUIHelper.Label("--------状態の追加 --------", Row(0));
        GUIHelper.Label("<状態の種類選択> * ", Row(SPACE_HEIGHT));
        // The result is dropped, so the field only shows the chosen state and typing into it
        // changes nothing.
        GUIHelper.TextField($"{stateNameList[uiSelectStateCount]}", MAX_INPUT_LENGTH, Row(LINE_SHORT_HEIGHT, TEXT_WIDTH));
        // Adding the length less one steps back by one once the remainder is taken, and the index
        // never turns negative. With 5 states, 0 becomes 4, and 3 becomes 7 % 5 = 2.
        if (GUIHelper.Button("<<<", Row(LINE_SHORT_HEIGHT, RIGHT_BUTTON_WIDTH))) uiSelectStateCount += stateNameList.Length - 1;
        if (GUIHelper.Button(">>>", Row(0, RIGHT_BUTTON_WIDTH, TEXT_POSITION_X))) uiSelectStateCount++;
        // Must stay between the two buttons and AddState: a step forward from the last state gives
        // an index equal to the length, which would be outside the array.
        uiSelectStateCount %= stateNameList.Length;
        if (GUIHelper.Button(" 追加", Row(0, RIGHT_BUTTON_WIDTH, RIGHT_BUTTON_X))) AddState();
        CreateDebugUserStateFieldUI(ref uiTotalStateTime, "<状態の効果時間> * ");
        CreateDebugUserStateFieldUI(ref uiCountStateTime, "<状態の経過時間>");
        CreateDebugUserStateFieldUI(ref uiPotencyValue, "<状態の効果値>");
        CreateDebugUserStateFieldUI(ref uiPotencyPercentage, "<状態の効果割合>");
        CreateDebugUserStateFieldUI(ref uiAdditionalProbability, "<付加確率>");
        DrawEndAll(SPACE_HEIGHT);
    }

    public void ShowDebugUserActiveStateUI()
    {
        DrawEndAll(0);
        GUIHelper.Label("--------各状態の確認--------", Row(SPACE_HEIGHT));
        // Without a character the dictionary is null, and the empty one in its place leaves the
        // list blank.
        foreach (var (kind, state) in debugUser.StateObjectDict ?? [])
        {
            // The dictionary also holds states that aren't in effect, so each is asked about the
            // kind that it is filed under.
            if (!state.GetStateActive(kind)) continue;
            string[] lines =
            [
                "■ " + kind, "    効果時間カウント処理 : " + (state.IsTimerActive ? "計測中" : "停止中"),
                $"    状態の効果時間 : {state.TotalStateTime:G7}", $"    状態の経過時間 : {state.CountStateTime:G7}",
                $"    状態の効果値 : {state.PotencyValue}", $"    状態の効果割合 : {state.PotencyPercentage:G7}",
                $"    状態の付加確率 : {state.AdditionalProbability:G7}",
            ];
            foreach (var line in lines) GUIHelper.Label(line, Row(LINE_STATE_HEIGHT));
        }
    }

    /// <summary>
    /// Shared by both state pages. They differ only in how far the heading stands below what was
    /// drawn before: 40 under the input fields, 0 at the top.
    /// </summary>
    private void DrawEndAll(int down)
    {
        GUIHelper.Label("--------状態の解除 --------", Row(down));
        if (GUIHelper.Button(" 全ての状態解除", Row(SPACE_HEIGHT, TEXT_WIDTH))) debugUser.InactiveAllState();
    }

    /// <summary>The others in the room hear of it. Every state begins at 0 s, whatever the page has as its elapsed time.</summary>
    private void AddState()
    {
        // All or nothing: without a character, or with one field that can't be read, it returns
        // before AddState and shows no message. The effect's value is read as a whole number, the
        // other three as fractions.
        if (debugUser.UserPlayerChara is not BattleCharacterController user
            || !ToolInput.TryRead(uiTotalStateTime, out float seconds) || !ToolInput.TryRead(uiPotencyValue, out int value)
            || !ToolInput.TryRead(uiPotencyPercentage, out float percentage)
            || !ToolInput.TryRead(uiAdditionalProbability, out float chance)) return;
        user.CharacterState.AddState(new()
        {
            StateType = stateNameList[uiSelectStateCount],
            TotalStateTime = seconds,
            PotencyValue = value,
            PotencyPercentage = percentage,
            AdditionalProbability = chance,
        }, isSyncData: true);
    }
}
