/*
 * Turns the battle sheets into packages of the content plan. Effects are read first and shots
 * named next, because attacks refer to both by name. Units and enemies follow, each through
 * AttackSheet, and then the effects that were asked for on the way. All parts share the plan, the
 * names and the looks that AddTo sets, so nothing else here may run before it. Trees end in Add,
 * which writes them into their package, while mistakes are gathered in the plan's problems and do
 * not stop the build.
 */
using System.IO;
using System.Text.RegularExpressions;
using ONYR.Content.Build;
using ONYR.Engine;
using ONYR.UI.Utility.Battle;

namespace ONYR.Content.Battle;

/// <summary>
/// The sheets in <c>battle/</c>: effects, shots, and the attacks of units and enemies. Each becomes the template that the game asks
/// for. One with "$attribute" in its name or ids is made once for each attribute of <c>looks.yaml</c>.
/// </summary>
public sealed partial class BattleStep : IBuildStep
{
    /// <summary>
    /// These four are set together at the start of AddTo and are null before it.
    /// </summary>
    private ContentPlan plan = null!;
    private SourceFolder builtIn = null!;
    private Names names = null!;
    private Node looks = null!;

    public void AddTo(ContentPlan plan)
    {
        // Without readable looks there are no attributes to build for, so the whole step is left
        // out.
        if (new SourceFolder(plan.Folder("battle")).Read("looks", plan.Problems) is not { } read) return;
        (this.plan, builtIn, names, looks) = (plan, new(plan.Folder("builtin")), new(plan), read);
        var authored = ReadEffects();
        var shots = Entries("shots").SelectMany(Variants).ToList();
        // All names are known before the first shot is made, so a shot may refer to one further
        // down. The list above is needed because the shots are gone through twice.
        names.Shots.UnionWith(shots.Select(shot => shot.Name));
        foreach (var (name, shot) in shots) Add(name, name, new ShotSheet(shot, names, plan.Problems).Make(name));
        foreach (var (_, attack) in Entries("units")) AddUnitAttack(attack);
        foreach (var (file, sheet) in Sheets("enemies")) AddEnemy(Path.GetFileNameWithoutExtension(file), sheet);
        // Makes the sizes that no sheet asks for, but the game's code.
        names.EffectList(looks["sized"]);
        // Stands after all sheets, since asking for an effect can bring new ones into
        // names.Effects. Those in authored have their packages already. The package is the part of
        // the name that the pattern matches, so several effects can share one.
        foreach (var (name, effect) in names.Effects.Where(effect => !authored.Contains(effect.Key)))
            Add(EffectPackage().Match(name).Value, name, effect);
        AddLightweight();

        // One wrong line is met once for each attribute.
        var problems = plan.Problems.Distinct().ToList();
        // Distinct reads only when asked, so it had to be copied into a list before this empties
        // its source.
        plan.Problems.Clear();
        plan.Problems.AddRange(problems);
    }

    /// <summary>
    /// The same pattern checks the names of effects and cuts the package out of them, and it is the
    /// generator's own.
    /// </summary>
    [GeneratedRegex(EffectGenerator.EFFECT_AB_NAME_REGEX)]
    private static partial Regex EffectPackage();

    /// <summary>Gives the names of those that are written as templates, and lie in their packages already.</summary>
    private HashSet<string> ReadEffects()
    {
        foreach (var file in Names.Files(plan.Folder("packages"), "ef_*.yaml", SearchOption.AllDirectories))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (new SourceFolder(Path.GetDirectoryName(file)!, builtIn).Expanded(name, []) is { } template) names.Effects[name] = template;
        }
        // A copy, taken before the sheets add theirs, so it keeps only the effects found in the
        // packages folder.
        var authored = names.Effects.Keys.ToHashSet();
        // A name that does not match is refused before its sheet is read. For a name already taken
        // the sheet is still read, so its own mistakes are reported too, but the first effect
        // stays.
        foreach (var (name, effect) in Entries("effects").SelectMany(Variants))
            if (!EffectPackage().IsMatch(name)
                || !names.Effects.TryAdd(name, new EffectSheet(effect, looks["layers"]!, names, plan.Problems).Make(name)))
                plan.Problems.Add(effect, name, "An effect needs a name of its own that begins with ef_.");
        return authored;
    }

    /// <summary>The ids of a combo and of a special move end in the number of the attribute; a skill has one attribute.</summary>
    private void AddUnitAttack(Node attack)
    {
        foreach (var (attribute, look) in looks["attributes"].Pairs())
        {
            // Standard 4 with attribute number 3 becomes 4 * 10 + 3 and so
            // standard_attack_043_controller. The attribute NONE makes no combos or special moves,
            // only the skills that name it.
            var number = Id(look["id"]!);
            var ofWeapons = number != (int)ONYR.Data.Code.WeaponAttributeKind.NONE;
            if (ofWeapons && attack["standard"] is { } standard)
                Make<BattleSkillController>($"standard_attack_{Id(standard) * 10 + number:D3}_controller", attribute, isCombo: true);
            if (ofWeapons && attack["special"] is { } special)
                Make<BattleMysteryController>($"mystery_attack_{Id(special) * 10 + number:D8}_controller", attribute);
            foreach (var (id, _) in attack["skills"].Pairs().Where(skill => skill.Value.Text == attribute))
                Make<BattleSkillController>($"skill_{id}_controller", attribute);
        }
        // The loop above passes over a skill whose attribute is unknown without a word, so it is
        // reported here.
        foreach (var (id, attribute) in attack["skills"].Pairs())
            if (looks["attributes"]![attribute.Text ?? ""] is null)
                plan.Problems.Add(attribute, id, $"There is no attribute \"{attribute}\".");

        void Make<T>(string name, string attribute, bool isCombo = false)
        {
            // The three keys that only say what to make are taken out, because AttackSheet refuses
            // keys that its controller does not have.
            var variant = InColoursOf(attribute, attack.Where(key => key is not ("standard" or "special" or "skills")));
            var sheet = new AttackSheet(variant, typeof(T), names, plan.Problems)
            {
                Movements = names.UnitMotions,
                IsCombo = isCombo,
                Attribute = attribute,
                UsualEffect = "ef_hit_" + attribute
            };
            Add(name, name, sheet.Make(name));
        }
    }

    /// <summary>Entries that are called like attack ids are attacks; the others are those of a template.</summary>
    private void AddEnemy(string id, Node sheet)
    {
        // The file's name is the enemy's id, and its movements must be known, or the enemy is left
        // out with a problem.
        var enemyId = Id(sheet.Of(id));
        if (!names.EnemyMotions.TryGetValue(enemyId, out var movements))
        {
            plan.Problems.Add(sheet, id, "needs a row in master/enemy.csv.");
            return;
        }
        var name = $"enemy_{enemyId:D8}_controller";
        // One entry can serve several attacks: "101 102" gives two with the same sheet. They are
        // kept as a list because they are used twice below, and a wrong id would otherwise be
        // reported twice.
        var attacks = sheet.Pairs().Where(entry => char.IsAsciiDigit(entry.Name[0]))
            .SelectMany(entry => entry.Name.Split(' ').Select(attackId => (Id: Id(entry.Value.Of(attackId)), Sheet: entry.Value))).ToList();
        var template = new TemplateExpander(used => builtIn.Read(used, plan.Problems), plan.Problems)
            .Expand(sheet.Where(key => !char.IsAsciiDigit(key[0])));
        var controllers = attacks.Select(attack =>
            new AttackSheet(attack.Sheet, typeof(BattleAttackController), names, plan.Problems) { Movements = movements }
                .Make($"Attack{attack.Id}"));
        // The path must agree with the name that Make gets above and with the child "Attacks"
        // below.
        var list = sheet.Map(("attackDataList",
            attacks.Select(attack => sheet.Map(("attackId", attack.Id), ("attackController", $"Attacks/Attack{attack.Id}")))));
        var components = template["components"] ?? sheet.Map();
        // The template's own "Attacks" gives way to the one built here; its other children stay.
        var children = template["children"].Each().Where(child => child["object"]?.Text != "Attacks");
        Add(name, name, template.With(sheet.Map(
            ("object", name),
            ("components", components.With(
                sheet.Map((nameof(BattleEnemyController), (components[nameof(BattleEnemyController)] ?? sheet.Map()).With(list))))),
            ("children", children.Append(sheet.Map(("object", "Attacks"), ("children", controllers)))))));
    }

    /// <summary>
    /// The game shows no effect of another player that this list lacks, so all are in it but those that are to be left out.
    /// </summary>
    private void AddLightweight()
    {
        var rules = looks["lightweight"].Pairs().ToList();
        // The first rule whose name begins the effect's name decides, so narrow rules go before
        // wide ones. A rule "ef_hit_" with "none" leaves out ef_hit_blunt, and an effect without a
        // rule stands for itself. The names are copied because names.Effect is called while the
        // rows are read.
        var rows = names.Effects.Keys.ToList()
            .Select(name =>
                (Name: name, Simple: rules.Find(rule => name.StartsWith(rule.Name)).Value ?? looks.Of(name)))
            .Where(row => row.Simple.Text != "none")
            .Select(row => looks.Map(("effectName", row.Name), ("simpleEffectName", names.Effect(row.Simple, row.Simple.Text ?? ""))));
        const string name = "battle_effect_common_setting";
        Add(name, name, looks.Map(("record", nameof(BattleEffectCommonSetting)), ("otherPlayerLightweightDataList", rows)));
    }

    private void Add(string package, string name, Node tree)
    {
        var target = plan.Package(package);
        // All are small, and the first fight may need any of them.
        target.DownloadPoint = PackagePlan.BeforeTutorial;
        // The first of two with the same name stays, and the second is only reported.
        if (target.AssetNames.Contains(name)) plan.Problems.Add(tree, name, "is there twice.");
        else target.Add(SourceFolder.KindOf(tree)!, name, NodeBinary.Write(tree));
    }

    private IEnumerable<(string File, Node Sheet)> Sheets(string folder)
    {
        // Read anew each time somebody goes through it, with its problems noted again, so callers
        // go through a folder once or keep a list. Sheets that cannot be read are skipped.
        foreach (var file in Names.Files(plan.Folder("battle", folder)))
            if (YamlFile.Read(SourceText.Read(file), file, plan.Problems) is { } sheet) yield return (file, sheet);
    }

    private IEnumerable<(string Name, Node Value)> Entries(string folder) => Sheets(folder).SelectMany(sheet => sheet.Sheet.Pairs());

    /// <summary>
    /// Only the name decides. "ef_hit_$attribute" becomes one entry for each attribute, such as
    /// ef_hit_fire, while an entry with the word only in its body stays single and unreplaced.
    /// </summary>
    private IEnumerable<(string Name, Node Value)> Variants((string Name, Node Value) entry) => !entry.Name.Contains("$attribute") ? [entry]
        : looks["attributes"].Pairs()
            .Select(attribute => (entry.Name.Replace("$attribute", attribute.Name), InColoursOf(attribute.Name, entry.Value)));

    /// <summary>
    /// After $attribute, each key of the attribute's look is replaced in turn, so "$id" becomes its
    /// number. This is plain replacement of text: a key that begins with another key must stand
    /// before it, or the shorter one eats its start.
    /// </summary>
    private Node InColoursOf(string attribute, Node sheet) => sheet.Rewritten(text => !text.Contains('$') ? text
        : looks["attributes"]![attribute].Pairs()
            .Aggregate(text.Replace("$attribute", attribute), (done, word) => done.Replace("$" + word.Name, word.Value.Text)));

    /// <summary>
    /// Text that is no number is reported and counts as 0, so that the build can go on.
    /// </summary>
    private int Id(Node node)
    {
        if (!int.TryParse(node.Text, out var id)) plan.Problems.Add(node, "", $"\"{node}\" is no id.");
        return id;
    }
}
