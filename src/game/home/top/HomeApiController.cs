using Core.Extensions;

namespace ONYR.UI.Scenes.Myroom;

/// <summary>Fetches the home data, then the player's status, then what a lucky box may have added to the player's possessions.</summary>
public static class HomeApiController
{
    /// <summary>The callback hears of every answer, in order.</summary>
    public static IEnumerator CallGetHomeDataApiAsync(bool isReceiveLoginBonus, bool isForceUpdatePossessionData,
        Action<ApiResponseDataBase>? onCompleteApiCall)
    {
        var player = UserData.Player;
        yield return MyroomApiClient.GetHomeData(new() { receive_login_bonus_flag = isReceiveLoginBonus }, response =>
        {
            UserData.GetHomeDataResponseData = response;
            OnCompleteApiCall(response, onCompleteApiCall);
        });
        // A guide that was called off stays due for long. What a lucky box has brought can't wait for it.
        if (!UserData.IsEndHomeTopTutorial() && !IsUpdatePossessionData())
        {
            Tell("チュートリアルが未完了の為処理を終了");
            yield break;
        }
        yield return UserApiClient.GetUserData(response =>
        {
            player.Status = response.user_data;
            OnCompleteApiCall(response, onCompleteApiCall);
        });
        if (UserData.GetHomeDataResponseData is null) yield break;
        if (isForceUpdatePossessionData || IsUpdatePossessionData()) yield return UpdatePossessionDataAsync(onCompleteApiCall);
        else Tell("所持情報を更新しなくても良い状態の為処理を終了");
    }

    public static bool IsUpdatePossessionData() =>
        UserData.GetHomeDataResponseData?.luckybox_bonus_list?.Any(box => box.receive_flag) ?? false;

    public static IEnumerator UpdatePossessionDataAsync(Action<ApiResponseDataBase>? onCompleteApiCall)
    {
        Tell("所持情報の更新開始");
        var types = GetUpdatePossessionDataTypeList();
        if (types.Count == 0) Tell("更新が必要な情報無し");
        foreach (var type in types)
            if (MasterData.GetGoodsTypeDefine(type) is { } define)
                yield return CallPossessionDataUpdateApiAsync(define.Kind, onCompleteApiCall);
    }

    /// <summary>The kinds of goods in the player's lucky boxes, each once.</summary>
    public static List<int> GetUpdatePossessionDataTypeList() =>
        [.. (UserData.GetHomeDataResponseData?.luckybox_bonus_list ?? [])
            .SelectMany(box => MasterData.GetLuckyBoxRewardDataListFromTimes(box.luckybox_id, box.times) ?? [])
            .Select(reward => reward.goods_type_id).Distinct()];

    public static IEnumerator? CallPossessionDataUpdateApiAsync(GoodsTypeKind goodsTypeKind,
        Action<ApiResponseDataBase>? onCompleteApiCall) =>
        Roster.Fetch(goodsTypeKind, response => OnCompleteApiCall(response, onCompleteApiCall));

    public static void OnCompleteApiCall(ApiResponseDataBase responseData, Action<ApiResponseDataBase>? onCompleteApiCall) =>
        onCompleteApiCall?.Invoke(responseData);

    private static void Tell(string text) => Debug.Log($"【HomeApiController】{text}".Lime());
}
