using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.UI.Common.Base;

namespace ONYR.Tests.Wander;

/// <summary>Something that a touch would reach now, with its place in layout units. Rows of one list share a name.</summary>
internal sealed record Touchable(string Name, Vector2 Place, TouchArea Area)
{
    public static List<Touchable> All()
    {
        var found = new List<Touchable>();
        foreach (var area in World.Current.Scenes.Find<TouchArea>())
        {
            if (Camera.All.Where(camera => camera.Shows(area.SceneObject.Layer)).MaxBy(camera => camera.Order) is not Camera camera)
                continue;
            var middle = camera.WorldToScreen(area.Transform.FromLocal(new(area.Box.Centre, 0)));
            var point = new Vector2(middle.X, middle.Y);
            if (TouchTest.At(point)?.Area != area || !new Rect(0, 0, GameScreen.Width, GameScreen.Height).Contains(point)) continue;
            // An error's dialog lies in front of the block.
            if (area.GetComponent<InputBlock>().Exists()) continue;
            var name = string.Concat(area.SceneObject.FullName().Where(letter => !char.IsDigit(letter)));
            found.Add(new(name, (point - GameScreen.Size / 2) * GameScreen.LayoutWidth / GameScreen.Width, area));
        }
        return found;
    }

    /// <summary>
    /// The name of the one button with words on it, when a window is open that has no other and is no guide. One that is off, as for a
    /// player who can't pay, shows all the same that the window asks for a choice, and its words may be a picture.
    /// </summary>
    public static string? OnlyButton(List<Touchable> targets)
    {
        var worded = targets.FindAll(target => !target.IsCurtain && target.Area.GetComponent<Button>().Exists()
            && (target.Area.SceneObject.GetComponentInChildren<Label>().Exists()
                || target.Area.SceneObject.GetComponentsInChildren<Sprite>().Count() > 1));
        return worded is [{ Area: var area, Name: var name }] && !name.Contains("Guide")
            && area.GetComponent<Button>() is Button { Enabled: true }
            && area.GetComponentInParent<IClickGate>() is { LetsClicksThrough: true }
            && (area.GetComponentInParent<NavigationWindow>().Exists() || area.GetComponentInParent<UnmanagedWindowBase>().Exists())
            ? name : null;
    }

    /// <summary>It only keeps touches from what lies behind it.</summary>
    public bool IsCurtain => Name.Contains("LoadingWindow") || Name.Contains("Fader") || Name.Contains("Block");
}
