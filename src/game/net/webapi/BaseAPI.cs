using Plovak.Brova.Client.Network.WebAPI.Base;

namespace ONYR.Data.WebAPI;

/// <summary>The base of the game's own clients: name the controller, and write each action in one line.</summary>
public abstract class BaseAPI<T> : GameApiClient<T> where T : BaseAPI<T>, new();

/// <summary>The base of the clients of the server's debug pages.</summary>
public abstract partial class BaseDebugAPI<T> : DebugGameApiClient<T> where T : BaseDebugAPI<T>, new();
