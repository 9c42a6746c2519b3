namespace ONYR.UI.Utility.StampChat;

/// <summary>A button that always sends the same stamp.</summary>
public sealed class StampButton : ComponentBase
{
    [Authored] private int StampId { get; set; }

    [Callable]
    public void OnTap()
    {
        if (StampWindowManager.Validation()) StampWindowManager.Instance.CloseStampWindow();
        StampManager.SendOwn(StampId);
    }
}
