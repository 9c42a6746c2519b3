/*
 * Reads one attack from its sheet and gives back the tree of its controller object, with an
 * animator and a child for each hit. Make goes through the steps first: that turns the names in
 * their calls into places in lists, and records which hit is current at each call. Only then can
 * the lists be handed to the controller, and the hits be built, since a warning's length comes
 * from those recorded calls. Mistakes in the sheet are added to the problems and work goes on, so
 * one run can report many. The lists fill up on the way, so an instance serves for one attack
 * only.
 */
using ONYR.Engine;
using ONYR.UI.Utility.Battle;

namespace ONYR.Content.Battle;

/// <summary>
/// Makes an attack controller of one attack of a sheet: an object for each of its hits, and an animator state for each of its steps.
/// Names of hits, effects, cues and movements become places in the controller's lists.
/// </summary>
internal sealed class AttackSheet(Node attack, Type controller, Names names, ContentProblems problems)
{
    /// <summary>
    /// The keys that Hit reads by name. Any other key of a hit must be a field of AttackParameter
    /// or AttackSetting, and is passed on as such.
    /// </summary>
    private static readonly string[] hitKeys = ["shape", "at", "warn", "effect", "state", "shot", "cancelFlag"];

    /// <summary>
    /// In the order of the sheet, because a hit's place here is the number that SetAttackIndex gets
    /// and its place in attackSettingList.
    /// </summary>
    private readonly List<string> hits = [.. attack["hits"].Pairs().Select(hit => hit.Name)];
    /// <summary>
    /// Filled by Numbered while the steps are read, and empty until then.
    /// </summary>
    private readonly List<string> motions = [], effects = [], cues = [];

    /// <summary>The calls of all steps, each with the hit that is current then.</summary>
    private readonly List<(Call Call, int Step, string? Hit)> made = [];

    /// <summary>What the figure of whoever attacks can do.</summary>
    public required HashSet<string> Movements { get; init; }

    /// <summary>Its steps follow each other when the player asks in time, and the last is followed by the first.</summary>
    public bool IsCombo { get; init; }

    /// <summary>For the hits that name no attribute and no effect of their own.</summary>
    public string? Attribute { get; init; }
    /// <summary>
    /// AddEnemy leaves this as it is, while the attacks of units put the effect of their attribute
    /// here.
    /// </summary>
    public string UsualEffect { get; init; } = "ef_hit_blunt";

    /// <summary>
    /// The type of the controller decides the name of the trigger, which must be the same in the
    /// animator's parameters and in the transitions between states.
    /// </summary>
    private bool IsSpecial => controller == typeof(BattleMysteryController);
    private string Trigger => IsSpecial ? "MysteryAttack" : "Attack";

    /// <summary>The entries of a shot's option, with the shot's name checked.</summary>
    public static Node Volley(Node option, Names names, ContentProblems problems)
    {
        // A shot may be written as its bare name, which is the same as an option with nothing but
        // objectName.
        if (option.Text is not null) option = option.Map(("objectName", option));
        problems.Refuse(option, "A shot", ["objectName"], SheetNodes.IsFieldOf<OccurObjectOption>);
        names.Shot(option["objectName"] ?? option, option["objectName"]?.Text ?? "");
        return option;
    }

    /// <summary>Each hit that deals damage is seen and heard.</summary>
    public static List<string> HitEffects(Node hit, string usual, Names names) => names.EffectList(hit["effect"]
        ?? (hit["hitType"]?.Text?.ToUpperInvariant() is null or "DAMAGE" or "DAMAGE_FORM_MAX_HP_RATE" ? hit.Of(usual) : null));

    public Node Make(string objectName)
    {
        // Fields of the controller itself may stand beside hits and steps, in any case of letters;
        // other keys are refused.
        var own = attack.Where(
            name => Array.Exists(Authored.Members(controller), member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase)));
        problems.Refuse(attack, "An attack", ["hits", "steps"], name => own[name] is not null);
        // Must come before the lists and the hits below: it fills motions, effects and cues, and
        // the calls that WarningTime searches.
        var states = States(attack["steps"].Each());
        var parameters = attack.Map((Trigger, "trigger"), ("Combo", controller == typeof(BattleSkillController) ? "true" : null));
        var lists = attack.Map(("animator", "."), ("attackSettingList", hits), ("animNameList", motions), ("effectNameList", effects),
            ("soundNameList", cues));
        return attack.Map(
            ("object", objectName),
            ("components", attack.Map(
                ("Animator", attack.Map(("clock", "Physics"), ("controller", attack.Map(("parameters", parameters), ("states", states))))),
                (controller.Name, lists.With(own)))),
            ("children", attack["hits"].Pairs().Select(hit => Hit(hit.Name, hit.Value))));
    }

    /// <summary>
    /// Makes "idle" and then "step1", "step2" and so on. Idle waits for the trigger, and each step
    /// names the states that may follow it and on what condition.
    /// </summary>
    private Node States(List<Node> steps)
    {
        List<(string, object?)> states = [("idle", attack.Map(("next", attack.Map(("step1", Trigger)))))];
        var hit = hits.FirstOrDefault();
        if (steps.Count == 0) problems.Add(attack, "steps", "An attack needs a list of steps.");
        foreach (var (index, step) in steps.Index())
        {
            var calls = Timeline.Read(step.Where(key => key != "next"), problems);
            // The current hit changes before the call is recorded, so SetAttackIndex itself
            // already counts for the new one. It also lasts beyond a step: if step 1 chooses "b",
            // a ColliderOn in step 2 is still checked against "b". Before any choice the first hit
            // is current.
            foreach (var call in calls) made.Add((call, index, hit = call.Method == "SetAttackIndex" ? call.First : hit));
            var (isLast, ends) = (index == steps.Count - 1, calls.Exists(call => call.Method == "Standby"));
            if (isLast && !ends && step["next"] is null)
                problems.Add(step, "steps", "The last step never calls Standby, so the attack would not end.");
            // What the step says itself goes first. Otherwise a combo goes on only if the player
            // asked in time, a single last step leads nowhere, and others wait for the trigger
            // again.
            var onwards = step["next"] ?? (object?)(IsCombo ? "Attack and Combo" : isLast ? null : Trigger);
            // The index counts from 0 and the states from 1, so of three steps index 0 leads to
            // "step2", and index 2 back to "step1".
            var next = step.Map(("idle", ends ? "end" : null), ($"step{(isLast ? 1 : index + 2)}", onwards));
            // Whatever the body did before may have looped.
            Call once = new(step, 0, "SkeletalAnimationLoopOff", []);
            states.Add(($"step{index + 1}",
                step.Map(("clip", Timeline.Clip(step, calls.Select(Numbered).Prepend(once), controller, problems)), ("next", next))));
        }
        // Done after all steps, with the hits' names as they were recorded before Numbered
        // replaced them.
        foreach (var (call, _, name) in made) CheckUse(call, name is null ? null : attack["hits"]![name]);
        CheckTell();
        return attack.Map(states);
    }

    private Call Numbered(Call call)
    {
        if (call.Method == "SetAttackIndex" && !hits.Contains(call.First))
        {
            problems.Add(call.At, "", $"This attack has no hit \"{call.First}\". It has {string.Join(", ", hits)}.");
            // Place 0 only lets the work go on, so that later mistakes are found as well; the
            // problem is already noted.
            return call with { Arguments = ["0"] };
        }
        if (call.Method is "PlaySkeletalAnim" or "PlayForceSkeletalAnim" && !Movements.Contains(call.First))
            problems.Add(call.At, "", $"This figure has no movement \"{call.First}\". It has {string.Join(", ", Movements)}.");
        // Calls that name something get its place in the list instead, so nothing may sort or thin
        // out these lists afterwards. Other calls pass unchanged.
        return call.Method switch
        {
            "SetAttackIndex" => call.Numbered(hits, call.First),
            "PlaySound" => call.Numbered(cues, names.Cue(call.At, call.First)),
            "PlayEffect" or "PlayForceEffect" or "StopEffect" or "FadeOutEffect" =>
                call.Numbered(effects, names.Effect(call.At, call.First)),
            "PlaySkeletalAnim" or "PlayForceSkeletalAnim" => call.Numbered(motions, call.First),
            _ => call,
        };
    }

    private void CheckUse(Call call, Node? hit)
    {
        // The order of the cases matters: aimed shots come before the general PlayShot, so that
        // they are told of the missing targetingType. Colliders refuse a hit with a shot, because
        // Hit gives such a hit no volume. Without any current hit, each of these calls is
        // reported.
        var missing = call.Method switch
        {
            "ColliderOn" or "ColliderOff" when hit?["shape"] is null || hit["shot"] is not null => "a shape and no shot",
            "AttackAreaOn" or "AttackAreaOff" when !(hit?["warn"]).IsTrue() => "warn: true",
            "PlayShotTarget" or "PlayShotTargetFieldCustom" when hit?["shot"]?["targetingType"] is null => "a shot with a targetingType",
            _ when call.Method.StartsWith("PlayShot") && hit?["shot"] is null => "a shot",
            _ => null,
        };
        if (missing is not null) problems.Add(call.At, "", $"{call.Method} needs a current hit with {missing}.");
    }

    /// <summary>Who looks elsewhere must hear each area of an attack that would knock him down.</summary>
    private void CheckTell()
    {
        if (!attack["hits"].Pairs().Any(hit => hit.Value["downFlag"].IsTrue())) return;
        // One hit with downFlag puts every area of the attack under this rule. For an area at .4 a
        // sound at .3 or .4 of the same step will do, but not one at .5 or in the step before.
        foreach (var area in made.Where(one => one.Call.Method == "AttackAreaOn"))
            if (!made.Exists(one => one.Call.Method == "PlaySound" && one.Step == area.Step && one.Call.Time <= area.Call.Time))
                problems.Add(area.Call.At, "", "A hit that knocks down needs a PlaySound when its area appears.");
    }

    private Node Hit(string name, Node hit)
    {
        problems.Refuse(hit, "A hit", hitKeys, key => SheetNodes.IsFieldOf<AttackParameter>(key)
            || SheetNodes.IsFieldOf<AttackSetting>(key));
        problems.RefuseExcess(hit);
        var (shape, shot) = (HitShape.Read(hit["shape"], problems), hit["shot"]);
        var warning = hit["warn"].IsTrue() ? shape : null;
        if (hit["warn"].IsTrue() && hit["shape"] is null) problems.Add(hit, name, "A warning needs a shape.");
        // A shot takes the place of the hit effects here. The child "Hit" that directionObjectList
        // points to is made below for each hit, even when it has no volume.
        var setting = hit.Map(
            ("attackType", "NoDirection"),
            ("directionObjectList", new[] { hit.Map(("angleType", "None"), ("sceneObj", "Hit")) }),
            ("hitEffectNameList", shot is null ? HitEffects(hit, UsualEffect, names) : null),
            ("attackParameter", hit.Map(("attributeKind", Attribute)).With(hit.FieldsOf<AttackParameter>())),
            ("stateObject", hit["state"]),
            ("attackAreaViewSetting", warning is null
                ? null
                : hit.Map(("typeId", warning.WarningType), ("cancelFlag", hit["cancelFlag"]))));
        var volume = shape is null || shot is not null ? null : hit.Map(shape.Collider, ("BattleHitSender", hit.Map()));
        // A field that both types have goes into attackParameter alone, hence the filter on the
        // setting's fields.
        return hit.Map(
            ("object", name),
            ("components", hit.Map(
                ("AttackSetting", setting.With(hit.FieldsOf<AttackSetting>().Where(key => !SheetNodes.IsFieldOf<AttackParameter>(key)))),
                ("AttackAreaStatus", warning?.Warning(hit["at"], WarningTime(name))),
                ("OccurObjectOption", shot is null ? null : Volley(shot, names, problems)))),
            ("children", new[] { hit.Map(("object", "Hit"), ("active", false), ("at", HitShape.Place(hit["at"])),
                ("components", volume)) }));
    }

    /// <summary>
    /// How long the area shows before it strikes or vanishes. Calls are grouped by step because
    /// each step is a clip with its own times; the first step that yields a length decides, and
    /// without one the result is null.
    /// </summary>
    private float? WarningTime(string hit) => made.Where(entry => entry.Hit == hit).GroupBy(entry => entry.Step, entry => entry.Call)
        .Select(step =>
            Timeline.Between(step, call => call.Method == "AttackAreaOn", call => call.Method is "AttackAreaOff" or "ColliderOn"))
        .FirstOrDefault(seconds => seconds is not null);
}
