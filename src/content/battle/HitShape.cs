using ONYR.Engine;

namespace ONYR.Content.Battle;

/// <summary>The area of a hit. Both its trigger shape and its warning are made from this, so they can't differ.</summary>
internal sealed record HitShape(Node At, string Kind, float[] Numbers)
{
    /// <summary>The warnings that the character generator knows.</summary>
    private const int Disc = 1, Ring = 2, Lane = 3;

    /// <summary>The segments of which a round warning is drawn.</summary>
    private const int Division = 72;

    public int WarningType => Kind switch { "ring" => Ring, "lane" => Lane, _ => Disc };

    /// <summary>How many segments a sector leaves out.</summary>
    private int Cut => Kind == "sector" ? Math.Clamp((int)MathF.Round((360 - Numbers[1]) / 360 * Division), 0, Division - 1) : 0;

    public (string, object?) Collider => Kind switch
    {
        "disc" => ("SphereCollider", At.Map(("isTrigger", true), ("radius", Numbers[0]))),
        "lane" => ("BoxCollider",
            At.Map(("isTrigger", true), ("size", new[] { Numbers[1], 2, Numbers[0] }), ("center", new[] { 0, 1, Numbers[0] / 2 }))),
        _ => ("ArcCollider", At.Map(("isTrigger", true), ("radius", Numbers[0]), ("hole", Kind == "ring" ? Numbers[1] : 0),
            ("angle", 360f * (Division - Cut) / Division))),
    };

    public static HitShape? Read(Node? node, ContentProblems problems)
    {
        if (node is null) return null;
        var words = (node.Text ?? "").Split(' ');
        var numbers = words[1..].Select(word => SheetNodes.Number(word) ?? 0).ToArray();
        if ((words[0], numbers.Length) is ("disc", 1) or ("sector" or "ring" or "lane", 2) && numbers.All(number => number > 0))
            return new(node, words[0], numbers);
        problems.Add(node, "shape",
            $"\"{node}\" is no shape. Write disc RADIUS, sector RADIUS ANGLE, ring RADIUS HOLE or lane LENGTH WIDTH.");
        return null;
    }

    /// <summary>From a sheet's [right, forwards] to a place in space.</summary>
    public static Node? Place(Node? at) =>
        at?.Items is [var right, var forwards] ? at.Of(new object[] { right, 0f, forwards }) : at;

    /// <summary>The status of a warning that is full after the given seconds.</summary>
    public Node Warning(Node? at, float? seconds)
    {
        // It is shown with the frames, the hit comes with the steps: it must not be seen to start over.
        var timing = At.Map(("position", Place(at)), ("animationSpeed", 1 / ((seconds ?? 1) + 0.04f)));
        return timing.With(Kind == "lane"
            ? At.Map(("length", Numbers[0]), ("width", Numbers[1]))
            : At.Map(("division", Division), ("cut", Cut), ("radius", Numbers[0]), ("hole", Kind == "ring" ? Numbers[1] : null)));
    }
}
