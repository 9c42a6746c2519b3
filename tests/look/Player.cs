/*
 * Turns a line of text commands into input on a game window and saves pictures of it. Do splits
 * the line and matches each command by its words; the touch, key and text commands change the
 * shared InputState and then step the window, because the game sees input when a frame runs.
 * Positions pass through At, which turns layout units around the centre into screen coordinates.
 */
using System;
using System.IO;
using System.Numerics;
using ONYR.Engine;

namespace ONYR.Look;

/// <summary>Touches what is shown as a player would, in frames of one sixtieth of a second.</summary>
internal sealed class Player(GameWindow window)
{
    private readonly InputState input = World.State<InputState>();

    /// <summary>Carries out commands that are separated by semicolons.</summary>
    public void Do(string commands)
    {
        // Empty commands are dropped, so a trailing semicolon is harmless. A text to type can't
        // contain a semicolon itself.
        foreach (var command in commands.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var words = command.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // The number of words has to fit as well: "tap 10" matches no case and throws.
            switch (words)
            {
                case ["tap", var x, var y]:
                    Press(At(x, y));
                    Release(At(x, y));
                    break;
                case ["press", var x, var y]: Press(At(x, y)); break;
                case ["release", var x, var y]: Release(At(x, y)); break;
                case ["drag", var x, var y, var toX, var toY]: Drag(At(x, y), At(toX, toY)); break;
                case ["wheel", var x, var y, var steps]:
                    input.Move(At(x, y));
                    input.TurnWheel(float.Parse(steps));
                    Wait(0.1f);
                    break;
                case ["key", var key]:
                    input.KeyDown(Enum.Parse<Key>(key, ignoreCase: true));
                    input.KeyUp(Enum.Parse<Key>(key, ignoreCase: true));
                    Wait(0.05f);
                    break;
                case ["type", ..]:
                    // Cut from the command rather than joined from the words, so spaces inside the
                    // text survive.
                    input.Type(command[4..].Trim());
                    Wait(0.05f);
                    break;
                case ["compose", ..]:
                    var composed = command[7..].Trim();
                    input.Compose(new(composed, composed.Length, 0));
                    Wait(0.05f);
                    break;
                case ["wait", var seconds]: Wait(float.Parse(seconds)); break;
                case ["shot", var file]: Save(file); break;
                default: throw new ArgumentException($"\"{command}\" is no command.");
            }
        }
    }

    public void Wait(float seconds)
    {
        // A frame that is begun counts in full: 0.1 s gives six frames, 0.01 s gives one, and zero
        // gives none.
        for (var i = 0; i < seconds * 60; i++) window.Step(Clock.Step);
    }

    public void Save(string file) => File.WriteAllBytes(file, window.Capture().Encode());

    private void Press(Vector2 at)
    {
        input.Press(at);
        Wait(0.1f);
    }

    private void Release(Vector2 at)
    {
        input.Release(at);
        Wait(0.1f);
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        Press(from);
        // Ten moves with a frame after each, so the game sees a path and not a jump. The last one
        // lands on the goal itself, before the release there.
        for (var i = 1; i <= 10; i++)
        {
            input.Move(Maths.Lerp(from, to, i / 10f));
            window.Step(Clock.Step);
        }
        Release(to);
    }

    /// <summary>
    /// "0 0" is the middle of the screen. With a screen twice as wide as the layout, "100 0" lies
    /// 200 to the right of it; the width ratio scales both axes.
    /// </summary>
    private static Vector2 At(string x, string y) =>
        GameScreen.Size / 2 + new Vector2(float.Parse(x), float.Parse(y)) * (GameScreen.Width / GameScreen.LayoutWidth);
}
