namespace ONYR.Data.WebAPI.DataTransfer2;

/// <summary>The server's second controller for moving a player's data. The game asks it nothing: its transfers use the first.</summary>
public sealed class DataTransfer2ApiClient : BaseAPI<DataTransfer2ApiClient>
{
    public override string ControllerName => "data_transfer2";
}
