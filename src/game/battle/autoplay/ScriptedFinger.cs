namespace ONYR.UI.Utility.Battle;

/// <summary>One finger that a script moves over the screen. What it does arrives with the next frame, like a player's.</summary>
internal sealed class ScriptedFinger
{
    /// <summary>Further than the leash of a pan is long, so that a turn and full speed come at once.</summary>
    private const float Reach = 170;

    /// <summary>A place where no widget lies.</summary>
    public static readonly Vector2 Field = GameScreen.Size * new Vector2(0.5f, 0.45f);

    private Vector2 place;
    private bool isDown;

    private static InputState Screen => World.State<InputState>();

    public IEnumerator Tap(Vector2 point)
    {
        yield return Lift();
        yield return Press(point);
        yield return Lift();
    }

    /// <summary>Makes the unit run, or keeps it running, for one frame.</summary>
    public IEnumerator Steer(Vector2 direction)
    {
        if (!isDown) yield return Press(Field);
        Screen.Move(place = Field + Maths.Normalized(direction) * Reach);
        yield return null;
    }

    public IEnumerator Lift()
    {
        if (!isDown) yield break;
        LetGo();
        yield return null;
    }

    public void LetGo()
    {
        if (isDown) Screen.Release(place);
        isDown = false;
    }

    private IEnumerator Press(Vector2 point)
    {
        Screen.Press(place = point);
        isDown = true;
        yield return null;
    }
}
