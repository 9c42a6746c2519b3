namespace ONYR.UI.Utility.Transition;

/// <summary>How a change of scene, screen or window looks to the player.</summary>
public interface ITransitionParameter
{
    /// <summary>The screen is covered before the change and uncovered after it.</summary>
    bool IsEnableFade { get; }
    float EnableFadeInTime { get; }
    float EnableFadeOutTime { get; }

    /// <summary>The loading window shows while the change loads.</summary>
    bool IsEnableLoading { get; }
    bool IsEnableTips { get; }
    TipsDisplayCategory TipsDisplayCategory { get; }
}
