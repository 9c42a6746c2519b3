namespace ONYR.UI.Utility.Battle;

/// <summary>The stage events that an attack sets off.</summary>
public sealed class CallEventSetting
{
    [Authored] public int[]? eventIdArray { get; set; }

    public void Set(CallEventSetting? other) => eventIdArray = other is null ? [] : other.eventIdArray;
}
