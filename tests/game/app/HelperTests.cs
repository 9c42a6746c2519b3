/*
 * Checks the small helpers for remaining time, dates, maintenance notices, angles, phrases, lists
 * and deep copies. The tests don't depend on each other, and only those that read the clock,
 * phrases or announcement texts make a world.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Libraries.Logging;
using ONYR.Libraries.Misc;
using ONYR.Libraries.Utility;
using ONYR.Testing;
using ONYR.UI.Common.Maintenance;
using Xunit;

namespace ONYR.Tests;

public sealed class HelperTests
{
    /// <summary>
    /// Smaller units are dropped, not rounded: two days and 300 minutes are shown as two days, and
    /// 90 minutes as one hour. Zero and less share one text.
    /// </summary>
    [Theory]
    [InlineData(2 * 24 * 60 + 300, "あと2日")]
    [InlineData(24 * 60, "あと1日")]
    [InlineData(90, "あと1時間")]
    [InlineData(1, "あと1分")]
    [InlineData(0, "まもなく終了")]
    [InlineData(-100, "まもなく終了")]
    public void TheLargestUnitOfWhatIsLeftIsShown(int minutes, string text) => Assert.Equal(text, OnyrLimitDateTime.RestTimeText(minutes));

    [Fact]
    public void TimesAreReadAndCompared()
    {
        using var world = new HeadlessWorld();
        // An empty format stands for the usual one, while a format that doesn't match the text
        // throws.
        Assert.Equal(new DateTime(2018, 1, 2, 3, 4, 5), DateTimeHelper.ParseExact("2018-01-02 03:04:05", ""));
        Assert.Throws<FormatException>(() => DateTimeHelper.ParseExact("2018-01-02 03:04:05", "MM/dd HH:mm"));
        Assert.Equal(1, DateTimeHelper.RestHour(Clock.Now.AddMinutes(90)));
        // A time that has passed gives 0 and not a negative count.
        Assert.Equal(0, DateTimeHelper.RestHour("2018-01-02 03:04:05"));
        // 1501 minutes are 1440 + 60 + 1, so one of each unit.
        DateTimeHelper.ElapsedTime(DateTimeHelper.ToStringFull(Clock.Now.AddMinutes(-1501)), out var day, out var hour, out var min);
        Assert.Equal((1, 1, 1), (day, hour, min));
        Assert.Equal("03/05 09:07", OnyrReceiveDateTime.RestTimeText("2018-03-05 09:07:00"));
        // This date is a Sunday, which counts as 1 here but as 0 in .NET's DayOfWeek.
        Assert.Equal(1, OnyrDateTime.DayOfWeek(new DateTime(2024, 3, 3)));
    }

    /// <summary>
    /// The date of the end is left out when it is the day of the start. A missing end leaves its
    /// place blank, and with both empty the end is said to be undecided.
    /// </summary>
    [Theory]
    [InlineData("", "", "〜　終了予定時刻未定")]
    [InlineData("2024-03-02 15:00:00", "2024-03-02 17:00:00", "2024/03/02 15:00 ~  17:00")]
    [InlineData("2024-03-02 23:00:00", "2024-03-03 01:00:00", "2024/03/02 23:00 ~ 2024/03/03 01:00")]
    [InlineData("2024-03-02 15:00:00", null, "2024/03/02 15:00 ~  ")]
    public void AMaintenanceIsAnnouncedWithItsTimes(string start, string? end, string text)
    {
        using var world = new HeadlessWorld();
        Assert.Equal(text, MaintenanceAnnounceController.GetMaintenanceScheduleText(start, end));
    }

    [Fact]
    public void DirectionsAreCountedFromTheRight_AndDecimalsAreCutOff()
    {
        // Straight down is 270 and not -90.
        Assert.Equal(270, MathHelper.GetRotateFromAngle(0, -1));
        // The result has length 1 although the vector had 3. The small distance allows for
        // rounding.
        Assert.True(Vector2.Distance(new(0, 1), MathHelper.RotateAngle(new(3, 0), 90)) < 0.001f);
        // Digits are cut towards zero; rounding down would give -1.24.
        Assert.Equal(-1.23, MathHelper.ToRoundDown(-1.239, 2));
    }

    [Fact]
    public void PhrasesTakeTheirValues()
    {
        using var world = new HeadlessWorld();
        Assert.Equal("今月の購入額は500円です。", FixedPhrase.Get(FixedPhraseType.SHOP_0003_0007, 500));
        // A phrase that came back as its own name would have no text.
        foreach (var phrase in Enum.GetValues<FixedPhraseType>()) Assert.NotEqual($"{phrase}", FixedPhrase.Get(phrase));
    }

    [Fact]
    public void ListsThatAreMissingOrShortDoNoHarm()
    {
        IList<string> list = ["a", "b", "c"];
        Assert.Equal(new[] { null, "c", null }, new[] { list.GetSafeValue(-1), list.GetSafeValue(2), list.GetSafeValue(3) });
        Assert.Null(((IList<string>?)null).RandomSelect());
        Assert.False(list.SafeInsert(3, "d") || list.AddExceptNull(null));
        // The seeds make the runs repeatable, and a hundred of them reach all six orders of three
        // letters.
        var orders = Enumerable.Range(0, 100).Select(seed => string.Concat(list.Shuffle(new Random(seed))!)).ToHashSet();
        Assert.Equal(["abc", "acb", "bac", "bca", "cab", "cba"], orders.Order());
        // Shuffle gives a new order and leaves the list itself as it was.
        Assert.Equal("abc", string.Concat(list));
    }

    [Fact]
    public void ACopySharesNothingWithTheOriginal()
    {
        var shared = new List<int> { 1 };
        var original = new Dictionary<string, List<int>[]> { ["a"] = [shared, shared] };
        var copy = DeepCopyHelper.DeepCopy(original);
        copy["a"][0].Add(2);
        Assert.Single(shared);
        // The same list stands twice in the original, so the copy too has one list in both places,
        // but a new one.
        Assert.Same(copy["a"][0], copy["a"][1]);
    }
}
