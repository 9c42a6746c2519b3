namespace ONYR.Libraries.Exceptions;

/// <summary>What the error window offers the player.</summary>
public enum ErrorHandleType
{
    /// <summary>No window opens. Given to a new exception it stands for what suits the moment.</summary>
    NONE = -1,
    /// <summary>Back to the title; the status code is shown.</summary>
    COMMON = 0,
    /// <summary>Try again, or back to the title.</summary>
    CONNECTION = 1,
    CONNECTION_WITH_QUIT = 2,
    CONNECTION_RETRY_ONLY = 3,
    /// <summary>Back to the title.</summary>
    FATAL = 4,
    /// <summary>The account was moved to another device: the game ends.</summary>
    INHERITANCE_USER_LOGIN_QUIT = 5,
    OFFICIAL_SITE = 6,
    /// <summary>The caller names the buttons.</summary>
    MANUAL = 99,
}

public enum ErrorCategoryType { OTHER = -1, LOGIC_ERROR = 0, NETWORK_ERROR = 1 }
