namespace ONYR.UI.Common.Base;

/// <summary>How to change to another screen: by default with the loading window, without a fade.</summary>
public partial class ScreenParameterBase : ScreenParameter, ITransitionParameter
{
    /// <summary>The direction of a screen's entry and exit animations.</summary>
    public enum ScreenTransitionType { DEFAULT = 0, FORWARD = 1, BACK = 2 }

    /// <summary>Animator states by <see cref="ScreenTransitionType"/>.</summary>
    public static readonly IReadOnlyList<string> FRAME_IN_TRANSITION_TABLE = ["Active", "FrameInForward", "FrameInBack"];
    public static readonly IReadOnlyList<string> FRAME_OUT_TRANSITION_TABLE = ["Inactive", "FrameOutForward", "FrameOutBack"];

    public bool isEnableFade { get; set; }
    public float enableFadeInTime { get; set; } = ScreenFader.FADE_DEFAULT_VALUE;
    public float enableFadeOutTime { get; set; } = ScreenFader.FADE_DEFAULT_VALUE;
    public bool isEnableLoading { get; set; } = true;
    public bool isEnableTips { get; set; } = true;
    /// <summary>Resets the error managers' retry counts on this change.</summary>
    public bool isClearErrorStatus { get; set; }
    public TipsDisplayCategory tipsDisplayCategory { get; set; } = TipsDisplayCategory.NORMAL;
    public ScreenTransitionType transitionType { get; set; }
    public static ScreenParameterBase FadeOnlyParam => new() { isEnableFade = true, isEnableTips = false };

    public virtual bool IsEnableFade => isEnableFade;
    public virtual float EnableFadeInTime => enableFadeInTime;
    public virtual float EnableFadeOutTime => enableFadeOutTime;
    public virtual bool IsEnableLoading => isEnableLoading;
    public virtual bool IsEnableTips => isEnableTips;
    public virtual TipsDisplayCategory TipsDisplayCategory => tipsDisplayCategory;
}
