namespace ONYR.Server.Protocol;

/// <summary>Whether this server was started for developers. Any other refuses debug calls.</summary>
public static class Developers
{
    public const string Switch = "ONYR_DEBUG_PAGES";

    public static bool AreServed => Setting.Get(Switch, "0") == "1";
}
