/*
 * Plans the skeletons of people, weapons and enemies, with their templates and settings. AddTo
 * loads the catalogue once and passes it on; the private Add methods read texts and motions while
 * planning but leave drawing to lambdas, which may run later on several threads. Each drawn part
 * goes in with a sum from Drawn, so whatever its lambda depends on has to be in that sum.
 * Templates and settings become bytes at once, without a sum. Any entry in plan.Problems fails the
 * build.
 */
using System.IO;
using ONYR.Content.Art;
using ONYR.Content.Art.Creatures;
using ONYR.Content.Art.Figures;
using ONYR.Content.Art.Textures;
using ONYR.Content.Skeletons;
using ONYR.Content.Skeletons.Puppets;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>
/// All figures that move. In fights: a model for each unit, weapon and enemy, and the animations that units share, one package a file of
/// movements. In menus and stories: large ones, which bring their own.
/// </summary>
public sealed class FiguresStep : IBuildStep
{
    /// <summary>
    /// Enemies with a row of this stage in enemy_status get the download point BeforeTutorial.
    /// </summary>
    private const int TutorialStage = 10030110;

    /// <summary>Layout units by which the figures of stories are lowered further: they show from head to waist above the window.</summary>
    private const int StoryDrop = 214;

    /// <summary>
    /// The code that draws, cuts and moves figures: the drawing tools directly in <c>art/</c>, but not its other subjects.
    /// </summary>
    private static readonly string figureCode = MakingCode.Of(file => Path.GetDirectoryName(file) == Path.Combine("content", "art"))
        + MakingCode.Of("content/art/figures/", "content/skeletons/", "content/build/FiguresStep",
            "engine/skeletons/", "engine/maths/", "engine/templates/YamlFile");

    /// <summary>
    /// Kept apart from figureCode, so that a change to the creatures' code makes enemies anew but
    /// not people and weapons.
    /// </summary>
    private static readonly string creatureCode = MakingCode.Of("content/art/creatures/");

    public void AddTo(ContentPlan plan)
    {
        var catalogue = new Catalogue(plan.Source);
        foreach (var (id, look) in catalogue.Fighters)
            AddModel(plan, $"player_model_{id:D8}_skeletondata", look.ToString(), () => HumanModel.Make(look));
        foreach (var (id, look) in catalogue.Arms)
            AddModel(plan, $"weapon_{id:D8}_skeletondata", look.ToString(), () => HumanModel.Make(look));
        AddMovements(plan);
        AddEnemies(plan, catalogue);
        AddSpectacles(plan, catalogue);
    }

    /// <summary>A file of the creature's own name comes before the one of its build.</summary>
    public static IEnumerable<string> MotionFiles(ContentPlan plan, Creature creature) =>
        new[] { creature.Name, CreatureModel.PlanOf(creature) }
            .Select(file => plan.Folder("motions", "creatures", file + ".yaml")).Where(File.Exists);

    /// <summary>
    /// Gives a new sum on each call, because Add changes the one it is called on and AddEnemies
    /// goes on adding to it.
    /// </summary>
    private static Fingerprint Drawn(string look) => new Fingerprint().Add(figureCode).Add(look);

    /// <summary>
    /// The look has to tell whatever make depends on beyond figureCode, since equal sums stand for
    /// one result.
    /// </summary>
    private static void AddModel(ContentPlan plan, string name, string look, Func<(SkeletonSource, IReadOnlyList<Picture>)> make) =>
        plan.Package(name).Add("skeleton", name, Drawn(look), () => Write(make()));

    private static void AddMovements(ContentPlan plan)
    {
        var (mixes, fluids) = (new List<string>(), new List<string>());
        foreach (var file in SourceText.Files(plan.Folder("motions"), "*.yaml", SearchOption.TopDirectoryOnly))
        {
            var (tag, text) = (Path.GetFileNameWithoutExtension(file), SourceText.Read(file));
            if (YamlFile.Read(text, file, plan.Problems) is not { } tree) continue;
            var motions = new PuppetReader(plan.Problems).Read(tree);
            mixes.AddRange(motions.Select(motion => $"{{ animationName: {motion.Name}, mixTag: {tag} }}"));
            fluids.Add($"{{ mixTag: {tag}, fluidNameList: [{string.Join(", ", Cloth.All.Select(cloth => cloth.Name))}] }}");
            // The base package and the cloth packages of one file share this list. Lazy draws it
            // once, whichever thread asks first, and not at all when those packages come from the
            // cache.
            var drawings = new Lazy<List<PuppetDrawing>>(() =>
                [.. SideBySide.Work(motions.SelectMany(motion => View.All.Select(view => (motion, view))),
                    one => new PuppetDrawing(one.motion, one.view))]);
            Add($"player_base_{tag}", drawing => drawing.Body());
            foreach (var cloth in Cloth.All) Add($"player_fluid_{tag}_{cloth.Name}", drawing => drawing.Sway(cloth));

            // The package's name is in the sum because the packages of one file share its text but
            // hold different motions: without it Body and Sway would pass for the same result.
            void Add(string package, Func<PuppetDrawing, SkeletonMotion> draw) =>
                plan.Package(package).Add("text", package + ".skel.bytes", Drawn(package + text),
                () => SkeletonBinary.Write(
                    new() { Bones = HumanBones.Make(), Slots = HumanModel.Slots, Motions = [.. drawings.Value.Select(draw)] }));
        }
        AddSetting(plan, "player_animation_mix_setting", "SkeletalAnimationMixSetting", $"animationMix: [{string.Join(", ", mixes)}]");
        // Hair and cloth sway alike, however somebody moves.
        var types = MasterRow.Table(plan.Folder("master"), "unit").Select(unit => unit.Text("motion_type_id")).Distinct();
        // Each distinct motion_type_id of the unit table gets this whole list: three types and two
        // files give three entries of two tags.
        var names = string.Join(", ", fluids);
        var lists = types.Select(type => $"{{ motionTypeId: {type}, fluidNameDataList: [{names}] }}");
        AddSetting(plan, "player_fluid_setting", "PlayerFluidSetting", $"fluidAnimationDataList: [{string.Join(", ", lists)}]");
    }

    /// <summary>
    /// The values have to be valid YAML, since the parsed tree is taken as not null.
    /// </summary>
    private static void AddSetting(ContentPlan plan, string name, string record, string values) =>
        plan.Package(name).Add("record", name, NodeBinary.Write(YamlFile.Read($"record: {record}\n{values}\n", name, plan.Problems)!));

    /// <summary>Each enemy with its template, so that a new one fights as soon as it is drawn.</summary>
    private static void AddEnemies(ContentPlan plan, Catalogue catalogue)
    {
        var tutorialEnemies = MasterRow.Table(plan.Folder("master"), "enemy_status")
            .Where(row => row.Number("stage") == TutorialStage).Select(row => row.Number("enemy_id")).ToList();
        foreach (var (id, creature) in catalogue.Enemies)
        {
            var name = $"enemy_{id:D8}_skeletal";
            // Read while planning, so that the sum and the later parsing see the same text even if
            // a file changes in between.
            var files = MotionFiles(plan, creature).Select(file => (Path: file, Text: SourceText.Read(file))).ToList();
            var text = string.Concat(files.Select(file => file.Text));
            if (tutorialEnemies.Contains(id)) plan.Package(name).DownloadPoint = PackagePlan.BeforeTutorial;
            var size = CreatureModel.ScaleOf(creature) * creature.Height * .07f;
            // The template's effects are made for large ones.
            var effects = creature.Height < 300 ? ", SkeletalCharacterController.effectNameList: [ef_blast_melt_x15, ef_state_stun]" : "";
            AddTemplate(plan, name, $"use: Battle/Enemy\nobject: {name}\n"
                + $"set: {{ Body/SkeletonFigure.data: {name}_data, Shadow/scale: [{size}, 1, {size}]{effects} }}\n");
            plan.Package(name).Add("skeleton", name + "_data", Drawn(name + text).Add(creatureCode), () =>
            {
                var (body, pictures) = CreatureModel.Make(creature);
                var problems = new ContentProblems();
                // MotionFiles puts the creature's own file first and DistinctBy keeps the first of
                // a name, so its own "idle" would replace that of its build.
                var motions = files
                    .SelectMany(file => new CreatureReader(problems).Read(YamlFile.Read(file.Text, file.Path, problems)!, body.Bones))
                    .DistinctBy(motion => motion.Name).ToList();
                // ConvertAll finishes its new list before AddRange appends it, so five motions
                // become ten.
                motions.AddRange(motions.ConvertAll(motion => CreatureModel.FromBehind(motion, creature)));
                // Enemies are made side by side, so the shared list needs the lock. The empty
                // result below isn't cached, so the next build tries again.
                lock (plan.Problems) plan.Problems.AddRange(problems);
                if (problems.Count > 0) return [];
                return SkeletonAssets.Write(new()
                {
                    Scale = body.Scale,
                    Bones = body.Bones,
                    Slots = body.Slots,
                    Pictures = body.Pictures,
                    Motions = motions,
                }, Atlas(pictures));
            });
        }
    }

    /// <summary>
    /// The large figures: in menus all units and those who speak there, in stories their cast, with more faces and a template each.
    /// </summary>
    private static void AddSpectacles(ContentPlan plan, Catalogue catalogue)
    {
        var people = catalogue.Fighters.Concat(catalogue.Speakers).ToList();
        // The menus' text is in the sum since the motions come from it; "spectacle" sets it apart
        // from the fight model of the same look.
        if (ReadFigures(plan, "spectacle") is { } menus)
            foreach (var (id, look) in people) AddModel(plan, $"spectacle_{id}_skeletondata", "spectacle" + look + menus.Text, () =>
                SpectacleModel.Make(look, menus.Motions, SpectacleModel.Faces));

        if (ReadFigures(plan, "story") is not { } stories) return;
        var early = Ids("early");
        // IntersectBy yields each id once, with the first person who has it, so a fighter comes
        // before a speaker.
        foreach (var (id, person) in people.IntersectBy([.. early, .. Ids("cast")], person => person.Id))
        {
            var (name, look) = ($"novel_figure_{id}", person.Calm(person.Ease));
            // Nobody grins through a whole conversation.
            if (look.Face.Smile is Smile.Grin or Smile.Laugh) look = look with { Face = look.Face with { Smile = Smile.Soft } };
            plan.Package(name).DownloadPoint = early.Contains(id) ? PackagePlan.BeforeTutorial : PackagePlan.AfterTutorial;
            // Faces are drawn together in height, so that children still look over the window.
            var height = (int)(Figure.FaceOf(look).Y * 1.1f) - StoryDrop;
            // The height is cut to a whole number: a face at 500 gives 550, and less 214 that is
            // 336.
            AddTemplate(plan, name, $"use: Story/Actor\nobject: {name}\n"
                + $"set: {{ Figure/SkeletonFigure.data: {name}_data, Figure/at: [0, {height}] }}\n");
            plan.Package(name).Add("skeleton", name + "_data", Drawn("story" + look + stories.Text), () =>
                Write(SpectacleModel.Make(look, stories.Motions, SpectacleModel.Expressions)));
        }

        // A missing list counts as empty; each entry has to be a whole number, or int.Parse
        // throws.
        List<int> Ids(string list) => [.. (stories.Tree[list]?.Items ?? []).Select(id => int.Parse(id.Text!))];
    }

    /// <summary>
    /// Null when the YAML gives no tree. Text is there for the sums; Motions are parsed once and
    /// shared by the lambdas of all figures.
    /// </summary>
    private static (Node Tree, string Text, IReadOnlyList<SkeletonMotion> Motions)? ReadFigures(ContentPlan plan, string name)
    {
        var text = SourceText.Read(plan.Folder("figures", name + ".yaml"));
        return YamlFile.Read(text, $"figures/{name}.yaml", plan.Problems) is { } tree
            ? (tree, text, [.. new SkeletonReader(plan.Problems).ReadMotions(tree)]) : null;
    }

    /// <summary>
    /// Expand gets the file that a "use" line names, such as Story/Actor, from builtin/ through the
    /// callback.
    /// </summary>
    private static void AddTemplate(ContentPlan plan, string name, string text)
    {
        var builtIn = new SourceFolder(plan.Folder("builtin"));
        plan.Package(name).Add("template", name, NodeBinary.Write(new TemplateExpander(used =>
            builtIn.Read(used, plan.Problems), plan.Problems).Expand(YamlFile.Read(text, name, plan.Problems)!)));
    }

    private static byte[] Write((SkeletonSource Skeleton, IReadOnlyList<Picture> Pictures) model) =>
        SkeletonAssets.Write(model.Skeleton, Atlas(model.Pictures));

    /// <summary>
    /// Marks copies: "with" leaves the models' own pictures as they were.
    /// </summary>
    private static byte[] Atlas(IEnumerable<Picture> parts) =>
        PictureFiles.Atlas([.. parts.Select(part => part with { IsForCloseUps = true })]);
}
