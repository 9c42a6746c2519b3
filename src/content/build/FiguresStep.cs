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
}
