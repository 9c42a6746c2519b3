/*
 * Runs client routines to their end by stepping a world of its own on the calling thread. The
 * constructor enters that world and makes a component to host the routines; SignUp sets the
 * server's address before its two calls, which go through Do like any other work.
 */
using System;
using System.Collections;
using System.Diagnostics;
using System.Threading;
using ONYR.Config;
using ONYR.Engine;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Runtime;

namespace ONYR.Bench;

/// <summary>A world that calls a server, without a game around it.</summary>
internal sealed class Caller : IDisposable
{
    private readonly World world = new();
    private readonly World.Entered entered;
    private readonly Host host;

    private sealed class Host : Component;

    public Caller()
    {
        entered = world.Enter();
        host = new SceneObject("Host").AddComponent<Host>();
    }

    public void SignUp(string server)
    {
        WebApiSettings.Setup(server, OnyrSetting.COMMON_CRYPTO_KEY, OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY, false, true, 0, 3, 20);
        Do(UserContext.CreateUserDataAsync());
        Do(UserContext.UpdateCryptoKeyAsync());
    }

    /// <summary>Steps frames until the work is done: as fast as they go, or sixty a second as the game does.</summary>
    public void Do(IEnumerator work, bool isPaced = false)
    {
        var routine = host.StartRoutine(work);
        var clock = Stopwatch.StartNew();
        // Counts from 1, so a paced frame n ends no sooner than n/60 s after the start: frame 3
        // waits for 0.05 s. After a slow frame the next ones don't wait until they have caught up.
        for (var frame = 1; routine.IsRunning; frame++)
        {
            world.Frame(Clock.Step);
            do Thread.Yield();
            while (isPaced && clock.Elapsed.TotalSeconds < frame / 60.0);
        }
        if (routine.Error is { } error) throw new InvalidOperationException("The routine failed.", error);
        // A call can end without an error and still not have succeeded.
        if (work is ApiCall { Succeeded: false }) throw new InvalidOperationException("The call failed.");
    }

    public void Dispose()
    {
        world.Dispose();
        entered.Dispose();
    }
}
