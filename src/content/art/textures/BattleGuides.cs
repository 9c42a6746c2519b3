/*
 * Composes the six tutorial pictures of a fight, each a scene with figures, a mouse and a short
 * title. All lists the pages; Page wraps each one's drawing between a darkened road behind and the
 * title strip on top. Stand and Act put figures from the troupe on a common ground line, Put
 * places ready pictures such as the chest, and Mouse, Click and Arrow add the signs for the
 * player. Listing the pages draws no page: the drawings run when a picture's Draw is called, and
 * use the troupe at that time.
 */
using ONYR.Content.Art.Figures;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Textures;

/// <summary>The pictures of the guides in the tutorial's fight: each shows one thing to do, and what the mouse does for it.</summary>
/// <param name="chest">The chest of the fields, without its lid.</param>
public sealed class BattleGuides(Troupe troupe, Picture chest, Picture lid)
{
    /// <summary>
    /// Here y counts downwards from the top left corner, and 322 is the line on which the figures'
    /// feet stand.
    /// </summary>
    private const int Width = 512, Height = 384, Ground = 322;
    /// <summary>
    /// The ids under which the troupe is asked for a look and a height, so it must know all three.
    /// </summary>
    private const int Hero = 1001001, Imp = 33110010, Ogre = 33120060;

    /// <summary>
    /// The running pose is a copy with another angle for the weapon; the named pose itself stays as
    /// it is for others.
    /// </summary>
    private static readonly Pose runs = Poses.Named("run") with { Weapon = 62 }, strikes = Poses.Named("charge"),
        whirls = Poses.Named("whirl");

    public IEnumerable<Picture> All() =>
    [
        Page("run", "押したまま動かす", i =>
        {
            foreach (var (x, y) in ((float, float)[])[(4, 196), (-6, 236), (8, 282)])
                i.Stroke($"M{x} {y}H{x + 62}", Palette.White.WithAlpha(200), 9, 0, .9f);
            Act(i, runs, 168, 236);
            Mouse(i, 318, 306, isClicked: false);
            // The head's point lies 18 right of and 18 above the shaft's end, on the same 45
            // degree line. A head set off that line would look broken from its shaft.
            Arrow(i, "M358 272L406 224", 424, 206, -45);
            Mouse(i, 466, 164, isClicked: false);
        }),
        Page("strike", "クリックで斬る", i =>
        {
            i.Flat(Star(306, 210, 104, 12, .55f), Palette.Gold.Alpha(.8f));
            Stand(i, Imp, 326, 150);
            Act(i, strikes, 146, 226, Mood.Anger);
            // The slash follows both figures, so it passes in front of them.
            i.Stroke("M232 116Q392 150 336 322", Palette.White, 26, .1f, 0);
            Mouse(i, 452, 200, isClicked: true);
            i.Write("×3", 452, 290, 44, Palette.White, edge: 5);
        }),
        Page("skill", "札をクリックで技", i =>
        {
            // This part of the whirl comes before the heroine and the next two strokes after her,
            // so the ring seems to run round her.
            i.Stroke("M322 210Q240 160 120 186Q10 214 60 262", Palette.Gold.Top, 20, 0, .3f);
            Act(i, whirls, 186, 232, Mood.Anger);
            i.Stroke("M30 244Q90 350 250 318Q350 296 354 226", Palette.Gold.Top, 32, 0, .2f);
            i.Stroke("M52 262Q120 334 244 308Q320 290 340 246", Palette.White, 9, 0, 0);
            foreach (var x in (int[])[52, 322]) Stand(i, Imp, x, 118);
            // The band covers the scene's lower edge, so it has to come before the button that
            // stands on it.
            Band(i);
            i.Shape(Circle(440, 314, 56), Palette.Gold);
            i.Shape(Circle(440, 314, 40), Palette.Lacquer);
            i.Flat("M410 326Q440 330 470 294Q462 346 410 326Z", Palette.White);
            i.Flat("M412 316Q430 296 458 290Q442 316 412 316Z", Palette.Gold.Top);
            Click(i, 468, 322);
            Mouse(i, 440, 180, isClicked: true);
        }),
        Page("box", "箱はたたいて開ける", i =>
        {
            i.Flat(Star(330, 214, 112, 12, .55f), Palette.Gold.Alpha(.8f));
            // Chest and lid are separate pictures, which lets the lid fly off at an angle. They
            // share the size 1.2 to stay in proportion.
            Put(i, chest, 330, 278, 0, 1.2f);
            Put(i, lid, 384, 152, 34, 1.2f);
            i.Shape(Circle(322, 196, 27), Palette.Moss);
            i.Line("M322 182V210M308 196H336", Palette.White, 8);
            Act(i, strikes, 128, 214, Mood.Delight);
            Mouse(i, 458, 270, isClicked: true);
        }),
        Page("warning", "ふちの外へ逃げる", i =>
        {
            i.Flat(Oval(150, Ground - 8, 172, 50), Palette.Lacquer.Alpha(.62f));
            // The same oval is stroked from the widest line to the narrowest, so each leaves a rim
            // of the one before: 3 units of ink and 2 of white on either side.
            foreach (var (colour, width) in ((SKColor, int)[])[(Palette.Ink, 15), (Palette.White, 9), (Palette.Lacquer.Top, 5)])
                i.Line(Oval(150, Ground - 8, 172, 50), colour, width);
            Stand(i, Ogre, 122, 236);
            // The danger zone ends at x 322, so the heroine at 404 is already outside it, while
            // the ogre at 122 stands within.
            Act(i, runs, 404, 196);
            Arrow(i, "M262 350H350", 372, 350, 0);
            Mouse(i, 464, 326, isClicked: false);
        }),
        Page("special", "光ったら顔をクリック", i =>
        {
            i.Flat(Star(372, 206, 150, 16, .6f), Palette.Gold.Alpha(.8f));
            Act(i, whirls, 376, 240, Mood.Anger);
            Band(i);
            i.Flat(Star(104, 290, 100, 18, .7f), Palette.Gold.Alpha(.9f));
            i.Shape(Circle(104, 290, 68), Palette.Gold);
            i.Shape(Circle(104, 290, 50), Palette.Paper, inside: () =>
                i.At(104, 284, () => troupe.DrawBust(i, Hero, Mood.Anger), 0, .52f));
            i.Shape(Box(58, 330, 92, 34, 6), Palette.Lacquer);
            i.Write("奥義", 104, 345, 24, Palette.White, serif: true);
            Click(i, 150, 300);
            Mouse(i, 216, 170, isClicked: true);
        }),
    ];

    /// <summary>
    /// The title strip comes after the page's own drawing, so a tall figure or a burst of rays
    /// can't cover the words.
    /// </summary>
    private static Picture Page(string name, string title, Action<Ink> draw) => new("img_tutorial_battle_" + name, Width, Height, i =>
    {
        Places.Places.All["road"](new(i, Width, Height));
        // The veil goes 8 units past every edge, so no bright border of the road remains.
        i.Flat(Box(-8, -8, Width + 16, Height + 16), Palette.Indigo.Alpha(.62f));
        draw(i);
        i.Flat(Box(56, 14, Width - 112, 58, 29), Palette.Two("#261A08", "#17141C"));
        i.Write(title, Width / 2, 42, 36, Palette.White, serif: true);
    });

    /// <summary>
    /// The scale is the wanted height divided by the figure's own: 150 for a figure of 300 gives
    /// .5. The feet stay on the ground because the figure is scaled around them. Act does the same
    /// for the heroine, but with a pose of the caller's choice.
    /// </summary>
    private void Stand(Ink i, int who, float x, float height, Mood mood = Mood.Normal) =>
        i.At(x, Ground, () => troupe.Draw(i, who, mood), 0, height / troupe.HeightOf(who));

    /// <summary>The heroine at what the guide tells.</summary>
    private void Act(Ink i, Pose pose, float x, float height, Mood mood = Mood.Normal) =>
        i.At(x, Ground, () => Figure.Draw(i, troupe.Look(Hero).Calm(pose), mood), 0, height / troupe.HeightOf(Hero));

    /// <summary>
    /// The inner step moves the picture's middle to the origin, so that the outer one turns and
    /// scales it around its middle and not around a corner.
    /// </summary>
    private static void Put(Ink i, Picture thing, float x, float y, float angle, float size) =>
        i.At(x, y, () => i.At(-thing.Width / 2f, -thing.Height / 2f, () => thing.Draw(i)), angle, size);

    /// <summary>
    /// The caller gives the head's place separately from the shaft. The head reaches 28 back from
    /// that point, so a shaft that ends up to 28 before it leaves no gap.
    /// </summary>
    private static void Arrow(Ink i, string shaft, float x, float y, float angle)
    {
        foreach (var (colour, width) in ((SKColor, int)[])[(Palette.Ink, 18), (Palette.Gold.Top, 11)]) i.Line(shaft, colour, width);
        i.At(x, y, () => i.Shape("M6 0L-28 -22V22Z", Palette.Gold), angle);
    }

    private static void Click(Ink i, float x, float y)
    {
        i.Line(Circle(x, y, 16) + Circle(x, y, 29), Palette.White, 4);
        Pointer(i, x, y);
    }

    /// <summary>
    /// The tip is at the origin, so the point given is exactly the spot that is clicked, and Click
    /// centres its rings there.
    /// </summary>
    private static void Pointer(Ink i, float x, float y) => i.At(x, y, () => i.Shape("M0 0V52L13 41L22 60L32 55L23 37H40Z", Palette.Paper));

    /// <summary>A mouse with its left button lit. Rays say that it is clicked; without them it is held down.</summary>
    private static void Mouse(Ink i, float x, float y, bool isClicked) => i.At(x, y, () =>
    {
        i.Shape("M-32 -12Q-32 -48 0 -48Q32 -48 32 -12V14Q32 48 0 48Q-32 48 -32 14Z", Palette.Paper);
        i.Shape("M-32 -6V-12Q-32 -48 0 -48V-6Z", Palette.Lacquer);
        i.Line("M0 -6H32", Palette.Ink, 4);
        i.Shape(Box(-5, -36, 10, 20, 5), Palette.Paper);
        // A held button has no rays, so everything below belongs to the click alone.
        if (!isClicked) return;
        foreach (var (colour, width) in ((SKColor, int)[])[(Palette.Ink, 11), (Palette.Gold.Top, 6)])
            i.Line("M-42 -30L-58 -34M-34 -48L-47 -61M-16 -57L-20 -73", colour, width);
    });

    /// <summary>The lower edge of the fight's screen, where its buttons are.</summary>
    private static void Band(Ink i) => i.Flat($"M0 336Q256 316 {Width} 336V{Height}H0Z", Palette.Ink);
}
