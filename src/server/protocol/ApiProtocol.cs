using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using Plovak.Brova.Client.Security;

namespace ONYR.Server.Protocol;

/// <summary>The server's half of the web API: who calls, what for, and the sealed answer. It works on one request at a time.</summary>
internal sealed class ApiProtocol(Store store)
{
    /// <summary>Far more than a player's game can still ask for again.</summary>
    private const int MostKept = 300;

    private readonly Dictionary<string, ApiAction> actions = ApiAction.FindAll();
    private readonly OneTimeTokens tokens = new(Secrets.Of(store).TokenKey);
    private readonly CallerLimits limits = World.State<CallerLimits>();

    /// <summary>For each player, how many answers have been kept since the last clearing, and when the newest was.</summary>
    private readonly Dictionary<long, (int Count, long At)> kept = [];

    /// <summary>Answers are kept as long as the token they belong to may be repeated.</summary>
    public static void ForgetOldAnswers(Store store, long account) =>
        store.DeleteBelow<ApiOutcome>(account, nameof(ApiOutcome.At), (Clock.UtcNow - OneTimeTokens.Lifetime).ToUnixTimeSeconds());

    /// <summary>None when the action first needs a hash of the request's <see cref="PasswordHashes"/>.</summary>
    public ApiReply? Answer(ApiRequest request)
    {
        ApiCaller caller;
        try { caller = ApiCaller.Read(request, store); }
        catch (JsonWebTokenException e)
        {
            return new(401, new() { ["E-Code"] = $"{Refusal.Unauthorised}", ["E-Message"] = e.Message }, []);
        }

        ApiOutcome outcome;
        try { outcome = store.Together(() => Perform(request, caller)); }
        catch (PasswordHashes.MissingException) { return null; }
        catch (Refusal refusal) { outcome = new(refusal.Code, refusal.Message, []); }
        catch (Exception e)
        {
            Log.Exception(e, request.Path);
            outcome = e is SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_FULL }
                ? new(Refusal.DiskFull, "The server's disk is full.", []) : new(Refusal.Fault, "The server failed.", []);
        }
        return Seal(request, caller, outcome);
    }

    /// <summary>The player whose signed header a request carries, if key proof and token hold.</summary>
    public Account? Identify(ApiRequest request)
    {
        try
        {
            return ApiCaller.Read(request, store) is { Account: { } player } caller && tokens.IsValid(caller.Token, player.Id, Clock.UtcNow)
                ? player : null;
        }
        catch (JsonWebTokenException) { return null; }
    }

    private ApiOutcome Perform(ApiRequest request, ApiCaller caller)
    {
        var action = actions.GetValueOrDefault(ApiAction.Normalise(request.Path))
            ?? throw new Refusal(Refusal.Unknown, $"There is no action {request.Path}.");
        if (action.IsDebug && !Developers.AreServed) throw new Refusal(Refusal.Unauthorised, "This server has no debug pages.");
        if (!action.IsDebug) Developers.FailIfAsked(request.Path);
        if (request.IsPlain && !Developers.AreServed) throw new Refusal(Refusal.BadRequest, "The body must be encrypted.");
        if (!action.IsOpen && caller.IsLeftBehind) throw new Refusal(Refusal.HandedOver, "The account belongs to another installation.");
        if (!action.IsOpen && caller.IsSignedOut) throw new Refusal(Refusal.SignedOut, "The player is not signed in.");
        if (!action.IsOpen && caller.Account is null) throw new Refusal(Refusal.NoAccount, "There is no such player.");
        var body = Open(request, caller);
        if (action.IsOpen) return Call(action, request, caller, body).Outcome;

        var player = caller.Account!;
        if (!tokens.IsValid(caller.Token, player.Id, Clock.UtcNow)) throw new Refusal(Refusal.TokenExpired, "The token has expired.");
        // All attempts of one call carry its id. Without one, a repetition is known only while no newer token has come.
        var repeatKey = Convert.ToHexString(
            SHA256.HashData([.. Encoding.UTF8.GetBytes((caller.CallId ?? caller.Token) + request.Path), .. body]));
        if (store.Find<ApiOutcome>(player.Id, repeatKey) is { } before) return before;
        if (action.Limit is { } limit && request.Passwords.IsFirstRun && !limits.Allow(action.Name, $"{player.Id}", limit))
            throw new Refusal(Refusal.TooOften, "Too often. Try again later.");
        Maintenance.Check(action, caller.Service);
        var changes = store.Changes;
        var (outcome, toRepetition) = Call(action, request, caller, body);
        if (store.Changes == changes) return outcome;
        // A header can be copied; only an encrypted body shows that the sender has the key.
        if (body is []) throw new Refusal(Refusal.BadRequest, "A request without a body may only read.");
        Keep(toRepetition, player.Id, repeatKey);
        return outcome;
    }

    private void Keep(ApiOutcome outcome, long player, string repeatKey)
    {
        if (!kept.TryGetValue(player, out var before))
            before.At = store.All<ApiOutcome>(player).Select(old => old.At).DefaultIfEmpty().Max();
        // Each is newer than the one before, also after the clock was set back.
        var (count, at) = kept[player] = (before.Count + 1, Math.Max(outcome.At, before.At + 1));
        store.Save(outcome with { At = at }, player, repeatKey);
        if (count < MostKept) return;
        kept[player] = (0, at);
        store.DeleteAllButLast<ApiOutcome>(player, nameof(ApiOutcome.At), MostKept);
    }

    private static byte[] Open(ApiRequest request, ApiCaller caller)
    {
        if (request.IsPlain || request.Body is []) return request.Body;
        try { return AesCrypto.Decrypt(caller.Vector, caller.Key, request.Body); }
        catch (Exception e) when (e is CryptographicException or ArgumentException)
        {
            throw new Refusal(Refusal.BadRequest, "The body can't be decrypted.");
        }
    }

    /// <summary>An answer with a return code of its own tells the client that code, and unlike a refusal keeps its changes.</summary>
    private (ApiOutcome Outcome, ApiOutcome ToRepetition) Call(ApiAction action, ApiRequest request, ApiCaller caller, byte[] body)
    {
        var record = action.RequestType is null && body is [] ? null
            : RequestRecords.Read(action.RequestType ?? typeof(ApiRequestDataDummy), body, request.IsJson);
        var controller = (Controller)Activator.CreateInstance(action.Controller)!;
        controller.Store = store;
        controller.Player = caller.Account!;
        controller.ClaimedUserId = caller.ClaimedUserId;
        controller.Household = request.Household;
        controller.Passwords = request.Passwords;
        var packer = MsgPacker.ObjectPack;
        var answer = action.Invoke(controller, record) ?? new ApiRequestDataDummy();
        caller.TokenOwner = controller.Player?.Id;
        var outcome = Pack(answer);
        return (outcome, controller.AnswerToRepetition is { } shorter ? Pack(shorter) : outcome);

        ApiOutcome Pack(object record) => record is IApiResponseData { ReturnCode: not 0 and var code } ? new(code, null, [])
            : new(0, null, request.IsJson ? Encoding.UTF8.GetBytes(packer.ToJson(record)) : packer.Pack(record));
    }

    /// <summary>Refusals are sealed too: they carry the next token, with which the client tries again.</summary>
    private ApiReply Seal(ApiRequest request, ApiCaller caller, ApiOutcome outcome)
    {
        var vector = ApiClient.GenerateRandomInitializeVector();
        var claims = new Dictionary<string, object?>
        {
            ["Vector"] = vector,
            ["Code"] = outcome.Code,
            ["Message"] = outcome.Message,
            ["Version"] = caller.Service.AppVersion,
            ["ServerDateTime"] = Clock.UtcNow.ToUnixTimeSeconds(),
            ["ServerUtcOffset"] = (long)Clock.UtcNow.ToLocalTime().Offset.TotalMinutes,
        };
        var headers = new Dictionary<string, string>
        {
            ["Content-Type"] = request.IsJson ? WebApiSettings.HTTP_HEADER_JSON : WebApiSettings.HTTP_HEADER_MSGPACK,
            ["Service-End-Flag"] = caller.Service.HasEnded ? "1" : "0",
            ["FORCE-UPDATE-FLAG"] = caller.Service.Requires(caller.AppVersion) ? "1" : "0",
        };
        if (caller.TokenOwner is { } owner) claims["OneTimeToken"] = tokens.Issue(owner, Clock.UtcNow);
        if (caller.Account is { } player)
        {
            claims["VersionStatus"] = player.SignedInAt < caller.Service.PublishedAt ? "1" : "0";
            claims["AssetVer"] = caller.Service.AssetListVersion;
            claims["CpkVer"] = caller.Service.CpkListVersion;
            headers["Maintenance-Status"] = ((int)Maintenance.StatusOf(caller.Service)).ToString();
            headers["Application-Reload-Flag"] = player.Day == ServiceState.Today ? "0" : "1";
            headers["Restriction-Type"] = player.RestrictionType.ToString();
        }
        headers["X-APPLICATION-HEADER"] = JsonWebToken.Encode(claims, OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY);
        var body = request.IsPlain || outcome.Body is [] ? outcome.Body : AesCrypto.Encrypt(vector, caller.Key, outcome.Body);
        return new(200, headers, body);
    }
}
