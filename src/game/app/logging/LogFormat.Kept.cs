/*
 * Supplies type arguments for Debug.Log<T> and its siblings, which print the type's simple name:
 * Battle appears as 【Battle】, without InGame.
 */
using Core.Extensions;

/// <summary>Names for the categories of log messages; they hold nothing.</summary>
public class LogFormat
{
    public class InGame : LogFormat
    {
        public class Battle : InGame;
    }

    public class OutGame : LogFormat
    {
        public class DataBackup : OutGame;
        public class Gacha : OutGame;
        public class Home : OutGame;
        public class PasswordInputWindow : OutGame;
        public class PlayerInfo : OutGame;
    }

    /// <summary>
    /// Inside LogFormat the plain name System means this class, not the .NET namespace.
    /// </summary>
    public class System : LogFormat
    {
        public class ApiError : System;
        public class ApiRequest : System;
        public class ApiResponse : System;
        public class AssetBundle : System
        {
            /// <summary>
            /// Goes out through Debug.Log, so it needs level All.
            /// </summary>
            public static void LogLoadSuccess(string url, int version) =>
                Debug.Log<AssetBundle>($"Load Success: {url} Version: {version}".Orange());
        }

        public class Sound : System;
        public class WebView : System;
    }
}
