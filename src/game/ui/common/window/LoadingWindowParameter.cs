namespace ONYR.UI.Common.Window;

/// <summary>What the loading window shows beside its sign.</summary>
public sealed class LoadingWindowParameter : WindowParameter
{
    /// <summary>Set by those who report how far they are.</summary>
    public bool isEnableProgress { get; set; }
    public bool isEnableTips { get; set; } = true;
    public TipsDisplayCategory tipsDisplayCategory { get; set; } = TipsDisplayCategory.NORMAL;

    /// <summary>Shows this tip only; a negative one stands for none.</summary>
    public int fixedTipsId { get; set; } = -1;

    /// <summary>The party of a raid, for <see cref="TipsDisplayCategory.MATCHING_USER"/>.</summary>
    public Player[]? matchingPlayerArray { get; set; }
}
