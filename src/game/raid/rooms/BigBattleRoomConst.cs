namespace ONYR.UI.Scenes.BigBattleRoom.Const;

/// <summary>The texts, seconds and numbers of the waiting room.</summary>
public static partial class BigBattleRoomConst
{
    public const string CONFIRM_START_BATTLE_TITLE = "出陣確認";
    public const string CONFIRM_START_BATTLE_NOT_MAXIMUM_MEMBER_COUNT_MESSAGE = "メンバーが揃っていません\nそれでも出陣しますか？";
    public const string CONFIRM_START_BATTLE_MESSAGE = "現在のメンバーで出陣します\nよろしいでしょうか？";
    public const string CONFIRM_START_SOLO_BATTLE_MESSAGE = "[000000]1人で出陣します[-]\n\n[ff0000]※敵の強さと制限時間が1人用に変更されます[-]";
    public const string START_BATTLE_ADVANCED_NOTICE_MESSAGE = "あと10秒で出陣します";
    public const string START_BATTLE_MESSAGE = "合戦に出陣します";
    public const string CONFIRM_START_BATTLE_NOT_READY_ALL_MEMBER_MESSAGE = "メンバーの準備が完了していません\nそれでも出陣しますか？";
    public const string CONFIRM_START_BATTLE_HOST_ONLY_MESSAGE = "メンバーが2人以上いないと出陣できません。";
    public const string CONNECTION_FAIL_TITLE = "通信エラー";
    public const string CONNECTION_FAIL_MESSAGE = "通信に失敗しました。\n合戦場選択画面に戻ります。";
    public const string BIG_BATTLE_RETURN_ERROR_TEXT = "中断していた合戦への復帰に失敗しました。\n\nホーム画面に戻ります。";
    public const string PREPARATION_TEXT = "出陣準備中・・・";
    public const string POPUP_LIST_DEFAULT_TEXT = "なし";
    public const string POPUP_LIST_UNIT_MAX_LEVEL_TEXT = "Lv.{0}以上";
    public const string POPUP_LIST_TYPE_NUMBER_END = "人";
    public const string ROOM_ENTRY_PASSWORD_ERROR_TEXT = "該当のルームは見つかりませんでした";
    public const string ROOM_JOIN_BATTLE_IN_ERROR_TEXT = "募集が締め切られているため、\n参加できませんでした";
    public const string COPIED_TEXT = "コピーしました";
    public const string HOST_ROOM_OPEN_AFTER_TEXT = "参加を待っています";
    public const string GUEST_WAIT_MEMBER_TEXT = "参加を待っています";
    public const float AUTO_BATTLE_START_TIME = 90;
    public const float AUTO_BATTLE_START_ADVANCE_NOTICE_TIME = 10;

    /// <summary>The host sets out without waiting longer for its guests' word that they are ready to go.</summary>
    public const float ROOM_EXIT_LOCK_WAIT_TIME = 10;

    /// <summary>How long a room may wait altogether.</summary>
    public const float ROOM_LIMIT_TIME = 900;

    /// <summary>After so long without a touch the last count begins.</summary>
    public const float GUEST_TIMEOUT_SECONDS = 50;
    public const float HOST_TIMEOUT_SECONDS = 170;
    public const float COUNT_DOWN_SECONDS = 10;
    public const float DISPLAY_POPUP_TIME = 1.5f;
    public const float READY_CANCEL_BUTTON_REACTIVATE_TIME = 0.5f;
    public const float WAIT_TRANSITION_PRODUCT_PLAY_TIME = 1.5f;

    public const int HOST_MEMBER_ID = 1;
    public const int WEAPON_ICON_DEPTH = 1;
    public const int POPUP_LIST_UNIT_LEVEL_ADD_VALUE = 10;

    /// <summary>What the host leaves open.</summary>
    public const int POPUP_LIST_DEFAULT_VALUE = -1;
    public const int POPUP_LIST_MIN_VALUE = 0;

    /// <summary>The most that the host can ask for of one role.</summary>
    public const int RECRUIT_TYPE_MAX = 2;

    /// <summary>The first entry of a role's list leaves the number open, and the second asks for nobody.</summary>
    public const int INDEX_OF_AMOUNT_ZERO = 1;

    /// <summary>One may set out alone, whatever <see cref="CONFIRM_START_BATTLE_HOST_ONLY_MESSAGE"/> says.</summary>
    public const int MIN_BATTLE_START_MEMBER = 1;
    public const int DEFAULT_MATCHIN_CONDITION_ATTACKER = 2;
    public const int DEFAULT_MATCHIN_CONDITION_TANKER = 1;
    public const int DEFAULT_MATCHIN_CONDITION_HEALER = 1;
}
