namespace ONYR.UI.Scenes.Myroom.Review.Const;

public enum ReviewWindowState { CLOSE, OPEN }

/// <summary>Where the stores take reviews. Without a setting they lead to the game's own site.</summary>
public static partial class ReviewConst
{
    public static string ANDROID_REVIEW_URL => Setting.Address("ONYR_ANDROID_REVIEW_URL", OnyrSetting.OFFICIAL_SITE_URL);
}
