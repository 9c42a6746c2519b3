/*
 * Checks small helpers for strings, sequences, numbers, enums, dates and dictionaries against
 * fixed answers. Cases calls each helper while its rows are built and pairs the result with the
 * expected value, and one theory compares the pairs. Inputs that a helper refuses have a separate
 * test, since an exception thrown while the rows are built would spoil the whole table.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Core.Extensions;
using Plovak.Brova.Client.Extensions.Core;
using Xunit;
using Client = Plovak.Brova.Client.Extensions.Core;
using Game = Core.Extensions.StringExtensions;

namespace ONYR.Tests;

public sealed class LanguageTests
{
    /// <summary>
    /// First carries an unnamed value 7 and another under "name", so the key picks between them.
    /// The numbers 3 and -1 run against the order of declaration: ToEnumerable is expected to give
    /// Second before First.
    /// </summary>
    private enum Kind { [EnumValue(7), EnumValue("name", "first")] First = 3, [EnumValue(8L)] Second = -1 }

    public static TheoryData<object?, object?> Cases => new()
    {
        { Game.SnakeToPascalCase("__A__B_"), "AB" },
        { Game.SnakeToPascalCase("MYROOM_SCENE"), "MyroomScene" },
        { Game.ToPascalCase("a1b_c2"), "A1bC2" },
        { Game.ToPascalCase("BIG_BATTLE_SCENE"), "BigBattleScene" },
        { Game.SnakeToLowerCamel("TOTAL_DAMAGE_POINT"), "totalDamagePoint" },
        { Game.PascalToSnakeCase("XMLData"), "x_m_l_data" },
        { Game.PascalToSnakeCase("Big_BattleScene"), "big_battle_scene" },
        { Game.SubstringAtCount("abcdefg", 3), new[] { "abc", "def", "g" } },
        { Game.CombineStrings(["a", "b", "c"], 1, 2, ','), "b,c" },
        { "a".Combine(["b", "c"], "-"), "a-b-c" },
        { Client.LinqExtensions.FirstOrDefault([0, 5], i => i == 0, 7), 7 },
        { Client.LinqExtensions.Chunk([1, 2, 3, 4, 5], 2).Select(c => c.Count), new[] { 2, 2, 1 } },
        { Client.LinqExtensions.Chunk([1, 2], 0).Select(c => c.Count), new[] { 2 } },
        { Enumerable.Range(0, 1000).Paginate(300, 4).Count(), 100 },
        { Enumerable.Range(0, 9).RandomElementAt(9).Order(), Enumerable.Range(0, 9) },
        { 5.InBetWeen(10, 1), true },
        { 11.InBetWeen(10, 1), false },
        { 0.Digits(), 1 },
        { 1000000000.Digits(), 0 },
        { 305.DigitsArray(), new[] { 3, 0, 5 } },
        { (-42).DigitsArray(), new[] { -2 } },
        { (-1.239).ToRoundDown(2), -1.23 },
        { Kind.First.GetValue<int>(), 7 },
        { Kind.First.GetValue<string>("name"), "first" },
        { Client.EnumExtensions.GetEnum<Kind>(8L), Kind.Second },
        { Client.EnumExtensions.ToEnumerable<Kind>(), new[] { Kind.Second, Kind.First } },
        { new DateTime(2020, 1, 2, 3, 4, 5).Format(), "2020-01-02 03:04:05" },
    };

    /// <summary>
    /// The rows hold lazy sequences and arrays, so they are read when the test runs and not listed
    /// at discovery. Assert.Equal compares such values element by element.
    /// </summary>
    [Theory, MemberData(nameof(Cases), DisableDiscoveryEnumeration = true)]
    public void EachHelperGivesItsAnswer(object? actual, object? expected) => Assert.Equal(expected, actual);

    [Fact]
    public void WhatDoesNotFitIsRefused()
    {
        var answer = new Dictionary<string, object?> { ["code"] = 1L };
        // The value is a boxed long, so reading it as int throws instead of converting, while a
        // missing key gives the default 0.
        Assert.Throws<InvalidCastException>(() => answer.GetValueOrDefault<int>("code"));
        Assert.Equal(0, answer.GetValueOrDefault<int>("missing"));
        // One element more than the 1000 that the table pages through, where page 4 of 300 skips
        // 900 and keeps 100.
        Assert.Throws<ArgumentException>(() => Enumerable.Range(0, 1001).Paginate(1, 1));
        Assert.Throws<FormatException>(() => "2020/01/02".ParseExact());
        // A null doesn't replace the value that is there.
        answer.AddOrOverride("code", null);
        Assert.Equal(1L, answer["code"]);
    }
}
