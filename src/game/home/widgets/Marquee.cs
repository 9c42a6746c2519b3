namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// One line of text that comes in, rests, and then runs out to the left, again and again. At present only a gallery shows it.
/// </summary>
public sealed partial class Marquee : SingletonComponentBase<Marquee>
{
    private Vector2 labelSize;

    [Authored] private Label MarqueeTextLabel { get; set; } = null!;

    /// <summary>Layout units a frame.</summary>
    [Authored] private float ScrollSpeed { get; set; } = 1;
    [Authored] private float WaitTime { get; set; } = 1;

    /// <summary>Where the end of the text must be before it starts over.</summary>
    [Authored] private float RepeatPositionX { get; set; } = -320;

    /// <summary>It has never scrolled. Nobody reads it at present.</summary>
    public bool IsIdle { get; private set; } = true;

    public void RestartScroll()
    {
        labelSize = MarqueeTextLabel.PrintedSize with { X = MarqueeTextLabel.PrintedSize.X * MarqueeTextLabel.Transform.LocalScale.X };
        StopRoutine(Scroll);
        if (SceneObject.ActiveInHierarchy) StartRoutine(Scroll);
    }

    protected override void OnEnabled() => RestartScroll();

    private IEnumerator Scroll()
    {
        var (text, entrance) = (MarqueeTextLabel.Transform, MarqueeTextLabel.GetComponent<Tween>()!);
        while (true)
        {
            IsIdle = false;
            entrance.PlayAnew();
            while (entrance.IsActiveAndEnabled) yield return null;
            yield return Wait.Seconds(WaitTime);
            while (text.LocalPosition.X + labelSize.X >= RepeatPositionX)
            {
                text.SetLocalX(text.LocalPosition.X - ScrollSpeed);
                yield return null;
            }
        }
    }
}
