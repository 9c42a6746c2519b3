namespace ONYR.UI.Scenes.Myroom;

/// <summary>What can be done with another player in a list.</summary>
public enum UserDataDisplayButtonType
{
    INVALID = 0,
    INVITE = 1,
    DETAIL = 2,
    JOINING = 3,
    EXPULSION = 4,
    RELEASE = 5,
    /// <summary>Accept and reject side by side.</summary>
    FRIEND_REQUEST_GROUP = 6,
    ACCEPT = 7,
    REJECT = 8,
    CANCEL = 9,
    REQUEST = 10,
}
