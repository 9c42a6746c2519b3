namespace ONYR.UI.Utility.Battle;

/// <summary>Decides which words of the user's own character may interrupt which others.</summary>
public static partial class BattleUserCharacterVoice
{
    /// <summary>
    /// The higher number wins. Voices are for the start (01), a win (02), a loss (03), the special move (04), attacks (05, 06), a hit taken
    /// (07), a fall (08), getting up again (09, 10) and skills (91, 92).
    /// </summary>
    private static readonly Dictionary<string, int> voicePriorityDictionary = new()
    {
        ["01"] = 6,
        ["02"] = 6,
        ["03"] = 6,
        ["04"] = 5,
        ["05"] = 2,
        ["06"] = 2,
        ["07"] = 1,
        ["08"] = 4,
        ["09"] = 4,
        ["10"] = 4,
        ["91"] = 3,
        ["92"] = 3,
    };

    [PerWorld("")] private static partial string currVoiceSecondCategoryId { get; set; }

    public static void Play(int unitId, string voiceSecondCategoryId)
    {
        if (OnyrSound.IsPlayingUserCharacterVoice && !CheckVoicePriority(voiceSecondCategoryId)) return;
        OnyrSound.Instance.PlayUserCharacterVoice(SoundResourceSetting.VOICE.GetBattleVoiceDataName(unitId, voiceSecondCategoryId));
        currVoiceSecondCategoryId = voiceSecondCategoryId;
    }

    public static bool CheckVoicePriority(string voiceSecondCategoryId) =>
        currVoiceSecondCategoryId.Length == 0
            || voicePriorityDictionary.GetValueOrDefault(voiceSecondCategoryId) >= voicePriorityDictionary.GetValueOrDefault(
                currVoiceSecondCategoryId);
}
