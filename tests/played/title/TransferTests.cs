/*
 * Checks the transfer of an account at the level of API calls, with one client playing all devices
 * in turn against one server. A device is the set of files in the data folder: Installation copies
 * them, StartAt puts a copy back, and StartElsewhere deletes them to begin as a new device. Set
 * and Take send the requests through Ask and hand back the server's verdict, while refused
 * sign-ins collect in net.Failures. The last test needs no server and checks only the text with
 * which an entered password is refused.
 */
using System;
using System.IO;
using ONYR.Data.WebAPI.Transmigration;
using ONYR.Data.WebAPI.Transmigration.Response;
using ONYR.Engine;
using ONYR.UI.DataBackup;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Runtime;
using Xunit;
using static ONYR.UI.DataBackup.DataBackupConst;

namespace ONYR.Tests.Title;

/// <summary>An account moves to another device.</summary>
public sealed class TransferTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so no account, lockout or clock change
    /// carries over to another.
    /// </summary>
    private readonly ClientAndServer net = new();

    public void Dispose() => net.Dispose();

    /// <summary>
    /// Runs the call to its end and demands that it succeeded as a call. A refusal such as a wrong
    /// password still passes, because it arrives as a result_code within a normal answer.
    /// </summary>
    private T Ask<T>(ApiCall<T> call) where T : class, IApiResponseData, new()
    {
        net.World.Run(call);
        Assert.True(call.Succeeded);
        return call.Response!;
    }

    private SetPasswordApiResultCode Set(string password, string again, string? old = null) =>
        (SetPasswordApiResultCode)Ask(TransmigrationApiClient.SetPassword(
            new() { password = password, confirm_password = again, old_password = old }, null)).result_code;

    private TransmigrantionExecuteResponseData Take(string id, string password) =>
        Ask(TransmigrationApiClient.Execute(new() { transmigration_id = id, password = password }, null));

    /// <summary>
    /// Holds the contents in memory, so that a copy outlives the deletion in StartElsewhere.
    /// </summary>
    private static (string Name, byte[] Content)[] Installation() =>
        Array.ConvertAll(Directory.GetFiles(Folders.Current.Data), file => (file, File.ReadAllBytes(file)));

    /// <summary>
    /// Leaves the sign-in to the caller, who may first have to announce an expected log message or
    /// save another user ID.
    /// </summary>
    private void StartAt((string Name, byte[] Content)[] installation)
    {
        foreach (var (file, content) in installation) File.WriteAllBytes(file, content);
        net.StartClient();
    }

    /// <summary>Another installation, with an account of its own.</summary>
    private void StartElsewhere()
    {
        foreach (var file in Directory.GetFiles(Folders.Current.Data)) File.Delete(file);
        net.StartClient();
        net.SignIn();
    }

    [Fact]
    public void TheNewDeviceGetsTheAccountForItsPassword_Once()
    {
        net.SignIn();
        var account = UserContext.UserId;
        Assert.False(Ask(TransmigrationApiClient.GetTransmigrationMenu(null)).is_password_setted);
        Assert.Equal(SetPasswordApiResultCode.INPUT_PASSWORD_NOT_MATCH, Set("abc12345", "abc12346"));
        Assert.Equal(SetPasswordApiResultCode.VALIDATION_ERROR, Set("short1", "short1"));
        Assert.Equal(SetPasswordApiResultCode.SUCCESS, Set("abc12345", "abc12345"));
        // The new password is valid and repeated correctly, so only the wrong old one can be the
        // reason.
        Assert.Equal(SetPasswordApiResultCode.INPUT_OLD_PASSWORD_NOT_MATCH, Set("abc12346", "abc12346", "wrong123"));
        var menu = Ask(TransmigrationApiClient.GetTransmigrationMenu(null));
        Assert.True(menu.is_password_setted);

        StartElsewhere();
        Assert.NotEqual(account, UserContext.UserId);
        Assert.Equal((int)ExecuteApiResultCode.INVALID_TRANSMIGRATION_ID, Take("NOBODY", "abc12345").result_code);
        Assert.Equal((int)ExecuteApiResultCode.INPUT_PASSWORD_NOT_MATCH, Take(menu.transmigration_id!, "abc12346").result_code);
        var taken = Take(menu.transmigration_id!, "abc12345");
        Assert.Equal(((int)ExecuteApiResultCode.SUCCESS, account), (taken.result_code, taken.user_id));
        // Taking over only returns the user ID. The client becomes that account once the ID is
        // saved and it signs in again.
        UserContext.SaveNewUserId(taken.user_id);
        net.SignIn();
        Assert.Equal(account, UserContext.UserId);
        Assert.Empty(net.Failures);

        // A third device with the right ID and password gets the same answer as for the unknown ID
        // "NOBODY": the finished transfer has used the ID up.
        StartElsewhere();
        Assert.Equal((int)ExecuteApiResultCode.INVALID_TRANSMIGRATION_ID, Take(menu.transmigration_id!, "abc12345").result_code);
    }

    [Fact]
    public void ALostAnswerLosesNoAccount_AndTheOldDeviceThenHasNone()
    {
        net.SignIn();
        var account = UserContext.UserId;
        Set("abc12345", "abc12345");
        var id = Ask(TransmigrationApiClient.GetTransmigrationMenu(null)).transmigration_id!;
        var old = Installation();
        StartElsewhere();
        var own = UserContext.UserId;
        net.RunWithLostAnswer(TransmigrationApiClient.Execute(new() { transmigration_id = id, password = "abc12345" }, null));

        // The game ends before it has read the answer: it still has its own account, and may ask again.
        net.StartClient();
        net.SignIn();
        Assert.Equal(own, UserContext.UserId);
        // The same ID and password work a second time here, because the same device repeats a
        // request whose answer it never received.
        UserContext.SaveNewUserId(Take(id, "abc12345").user_id);
        net.SignIn();
        Assert.Equal(account, UserContext.UserId);
        Assert.Empty(net.Failures);

        // The old device tries both the account it gave away and the one the new device had
        // before. Its files are restored on each pass, as the previous one saved another user ID.
        foreach (var claimed in (long[])[account, own])
        {
            StartAt(old);
            net.World.Expect("belongs to another installation");
            UserContext.SaveNewUserId((int)claimed);
            net.SignIn();
        }
        const long HandedOver = ONYR.Server.Protocol.Refusal.HandedOver;
        // Both sign-ins must fail for this very reason; the cast would throw at a failure of
        // another kind.
        Assert.Equal([HandedOver, HandedOver], net.Failures.ConvertAll(failure => ((WebApiException)failure).ErrorCode));
    }

    [Fact]
    public void ANewPasswordEndsWhatTheOldOneHasAllowed()
    {
        net.SignIn();
        Set("abc12345", "abc12345");
        var id = Ask(TransmigrationApiClient.GetTransmigrationMenu(null)).transmigration_id!;
        var old = Installation();
        StartElsewhere();
        UserContext.SaveNewUserId(Take(id, "abc12345").user_id);
        // Copied after the new user ID is saved but before any sign-in with it, so the takeover is
        // still unconfirmed when the old device returns.
        var taker = Installation();

        StartAt(old);
        net.SignIn();
        // Ask within Set would fail if the old device had lost its account, so this also shows
        // that it can still act.
        Set("new12345", "new12345", "abc12345");
        StartAt(taker);
        net.World.Expect("belongs to another installation");
        net.SignIn();
        // The single failure is the taker's sign-in: the password it used was replaced before it
        // came back.
        Assert.Single(net.Failures);
    }

    [Fact]
    public void TheOldPasswordCannotBeGuessedAtAChange()
    {
        net.SignIn();
        Set("abc12345", "abc12345");
        // Ten wrong old passwords, "guess1230" to "guess1239", use up the attempts. After that
        // even the right one gets the same refusal, until a day has passed.
        for (var guess = 0; guess < 10; guess++) Set("new12345", "new12345", "guess123" + guess);
        Assert.Equal(SetPasswordApiResultCode.INPUT_OLD_PASSWORD_NOT_MATCH, Set("new12345", "new12345", "abc12345"));
        net.Time.Advance(TimeSpan.FromDays(1));
        net.SignIn();
        Assert.Equal(SetPasswordApiResultCode.SUCCESS, Set("new12345", "new12345", "abc12345"));
    }

    [Fact]
    public void WhoGuessesTenTimesIsLockedOut()
    {
        net.SignIn();
        Set("abc12345", "abc12345");
        var id = Ask(TransmigrationApiClient.GetTransmigrationMenu(null)).transmigration_id!;
        StartElsewhere();
        // Guesses 1 to 9 are answered as plain mismatches; the tenth brings the lock itself and
        // the time of its release. The right password is then refused too.
        for (var guess = 1; guess < 10; guess++)
            Assert.Equal((int)ExecuteApiResultCode.INPUT_PASSWORD_NOT_MATCH, Take(id, "guess" + guess).result_code);
        var locked = Take(id, "guess10");
        Assert.Equal((int)ExecuteApiResultCode.EXECUTE_OVER, locked.result_code);
        Assert.EndsWith("05:00:00", locked.release_datetime);
        Assert.Equal((int)ExecuteApiResultCode.EXECUTE_OVER, Take(id, "abc12345").result_code);
    }

    /// <summary>
    /// A null old password means that none is asked for, while an empty one counts as missing.
    /// "abc12345" with 8 characters passes, but 6 or 13 break the length rule. An empty entry is
    /// reported as empty although it is also too short, and a null reason stands for no refusal.
    /// </summary>
    [Theory]
    [InlineData(null, "abc12345", "abc12345", null)]
    [InlineData(null, "", "", EMPTY_ERROR_TEXT)]
    [InlineData(null, "abc123", "abc123", NEW_PASSWORD_MATCH_ERROR_TEXT + LENGTH_ERROR_TEXT)]
    [InlineData(null, "abc1234567890", "abc1234567890", NEW_PASSWORD_MATCH_ERROR_TEXT + LENGTH_ERROR_TEXT)]
    [InlineData(null, "abcdefgh", "abcdefgh", NEW_PASSWORD_MATCH_ERROR_TEXT + ALPHANUMERIC_ERROR_TEXT)]
    [InlineData(null, "12345678", "12345678", NEW_PASSWORD_MATCH_ERROR_TEXT + ALPHANUMERIC_ERROR_TEXT)]
    [InlineData(null, "abc-12345", "abc-12345", NEW_PASSWORD_MATCH_ERROR_TEXT + ALPHANUMERIC_ERROR_TEXT)]
    [InlineData(null, "abc12345", "abc12346", MATCH_ERROR_TEXT)]
    [InlineData("", "abc12345", "abc12345", EMPTY_ERROR_TEXT)]
    [InlineData("old", "abc12345", "abc12345", OLD_PASSWORD_MATCH_ERROR_TEXT + LENGTH_ERROR_TEXT)]
    [InlineData("abc12345", "abc12345", "abc12345", OLD_PASSWORD_PASSWORD_ERROR_TEXT)]
    public void APasswordIsRefusedForItsFirstFault(string? old, string password, string again, string? why) =>
        Assert.Equal(why is null ? null : HEADIN_ERROR_TEXT + why, Refusal(old, password, again));
}
