using System.IO;

namespace ONYR.UI.Utility.Skeletal;

/// <summary>Puts shared animations and other parts on a character's own skeleton, and colours it.</summary>
public static partial class OnyrSkeletalUtility
{
    /// <summary>Reads a file of animations for a model. None when one of the model's atlases is gone; a damaged file fails.</summary>
    public static SkeletonData? GetSkeletonDataFromJson(SkeletonFigure model, TextAsset skeletonJson)
    {
        var atlases = model.Data!.Atlases;
        if (atlases.Any(atlas => !atlas.Exists() || !atlas.Texture.Exists())) return null;
        return Read(skeletonJson).Bind(atlases);
    }

    private static SkeletonSource Read(TextAsset file)
    {
        if (file.Name.Contains(".skel", StringComparison.OrdinalIgnoreCase)) return SkeletonBinary.Read(new MemoryStream(file.Bytes));
        var problems = new ContentProblems();
        var source = YamlFile.Read(file.Text, file.Name, problems) is { } text ? new SkeletonReader(problems).Read(text) : null;
        return problems.Count == 0 && source is not null ? source : throw new InvalidDataException(problems.ToString());
    }

    /// <summary>Gives the character everything that the part's slots can show, and starts its animation anew.</summary>
    public static void ChangeParts(SkeletonFigure skeletonAnimation, SkeletonFigure partAnim)
    {
        foreach (var slot in partAnim.Data!.Slots)
            foreach (var ((_, name), attachment) in partAnim.Data.Attachments.Where(choice => choice.Key.Slot == slot.Name))
                skeletonAnimation.Data!.Attach(slot.Name, name, attachment);
        skeletonAnimation.Play(skeletonAnimation.Track()!.Name);
    }

    public static void SetSkeletalAnimationColor(SkeletonFigure skeletonAnimation, Colour skeletonColor) =>
        skeletonAnimation.Tint = skeletonColor;

    /// <summary>The materials belong to the atlases: the shader changes for everybody who is drawn from them.</summary>
    public static void SetupSkeletalAnimShader(SkeletonFigure skeletonAnim, Shader shader)
    {
        foreach (var material in skeletonAnim.Pose?.Materials ?? []) material.Shader = shader.Name;
    }

    /// <summary>
    /// Gives a model the animations of the base files, then lets those of the fluid files add what sways along. What an animation moves
    /// itself stays as it is.
    /// </summary>
    public static void AnimationRetarget(SkeletonFigure model, List<SkeletonData> baseAnimations, List<SkeletonData>? uniqueAnimations)
    {
        foreach (var origin in baseAnimations) AnimationRetargetBase(origin, model.Data!);
        foreach (var fluid in uniqueAnimations ?? [])
            foreach (var animation in model.Data!.Motions)
                foreach (var line in fluid.FindMotion(animation.Name)?.Timelines ?? [])
                {
                    if (line.Kind == TimelineKind.Event) Debug.Log("Other Timeline: " + line.Kind);
                    else if (CanMove(model.Data, line) && !(line.Kind <= TimelineKind.Colour && animation.Has(line.Kind, line.Target)))
                        animation.Timelines.Add(Copy(line));
                }
    }

    public static void AnimationRetargetBase(SkeletonData originData, SkeletonData destinationData)
    {
        foreach (var animation in originData.Motions)
        {
            foreach (var other in animation.Timelines.Where(line => line.Kind == TimelineKind.Event))
                Debug.LogWarning("Other Timeline: " + other.Kind);
            destinationData.Motions.Add(
                new(animation.Name, animation.Length, [.. animation.Timelines.Where(line => CanMove(destinationData, line)).Select(Copy)]));
        }
    }

    /// <summary>What the skeleton lacks can't be moved and is left out.</summary>
    private static bool CanMove(SkeletonData data, Timeline line) => Has(data, line.Kind, line.Target);

    private static bool Has(SkeletonData data, TimelineKind kind, string target) => kind switch
    {
        TimelineKind.Scale or TimelineKind.Translate or TimelineKind.Rotate => data.FindBone(target) >= 0,
        TimelineKind.Attachment or TimelineKind.Colour or TimelineKind.Deform => data.FindSlot(target) >= 0,
        TimelineKind.Reach => data.Reaches.Any(reach => reach.Name == target),
        TimelineKind.Follow => data.Follows.Any(follow => follow.Name == target),
        _ => kind == TimelineKind.DrawOrder,
    };

    /// <summary>Copies a timeline with its keys. Deforms and reaches go straight from key to key.</summary>
    private static Timeline Copy(Timeline line) => new(line.Kind, line.Target, line.Times)
    {
        Size = line.Size,
        Values = line.Values,
        Names = line.Names,
        Orders = line.Orders,
        Eases = line.Kind is TimelineKind.Deform or TimelineKind.Reach ? [] : line.Eases,
    };
}
