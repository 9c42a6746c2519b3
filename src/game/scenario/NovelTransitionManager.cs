/*
 * Moves one opacity, fadeAlpha, towards its goal and writes it to the picture frame by frame. A
 * fade only sets the colour and the goal; Frame does the moving, and IsWait tells whether it still
 * goes on. InsertTitle runs a whole turn of covering, holding and uncovering, in which the title's
 * texts follow the same opacity.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>Covers a story with a colour, and shows the episode's title while it is covered.</summary>
public sealed partial class NovelTransitionManager : ComponentBase
{
    private readonly LinearValue fadeAlpha = new();

    /// <summary>The picture of the fade.</summary>
    [Authored] public UIWidget Node2D { get; set; } = null!;

    /// <summary>Holds the title's texts.</summary>
    [Authored] public Panel TitleCanvasGroup { get; set; } = null!;

    public bool IsWait => fadeAlpha.IsMoving;
    /// <summary>
    /// Stays true while the title is held, when IsWait is already false, so the title's command
    /// waits on this one.
    /// </summary>
    public bool IsInsert { get; set; }

    protected override void Created() => Node2D.Alpha = TitleCanvasGroup.Alpha = 0;

    public void FadeOut(float time, Colour colour) => Fade(time, colour, colour.A);
    public void FadeIn(float time, Colour colour) => Fade(time, colour, 0);

    private void Fade(float time, Colour colour, float alpha)
    {
        // Colour and movement both start from the present opacity, so a fade that breaks into
        // another does not jump.
        Node2D.Colour = colour.WithAlpha(fadeAlpha.Value);
        fadeAlpha.Move(fadeAlpha.Value, alpha, time);
    }

    protected override void Frame()
    {
        fadeAlpha.Advance(Clock.Delta);
        if (Node2D.Alpha == fadeAlpha.Value) return;
        Node2D.Alpha = fadeAlpha.Value;
        // The flag has to last until the final value is written here, or a trace of the title
        // would stay.
        if (IsInsert) TitleCanvasGroup.Alpha = fadeAlpha.Value;
    }

    public void InsertTitle(float insertInTime, float insertOutTime, float displayTitleTime, Colour fadeColor)
    {
        IsInsert = true;
        StartRoutine(Insert(insertInTime, insertOutTime, displayTitleTime, fadeColor));
    }

    private IEnumerator Insert(float inTime, float outTime, float titleTime, Colour colour)
    {
        try
        {
            FadeOut(outTime, colour);
            while (IsWait) yield return null;
            yield return Wait.Seconds(titleTime);
            FadeIn(inTime, colour);
            while (IsWait) yield return null;
            // The last step of the way is still to be shown.
            yield return null;
        }
        finally { IsInsert = false; }
    }
}
