/*
 * Registers every field's textures and templates with the build plan. AddTo hands over the
 * pictures and the scenery's template as delegates with a fingerprint, and the ground's template
 * as finished bytes. A diorama's pieces feed both packages: the floor takes shadows and light from
 * them, while Cut and SceneryText turn them into sprites and placed objects.
 */
using System.Text;
using ONYR.Battle.Stage;
using ONYR.Content.Art;
using ONYR.Content.Art.Props;
using ONYR.Content.Build;
using ONYR.Engine;
using SkiaSharp;

namespace ONYR.Content.Sceneries;

/// <summary>
/// Makes two packages of each battle field's diorama: "ground_name", its painted floor, and "scenery_name", its cut-outs.
/// </summary>
public sealed class SceneriesStep : IBuildStep
{
    /// <summary>
    /// Names the atlas and is written into each CutoutRenderer, so the two must stay equal.
    /// </summary>
    private const string Art = "cutouts";

    /// <summary>The ground's edge is drawn out to this many times its width, for a camera at the field's side.</summary>
    private const float GroundReach = 1.6f;

    /// <summary>
    /// Stands for the drawing code in the fingerprints. The first part takes only files directly in
    /// content/art, not those in its subfolders, so a drawing helper kept elsewhere has to be added
    /// here.
    /// </summary>
    private static readonly string code = MakingCode.Of(file =>
        System.IO.Path.GetDirectoryName(file) == System.IO.Path.Combine("content", "art"))
        + MakingCode.Of("content/sceneries/", "content/art/props/", "content/art/places/Scenery");

    public static IEnumerable<Diorama> All =>
    [
        .. RoadFields.All, PracticeHall.Hall(), .. VillageFields.All, .. MountainFields.All, .. CastleFields.All, .. TheatreFields.All,
        .. ScrollFields.All,
    ];

    public void AddTo(ContentPlan plan)
    {
        foreach (var diorama in All)
        {
            var ground = plan.Package(FieldLayout.GroundPrefix + diorama.Name);
            var scenery = plan.Package(FieldLayout.SceneryPrefix + diorama.Name);
            ground.Add("texture", "floor", Made("floor"), () => PictureFiles.Texture(Floor.Picture(diorama)));
            ground.Add("template", ground.Name, Template(ground.Name, GroundText(diorama)));
            // The atlas and the template share one cutting, which runs when either first asks for
            // it.
            var cutouts = new Lazy<Dictionary<string, Cutout>>(() => Cut(diorama));
            scenery.Add("atlas", Art, Made(Art), () => PictureFiles.Atlas(
                [.. cutouts.Value.Values.Select(cutout => cutout.Picture with { IsForCloseUps = true })]));
            // This text needs the foot of each finished cut-out, so unlike the ground's it waits
            // for the cutting.
            scenery.Add("template", scenery.Name, Made("places"), () => Template(scenery.Name, SceneryText(diorama, cutouts.Value)));

            Fingerprint Made(string part) => new Fingerprint().Add(code).Add(diorama.Name).Add(part);
        }
    }

    private static byte[] Template(string name, string text) => NodeBinary.Write(YamlFile.Read($"object: {name}\n{text}", name, [])!);

    private static string GroundText(Diorama diorama)
    {
        // The area reaches 14 behind the field but 5 beyond it, so its centre lies at z -4.5
        // whatever the length. The plane is widened from 40 to 64, and the texture's place runs
        // from -.3 to 1.3, which keeps the painting at its true width.
        var area = Floor.AreaOf(diorama);
        // The plane is 10 units wide and long, and #808080 leaves a texture as it is.
        return $$"""
            components: { Terrain: { size: [{{area.Width}}, {{area.Height}}] } }
            children:
              - object: Floor
                at: [0, 0, {{area.Centre.Y}}]
                scale: [{{area.Width * GroundReach / 10}}, 1, {{area.Height / 10}}]
                components:
                  MeshRenderer:
                    shape: ground
                    materials:
                      - { texture: floor, shader: ground, colour: "#808080", queue: 2000,
                          texturePlace: [{{(1 - GroundReach) / 2}}, 0, {{GroundReach}}, 1] }
            """;
    }

    /// <summary>
    /// Pieces whose props share a name share the first one's picture, so a prop that looks
    /// different needs its own name.
    /// </summary>
    private static Dictionary<string, Cutout> Cut(Diorama diorama) =>
        diorama.Pieces.Select(piece => piece.Prop).DistinctBy(prop => prop.Name)
        .ToDictionary(prop => prop.Name, prop =>
        {
            void Draw(Ink ink) => ink.At(0, 0, () => prop.Draw(ink), 0, prop.Density);
            if (prop.Frame is not { } frame) return Cutout.Of(prop.Name, Draw)!;
            // The backdrop's 2600 by 640 at a density of .45 makes 1170 by 288 pixels.
            var (width, height) = ((int)(frame.X * prop.Density), (int)(frame.Y * prop.Density));
            // A framed prop is drawn from the middle of its bottom edge, and the same point is its
            // foot.
            return new Cutout(new(prop.Name, width, height, ink => ink.At(width / 2f, height, () => Draw(ink))),
                new SKPoint(width / 2f, height));
        });

    private static string SceneryText(Diorama diorama, Dictionary<string, Cutout> cutouts)
    {
        var text = new StringBuilder("children:\n");
        foreach (var piece in diorama.Pieces)
        {
            var (prop, at, foot) = (piece.Prop, piece.At, cutouts[piece.Prop.Name].Origin);
            // Undoes the density and turns drawing units into the world's. A mirrored piece keeps
            // its negative x.
            var scale = piece.Scale / (Prop.Unit * prop.Density);
            // The mask drops the tint's alpha, which leaves six digits for red, green and blue.
            text.AppendLine($$"""
                  - object: {{prop.Name}}
                    at: [{{at.X}}, {{at.Y}}, {{at.Z}}]
                    turn: [{{piece.Lean}}, {{piece.Yaw}}, 0]
                    scale: [{{scale.X}}, {{scale.Y}}, 1]
                    components:
                      CutoutRenderer: { atlas: {{Art}}, sprite: {{prop.Name}}, foot: [{{foot.X}}, {{foot.Y}}],
                          colour: "#{{(uint)piece.Tint & 0xFFFFFF:X6}}", sway: {{prop.Sway}}, flicker: {{prop.Flicker}},
                          isGlowing: {{(prop.IsGlowing ? "true" : "false")}}, isRound: {{(prop.IsRound ? "true" : "false")}},
                          queueBetweenPanels: {{piece.Queue}} }
                """);
        }
        return text.ToString();
    }
}
