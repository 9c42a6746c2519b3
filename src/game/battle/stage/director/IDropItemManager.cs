namespace ONYR.Battle.Stage;

/// <summary>Hands out what enemies and boxes drop.</summary>
public interface IDropItemManager
{
    void Setup();

    /// <param name="isSync">Tells the other players that the object has dropped its items.</param>
    void ProcessDropItemProbabilityData(
        DropItemProbabilityData dropItemProbabilityData, Vector3 occurPosition, int objectUniqueId, bool isSync);

    void ProcessConsumableDropItemData(List<ConsumableDropItemData> consumableDropItemDataList, Vector3 occurPosition, int objectUniqueId);
}
