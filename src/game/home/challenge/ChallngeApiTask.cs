namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>Takes the rewards of challenges, and reports which new ones were seen.</summary>
public static partial class ChallngeApiTask
{
    /// <summary>The list is fetched again before the result shows; <paramref name="updateScroll"/> comes when that is closed.</summary>
    public static Task ReceiveReward(int[] achievementIdList, ChallengeClientDataBase chalengeData, Action? updateScroll) =>
        achievementIdList.Length == 0 ? Task.Empty() : new(Receive(achievementIdList, chalengeData, updateScroll));

    public static ApiCall ExecuteNewFlag(int[] achievementIdList) =>
        ChallengeApiClient.ExecuteNewFlag(new() { achievement_id_list = achievementIdList });

    private static IEnumerator Receive(int[] ids, ChallengeClientDataBase list, Action? updateScroll)
    {
        using var block = CommonUI.BlockInput();
        var call = ChallengeApiClient.ExecuteChallengeReward(new() { achievement_id_list = ids });
        yield return call;
        if (!call.Succeeded) yield break;
        yield return list.UpdateData();
        yield return Dialogs.OpenAsync<ChallengeReceivedWindow>(new ChallengeReceivedWindowParameter
        {
            successCount = call.Response.success_count,
            failureCount = ids.Length - call.Response.success_count,
            onClose = updateScroll,
        });
    }
}
