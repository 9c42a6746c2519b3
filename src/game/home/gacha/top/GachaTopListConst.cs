namespace ONYR.UI.Scenes.Myroom.Gacha.Const;

public enum AppealBannerSize { LARGE = 1, NORMAL = 2, SMALL = 3 }

/// <summary>What a banner of the list leads to.</summary>
public enum GachaAppealBannerType { GACHA = 1, NOTIFICATION = 3 }

public static class GachaTopListConst
{
    public const string LOADER_NAME = "GachaList", RESOURCE_GAHCA_LIST_ITEM_NAME = "GachaListItem";
    public const int NOTIFICATION_DEFAULT_PAGE_NUMBER = 1;
}
