/*
 * Checks who hears the Android back key, which the tests press as Escape in a headless world.
 * Escape holds the key down over several frames and then lets go, so that each call is one press,
 * and the tests compare what buttons or listeners have recorded since.
 */
using System;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Common.Interaction;
using Xunit;

namespace ONYR.Tests;

public sealed class BackKeyTests : IDisposable
{
    private sealed class Listener : Component, IAndroidBackKey
    {
        public int Heard;
        public void OnBackKey() => Heard++;
    }

    private readonly HeadlessWorld world = new();

    public void Dispose() => world.Dispose();

    private void Escape()
    {
        // The key stays down for five frames, so a button that clicked in every frame of a held
        // key would add its name more than once.
        World.State<InputState>().KeyDown(Key.Escape);
        world.Frames(5);
        World.State<InputState>().KeyUp(Key.Escape);
    }

    [Fact]
    public void OnlyTheButtonOnTopIsClicked_OnceForEachPress()
    {
        var screen = new HeadlessScreen(world);
        var clicked = "";
        var (under, over) = (Make("under ", depth: 1), Make("over ", depth: 2));
        Escape();
        over.SceneObject.SetActive(false);
        Escape();
        // The object stays active and only its touch area goes off; the third press must then add
        // nothing to "over under ".
        under.SceneObject.GetComponent<TouchArea>()!.Enabled = false;
        Escape();
        Assert.Equal("over under ", clicked);

        Button Make(string name, int depth)
        {
            var widget = screen.Add(name, 0, 0, 100, 100);
            widget.Depth = depth;
            var button = widget.SceneObject.AddComponent<Button>();
            button.Clicked.Add(() => clicked += name);
            widget.SceneObject.AddComponent<OnyrAndroidBackKey>();
            return button;
        }
    }

    [Fact]
    public void ComponentsOnTheObjectHearTheKey()
    {
        var listener = new SceneObject("Screen").AddComponent<Listener>();
        var below = new SceneObject("Below", listener.SceneObject).AddComponent<Listener>();
        listener.SceneObject.AddComponent<AndroidBackKey>();
        Escape();
        Assert.Equal((1, 0), (listener.Heard, below.Heard));
    }
}
