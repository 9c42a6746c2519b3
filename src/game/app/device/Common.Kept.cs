namespace ONYR.Common;

public partial class DeviceServices
{
    /// <summary>The oldest first.</summary>
    public IReadOnlyCollection<Request> Requests => requests;
}
