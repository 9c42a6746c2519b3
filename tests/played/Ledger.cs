/*
 * Pairs what the client has cached (money, souls, coins, units, weapons, materials) with the same
 * values from the server's store and puts each mismatch into words. Difference builds the pairs
 * inside one call to the server and keeps the unequal ones. List turns a collection into one
 * sorted text, so that a plain Equals can compare it and Tell can take it apart again.
 */
using System.Collections.Generic;
using System.Linq;
using ONYR.Data.DataCache;
using ONYR.Server;
using ONYR.Server.Players;

namespace ONYR.Tests;

/// <summary>Compares what the client shows of the player's belongings with what the server has.</summary>
internal static class Ledger
{
    /// <summary>Empty while both agree.</summary>
    public static string Difference(GameServer server)
    {
        var player = UserData.Player;
        // A client without a player number or without its lists counts as agreeing, so this may be
        // asked before sign-in.
        if (player is not { Status: { user_id: > 0 } status, UnitDataList: { } units, WeaponDataList: { } weapons }) return "";
        return server.With(store =>
        {
            var owned = new Possessions(store, status.user_id);
            List<(string Name, object Here, object There)> rows =
            [
                ("money", status.money, owned.Status.money), ("soul", status.soul, owned.Status.soul),
                ("coins", (status.coin_data?.payment, status.coin_data?.free),
                    (owned.Status.coin_data?.payment, owned.Status.coin_data?.free)),
                ("units", List(units.Select(unit => $"{unit.user_unit_id}:{unit.unit_id} {unit.level} {unit.limit_break_level}")),
                    List(owned.Units.Select(unit => $"{unit.user_unit_id}:{unit.unit_id} {unit.level} {unit.limit_break_level}"))),
                ("weapons", List(weapons.Select(weapon => $"{weapon.user_weapon_id}:{weapon.weapon_id} {weapon.level}")),
                    List(owned.Weapons.Select(weapon => $"{weapon.user_weapon_id}:{weapon.weapon_id} {weapon.level}"))),
            ];
            foreach (var item in (player.DrennItemDataList ?? []).Concat(player.OtherItemDataList ?? []))
                rows.Add(($"material {item.material_item_id}", item.amount, owned.Material(item.material_item_id)));
            // Both sides are boxed, so they must have the same type: an int never equals a long.
            return string.Join("; ", rows.Where(row => !Equals(row.Here, row.There)).Select(Tell));
        });
    }

    private static string List(IEnumerable<string> things) => string.Join(", ", things.Order());

    private static string Tell((string Name, object Here, object There) row)
    {
        if (row is not { Here: string here, There: string there }) return $"{row.Name}: {row.Here} here, {row.There} there";
        // With "1:5 3 0, 2:7 1 0" here and "1:5 4 0, 2:7 1 0" there, only "1:5 3 0" and "1:5 4 0"
        // are told.
        var (own, other) = (here.Split(", "), there.Split(", "));
        return $"{row.Name}: only here {List(own.Except(other))}, only there {List(other.Except(own))}";
    }
}
