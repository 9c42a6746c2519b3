/*
 * Ties the record of a gate-opening event to the three models that it names by id. FindObject
 * turns the stored ids into references, and UpdateDependentData turns the references back into
 * ids. A change to a field therefore reaches the record only with the second call.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of the event that opens a gate.</summary>
public sealed class OpenGateEventModel : EventModel<OpenGateEventData>, IDependent
{
    [Inspected(nameof(OpenGateEventData.uniqueIdOfReceiver))] public ObjectModelBase? receiver;
    [Inspected(nameof(OpenGateEventData.uniqueIdOfCaller))] public ObjectModelBase? caller;
    [Inspected(nameof(OpenGateEventData.uniqueIdOfMoveBattleFieldEvent))] public MoveBattleFieldEventModel? moveBattleFieldEventModel;

    public void FindObject(ObjectModelBase[]? objects)
    {
        // Without a list the present references stay; with one, all three are replaced by what the
        // lookup returns.
        if (objects is null) return;
        receiver = objects.Named<ObjectModelBase>(data.uniqueIdOfReceiver);
        caller = objects.Named<ObjectModelBase>(data.uniqueIdOfCaller);
        moveBattleFieldEventModel = objects.Named<MoveBattleFieldEventModel>(data.uniqueIdOfMoveBattleFieldEvent);
    }

    public void UpdateDependentData()
    {
        data.uniqueIdOfReceiver = GetUniqueIdOfModel(receiver, "開門イベントの呼び出し先オブジェクト（門）が正しくセットされていません．");
        data.uniqueIdOfCaller = GetUniqueIdOfModel(caller, "開門イベントの呼び出し元オブジェクト（敵）が正しくセットされていません．");
        data.uniqueIdOfMoveBattleFieldEvent =
            GetUniqueIdOfModel(moveBattleFieldEventModel, "開門イベントのバトルフィールド遷移イベントモデルが正しくセットされていません．");
    }
}
