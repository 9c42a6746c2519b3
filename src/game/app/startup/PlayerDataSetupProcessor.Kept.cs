namespace ONYR.Common;

/// <summary>A place in the start for work on the player's data. There is none.</summary>
public sealed class PlayerDataSetupProcessor : OnyrProcessorBase
{
    protected override Task CreateProcessTask() => Task.Empty();
}
