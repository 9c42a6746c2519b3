namespace ONYR.UI.Common.Base;

/// <summary>How to change to another scene: by default behind a fade and a loading window with tips.</summary>
public partial class SceneParameterBase : SceneParameter, ITransitionParameter
{
    public bool isEnableFade { get; set; } = true;
    public float enableFadeInTime { get; set; } = ScreenFader.FADE_DEFAULT_VALUE;
    public float enableFadeOutTime { get; set; } = ScreenFader.FADE_DEFAULT_VALUE;
    public bool isEnableLoading { get; set; } = true;
    public bool isEnableTips { get; set; } = true;
    /// <summary>Resets the error managers' retry counts on this change.</summary>
    public bool isClearErrorStatus { get; set; } = true;
    public TipsDisplayCategory tipsDisplayCategory { get; set; } = TipsDisplayCategory.NORMAL;

    /// <summary>A new record each time, since the navigator changes what it is given.</summary>
    public static SceneParameterBase DefaultParam => new();

    public virtual bool IsEnableFade => isEnableFade;
    public virtual float EnableFadeInTime => enableFadeInTime;
    public virtual float EnableFadeOutTime => enableFadeOutTime;
    public virtual bool IsEnableLoading => isEnableLoading;
    public virtual bool IsEnableTips => isEnableTips;
    public virtual TipsDisplayCategory TipsDisplayCategory => tipsDisplayCategory;
}
