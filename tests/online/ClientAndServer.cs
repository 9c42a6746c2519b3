using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Microsoft.Data.Sqlite;
using ONYR.Config;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Testing;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Runtime;

namespace ONYR.Tests;

/// <summary>A client and a server in one process, with a wire between them. Failures are retried at once, then noted.</summary>
public sealed class ClientAndServer : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;

    /// <summary>Errors of the server. Those that are left at the end fail the test.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>The server has content of the test's own, or what the content builder made for players.</summary>
    public ClientAndServer(int timeout = 5, bool withBuiltContent = false)
    {
        Content = withBuiltContent ? Repository.Path("artifacts/content/served") : Path.Combine(folder, "content");
        Directory.CreateDirectory(Content);
        Server = StartServer(port: 0);
        Wire = new Wire(Server.Address, Time);
        StartClient(timeout);
    }

    public SteppedTime Time { get; } = new();
    public GameServer Server { get; private set; }
    public string ServerFolder => Path.Combine(folder, "server");

    /// <summary>The folder that the server hands out under "/static".</summary>
    public string Content { get; }
    public Wire Wire { get; }
    public HeadlessWorld World { get; private set; } = null!;

    /// <summary>What reached the client's general hooks.</summary>
    public List<Exception> Failures { get; } = [];

    /// <summary>The server comes back at its address with what it has stored.</summary>
    public void RestartServer()
    {
        Server.Dispose();
        Server = StartServer(new Uri(Server.Address).Port);
    }

    private GameServer StartServer(int port) => GameServer.Start(ServerFolder, Content, port, NoteFault, Time);

    /// <summary>Starts the client anew with the files that it has.</summary>
    public void StartClient(int timeout = 5)
    {
        World?.Dispose();
        World = new HeadlessWorld(Time);
        Folders.Current.Data = Path.Combine(folder, "client");
        WebApiSettings.Setup(Wire.Address, OnyrSetting.COMMON_CRYPTO_KEY, OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY, isApiJsonMode: false,
            isApiCryptMode: true, dummyUserId: 0, autoRetryCount: 3, timeout,
            onGeneralCompletedAction: Deliver, onGeneralErrorAction: (error, _) => Note(error), onAutoRetryFunc: retry => retry(),
            onGeneralHeaderError: (error, _) => Note(error));
    }

    public void SignIn()
    {
        if (!UserContext.IsUserIdCreated) World.Run(UserContext.CreateUserDataAsync());
        World.Run(UserContext.UpdateCryptoKeyAsync());
    }

    /// <summary>The first answer is lost, and another call brings a newer token before the retry.</summary>
    public void RunWithLostAnswer(ApiCall call)
    {
        World.Expect(call.ActionName);
        var usual = WebApiSettings.OnAutoRetryFunc;
        WebApiSettings.OnAutoRetryFunc = AfterAnotherCall;
        Wire.Next(Trouble.LoseAnswer);
        World.Run(call);
        WebApiSettings.OnAutoRetryFunc = usual;

        static System.Collections.IEnumerator AfterAnotherCall(Func<System.Collections.IEnumerator?> retry)
        {
            yield return ONYR.Data.WebAPI.Maintenance.MaintenanceApiClient.GetMaintenanceList();
            yield return retry();
        }
    }

    /// <summary>Gives the client the tables of the built content, without a download.</summary>
    public void LoadMaster()
    {
        var package = Package.Open(Directory.GetFiles(Path.Combine(Content, "AssetBundle", "StandAlone", "default"), "master_*").Single())!;
        var database = new MasterDatabase(package.Load<TextAsset>("master_data")!.Bytes, Path.Combine(Folders.Current.Data, "m"));
        World.Run(new MasterAPIClient(database).Initialize());
        package.Close();
    }

    public void Dispose()
    {
        World.Dispose();
        Wire.Dispose();
        Server.Dispose();
        NoteDaysOfATimeZone();
        Directory.Delete(folder, recursive: true);
        if (Faults.Count > 0) throw new InvalidOperationException("The server failed:\n" + string.Join('\n', Faults));
    }

    /// <summary>A midnight with its zone would be another day's evening as soon as the save travels, and what belongs to the day lost.</summary>
    private void NoteDaysOfATimeZone()
    {
        using var store = new SqliteConnection($"Data Source={ServerFolder}/server.db;Pooling=False");
        store.Open();
        using var days = new SqliteCommand("SELECT kind, data FROM record WHERE data GLOB '*T00:00:00[-+Z]*'", store).ExecuteReader();
        while (days.Read()) Faults.Add($"\"{days.GetString(0)}\" keeps a day with a time zone: {days.GetString(1)}");
    }

    private void NoteFault(LogMessage message)
    {
        if (message.Level == LogLevel.Error) Faults.Add($"{message.Text}\n{message.Stack}");
    }

    private static System.Collections.IEnumerator? Deliver(IApiResponseData _, Action? deliver)
    {
        deliver?.Invoke();
        return null;
    }

    private System.Collections.IEnumerator Note(Exception error)
    {
        Failures.Add(error);
        yield break;
    }
}
