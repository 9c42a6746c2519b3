using System;
using System.Collections.Generic;
using Engine.Extensions;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Libraries.CommonError;
using ONYR.Server.Storage;
using Plovak.Brova.Client.Network.WebAPI;

namespace ONYR.Tests;

/// <summary>A signed-in client with its common windows, played by touch, and the server that it talks to.</summary>
public sealed class PlayedGame : IDisposable
{
    private readonly ClientAndServer net = new();
    private readonly RemoteControl player;

    public PlayedGame()
    {
        player = World.WithSounds().NewPlayer();
        BuiltIn.Load<SceneObject>("System/CommonUI")!.Instantiate();
        BuiltIn.Load<SceneObject>("System/Navigator")!.Instantiate();
        World.World.Scenes.Source = name => () => Scenes.Add(name);
        World.Frames(2);
        net.SignIn();
        ServerContext.ApiServerUrl = Wire.Address;
        WebApiSettings.OnGeneralErrorAction = CommonErrorManager.Instance.OnGeneralWebApiError;
        WebApiSettings.OnGeneralHeaderError = CommonErrorManager.Instance.OnGeneralHeaderError;
    }

    public Testing.HeadlessWorld World => net.World;
    public Wire Wire => net.Wire;
    public Server.GameServer Server => net.Server;

    /// <summary>The folder that the server hands out.</summary>
    public string Content => net.Content;

    /// <summary>The scenes that were entered.</summary>
    public List<string> Scenes { get; } = [];

    /// <summary>Waits until the words can be read.</summary>
    public void See(string words) => player.Do("until text " + words);

    public void SeeNo(string words) => player.Do("until no text " + words);

    /// <summary>Waits until the words can be touched, and touches them.</summary>
    public void Tap(string words) => player.Do("tap text " + words);

    /// <summary>The same for an object, by its name.</summary>
    public void Touch(string name) => player.Do("tap object " + name);

    /// <summary>Touches a button that closes its window, and waits until that is gone.</summary>
    public void Answer(string words)
    {
        Tap(words);
        SeeNo(words);
    }

    public void Press(Key key) => player.Do("key " + key);

    public string Screen => player.Do("show");

    public void Change(Action<ServiceState> change) => net.Server.With(store =>
    {
        var state = store.Find<ServiceState>(0) ?? new();
        change(state);
        store.Save(state, 0);
        return state;
    });

    public void Dispose() => net.Dispose();
}
