namespace ONYR.Libraries.Misc;

/// <summary>Calls actions once a frame, for code that is no component. Its object is made when it is first needed.</summary>
public sealed partial class OnyrTimer : Component
{
    public const string NAME = "OnyrTimer";

    private sealed class Shared { public OnyrTimer? Timer; }

    private Action? updateCallBack;

    protected override void Frame() => updateCallBack?.Invoke();
}
