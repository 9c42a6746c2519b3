using System;
using System.Collections.Generic;
using System.Linq;
using Xunit;
using Xunit.Abstractions;

[assembly: TestCollectionOrderer("ONYR.Tests.LongestFirst", "Onyr.Played.Tests")]

namespace ONYR.Tests;

/// <summary>
/// The classes that play whole raids in a room take minutes, and those that start the real program wait long for it. Begun late, one would
/// end alone.
/// </summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    private static readonly string[] longest = [".Rooms.Faults.", ".Rooms.", ".KilledGame", ".Raids."];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> all) =>
        all.OrderBy(one => Array.FindIndex(longest, one.DisplayName.Contains) is >= 0 and var place ? place : longest.Length);
}
