namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

public sealed class FriendSearchRecommend : FriendSearchBase
{
    public override void StartSearch(Action<SearchType, FriendData[]?> callback) => Search(0, callback);
}
