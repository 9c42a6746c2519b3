/*
 * Checks how UserLoginProcessor makes, keeps and replaces the encrypted login record. The record,
 * its key and its vector are separate preferences, so the tests can remove or spoil one of them
 * and run the processor again.
 */
using Engine.Extensions;
using ONYR.Common;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class LoginTests
{
    /// <summary>The preferences that hold the encrypted record, and what decrypts it.</summary>
    private const string Record = "lifd", RecordKey = "lifak", RecordVector = "lifav";

    [Fact]
    public void TheLoginRecordIsMadeOnce_AndEncryptedAnewWithEachRun()
    {
        using var world = new HeadlessWorld();
        var (first, cipher) = Login(world);
        Assert.Equal(32, first.Length);
        Assert.DoesNotContain(first, cipher);

        var (again, otherCipher) = Login(world);
        Assert.Equal(first, again);
        Assert.NotEqual(cipher, otherCipher);

        // Without its key the old record can't be read, and the next run makes a new id.
        CustomPlayerPrefs.DeleteKey(RecordKey);
        Assert.NotEqual(first, Login(world).Id);
    }

    /// <summary>
    /// Runs a new processor until it succeeds, then reads the id back through LoginInfoFile and
    /// returns it with the text as stored.
    /// </summary>
    private static (string Id, string Cipher) Login(HeadlessWorld world)
    {
        var processor = world.Make<UserLoginProcessor>();
        processor.StartProcess();
        world.Run(processor.WaitSucceeded());
        var file = new LoginInfoFile();
        file.Load();
        return (file.UUID, CustomPlayerPrefs.GetString(Record));
    }

    [Fact]
    public void ADamagedLoginRecordFailsTheRun_AndAProcessorKnowsHowItsLastRunEnded()
    {
        using var world = new HeadlessWorld();
        world.Expect("not a complete block");
        // All three entries are there but can't be decrypted, so the run fails instead of making a
        // new record.
        foreach (var key in new[] { Record, RecordKey, RecordVector }) CustomPlayerPrefs.SetString(key, "0123456789abcdef");
        var processor = world.Make<UserLoginProcessor>();
        world.Frames(2);
        // A processor that was never started doesn't count as successful.
        Assert.False(processor.IsSuccess());
        processor.StartProcess();
        world.Run(processor.WaitCompleted());
        Assert.False(processor.IsSuccess());

        // With the record gone, the same processor makes a new one on its retry.
        CustomPlayerPrefs.DeleteKey(Record);
        world.Run(processor.RetryProcess());
        Assert.True(processor.IsSuccess());
    }
}
