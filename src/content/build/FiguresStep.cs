using System.Globalization;
using System.IO;
using ONYR.Content.Art;
using ONYR.Content.Art.Textures;
using ONYR.Content.Skeletons;
using ONYR.Content.Skeletons.Puppets;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>The figures of fights: a model for each unit and weapon, and the animations that all units share, one package a file of movements.</summary>
public sealed class FiguresStep : IBuildStep
{
    public void AddTo(ContentPlan plan)
    {
        var catalogue = new Catalogue(plan.Source);
        foreach (var (id, look) in catalogue.Fighters) AddModel(plan, $"player_model_{id:D8}_skeletondata", look.ToString(), () => HumanModel.Make(look));
        foreach (var (id, look) in catalogue.Arms) AddModel(plan, $"weapon_{id:D8}_skeletondata", look.ToString(), () => HumanModel.Make(look));
        AddMovements(plan);
        AddEnemies(plan, catalogue);
        AddSpectacles(plan, catalogue);
    }

    /// <summary>Whatever code draws it may change the picture.</summary>
    private static Fingerprint Drawn(string look) => new Fingerprint().Add(typeof(FiguresStep).Module.ModuleVersionId.ToByteArray()).Add(look);

    private static void AddModel(ContentPlan plan, string name, string look, Func<(SkeletonSource, IReadOnlyList<Picture>)> make) =>
        plan.Package(name).Add("skeleton", name, Drawn(look), () =>
        {
            var (skeleton, pictures) = make();
            return SkeletonAssets.Write(skeleton, PictureFiles.Atlas(pictures));
        });

    private static void AddMovements(ContentPlan plan)
    {
        var (mixes, fluids) = (new List<string>(), new List<string>());
        foreach (var file in Directory.GetFiles(plan.Folder("motions"), "*.yaml").Order(StringComparer.Ordinal))
        {
            var (tag, text) = (Path.GetFileNameWithoutExtension(file), File.ReadAllText(file));
            if (YamlFile.Read(text, file, plan.Problems) is not { } tree) continue;
            var motions = new PuppetReader(plan.Problems).Read(tree);
            mixes.AddRange(motions.Select(motion => $"{{ animationName: {motion.Name}, mixTag: {tag} }}"));
            fluids.Add($"{{ mixTag: {tag}, fluidNameList: [{string.Join(", ", Cloth.All.Select(cloth => cloth.Name))}] }}");
            var drawings = new Lazy<List<PuppetDrawing>>(() => [.. motions.AsParallel().AsOrdered().SelectMany(motion => View.All.Select(view => new PuppetDrawing(motion, view)))]);
            Add($"player_base_{tag}", drawing => drawing.Body());
            foreach (var cloth in Cloth.All) Add($"player_fluid_{tag}_{cloth.Name}", drawing => drawing.Sway(cloth));

            void Add(string package, Func<PuppetDrawing, SkeletonMotion> draw) => plan.Package(package).Add("text", package + ".skel.bytes", Drawn(package + text),
                () => SkeletonBinary.Write(new() { Bones = HumanBones.Make(), Slots = HumanModel.Slots, Motions = [.. drawings.Value.Select(draw)] }));
        }
        AddSetting(plan, "player_animation_mix_setting", "SkeletalAnimationMixSetting", $"animationMix: [{string.Join(", ", mixes)}]");
        // Hair and cloth sway alike, however somebody moves.
        var types = MasterRow.Table(plan.Folder("master"), "unit").Select(unit => unit.Text("motion_type_id")).Distinct();
        AddSetting(plan, "player_fluid_setting", "PlayerFluidSetting",
            $"fluidAnimationDataList: [{string.Join(", ", types.Select(type => $"{{ motionTypeId: {type}, fluidNameDataList: [{string.Join(", ", fluids)}] }}"))}]");
    }

    private static void AddSetting(ContentPlan plan, string name, string record, string values) =>
        plan.Package(name).Add("record", name, NodeBinary.Write(YamlFile.Read($"record: {record}\n{values}\n", name, plan.Problems)!));

    /// <summary>Each enemy with its template, so that a new one fights as soon as it is drawn.</summary>
    private static void AddEnemies(ContentPlan plan, Catalogue catalogue)
    {
        var builtIn = new SourceFolder(plan.Folder("builtin"));
        foreach (var (id, creature) in catalogue.Enemies)
        {
            var name = $"enemy_{id:D8}_skeletal";
            var file = plan.Folder("motions", "creatures", CreatureModel.PlanOf(creature) + ".yaml");
            var text = File.ReadAllText(file);
            var size = CreatureModel.ScaleOf(creature) * creature.Height * .07f;
            var template = YamlFile.Read(string.Create(CultureInfo.InvariantCulture,
                $"use: Battle/Enemy\nobject: {name}\nset: {{ Body/SkeletonFigure.data: {name}_data, Shadow/scale: [{size}, 1, {size}] }}\n"), name, plan.Problems)!;
            plan.Package(name).Add("template", name, NodeBinary.Write(new TemplateExpander(used => builtIn.Read(used, plan.Problems), plan.Problems).Expand(template)));
            plan.Package(name).Add("skeleton", name + "_data", Drawn(name + text), () =>
            {
                var (body, pictures) = CreatureModel.Make(creature);
                var problems = new ContentProblems();
                var motions = new CreatureReader(problems).Read(YamlFile.Read(text, file, problems)!, body.Bones).ToList();
                lock (plan.Problems) plan.Problems.AddRange(problems);
                if (problems.Count > 0) return [];
                return SkeletonAssets.Write(new() { Scale = body.Scale, Bones = body.Bones, Slots = body.Slots, Pictures = body.Pictures, Motions = motions }, PictureFiles.Atlas(pictures));
            });
        }
    }

    /// <summary>The large figures of menus: of all units, and of those who speak there.</summary>
    private static void AddSpectacles(ContentPlan plan, Catalogue catalogue)
    {
        var text = File.ReadAllText(plan.Folder("figures", "spectacle.yaml"));
        if (YamlFile.Read(text, "figures/spectacle.yaml", plan.Problems) is not { } tree) return;
        var motions = new SkeletonReader(plan.Problems).ReadMotions(tree).ToList();
        foreach (var (id, look) in catalogue.Fighters.Concat(catalogue.Speakers))
            AddModel(plan, $"spectacle_{id}_skeletondata", "spectacle" + look + text, () => SpectacleModel.Make(look, motions));
    }
}
