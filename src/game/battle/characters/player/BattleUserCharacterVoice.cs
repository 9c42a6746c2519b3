/*
 * Plays the voice of the user's character and settles whether a new line may cut off one that is
 * still running. Play compares the ranks of the two categories, starts the voice, and then
 * remembers its category for the next comparison. A category missing from the table ranks 0, below
 * those listed.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Decides which words of the user's own character may interrupt which others.</summary>
public static partial class BattleUserCharacterVoice
{
    /// <summary>The higher number wins.</summary>
    private static readonly Dictionary<string, int> voicePriorityDictionary = new()
    {
        [VoiceCategory.SecondCategory.BATTLE_START] = 6,
        [VoiceCategory.SecondCategory.BATTLE_WIN] = 6,
        [VoiceCategory.SecondCategory.BATTLE_LOSE] = 6,
        [VoiceCategory.SecondCategory.MYSTERY] = 5,
        [VoiceCategory.SecondCategory.ATTACK_LOW] = 2,
        [VoiceCategory.SecondCategory.ATTACK_HIGH] = 2,
        [VoiceCategory.SecondCategory.DAMAGE] = 1,
        [VoiceCategory.SecondCategory.DEAD] = 4,
        [VoiceCategory.SecondCategory.REVIVAL] = 4,
        [VoiceCategory.SecondCategory.REVIVAL_RESCUE] = 4,
        [VoiceCategory.SecondCategory.ATTACK_SKILL] = 3,
        [VoiceCategory.SecondCategory.SUPPORT_SKILL] = 3,
    };

    [PerWorld("")] private static partial string currVoiceSecondCategoryId { get; set; }

    public static void Play(int unitId, string voiceSecondCategoryId)
    {
        // The rank matters only while a voice is running; after that, even a low one may play.
        if (OnyrSound.IsPlayingUserCharacterVoice && !CheckVoicePriority(voiceSecondCategoryId)) return;
        OnyrSound.Instance.PlayUserCharacterVoice(SoundResourceSetting.VOICE.GetBattleVoiceDataName(unitId, voiceSecondCategoryId));
        currVoiceSecondCategoryId = voiceSecondCategoryId;
    }

    /// <summary>
    /// Equal ranks pass: ATTACK_HIGH (2) may replace ATTACK_LOW (2), but DAMAGE (1) may not.
    /// </summary>
    public static bool CheckVoicePriority(string voiceSecondCategoryId) =>
        currVoiceSecondCategoryId.Length == 0
            || voicePriorityDictionary.GetValueOrDefault(voiceSecondCategoryId) >= voicePriorityDictionary.GetValueOrDefault(
                currVoiceSecondCategoryId);
}
