/*
 * Draws rows of buttons for the background, reversal, reward count, new flag, rarity and reward
 * type of a draw, and holds each choice in a property. Created fills the properties from the
 * stored preferences, OnDebugGUI changes them when a button is pressed, and Save writes them back.
 * GachaProductionDebugScene reads the properties to start a presentation, then calls Save and
 * destroys the page, so the next page begins with the same choices.
 */
namespace ONYR.AppDebug.Menu;

/// <summary>Chooses the look and the rewards of a made-up draw. Only <see cref="Save"/> keeps the choices.</summary>
public sealed class GachaProductionDebugMenu : GachaProductionDebugMenuConst
{
    /// <summary>Follows the background.</summary>
    public GatewayProduction GatewayConfiguration { get; private set; }
    public BgProduction BgConfiguration { get; private set; }
    public ReverseProduction ReverseConfiguration { get; private set; }

    /// <summary>How many rewards there are.</summary>
    public int RewardConfiguration { get; private set; }
    public bool IsNewGet { get; private set; }
    public int RarityConfiguration { get; private set; }
    public RewardType RewardTypeConfiguration { get; private set; }

    /// <summary>The usual buttons are as blue as the scene behind them.</summary>
    public GUISkin Skin { get; } = new() { Face = Palette.Ink };

    protected override void Created()
    {
        base.Created();
        GatewayConfiguration = (GatewayProduction)CustomPlayerPrefs.GetInt(GatewayKey);
        BgConfiguration = (BgProduction)CustomPlayerPrefs.GetInt(BgKey);
        ReverseConfiguration = (ReverseProduction)CustomPlayerPrefs.GetInt(ReverseKey);
        RewardTypeConfiguration = (RewardType)CustomPlayerPrefs.GetInt(RewardTypeKey);
        // With nothing stored yet, the page starts with one reward of rarity 4 that isn't new.
        RewardConfiguration = CustomPlayerPrefs.GetInt(RewardNumKey, 1);
        RarityConfiguration = CustomPlayerPrefs.GetInt(RarityKey, (int)Rarity.RARE_4);
        IsNewGet = CustomPlayerPrefs.GetBool(NewGetKey, false);
    }

    /// <summary>
    /// Sets no values itself, so choices made since the last Save go with the page.
    /// </summary>
    protected override void Destroyed() => CustomPlayerPrefs.Save();

    public void Save()
    {
        CustomPlayerPrefs.SetInt(GatewayKey, (int)GatewayConfiguration);
        CustomPlayerPrefs.SetInt(BgKey, (int)BgConfiguration);
        CustomPlayerPrefs.SetInt(ReverseKey, (int)ReverseConfiguration);
        CustomPlayerPrefs.SetInt(RewardTypeKey, (int)RewardTypeConfiguration);
        CustomPlayerPrefs.SetInt(RewardNumKey, RewardConfiguration);
        CustomPlayerPrefs.SetInt(RarityKey, RarityConfiguration);
        CustomPlayerPrefs.SetBool(NewGetKey, IsNewGet);
        CustomPlayerPrefs.Save();
    }

    public override void OnDebugGUI()
    {
        GUI.Skin = Skin;
        if (Row(ITEM_NAME_TEXT_BG + BgTexts.ElementAtOrDefault((int)BgConfiguration), BgTexts) is { } bg)
        {
            BgConfiguration = (BgProduction)bg;
            // Set only on a press: NIGHT_SKY brings the GORGEOUS gateway, the other two
            // backgrounds the NORMAL one.
            GatewayConfiguration = BgConfiguration == BgProduction.NIGHT_SKY ? GatewayProduction.GORGEOUS : GatewayProduction.NORMAL;
        }
        if (Row(ITEM_NAME_TEXT_REVERSE_PRODUCTION + ReverseTexts.ElementAtOrDefault((int)ReverseConfiguration), ReverseTexts) is { } turn)
            ReverseConfiguration = (ReverseProduction)turn;
        var counts = Enumerable.Range(1, RECEIVE_NUM_MAX).Select(each => $"{each}");
        // Row numbers its buttons from 0 while the counts start at 1, so the button "7" returns 6
        // and is stored as 7.
        if (Row(ITEM_NAME_TEXT_REWARD_NUM + RewardConfiguration, counts, perLine: 2) is { } count) RewardConfiguration = count + 1;
        // Button 0 is the yes, so the order of the two texts decides the meaning.
        if (Row(ITEM_NAME_TEXT_NEW_GET + (IsNewGet ? "あり" : "なし"), ["あり", "なし"]) is { } answer) IsNewGet = answer == 0;
        // The texts must go down from 4 by one each: the button "2" returns 2, and 4 - 2 gives
        // rarity 2.
        if (Row(ITEM_NAME_TEXT_RARITY + RarityConfiguration, ["4", "3", "2"]) is { } step) RarityConfiguration = (int)Rarity.RARE_4 - step;
        if (Row(ITEM_NAME_TEXT_REWARD_TYPE + RewardTypeTexts.ElementAtOrDefault((int)RewardTypeConfiguration), RewardTypeTexts) is { } kind)
            RewardTypeConfiguration = (RewardType)kind;
    }

    /// <summary>Returns the number of the pressed button, if any.</summary>
    private static int? Row(string title, IEnumerable<string> texts, int perLine = 4)
    {
        int? pressed = null;
        GUIHelper.Label(title, SETTING_LABEL_SIZE, SETTING_FONT_SIZE);
        // Numbered before it is cut into lines, so the count goes on across them: with four to a
        // line, the first button of the second line is 4, not 0.
        foreach (var line in texts.Index().Chunk(perLine))
        {
            using (GUI.Horizontal())
                foreach (var (index, text) in line)
                    if (GUIHelper.Button(text, SETTING_BUTTON_SIZE)) pressed = index;
            GUI.Space(VERTICAL_SPACE);
        }
        // Returned only after the loop, so that a press doesn't keep the remaining buttons from
        // being drawn in that pass.
        return pressed;
    }
}
