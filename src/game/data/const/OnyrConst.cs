namespace ONYR.Data.Const;

/// <summary>Limits and tuning values that the server sends at start-up. Readers run after that.</summary>
public static partial class OnyrConst
{
    [PerWorld] private static partial GetConstDataResponseData? Received { get; set; }

    public static AppData App => Received!.app!;
    public static ChatData Chat => Received!.chat!;
    public static MaxValueData MaxValue => Received!.max_value!;
    public static DeckData Deck => Received!.deck!;
    public static UnitData Unit => Received!.unit!;
    public static WeaponData Weapon => Received!.weapon!;

    public static void Setup(GetConstDataResponseData response) => Received = response;

    public sealed class AppData
    {
        public SwitchingTime? switching_time;

        public sealed class SwitchingTime
        {
            /// <summary>The time of day at which the game's day begins.</summary>
            public string day = "";
        }
    }

    public sealed class BigBattleData
    {
        /// <summary>Nobody reads it.</summary>
        public int enable_join_second;
    }

    public sealed class ChatData
    {
        public ChatStatus? chat_status;
        public MessageValue? message_value;

        public sealed class ChatStatus
        {
            /// <summary>The groups that a player may be in.</summary>
            public int user_max_join_value;

            /// <summary>The members that a group may have.</summary>
            public int room_max_join_value;
        }

        public sealed class MessageValue
        {
            public int name_max;
            public int message_max;

            /// <summary>Days for which messages are kept; 0 for ever.</summary>
            public int retention_period;

            /// <summary>Messages that are kept of a room; 0 for all.</summary>
            public int retention_max;
        }
    }

    public sealed class MaxValueData
    {
        public UserInfo? user;
        public Goods? goods;

        public sealed class UserInfo
        {
            public int rank;
            public int experience_value;
            public int user_name_max_length;
        }

        public sealed class Goods
        {
            public int money;
            public int soul;
            public int coin;
            public int material_item;
            public int gacha_ticket;
        }
    }

    /// <summary>How much of its status a unit or weapon lends from a sub slot.</summary>
    public sealed class DeckData
    {
        public int unit_subslot_bonus_percentage;
        public int weapon_subslot_bonus_percentage;
    }

    public sealed class UnitData
    {
        public LimitBreakData? limit_break;
        public LimitBreakData LimitBreak => limit_break!;
    }

    public sealed class WeaponData
    {
        public LimitBreakData? limit_break;
        public LimitBreakData LimitBreak => limit_break!;
    }

    /// <summary>What each limit-break step adds to the status.</summary>
    public sealed partial class LimitBreakData
    {
        public int[] status_bonus_percentage = [];

        public int MinLimitBreakLevel => 1;
        public int MaxLimitBreakLevel => status_bonus_percentage.Length + 1;

        public int ClampLimitBreakLevel(int level) => Math.Clamp(level, MinLimitBreakLevel, MaxLimitBreakLevel);

        /// <summary>All that a level has added, in percent.</summary>
        public int CalculateStatusBonus(int level) => status_bonus_percentage.Take(ClampLimitBreakLevel(level) - 1).Sum();
    }
}
