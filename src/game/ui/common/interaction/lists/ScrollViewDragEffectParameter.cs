namespace ONYR.UI.Common.Parameters;

/// <summary>How lists run on after a flick, for each kind of list.</summary>
public sealed class ScrollViewDragEffectParameter : Asset
{
    public enum SCROLL_VIEW_TYPE { COMMON = 0, AREA_SELECT = 1 }

    /// <summary>From the pixels of the finger's last movement to a part of the list.</summary>
    public const float VECTOR_CORRECTION_VALUE = 0.0001f;

    public sealed class ParameterSetting
    {
        [Authored] public SCROLL_VIEW_TYPE ViewType { get; set; }

        /// <summary>Seconds.</summary>
        [Authored] public float SmoothTime { get; set; } = 0.0002f;

        /// <summary>Lengths of the list for each second.</summary>
        [Authored] public float MaxSpeed { get; set; } = 2;
        [Authored] public float MomentumAmount { get; set; } = 80;
        [Authored] public float FlickFriction { get; set; } = 9;
    }

    [Authored] public ParameterSetting[] ParameterArray { get; set; } = [];

    public ParameterSetting? GetParameter(SCROLL_VIEW_TYPE type) => Array.Find(ParameterArray, setting => setting.ViewType == type);
}
