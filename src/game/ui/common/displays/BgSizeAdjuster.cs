namespace ONYR.UI.Common;

/// <summary>Makes a background larger than its layout, once. At present only a gallery shows it.</summary>
public sealed class BgSizeAdjuster : ComponentBase
{
    public enum BgSettingType { NORMAL = 0, TWEEN_SCALE = 1 }

    private static readonly Vector3 Magnification = new(1.2f, 1.2f, 1);

    /// <summary>The size itself, or that to which a tween brings it.</summary>
    [Authored] public BgSettingType SettingType { get; set; }

    public void AdjustBgSize()
    {
        if (SettingType == BgSettingType.NORMAL) Transform.LocalScale = Magnification;
        else if (GetComponent<TweenScale>() is TweenScale tween) tween.To = Magnification;
        else Debug.Log("TweenScaleが設定されていません。");
    }

    protected override void Started()
    {
        AdjustBgSize();
        RemoveComponent(this);
    }
}
