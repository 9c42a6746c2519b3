/*
 * Plays the tweens of its list together and counts their ends down, so that FinishEvent comes
 * once, with the last of them.
 */
namespace Widget.Extensions;

/// <summary>Plays several tweens at once and tells when the last has ended.</summary>
public sealed class UIPlayTweenList : Component
{
    private int running;

    [Authored] public Tween[] TweenList { get; set; } = [];

    public Action? FinishEvent { get; set; }

    protected override void Created()
    {
        foreach (var tween in TweenList) tween.Finished.Add(End);
    }

    public void Play(bool forward)
    {
        // Set before the first tween starts, so that an end during the loop is counted too.
        running = TweenList.Length;
        foreach (var tween in TweenList)
        {
            tween.PlayAnew(forward);
        }
    }

    private void End()
    {
        // An end that comes while nothing is counted, as when other code plays one of the tweens,
        // is ignored and can't push the count below zero.
        if (running > 0 && --running == 0) FinishEvent?.Invoke();
    }
}
