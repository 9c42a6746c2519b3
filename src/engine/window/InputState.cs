using System.Text;

namespace ONYR.Engine;

/// <summary>
/// Collects what the window reports, or a test, and hands it out frame by frame. A touch that began and ended between two frames
/// begins in the next one and ends in the one after.
/// </summary>
public sealed class InputState
{
    private enum Kind { Press, Move, Release, Cancel }

    private readonly record struct TouchEvent(Kind Kind, int Id, Vector2 Position, double Time);

    /// <summary>
    /// Seconds that a tap may wait for its frames while the finger goes on tapping. On a slow machine some tap faster than frames come:
    /// without a limit the game would follow them ever later.
    /// </summary>
    private const double MostDelay = 0.25;

    private readonly WorldClock clock = World.Current.Clock;
    private readonly List<TouchEvent> waiting = [];
    private readonly List<Touch> touches = [];
    private readonly List<(Key Key, bool IsRepeat, KeyContext Context)> keys = [];
    private readonly List<Key> pressed = [];
    private readonly List<KeyContext> contexts = [];
    private readonly HashSet<Key> newlyPressed = [];
    private readonly HashSet<Key> held = [];

    // Keys that were let go count as held for the frame in which that happened: a quick Ctrl+A is over before anybody looks.
    private HashSet<Key> released = [], letGo = [];
    private readonly StringBuilder text = new();
    private float wheel, sideWheel;
    private bool wasComposing;

    /// <summary>Some input methods still send what was taken from them, without a key.</summary>
    private string taken = "";

    public InputState()
    {
        World.Current.On(FramePhase.Input, Advance);
        var copied = "";
        Clipboard = (() => copied, text => copied = text);
    }

    public IReadOnlyList<Touch> Touches => touches;
    public IReadOnlyList<Key> Pressed => pressed;

    /// <summary>One for each pressed key.</summary>
    public IReadOnlyList<KeyContext> Contexts => contexts;

    /// <summary>Set while somebody hears of a pressed key: what is held then is what was held with it.</summary>
    public KeyContext? Context { get; set; }

    public Vector2 Pointer { get; private set; }
    public float Wheel { get; private set; }

    /// <summary>How far a touchpad or a tilted wheel turned sideways; to the right is positive.</summary>
    public float SideWheel { get; private set; }
    public string Typed { get; private set; } = "";
    public Composition Composition { get; private set; } = Composition.None;

    /// <summary>The input method doesn't know yet that its text was taken. The window tells it.</summary>
    public bool HasTakenComposed { get; set; }

    public Rect? TextField
    {
        get;
        set
        {
            field = value;
            if (value is null) Composition = Composition.None;
        }
    }

    /// <summary>Text that was copied here or elsewhere; the window puts the system's in its place.</summary>
    public (Func<string> Read, Action<string> Write) Clipboard { get; set; }

    public MouseButton RightButton { get; } = new();
    public MouseButton MiddleButton { get; } = new();

    public bool IsHeld(Key key) => Context is { } then ? then.Held.Contains(key) : held.Contains(key);
    public bool WasPressed(Key key) => newlyPressed.Contains(key);

    public void Press(Vector2 position, int id = 0) => Add(Kind.Press, id, position);
    public void Move(Vector2 position, int id = 0) => Add(Kind.Move, id, position);
    public void Release(Vector2 position, int id = 0) => Add(Kind.Release, id, position);
    public void Hover(Vector2 position) => Pointer = position;
    public void TurnWheel(float steps, float sideways = 0) => (wheel, sideWheel) = (wheel + steps, sideWheel + sideways);

    public void Compose(Composition composition)
    {
        Composition = composition;
        // Who composes the same once more means it.
        if (composition.Text.Length > 0) taken = "";
    }

    /// <summary>Ends the composing, and gives the text as it stands.</summary>
    public string TakeComposed()
    {
        if (Composition.Text.Length == 0) return "";
        taken = Composition.Text;
        Composition = Composition.None;
        HasTakenComposed = true;
        return taken;
    }

    public void Type(string typed)
    {
        if (typed != taken) text.Append(typed);
        taken = "";
    }

    public void KeyDown(Key key, bool isRepeat = false)
    {
        // What was let go before isn't held together with this one.
        foreach (var gone in (HashSet<Key>[])[released, letGo])
        {
            held.ExceptWith(gone);
            gone.Clear();
        }
        held.Add(key);
        taken = "";
        keys.Add((key, isRepeat, new(text.Length, [.. held])));
    }

    public void KeyUp(Key key) => released.Add(key);

    /// <summary>The window lost the focus: touches are cancelled, keys are up.</summary>
    public void Cancel()
    {
        waiting.Add(new(Kind.Cancel, -1, default, clock.UnscaledTime));
        held.Clear();
        RightButton.IsHeld = MiddleButton.IsHeld = false;
    }

    private void Add(Kind kind, int id, Vector2 position)
    {
        if (id == 0) Pointer = position;
        waiting.Add(new(kind, id, position, clock.UnscaledTime));
    }

    private void Advance()
    {
        AdvanceTouches();
        // Keys that an input method uses mean nothing to the game: Escape would leave the screen with the text.
        var isComposing = Composition.Text.Length > 0;
        if (isComposing || wasComposing) keys.Clear();
        wasComposing = isComposing;
        pressed.Clear();
        contexts.Clear();
        newlyPressed.Clear();
        foreach (var (key, isRepeat, context) in keys)
        {
            pressed.Add(key);
            contexts.Add(context);
            if (!isRepeat) newlyPressed.Add(key);
        }
        keys.Clear();
        held.ExceptWith(letGo);
        letGo.Clear();
        (released, letGo) = (letGo, released);
        (Wheel, SideWheel, wheel, sideWheel) = (wheel, sideWheel, 0, 0);
        RightButton.Advance();
        MiddleButton.Advance();
        if (Typed.Length > 0 || text.Length > 0) Typed = text.ToString();
        text.Clear();
    }

    private void AdvanceTouches()
    {
        ForgetOvertaken();
        touches.RemoveAll(static touch => touch.IsOver);
        for (var i = 0; i < touches.Count; i++) touches[i] = touches[i] with { Phase = TouchPhase.Stationary, Movement = Vector2.Zero };
        var left = 0;
        for (var i = 0; i < waiting.Count; i++)
            if (!Take(waiting[i])) waiting[left++] = waiting[i];
        waiting.RemoveRange(left, waiting.Count - left);
    }

    /// <summary>Whole taps that have waited too long go, if the same finger came down again since.</summary>
    private void ForgetOvertaken()
    {
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            var id = waiting[i].Id;
            for (var next = OvertakerOf(i); next > i; next--) if (waiting[next - 1].Id == id) waiting.RemoveAt(next - 1);
        }
    }

    private int OvertakerOf(int index)
    {
        var (kind, id, _, time) = waiting[index];
        if (kind == Kind.Press && clock.UnscaledTime - time > MostDelay)
            for (var i = index + 1; i < waiting.Count; i++)
                if (waiting[i].Kind == Kind.Press && waiting[i].Id == id) return i;
        return -1;
    }

    /// <summary>False when the event has to wait for the next frame, since the touch began or ended in this one.</summary>
    private bool Take(TouchEvent happened)
    {
        if (happened.Kind == Kind.Cancel)
        {
            if (touches.Exists(static touch => touch.Phase == TouchPhase.Began)) return false;
            for (var i = 0; i < touches.Count; i++)
                if (!touches[i].IsOver) touches[i] = touches[i] with { Phase = TouchPhase.Canceled };
            return true;
        }
        var index = touches.FindIndex(touch => touch.Id == happened.Id);
        if (index < 0)
        {
            if (happened.Kind == Kind.Press) touches.Add(new Touch(happened.Id, TouchPhase.Began, happened.Position, Vector2.Zero));
            return true;
        }
        var touch = touches[index];
        if (touch.IsOver || touch.Phase == TouchPhase.Began) return false;
        if (happened.Kind == Kind.Press) return true;
        touches[index] = touch with
        {
            Phase = happened.Kind == Kind.Release ? TouchPhase.Ended : TouchPhase.Moved,
            Position = happened.Position,
            Movement = touch.Movement + happened.Position - touch.Position,
        };
        return true;
    }
}
