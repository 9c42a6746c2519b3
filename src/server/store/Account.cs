namespace ONYR.Server.Storage;

/// <summary>What the server knows of a player beside the game's own records.</summary>
[Stored("Account")]
public sealed class Account
{
    /// <summary>Exactly 9 digits: players search for each other by it.</summary>
    public long Id { get; set; }

    /// <summary>The key of the last sign-in, 32 bytes. None when nobody has signed in yet.</summary>
    public byte[]? Key { get; set; }

    /// <summary>That of the device from which the account was last taken. Its game may still run.</summary>
    public byte[]? KeyLeftBehind { get; set; }

    /// <summary>Where notifications would be pushed to. The server keeps it, but pushes none.</summary>
    public string? DeviceToken { get; set; }

    /// <summary>Not 0 while the player may not use parts of the service.</summary>
    public int RestrictionType { get; set; }

    /// <summary>The game's day on which the player last signed in or came home.</summary>
    public DateTime Day { get; set; }

    public DateTime SignedInAt { get; set; }

    /// <summary>The game's day on which the player was last told that there are notices.</summary>
    public DateTime ToldOfNotices { get; set; }

    /// <summary>The player wants to be warned when a month becomes expensive.</summary>
    public bool WantsSpendingAlert { get; set; } = true;
}

/// <summary>
/// An installation of the game that may sign in to its owner's account. Its id is the installation's. Nobody reads what it says of itself.
/// </summary>
[Stored("Device")]
public sealed class Device
{
    public string? Model { get; set; }
    public string? System { get; set; }
    public string? AppVersion { get; set; }
}
