namespace ONYR.Battle.Stage;

/// <summary>Loads one resource of the stage at a time.</summary>
public sealed class ResourceLoadLine(Component component)
{
    public enum OperationStatus { IDLING, WORKING }

    private OperationStatus operationStatus;

    public bool IsIdling => operationStatus == OperationStatus.IDLING;

    /// <summary>The record counts as processed however its load ends.</summary>
    public IEnumerator LoadResourceAsync(ResourceLoadInformation load)
    {
        operationStatus = OperationStatus.WORKING;
        load.OnStartProcess();
        try
        {
            yield return component.StartRoutine(StageGenerator.Instance.LoadResourceOf(load.Data));
        }
        finally
        {
            load.OnEndProcess();
            operationStatus = OperationStatus.IDLING;
        }
    }
}
