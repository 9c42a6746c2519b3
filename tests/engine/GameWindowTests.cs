/*
 * Checks an offscreen GameWindow on Linux by stepping it frame by frame and looking at what comes
 * out. One test compares captured pixels before and after OpenGL state is changed or deleted
 * behind the window's back. The other pushes single SDL mouse events and reads the touch phase
 * that the next step yields. Both open the window on a HeadlessWorld and return early on other
 * systems.
 */
using System;
using System.Linq;
using System.Runtime.InteropServices;
using ONYR.Engine;
using ONYR.Testing;
using SDL;
using Silk.NET.OpenGL;
using Xunit;
using Texture = ONYR.Engine.Texture;

namespace ONYR.Tests;

public class GameWindowTests
{
    [Fact]
    public void ThePictureStaysTheSame_WhateverTheCardForgets()
    {
        // No other system draws without a screen.
        if (!OperatingSystem.IsLinux()) return;
        using var world = new HeadlessWorld();
        using var window = GameWindow.Open(world.World, "Test", 640, 480, out var problem, isOffscreen: true);
        Assert.True(window is not null, problem);
        window.Surroundings = () => Paint(64, 32);
        window.UsesBorders = true;
        var screen = new HeadlessScreen(world);
        screen.Add<TextureWidget>("Picture", 0, 200, 300, 300).Texture = Paint(300, 300);
        screen.Add<Label>("Text", 0, -200, 300, 50).Text = "蒼環";
        world.World.Scenes.Find<Camera>().Single().SceneObject.AddComponent<ScreenEffect>().Colour = new(1, 1, 1, 0.5f);
        // What has stood still for a while is a picture of its own.
        var before = Show(frames: 60);
        Assert.True(before.Distinct().Count() > 100);

        var card = GL.GetApi(static name => SDL3.SDL_GL_GetProcAddress(name));
        // A card may leave anything in place of a colour that it took from a list.
        card.VertexAttrib4(2, 0f, 0f, 0f, 0f);
        Assert.Equal(before, Show(frames: 1));

        // OpenGL hands out small numbers as names, so 1 to 1000 stands for whatever the window has
        // made. Texture, sampler, buffer, vertex array and framebuffer deletes ignore names that
        // are not in use.
        uint[] all = [.. Enumerable.Range(1, 1000).Select(name => (uint)name)];
        card.DeleteTextures(all);
        card.DeleteSamplers(all);
        card.DeleteBuffers(all);
        card.DeleteVertexArrays(all);
        card.DeleteFramebuffers(all);
        // Deleting a program name that does not exist is an OpenGL error, hence the filter.
        foreach (var program in all.Where(card.IsProgram)) card.DeleteProgram(program);
        // A clear obeys the scissor box, so the box is switched off first to wipe the whole
        // target.
        card.Disable(EnableCap.ScissorTest);
        card.Clear(ClearBufferMask.ColorBufferBit);
        // The first frame after the loss may be wrong, and here must be. The second has to match
        // the old picture pixel for pixel.
        Assert.NotEqual(before, Show(frames: 1));
        Assert.Equal(before, Show(frames: 1));

        uint[] Show(int frames)
        {
            for (; frames > 0; frames--) window.Step(1 / 60.0);
            // Four bytes become one number per pixel, so that Distinct above counts colours and
            // not channel values.
            return MemoryMarshal.Cast<byte, uint>(window.Capture().Pixels).ToArray();
        }
    }

    [Fact]
    public void AReleaseForWhichThereWasNoRoomIsMadeUpFor()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var world = new HeadlessWorld();
        using var window = GameWindow.Open(world.World, "Test", 320, 240, out var problem, isOffscreen: true);
        Assert.True(window is not null, problem);
        var pressed = new SDL_MouseButtonEvent { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, down = true };
        Assert.Equal(TouchPhase.Began, After(new() { button = pressed }));
        Assert.Equal(TouchPhase.Moved, After(Motion(9, SDL_MouseButtonFlags.SDL_BUTTON_LMASK)));
        // No button-up event is ever pushed. The motion that reports no held button is what has to
        // end the touch.
        Assert.Equal(TouchPhase.Ended, After(Motion(18, 0)));

        TouchPhase After(SDL_Event happened)
        {
            Push(happened);
            window.Step(1 / 60.0);
            return Assert.Single(Input.Touches).Phase;
        }
    }

    private static SDL_Event Motion(float x, SDL_MouseButtonFlags held) =>
        new() { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, state = held, x = x } };

    /// <summary>
    /// SDL copies the event into its queue, so the pointer need only last for the call.
    /// </summary>
    private static unsafe void Push(SDL_Event happened) => SDL3.SDL_PushEvent(&happened);

    private static Texture Paint(int width, int height)
    {
        var picture = new TextureData(width, height);
        // Every fourth byte is opaque alpha and the others hold the pixel's column, cut to a byte.
        // In a picture 300 wide, column 260 gets 4.
        for (var i = 0; i < picture.Pixels.Length; i++) picture.Pixels[i] = i % 4 == 3 ? (byte)255 : (byte)(i / 4 % width);
        return new(picture);
    }
}
