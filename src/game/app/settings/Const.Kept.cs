/*
 * Adds two enums whose default, 0, is the case without an update or a mismatch.
 */
namespace ONYR.Config.Const;

public static partial class VersionDataConst
{
    public enum ForceUpdateValue { NO_UPDATE, UPDATE }

    public enum VersionCheckValue { MATCH, NO_MATCH }
}
