namespace ONYR.UI.Scenes.Myroom;

public partial class BackgroundCamera
{
    public void SetBlurEffectImmediate(bool isForward)
    {
        blurEffect.Size = isForward ? valueTween.To : valueTween.From;
        EnableBlur(isForward);
    }

    public Task StartBlurEffect(float prevWaitTime, bool isForward) => new Task(Blur(prevWaitTime, isForward)).OnEnd(() =>
    {
        if (!isForward && this.Exists()) EnableBlur(false);
    });
}

public partial class Marquee
{
    public string Text
    {
        get => MarqueeTextLabel.Text;
        set
        {
            MarqueeTextLabel.Text = value;
            RestartScroll();
        }
    }
}

public partial class RowList
{
    /// <summary>Fills the rows again where they are.</summary>
    public void Refresh() => Rows.Refresh();
}

public partial class SoulDisplay
{
    public Colour LabelColor => SoulLabel.Exists() ? SoulLabel.Colour : Colour.White;
}

public partial class UnitTextureMask
{
    public bool IsAutoDeleteTexture { get => UnitTextureLoader.IsAutoDeleteTexture; set => UnitTextureLoader.IsAutoDeleteTexture = value; }
}
