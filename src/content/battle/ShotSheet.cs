/*
 * Builds the node tree of one shot object. Make checks the sheet's entries, reads the shape and
 * the timed calls, then has Clip, OwnValues, Controller and Children each make a part. Calls in
 * the clip refer to sounds, effects and follow-ups by their place in a list; Clip adds to the
 * sound and effect lists and Controller writes them out. Mistakes are added to the problems while
 * building goes on, and entries without a value are left out.
 */
using ONYR.Engine;
using ONYR.UI.Utility.Battle;

namespace ONYR.Content.Battle;

/// <summary>Makes the template of one shot of a sheet: its hit, its warning, its follow-ups and the clip that steers it.</summary>
internal sealed class ShotSheet(Node shot, Names names, ContentProblems problems)
{
    /// <summary>
    /// Kept in the sheet's order, which otherOccurObjects repeats, so that a place in this list is
    /// the number PlayOccurObject passes.
    /// </summary>
    private readonly List<string> followUps = [.. shot["then"].Pairs().Select(option => option.Name)];
    private readonly List<string> effects = names.EffectList(shot["effectNames"]), cues = [];

    public Node Make(string objectName)
    {
        problems.Refuse(shot, "A shot", ["shape", "at", "warn", "hit", "then", "calls"], SheetNodes.IsFieldOf<BattleOccurObjectController>);
        // The shape is null if it is missing or unreadable; the shot then gets neither a hit
        // volume nor a warning.
        var (shape, hit) = (HitShape.Read(shot["shape"], problems), shot["hit"] ?? shot.Map());
        problems.Refuse(hit, "A shot's hit", ["effect", "state"], SheetNodes.IsFieldOf<AttackParameter>);
        problems.RefuseExcess(hit);
        var calls = Timeline.Read(shot["calls"], problems);
        if (!calls.Exists(call => call.Method is "Play" or "PlaySetup"))
            problems.Add(shot, "calls", "A shot starts with Play or PlaySetup.");
        var warning = shot["warn"].IsTrue() ? shape : null;
        if (warning is null && calls.Find(call => call.Method == "AttackAreaOn") is { } shown)
            problems.Add(shown.At, "", "AttackAreaOn needs a shape and warn: true.");
        // Must come before Controller: numbering the calls adds names to cues and effects, and
        // Controller copies both lists into nodes.
        var clip = Clip(calls, hasHit: shape is not null);
        var animator = shot.Map(("clock", "Physics"), ("controller", shot.Map(("states", shot.Map(("play", shot.Map(("clip", clip))))))));
        var kept = OwnValues(hit);
        return shot.Map(
            ("object", objectName),
            ("components", shot.Map(("Animator", animator), ("BattleOccurObjectController", Controller(warning, kept is not null)),
                ("OccurAttackStatusSetting", kept))),
            ("children", Children(shape, warning, hit, calls)));
    }

    /// <summary>What its hit names it keeps, whatever the attack says.</summary>
    private static Node? OwnValues(Node hit)
    {
        // Each value written in the hit or its state yields one flag: totalStateTime gives
        // overwritetotalStateTime. With none written, the whole component is left out.
        var own = hit.FieldsOf<AttackParameter>().Pairs().Concat(hit["state"].Pairs()).ToList();
        return own.Count == 0 ? null : hit.Map(own.Select(entry => ("overwrite" + entry.Name, (object?)true)));
    }

    private Node Controller(HitShape? warning, bool keepsValues)
    {
        var views = warning is null ? null : new[] { shot.Map(("attackAreaStatus", "Warning"),
            ("attackAreaViewSetting", shot.Map(("typeId", warning.WarningType)))) };
        // "Fall" and "Then/" are paths to objects that Children makes, so the names must change in
        // both places.
        var parts = shot.Map(
            ("animator", "."), ("directionType", "Direction360"), ("fallRootObj", "Fall"), ("soundNameList", cues),
                ("attackAreaViewDataList", views),
            ("otherOccurObjects", followUps.Select(name => "Then/" + name)), ("occurAttackStatusSetting", keepsValues ? "." : null));
        // Later entries win: the sheet's fields replace the defaults, then the resolved effect
        // lists replace the names as written, such as "name*5".
        return parts.With(shot.FieldsOf<BattleOccurObjectController>())
            .With(shot.Map(("effectNames", effects), ("vanishEffectNames", names.EffectList(shot["vanishEffectNames"]))));
    }

    private IEnumerable<Node> Children(HitShape? shape, HitShape? warning, Node hit, List<Call> calls)
    {
        yield return shot.Map(("object", "Fall"));
        if (shape is not null)
        {
            var sender = hit.Map(
                ("hitEffectNameList", AttackSheet.HitEffects(hit, "ef_hit_blunt", names)),
                ("attackParameter", hit.FieldsOf<AttackParameter>()), ("stateObject", hit["state"]));
            var volume = shot.Map(("object", "Hit"), ("at", HitShape.Place(shot["at"])),
                ("components", shot.Map(shape.Collider, ("BattleHitSender", sender))));
            yield return shot.Map(("object", "Body"), ("children", new[] { volume }));
        }
        // With AttackAreaOn at 0.5 and ColliderOn at 1.3 the warning fills in 0.8 seconds. Without
        // a later end this is null, and Warning takes 1 second.
        var seconds =
            Timeline.Between(calls, call => call.Method == "AttackAreaOn", call => call.Method is "AttackAreaOff" or "ColliderOn");
        if (warning is not null)
            yield return shot.Map(("object", "Warning"),
                ("components", shot.Map(("AttackAreaStatus", warning.Warning(shot["at"], seconds)))));
        yield return shot.Map(("object", "Then"), ("children", shot["then"].Pairs().Select(option =>
            shot.Map(("object", option.Name),
                ("components", shot.Map(("OccurObjectOption", AttackSheet.Volley(option.Value, names, problems))))))));
    }

    /// <summary>Its hit is on from the start, unless the sheet switches it on itself.</summary>
    private Node Clip(List<Call> calls, bool hasHit)
    {
        var switches = calls.FindAll(call => call.Method is "ColliderOn" or "ColliderOff");
        var clip = Timeline.Clip(shot, calls.Except(switches).Select(Numbered), typeof(BattleOccurObjectController), problems);
        if (switches.Count == 0) return clip;
        if (!hasHit) problems.Add(switches[0].At, "", $"{switches[0].Method} needs a shape.");
        // The state before the first switch is its opposite: ColliderOn at 0.4 gives off at 0 and
        // on at 0.4. Of several keys at one time the last counts, so ColliderOn at 0 beats the key
        // put before it.
        var keys = switches.Select(call => (call.Time, IsOn: call.Method == "ColliderOn"))
            .Prepend((Time: 0, IsOn: switches[0].Method == "ColliderOff"))
            .GroupBy(key => key.Time).Select(same => (shot.Of(same.Key).Text!, (object?)same.Last().IsOn));
        return clip.With(shot.Map(("moves", shot.Map(("Body/Hit", shot.Map(("active", shot.Map(keys))))))));
    }

    private Call Numbered(Call call)
    {
        if (call.Method == "PlayOccurObject" && !followUps.Contains(call.First))
            problems.Add(call.At, "", $"This shot has no \"{call.First}\" under then.");
        // Follow-ups are passed as a copy, so an unknown name can't add a path to an object that
        // doesn't exist. Cues and effects are passed themselves, to grow.
        return call.Method switch
        {
            "PlayOccurObject" => call.Numbered([.. followUps], call.First),
            "PlaySound" => call.Numbered(cues, names.Cue(call.At, call.First)),
            "PlayEffect" => call.Numbered(effects, names.Effect(call.At, call.First)),
            _ => call,
        };
    }
}
