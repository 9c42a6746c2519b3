/*
 * Checks what the client knows without a server: signed headers, the identity of the installation,
 * canned answers, maintenance, the server's clock, version texts and addresses. The constructor
 * sets up WebApiSettings anew for each case; these settings are static, and some tests change
 * them. Claims opens a signed header, so that tests can compare what was put into it.
 */
using System;
using System.Collections.Generic;
using ONYR.Config;
using ONYR.Data.WebAPI.IniSender;
using ONYR.Data.WebAPI.Maintenance.Response;
using ONYR.Data.WebAPI.ServiceEnd;
using ONYR.Engine;
using ONYR.Libraries.Misc;
using ONYR.Testing;
using ONYR.UI.Scenes.Myroom.Chat;
using Plovak.Brova.Client.Caching;
using Plovak.Brova.Client.Caching.Data;
using Plovak.Brova.Client.Network.Date;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Network.WebAPI.Client;
using Plovak.Brova.Client.Runtime;
using Plovak.Brova.Client.Security;
using Xunit;

namespace ONYR.Tests;

public sealed class SessionTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so each gets its own world, and
    /// Dispose ends it.
    /// </summary>
    private readonly HeadlessWorld world = new();

    /// <summary>Nobody answers there: these tests are about what the client knows by itself.</summary>
    public SessionTests() => WebApiSettings.Setup("http://127.0.0.1:1", OnyrSetting.COMMON_CRYPTO_KEY, "onyr", isApiJsonMode: false,
        isApiCryptMode: true, dummyUserId: 0, autoRetryCount: 3, timeout: 20);

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The key is the same text that the constructor hands to Setup; with another one the signature
    /// would not match.
    /// </summary>
    private static Dictionary<string, object?> Claims(Dictionary<string, string> headers) =>
        JsonWebToken.Decode(headers["X-APPLICATION-HEADER"], "onyr");

    [Fact]
    public void OnlyTheFirstContactLeavesOutTheVersionsOfTheLists()
    {
        (WebApiSettings.AssetBundleVersion, WebApiSettings.CpkVersion) = ("12", "7");
        var client = AuthApiClient.Instance;
        var signin = Claims(client.CreateHttpHeader(null, "signin"));
        var page = Claims(client.CreateHttpHeader(null, null));
        // The sign-in claims hold both version keys with null in them: the indexer would throw if
        // they were missing.
        Assert.Equal((null, null, "12", "7"), (signin["AssetVer"], signin["CpkVer"], page["AssetVer"], page["CpkVer"]));
        Assert.Equal(client.RandomIv, signin["Vector"]);
        Assert.Null(signin["OneTimeToken"]);
        // A caller may not pass a parameter under a name that the header fills itself, such as
        // Vector.
        Assert.Throws<ArgumentException>(() => client.CreateHttpHeader(new Dictionary<string, object?> { ["Vector"] = "" }, "signin"));

        // The flag is absent while encryption is on and appears, as False, once it is off.
        Assert.DoesNotContain("CRYPT-FLAG", client.CreateHttpHeader(null, null).Keys);
        WebApiSettings.IsApiCryptMode = false;
        Assert.Equal("False", client.CreateHttpHeader(null, null)["CRYPT-FLAG"]);
    }

    [Fact]
    public void TheIdentityOfTheInstallationIsKept()
    {
        Assert.False(UserContext.IsInstalledUser);
        // Reading the user id before there is one throws instead of giving a default that could
        // pass for an id.
        Assert.Equal("UserId is Not Accessed!!!", Assert.Throws<InvalidProgramException>(() => UserContext.UserId).Message);
        // Before the installation has an identity, saving a token leaves nothing in the cache.
        UserContext.SaveDeviceToken("token");
        Assert.Null(CachingManager.Load<CachingUserData>("CachingUserData"));

        var uuid = UserContext.CreateUUID();
        // A second call gives the first id again. It is written as 32 digits without hyphens,
        // while UserContext.UUID gives the same id with them.
        Assert.Equal(uuid, UserContext.CreateUUID());
        Assert.Equal(Guid.ParseExact(uuid, "N").ToString("D"), UserContext.UUID);
        Assert.True(UserContext.IsInstalledUser);
        Assert.False(UserContext.IsUserIdCreated);

        // Now the token is kept, but it cannot be read until there is a user id; SaveNewUserId
        // makes it appear without another save. The id may be negative.
        UserContext.SaveDeviceToken("token");
        Assert.Equal("", UserContext.DeviceToken);
        UserContext.SaveNewUserId(-5);
        Assert.Equal((-5L, "token"), (UserContext.UserId, UserContext.DeviceToken));

        // The text is Base64 around AES around MessagePack, so it is undone in that order, with
        // the client's RandomIv as the vector.
        var sealedFacts = Convert.FromBase64String(UserContext.CreateXApplicationRestoreInfo());
        var facts = MsgPacker.ObjectPack.Unpack<SignupApiRequestData>(
            AesCrypto.Decrypt(AuthApiClient.Instance.RandomIv, OnyrSetting.COMMON_CRYPTO_KEY, sealedFacts))!;
        Assert.Equal((uuid, DeviceInfo.BundleVersion), (facts.Uuid, facts.AppVersion));
    }

    [Fact]
    public void CannedAnswersNeedNoServer()
    {
        // Ends at 1 if the callback ran once and the canned answer had a RARE of 0 and no DAY.
        var heard = 0;
        var call = IniSenderApiClient.GetIniAll(new(), answer =>
            heard += answer.gacha!.WEAPON_DISPLAY_RATE!.RARE == 0 && answer.app!.SWITCHING_TIME!.DAY is null ? 1 : 0);
        world.Run(call);
        Assert.Equal((1, true, "1.0.0"), (heard, call.Succeeded, call.Response.AppVersion));
        // The action has no canned answer. A call that names no answer type succeeds all the same;
        // the typed one further down logs the missing data and throws.
        var silent = ServiceEndApiClient.PostAsync("none", isMock: true);
        world.Run(silent);
        Assert.True(silent.Succeeded);
        world.Expect("Not Exist Mock Data. Controller:service_end Action:none");
        Assert.Throws<InvalidOperationException>(() =>
            world.Run(ServiceEndApiClient.PostAsync<GetMaintenanceListResponseData>("none", null, null, isMock: true)));
    }

    [Fact]
    public void APartialMaintenanceStopsItsOwnCalls()
    {
        var state = MaintenanceInformation.Instance;
        Assert.False(state.IsMaintenance);
        MaintenanceData raid = new() { maintenance_type = (int)MaintenanceType.BIG_BATTLE },
            shop = new() { maintenance_type = (int)MaintenanceType.COIN_SHOP };
        state.UpdateMaintenanceList(new() { maintenance_list = [shop, raid] });
        // Two partial entries count as maintenance, but not as maintenance of everything.
        Assert.Equal((true, false, raid),
            (state.IsMaintenance, state.IsAllMaintenance, state.GetMaintenanceData(MaintenanceType.BIG_BATTLE)));
        // A call is looked up by the type of its answer. That of a purchase leads to the shop's
        // entry; that of the maintenance list leads to none, so neither entry stops the client
        // from asking for the list.
        Assert.True(MaintenanceInformation.TryGetPartialMaintenanceData(MaintenanceConst.PARTIAL_MAINTENANCE_API_TABLE,
            typeof(Plovak.Brova.Client.Purchase.ExecuteApiResponseData), out var found));
        Assert.Same(shop, found);
        Assert.False(MaintenanceInformation.TryGetPartialMaintenanceData(MaintenanceConst.PARTIAL_MAINTENANCE_API_TABLE,
            typeof(GetMaintenanceListResponseData), out _));
        // No list at all is kept as an empty one, not as null.
        state.UpdateMaintenanceList(null);
        Assert.Empty(state.MaintenanceList!);
    }

    [Fact]
    public void TheServersClockIsTheDevicesPlusAnOffset()
    {
        // The offset is the told time less the device's, here 100 seconds. The exact comparison
        // needs a clock that stands still between these lines.
        ServerDateTime.SetServerSeconds(Clock.UtcNow.ToUnixTimeSeconds() + 100);
        Assert.Equal(Clock.Now.AddSeconds(100), ServerDateTime.Now);
        ServerDateTime.UtcOffsetMinutes = 9 * 60;
        Assert.Equal(Clock.UtcNow.UtcDateTime.AddHours(9).AddSeconds(100), ServerDateTime.NowAtServer);
        // Zero does not mean 1970: it takes the offset away.
        ServerDateTime.SetServerSeconds(0);
        Assert.Equal(Clock.Now, ServerDateTime.Now);
        // So many seconds lie far beyond what a DateTime can hold; the result stops in the year
        // 2200 instead of overflowing.
        ServerDateTime.SetServerSeconds(long.MaxValue);
        Assert.Equal(2200, ServerDateTime.NowAtServer.Year);
    }

    /// <summary>What players read of times, when the server stands some hours east of them, or west.</summary>
    [Theory]
    [InlineData(8)]
    [InlineData(0)]
    [InlineData(-9)]
    public void AServersTimesAreReadInTheDevicesZone(int hoursEast)
    {
        // The server's zone is set relative to the device's, so the cases hold on any machine. On
        // a device at UTC+9, 8 hours east gives 540 + 480 = 1020 minutes.
        ServerDateTime.UtcOffsetMinutes = (long)Clock.UtcNow.ToLocalTime().Offset.TotalMinutes + hoursEast * 60;
        // Written in the server's zone, so both readers have to shift it to arrive at the device's
        // own hour.
        var anHourAgo = DateTimeHelper.ToStringFull(ServerDateTime.NowAtServer.AddHours(-1));
        Assert.Equal((Clock.Now.AddHours(-1), Clock.Now.AddHours(-1)),
            (DateTimeHelper.Parse(anHourAgo), ChatStaticFunction.TimeOf(anHourAgo)));
        Assert.Equal(1, DateTimeHelper.ElapsedTime(anHourAgo, out _, out _, out _).TotalHours);
        Assert.Equal("", ChatStaticFunction.ShortTime("0001-01-01 00:00:00"));
        // 49 hours are two days and one hour, and the text names just the whole days.
        Assert.Equal("あと2日", OnyrLimitDateTime.RestTimeText(DateTimeHelper.ToStringFull(ServerDateTime.NowAtServer.AddHours(49))));
    }

    /// <summary>
    /// Two numeric parts are read as one decimal number, which drops zeros at its end: 1.10 becomes
    /// 1.1 and 2.0 becomes 2, but 1.05 stays. Three parts or a letter leave the text as it was.
    /// </summary>
    [Theory]
    [InlineData("1.10", "1.1")]
    [InlineData("1.05", "1.05")]
    [InlineData("2.0", "2")]
    [InlineData("3", "3")]
    [InlineData("1.2.3", "1.2.3")]
    [InlineData("1.b", "1.b")]
    public void AListVersionOfTwoPartsIsANumber(string told, string read) => Assert.Equal(read, ListVersions.Normalise(told));

    /// <summary>
    /// Where there is no third word, as in "Linux 6", the first word is taken.
    /// </summary>
    [Theory]
    [InlineData("Android OS 8.0.0 / API-26", "8.0.0")]
    [InlineData("Linux", "Linux")]
    [InlineData("Linux 6", "Linux")]
    public void TheSystemsVersionIsItsThirdWord(string told, string read) => Assert.Equal(read, DeviceInfo.VersionOf(told));

    [Fact]
    public void AQueryHoldsWhatHasANameAndAValue()
    {
        static string Url(params KeyValuePair<string, object?>[] parameters) => WebRequest.CreateGETUrl("http://a.b/c", parameters);
        Assert.Equal("http://a.b/c", Url());
        // All three pairs are dropped, for an empty value, an empty name and a null, yet the
        // question mark stays because parameters were given.
        Assert.Equal("http://a.b/c?", Url(new("a", ""), new("", 1), new("b", null)));
        // The character is escaped as its three UTF-8 bytes.
        Assert.Equal("http://a.b/c?b=2&c=%E5%88%80", Url(new("a", ""), new("b", 2), new("c", "刀")));
    }

    [Fact]
    public void AnotherMachineIsOnlyReachedSecurely()
    {
        Setting.Set(OnyrSetting.GameServerSetting, "http://game.example.com");
        // Setting the address is accepted; it is reading it that throws.
        Assert.Throws<InvalidOperationException>(OnyrSetting.GetGameServerURL);
        Setting.Set(OnyrSetting.GameServerSetting, "https://game.example.com");
        Assert.Equal("https://game.example.com/static/", OnyrSetting.GetStaticServerURL());
    }
}
