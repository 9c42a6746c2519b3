/*
 * Feeds one pointer, a wheel, keys and text into the game, and lets it run some frames after the
 * input so that it can react before the next step. Button and Move share one choice: with a window
 * they convert the place to window points and push SDL mouse events, without one they call
 * InputState directly. Wheel, keys and text go to InputState in both cases. Move runs no frames
 * itself, so its caller has to.
 */
using SDL;

namespace ONYR.Engine;

/// <summary>Touches the game as a player does: through the window's own events, or without a window through the input's state.</summary>
internal sealed unsafe class RemoteFinger(World world, GameWindow? window, Action<int> runFrames)
{
    private const int DragFrames = 12;

    /// <summary>Pixels of the game's screen by which taps slip, as a hurried hand does: they have to count everywhere.</summary>
    private static readonly Vector2 slip = new(14, 14);

    /// <summary>
    /// Set by Button and read by Move, which reports the left button as held in the motion events
    /// it pushes. Without a window nothing reads it.
    /// </summary>
    private bool isDown;

    /// <summary>
    /// Lasts 2 + frames + 2 frames. A tap at (100, 200) goes down there and comes up at (114, 214).
    /// </summary>
    public void Tap(Vector2 place, int frames)
    {
        Press(place);
        Move(place + slip);
        runFrames(frames);
        Release(place + slip);
    }

    public void Press(Vector2 place)
    {
        Button(place, isDown: true);
        runFrames(2);
    }

    public void Release(Vector2 place)
    {
        Button(place, isDown: false);
        runFrames(2);
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        Press(from);
        for (var i = 1; i <= DragFrames; i++)
        {
            // Starts at 1/12 of the way, as Press already stands at 0, and ends with 12/12,
            // exactly on the target, before Release.
            Move(Maths.Lerp(from, to, (float)i / DragFrames));
            runFrames(1);
        }
        Release(to);
    }

    public void TurnWheel(Vector2 place, float steps)
    {
        // The wheel call carries no place, so the pointer has to be there first.
        Move(place);
        world.Get<InputState>().TurnWheel(steps);
        runFrames(6);
    }

    public void Strike(Key key)
    {
        var input = world.Get<InputState>();
        input.KeyDown(key);
        runFrames(2);
        input.KeyUp(key);
        runFrames(1);
    }

    public void Type(string text)
    {
        world.Get<InputState>().Type(text);
        runFrames(2);
    }

    private void Button(Vector2 place, bool isDown)
    {
        this.isDown = isDown;
        if (window is null)
        {
            if (isDown) world.Get<InputState>().Press(place);
            else world.Get<InputState>().Release(place);
            return;
        }
        Move(place);
        var (x, y) = window.ToPoint(place);
        var type = isDown ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP;
        Push(new SDL_Event
        {
            button =
            new() { type = type, button = (byte)SDLButton.SDL_BUTTON_LEFT, down = isDown, clicks = 1, x = x, y = y }
        });
    }

    public void Move(Vector2 place)
    {
        if (window is null)
        {
            world.Get<InputState>().Move(place);
            return;
        }
        var (x, y) = window.ToPoint(place);
        var held = isDown ? SDL_MouseButtonFlags.SDL_BUTTON_LMASK : 0;
        Push(new SDL_Event { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, state = held, x = x, y = y } });
    }

    /// <summary>
    /// The event is a local copy on the stack, so its address holds during the call; SDL copies it
    /// into its queue.
    /// </summary>
    private static void Push(SDL_Event happened) => SDL3.SDL_PushEvent(&happened);
}
