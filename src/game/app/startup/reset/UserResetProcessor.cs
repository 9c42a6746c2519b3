using DebugUserApi = ONYR.Data.WebAPI.Debug.User.UserApiClient;

namespace ONYR.Common;

/// <summary>Puts a player back to the beginning on the server, past the tutorials. For developers.</summary>
public sealed partial class UserResetProcessor : ComponentBase
{
    private const string ObjectName = "UserReserProcessor";

    [PerWorld] private static partial UserResetProcessor? instance { get; set; }

    /// <summary>Made when it is needed, and again after its release.</summary>
    public static UserResetProcessor Instance =>
        instance.Exists() ? instance : instance = Util.CreateObject<UserResetProcessor>(ObjectName);

    /// <summary>Builds the work for the caller to run.</summary>
    public Task StartProcess(long userId, bool isOnlyOnce, Action? onComplete = null) => CreateProcessTask(userId, isOnlyOnce, onComplete);

    /// <param name="userId">Any player's.</param>
    /// <param name="isOnlyOnce">The processor goes when it has succeeded.</param>
    /// <param name="onComplete">Runs after a success.</param>
    public Task CreateProcessTask(long userId, bool isOnlyOnce, Action? onComplete = null)
    {
        return new Task(Steps()).OnError<Exception>(error => Debug.LogError($"ユーザーリセットに失敗しました。message: {error.Message}. userId: {userId}"));

        IEnumerator Steps()
        {
            yield return DeleteUserDataProcess(userId);
            yield return ClearTutorialProcess(userId, () =>
            {
                Debug.Log("ユーザーリセットを完了しました。");
                onComplete?.Invoke();
                if (isOnlyOnce) Release();
            });
        }
    }

    public IEnumerator DeleteUserDataProcess(long userId)
    {
        var call = DebugUserApi.DeleteUserDataClient(userId);
        yield return call;
        if (!call.Succeeded) throw call.Error ?? new WebApiException("ユーザーデータを削除できませんでした。");
    }

    public IEnumerator ClearTutorialProcess(long userId, Action? onSuccess)
    {
        WebApiException? failure = null;
        yield return DebugUserApi.ClearTutorialClient(userId, onSuccess, error => failure = error);
        if (failure is not null) throw failure;
    }

    /// <summary>Without downloaded packages, as developers may play, it stays, and serves the next reset.</summary>
    public static void Release()
    {
        if (!instance.Exists() || AssetBundleSetting.IsAssetBundleDirectAccess) return;
        instance.SceneObject.DestroyNow();
        instance = null;
    }
}
