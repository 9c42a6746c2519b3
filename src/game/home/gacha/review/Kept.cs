/*
 * Gives the iOS review address from the settings, or else the official site.
 */
namespace ONYR.UI.Scenes.Myroom.Review.Const;

public static partial class ReviewConst
{
    public static string IOS_REVIEW_URL => Setting.Address("ONYR_IOS_REVIEW_URL", OnyrSetting.OFFICIAL_SITE_URL);
}
