namespace ONYR.UI.Scenes.BigBattle;

/// <summary>The base of a scene's listener to its room. It is made when the scene has none.</summary>
public abstract class BaseMultiPlayManager<T> : SingletonComponentBase<T>, IRealtimeListener where T : BaseMultiPlayManager<T>, new()
{
    public static new T Instance => Validation() ? SingletonComponentBase<T>.Instance : new SceneObject(typeof(T).Name).AddComponent<T>();

    public virtual void Init() { }

    /// <summary>Tells the room that the own character stands on the next field.</summary>
    public void ChageStageReady() => PlayerPropertiesData.SetMatchingStatus(PlayerPropertiesData.MatchingStatus.STAGE_READY);

    public virtual void OnRealtimePlayerDisconnected(RealtimePlayer player) => Debug.Log("MultiplayManager: 他プレイヤー退出");
    public virtual void OnMasterClientSwitched(RealtimePlayer newMaster) { }
    public void OnConnectionFail() => Debug.Log("MultiplayManager: 接続切断");
}
