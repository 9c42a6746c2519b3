/*
 * Drains SDL's event queue and turns each event into calls on the world, its input state or its
 * sounds. Poll hands the events one by one to Take, which handles short cases itself and passes
 * mouse, finger and composition events to helpers. Positions go through the window's conversions
 * first, so input state gets them in the game's own pixels. Between events it remembers whether
 * the left button is down and which finger has which slot, so events must be taken in the order
 * they come.
 */
using SDL;

namespace ONYR.Engine;

/// <summary>Tells the world what happens to its window: touches, keys, text, focus, and the wish to quit.</summary>
internal sealed unsafe class WindowEvents(World world, GameWindow window)
{
    /// <summary>
    /// KeyOf looks here first. Several codes may lead to one key, as both shift keys do. Codes that
    /// are missing here go through its numeric rules.
    /// </summary>
    private static readonly Dictionary<SDL_Keycode, Key> keys = new()
    {
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_INSERT] = Key.Insert,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_PAGEUP] = Key.PageUp,
        [SDL_Keycode.SDLK_PAGEDOWN] = Key.PageDown,
        [SDL_Keycode.SDLK_LSHIFT] = Key.Shift,
        [SDL_Keycode.SDLK_RSHIFT] = Key.Shift,
        [SDL_Keycode.SDLK_LCTRL] = Key.Control,
        [SDL_Keycode.SDLK_RCTRL] = Key.Control,
        [SDL_Keycode.SDLK_LALT] = Key.Alt,
        [SDL_Keycode.SDLK_RALT] = Key.Alt,
        [SDL_Keycode.SDLK_LGUI] = Key.Command,
        [SDL_Keycode.SDLK_RGUI] = Key.Command,
        // The back key of phones.
        [SDL_Keycode.SDLK_AC_BACK] = Key.Escape,
    };

    private readonly InputState input = world.Get<InputState>();
    /// <summary>
    /// The index is a finger's slot, and a default entry is a free one. Entries are emptied but not
    /// removed, since that would shift the slots, and so the touch ids, of fingers still down.
    /// </summary>
    private readonly List<SDL_FingerID> fingers = [];
    private readonly bool isX11 = SDL3.SDL_GetCurrentVideoDriver() == "x11";
    /// <summary>
    /// Whether the left button's touch is under way, which decides if a motion drags or only
    /// hovers.
    /// </summary>
    private bool isPressed;

    public bool IsPolling { get; private set; }

    public void Poll()
    {
        IsPolling = true;
        // One buffer serves the whole loop, so Take must be done with an event before the next
        // overwrites it.
        SDL_Event happened;
        while (SDL3.SDL_PollEvent(&happened)) Take(happened);
        IsPolling = false;
    }

    private void Take(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            // Also follows when the window's close button is pressed.
            case SDL_EventType.SDL_EVENT_QUIT:
                // Without a MayQuit handler the answer counts as yes.
                if (world.MayQuit?.Invoke() ?? true) world.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                world.Focus(true);
                world.Get<Sounds>().FindDeviceAgain();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                input.Cancel();
                // Cancel has ended the touches, so the next motion must hover instead of moving or
                // releasing one.
                isPressed = false;
                world.Focus(false);
                break;
            // Only phones say these. On a desktop the game plays on in a minimised window, and after a sleep.
            case SDL_EventType.SDL_EVENT_WILL_ENTER_BACKGROUND:
                world.Pause(true);
                break;
            case SDL_EventType.SDL_EVENT_DID_ENTER_FOREGROUND:
                world.Pause(false);
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED:
                // Devices that record, such as microphones, are of no use for playing sounds.
                if (!happened.adevice.recording) world.Get<Sounds>().OpenDevice();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                TakeButton(happened.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                TakeMotion(happened.motion);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // The system has turned it the way that the player has chosen, also where it marks that as flipped.
                input.TurnWheel(happened.wheel.y, happened.wheel.x);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION or SDL_EventType.SDL_EVENT_FINGER_UP
                or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TakeFinger(happened.Type, happened.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                // Keys that the game has no name for stop here, while their release below is
                // passed on as Key.None.
                if (KeyOf(happened.key.key) is var down and not Key.None) input.KeyDown(down, happened.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                input.KeyUp(KeyOf(happened.key.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Type(happened.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                TakeComposition(happened.edit.GetText() ?? "", happened.edit.start, happened.edit.length);
                break;
        }
    }

    private void TakeMotion(in SDL_MouseMotionEvent happened)
    {
        var position = window.ToGame(happened.x, happened.y);
        // After a stall there may have been no room left for the release. The motions of another mouse don't tell of it.
        if (isPressed && !((happened.state | SDL3.SDL_GetMouseState(null, null)).HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_LMASK)))
        {
            isPressed = false;
            input.Release(position);
        }
        // After a release made up above, the same motion goes on as a hover.
        if (isPressed) input.Move(position);
        else input.Hover(position);
    }

    private void TakeButton(in SDL_MouseButtonEvent happened)
    {
        var position = window.ToGame(happened.x, happened.y);
        if (happened.Button == SDLButton.SDL_BUTTON_RIGHT) input.RightButton.IsHeld = happened.down;
        if (happened.Button == SDLButton.SDL_BUTTON_MIDDLE) input.MiddleButton.IsHeld = happened.down;
        if (happened.Button != SDLButton.SDL_BUTTON_LEFT) return;
        isPressed = happened.down;
        if (isPressed) input.Press(position);
        else input.Release(position);
    }

    private void TakeComposition(string text, int start, int length)
    {
        // On X11 some input methods tell only which part is being converted, and nothing while there is none.
        var hasCaret = start > 0 || length > 0 || start == 0 && !isX11;
        // Without a caret it goes behind the text. With four characters and start and length both
        // 0, it stands at 4 on X11 and at 0 elsewhere.
        input.Compose(new(text, hasCaret ? start : text.Length));
    }

    private void TakeFinger(SDL_EventType type, in SDL_TouchFingerEvent happened)
    {
        var slot = fingers.IndexOf(happened.fingerID);
        // Only a finger without a slot takes a free one. If fingers 1 and 2 are down and the first
        // lifts, the next to land becomes touch 1 while the other stays touch 2.
        if (slot < 0) slot = fingers.IndexOf(default);
        if (slot < 0)
        {
            slot = fingers.Count;
            fingers.Add(default);
        }
        fingers[slot] = happened.fingerID;
        // SDL gives finger positions as fractions of the window, not in mouse coordinates, hence a
        // conversion of their own.
        var position = window.FingerToGame(happened.x, happened.y);
        // The mouse is touch 0.
        var id = slot + 1;
        if (type == SDL_EventType.SDL_EVENT_FINGER_DOWN) input.Press(position, id);
        else if (type == SDL_EventType.SDL_EVENT_FINGER_MOTION) input.Move(position, id);
        else
        {
            input.Release(position, id);
            // Freed on a cancel as well as on a lift, and only after the release has gone out
            // under the slot's id.
            fingers[slot] = default;
        }
    }

    /// <summary>
    /// Tries the table, then the function keys by their distance from F1, so F5 becomes Key.F1 + 4
    /// and Key must keep F1 to F12 in a row. Other codes count only if Key has a member of the same
    /// number, so changing those numbers changes which keys are recognised.
    /// </summary>
    private static Key KeyOf(SDL_Keycode code) =>
        keys.TryGetValue(code, out var key) ? key
        : code is >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 ? Key.F1 + (int)(code - SDL_Keycode.SDLK_F1)
        : Enum.IsDefined((Key)(int)code) ? (Key)(int)code : Key.None;
}
