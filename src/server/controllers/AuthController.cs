using System.Security.Cryptography;

namespace ONYR.Server.Controllers;

/// <summary>Accounts, sign-in, and the player's birth date.</summary>
public sealed class AuthController : Controller
{
    private static readonly LimitedAttribute newAccounts = new(atOnce: 30, anHour: 10);

    /// <summary>An installation that asks again, because the answer was lost, gets the account that it has.</summary>
    [Open]
    public SignupApiResponseData Signup(SignupApiRequestData request)
    {
        var id = IdOf(request.Uuid);
        if (Store.OwnerOf<Device>(id) is { } known) return new() { UserId = known };
        CountNewAccount();
        var account = NewPlayer.Create(Store);
        Store.Save(new Device { Model = request.DeviceInfo, System = request.OsInfo, AppVersion = request.AppVersion }, account.Id, id);
        return new() { UserId = account.Id };
    }

    /// <summary>The installation's id proves whose account it is; the key is new with every sign-in.</summary>
    [Open]
    public SigninApiResponseData Signin(SigninApiRequestData request)
    {
        var owner = AccountOf(IdOf(request.Uuid));
        Player = Store.Find<Account>(owner)!;
        NewPlayer.Furnish(Store, Player);
        Player.Key = RandomNumberGenerator.GetBytes(32);
        // Who signs in fetches the newest content, also when the clock has been set back since it was published.
        (Player.Day, Player.SignedInAt) = (ServiceState.Today, Service.PublishedAt > Clock.Now ? Service.PublishedAt : Clock.Now);
        SavePlayer();
        ApiProtocol.ForgetOldAnswers(Store, owner);
        return new() { ApiToken = Convert.ToBase64String(Player.Key) };
    }

    public BirthDateApiResponseData Birthdate() =>
        new() { status_code = Status.birthYear is null ? 0 : 1, year = Status.birthYear ?? 0, month = Status.birthMonth ?? 0 };

    public void SignupBirthdate(SignUpBirthDateApiRequestData request)
    {
        var now = Clock.Now;
        if (request.month is < 1 or > 12 || request.year < AgeAuthWindow.START_SELECT_YEAR || request.year > now.Year
            || request.year * 12 + request.month > now.Year * 12 + now.Month)
            throw new Refusal(Refusal.BadRequest, "There is no such month.");
        Refusal.Unless(Status.birthYear is null, "A birth date is registered once: the monthly cap depends on it.");
        (Status.birthYear, Status.birthMonth) = (request.year, request.month);
        SaveStatus();
    }

    /// <summary>An installation that claims another account than its own completes a transfer, or has lost its account to one.</summary>
    private long AccountOf(string installation)
    {
        var handover = new Handover(Store);
        var own = Store.OwnerOf<Device>(installation);
        if (own is null && !handover.IsLeftBehind(installation))
        {
            // A server that has lost its data gives whom it knew a new beginning, or they could never play again.
            if (!NewPlayer.IsFree(Store, ClaimedUserId)) throw new Refusal(Refusal.NoAccount, "This installation has no account.");
            CountNewAccount();
            Store.Save(new Device(), ClaimedUserId, installation);
            return NewPlayer.Create(Store, ClaimedUserId).Id;
        }
        if (own is { } id && (ClaimedUserId == 0 || ClaimedUserId == id)) return id;
        if (own is { } taker && handover.Complete(installation, taker, ClaimedUserId)) return ClaimedUserId;
        throw new Refusal(Refusal.HandedOver, "The account belongs to another installation.");
    }

    /// <summary>Accounts stay for good, so that one address gets only so many, whichever way it asks for them.</summary>
    private void CountNewAccount()
    {
        var limits = World.State<CallerLimits>();
        if (limits.Allow(nameof(newAccounts), Household, newAccounts)) return;
        if (limits.IsNews(nameof(newAccounts))) Log.Warning("New players are turned away for a while: too many have come from one address. "
            + "If a proxy stands before this server, it must name the guest's address in X-Forwarded-For.");
        throw new Refusal(Refusal.TooOften, "Too many new players. Try again later.");
    }

    private static string IdOf(string? uuid) =>
        Guid.TryParse(uuid, out var id) ? id.ToString("N") : throw new Refusal(Refusal.BadRequest, "The installation has no id.");
}
