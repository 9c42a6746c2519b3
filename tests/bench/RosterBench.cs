/*
 * Measures how smoothly the weapon list turns its pages, and how much longer a full box takes to
 * open than one page. Run plays its way to the list by commands, turns through the pages for the
 * longest frame, and then times both openings through Open.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Tests;
using ONYR.Tests.Home;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Weapon;

namespace ONYR.Bench;

/// <summary>The list of a full box of weapons beside a list of one page. Nothing is drawn.</summary>
internal static class RosterBench
{
    private const int Page = 15;

    public static void Run(Bench bench)
    {
        using var game = new HomeGame();
        game.World.WithSounds();
        game.Server.To("veterans");
        game.ComeHome();
        foreach (var command in new[] { "tap text 編成", "tap object ChangeWeapon", "reach object Sort" }) game.Do(command);
        var (list, all) = (game.World.World.Scenes.Find<WeaponListPagerController>().Single(), UserData.Player.WeaponDataList!);

        // Turned first, while most pictures have still to be loaded.
        Open(all);
        // The icons now on screen carry the records of the page just opened.
        var onePage = list.GetComponentsInChildren<WeaponIconExtension>().Select(icon => icon.Record!).ToList();
        var longest = 0.0;
        // The division leaves out a last page that isn't full: 100 weapons would give pages 2 to
        // 6.
        for (var page = 2; page <= all.Count / Page; page++)
            for (var frame = 0; frame < 10; frame++)
            {
                // The first of ten frames includes the call that turns the page; the others catch
                // work that follows later.
                var before = ThreadTime.Milliseconds;
                if (frame == 0) list.SetupDisplayPage(page);
                game.World.Frames();
                longest = Math.Max(longest, ThreadTime.Milliseconds - before);
            }
        bench.Took("the longest frame of turning a page of weapons", 1000.0 / 60, longest);
        bench.Compare($"a box of {all.Count} weapons opens, beside one page", 1.5, () => Open(all), () => Open(onePage), rounds: 150);

        // An opening ends when the icons have loaded, so their loading is part of the time.
        void Open(List<UserWeaponData> weapons)
        {
            list.Setup(weapons, UserData.Player, 0, 1);
            game.World.Run(list.WaitIconLoading());
            game.World.Frames();
        }
    }
}
