namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A stamp as a message.</summary>
public sealed class StampIcon : ChatPicture
{
    public void Setup(MasterStampData stamp) => Show(ImageResourceSetting.Battle.GetStampTextureName(stamp.stamp_id));
}
