namespace ONYR.UI.Common.Base;

/// <summary>How to open or close a window: by default with neither fade nor loading window.</summary>
public partial class WindowParameterBase : WindowParameter, ITransitionParameter
{
    public bool isEnableFade { get; set; }
    public float enableFadeInTime { get; set; } = ScreenFader.FADE_DEFAULT_VALUE;
    public float enableFadeOutTime { get; set; } = ScreenFader.FADE_DEFAULT_VALUE;
    public bool isEnableLoading { get; set; }
    public bool isEnableTips { get; set; }
    public TipsDisplayCategory tipsDisplayCategory { get; set; } = TipsDisplayCategory.NORMAL;

    /// <summary>Only windows outside the navigator follow it.</summary>
    public ScreenParameterBase.ScreenTransitionType transitionType { get; set; }

    public virtual bool IsEnableFade => isEnableFade;
    public virtual float EnableFadeInTime => enableFadeInTime;
    public virtual float EnableFadeOutTime => enableFadeOutTime;
    public virtual bool IsEnableLoading => isEnableLoading;
    public virtual bool IsEnableTips => isEnableTips;
    public virtual TipsDisplayCategory TipsDisplayCategory => tipsDisplayCategory;
}
