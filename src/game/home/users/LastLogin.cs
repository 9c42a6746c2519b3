/*
 * Words elapsed time by its largest unit: 1 day 5 hours gives 1日前ログイン.
 */
namespace ONYR.UI.Scenes.Myroom;

internal static class LastLogin
{
    public static string Text(int days, int hours) => days > 0 ? $"{days}日前ログイン" : hours > 0 ? $"{hours}時間前ログイン" : "1時間以内ログイン";
}
