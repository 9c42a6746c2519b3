namespace ONYR.Common;

/// <summary>Asks the server for everything that belongs to the player, one thing after the other, and keeps it for the whole run.</summary>
internal static class PlayerDataLoading
{
    private static Player Player => UserData.Player;

    public static IEnumerator Load()
    {
        yield return OtherApiClient.GetNGWordList(answer => UserData.NGWords = answer.ngword_list);
        yield return Wait.For(UserApiClient.GetUserData(answer => Player.Status = answer.user_data));
        yield return Roster.Refresh(GoodsTypeKind.UNIT, GoodsTypeKind.WEAPON);
        yield return Wait.For(Roster.FetchDecks());
        yield return Roster.Refresh(GoodsTypeKind.MATERIAL_ITEM);
        yield return FriendApiClient.GetFriendList(answer =>
            Player.FriendList = [.. (answer.user_list ?? []).Select(friend => new UserLiteData(friend))]);
    }
}
