namespace Engine.Extensions;

/// <summary>Keeps the screen on, or lets it sleep, while the component is enabled.</summary>
public sealed class SleepTimeoutSetting : ComponentBase
{
    private bool before;

    [Authored] public bool IsNeverSleep { get; set; } = true;

    protected override void OnEnabled()
    {
        before = Machine.Current.StaysAwake;
        Set(IsNeverSleep);
    }

    protected override void OnDisabled() => Set(before);

    private static void Set(bool staysAwake)
    {
        Debug.Log($"自動スリープ設定： {Code(Machine.Current.StaysAwake)} → {Code(staysAwake)}");
        Machine.Current.StaysAwake = staysAwake;
    }

    // The log's numbers: -1 keeps the screen on, -2 leaves it to the system.
    private static int Code(bool staysAwake) => staysAwake ? -1 : -2;
}
