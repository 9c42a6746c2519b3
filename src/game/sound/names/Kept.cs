/*
 * Gives further cue names for music, effects and voices, and builds a voice's name from a
 * character's number and a category code. The overload with a list draws one of its codes at
 * random and leaves the rest to the one with a single code.
 */
namespace ONYR.Config;

public static partial class SoundResourceSetting
{
    public static partial class BGM
    {
        public static partial class InGame
        {
            public static string BigBattleResult() => "drn_result_looped";
        }

        public static partial class OutGame
        {
            public static string ItemListScreen() => Top;
        }
    }

    public static partial class SE
    {
        public static partial class InGame
        {
            public static string InsertEnemy() => "se_insert_enemy";
        }
    }

    public static partial class VOICE
    {
        /// <summary>Names a voice of a character with a long number, whose first eight digits name it.</summary>
        public static string GetVoiceDataName(int charaId, string voiceCategoryId)
        {
            var digits = charaId.ToString();
            // 1234567890 with the code "0101" gives "123456780101". A number of seven digits or
            // fewer gives an empty name.
            return digits.Length > 7 ? digits[..Math.Min(8, digits.Length)] + voiceCategoryId : "";
        }

        /// <summary>
        /// An empty list is answered before the draw, as there would be no index to draw.
        /// </summary>
        public static string GetVoiceDataName(int charaId, List<string> voiceCategoryIds) =>
            voiceCategoryIds.Count == 0 ? "" : GetVoiceDataName(charaId, voiceCategoryIds[RandomRange.Int(0, voiceCategoryIds.Count)]);

        public static partial class InGame
        {
            public static string GetChanceTimeVoiceDataName() => "809998050502";
        }
    }
}
