/*
 * Sets up a headless world in which real player units can be made, hit and listened to. The
 * constructor loads the databases and then the character and combat objects; after that Unit makes
 * units through the generator, Hit delivers a blow without a collision, and EventsOf records what
 * a character reports. The arena owns the world, and disposing the arena ends it.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using ONYR.Common.Utility;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Libraries.AssetBundles;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;

namespace ONYR.Tests;

/// <summary>Units made of the built packages, on an endless floor without stage or HUD.</summary>
public sealed class UnitArena : IDisposable
{
    public const int Lancer = 1001001, Sword = 110106, Lance = 210106, Bow = 320106;

    public UnitArena()
    {
        AssetBundleSetting.IsAssetBundleDirectAccess = true;
        AssetBundleManager.Instance.Setup("", "");
        World.WithSounds().Make<ObjectPool>();
        // Run drives the loading to its end, so the data is there before the character and combat
        // objects are instantiated and before a unit is asked for.
        World.Run(World.Make<ServerContext>().SetupDatabase());
        foreach (var area in new[] { "Battle/Characters", "Battle/Combat" }) BuiltIn.Load<SceneObject>(area)!.Instantiate();
    }

    /// <summary>
    /// Made by the initializer, which runs before the constructor's body uses it. A frame lasts a
    /// thirtieth of a second unless a test changes FrameSeconds.
    /// </summary>
    public HeadlessWorld World { get; } = new() { FrameSeconds = 1.0 / 30 };

    public void Dispose() => World.Dispose();

    /// <summary>It has 1000 hit points, and waits.</summary>
    public BattlePlayerController Unit(float x = 0, int unitId = Lancer, int weaponId = Lance)
    {
        // Filled by the callback during Run. If creation failed it would stay null, and the next
        // use would throw. Two frames then pass at the new place, so each call moves the whole
        // world on a little.
        BattlePlayerController? unit = null;
        var deck = new ClientDeckData { DeckStatus = new(1000, 300, 100, 100) };
        World.Run(BattleCharacterGenerator.Instance.CreatePlayerCharaAsync(unitId, new(unitId, weaponId), null, "", made => unit = made,
            deck));
        unit!.Transform.Position = new Vector3(x, 0, 0);
        World.Frames(2);
        return unit;
    }

    /// <summary>Lets a hit of somebody meet a unit's body, which the fallen lack.</summary>
    public void Hit(BattlePlayerController victim, BattleCharacterController attacker, AttackParameter hit)
    {
        // HitEnter is called directly instead of waiting for a collision. The check for an active
        // receiver does what physics would do by itself: it lets no blow reach a body that is
        // switched off.
        var sender = World.Make<BattleHitSender>();
        (sender.CharaController, sender.attackParameter, sender.AttackData) = (attacker, hit, new BattleAttackData { Power = 100 });
        if (victim.HitReceiver.SceneObject.ActiveInHierarchy) victim.HitEnter(sender);
    }

    /// <summary>The events of a character, in the order in which they come.</summary>
    public static List<string> EventsOf(BattleCharacterController character)
    {
        // The list is returned at once and goes on filling, so it has to be asked for before the
        // events of interest.
        var events = new List<string>();
        character.ChangeHpEvent += parameter => events.Add($"hp {parameter.Hp}");
        character.DamageStartEvent += (_, damage) => events.Add($"damage {damage}");
        character.RecoveryHpEvent += (_, healed) => events.Add($"heal {healed}");
        character.DeadStartEvent += _ => events.Add("falls");
        character.DeadEndEvent += _ => events.Add("lies");
        character.RevivalStartEvent += _ => events.Add("rises");
        return events;
    }
}
