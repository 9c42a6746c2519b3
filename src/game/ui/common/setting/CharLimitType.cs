namespace ONYR.UI.Common.Const;

/// <summary>Kinds of text that players write; the number is how many characters each may have.</summary>
public enum CharLimitType
{
    /// <summary>No limit.</summary>
    INITIAL = 0,
    USER_PROFILE = 69,
    USER_NAME = 10,
    FRIEND_ID = 9,
    CHAT_GROUP_NAME = 10,
    CHAT_MESSAGE = 140,
    BATTLE_PASSWORD = 5,
    PAYBACK_CONTENT = 800,
}
