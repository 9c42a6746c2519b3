/*
 * Goes straight to the shared server request, with no input window before it.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>Players whom the server proposes.</summary>
public sealed class FriendSearchRecommend : FriendSearchBase
{
    public override void StartSearch(Action<SearchType, FriendData[]?> callback) => Search(userId: 0, callback);
}
