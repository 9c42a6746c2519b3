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
            public static string MissionFailed() => "se_mission_failed";
            public static string InsertEnemy() => "se_insert_enemy";
        }
    }

    public static partial class VOICE
    {
        public static partial class InGame
        {
            public static string GetChanceTimeVoiceDataName() => "809998050502";
        }
    }
}
