using ONYR.Content.Art.Figures;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Textures;

/// <summary>The pictures of the guides in the tutorial's fight: each shows one thing to do, and what the mouse does for it.</summary>
public sealed class BattleGuides(Troupe troupe)
{
    private const int Width = 512, Height = 384, Ground = 322;
    private const int Hero = 1001001, Imp = 33110010, Ogre = 33120060;

    public IEnumerable<Picture> All() =>
    [
        Page("run", "押したまま動かす", i =>
        {
            i.Stroke("M14 230H74M4 262H64M22 294H70", Palette.White, 9, 0, 1);
            Stand(i, Hero, 120, 220);
            Mouse(i, 262, 306, isClicked: false);
            Arrow(i, "M306 274L366 222", 384, 206, -41);
            Mouse(i, 432, 164, isClicked: false);
        }),
        Page("strike", "クリックで斬る", i =>
        {
            Stand(i, Hero, 110, 220, Mood.Anger);
            Stand(i, Imp, 280, 140);
            i.Stroke("M204 150Q330 180 290 310", Palette.White, 24);
            Mouse(i, 440, 220, isClicked: true);
            i.Write("×3", 440, 304, 40, Palette.White, edge: 5);
        }),
        Page("skill", "札をクリックで技", i =>
        {
            i.Stroke("M10 250Q150 350 310 220", Palette.Gold.Top, 28);
            foreach (var x in (int[])[46, 256]) Stand(i, Imp, x, 110);
            Stand(i, Hero, 150, 220, Mood.Anger);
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
            Stand(i, Hero, 130, 220, Mood.Delight);
            i.Flat(Star(350, 214, 86, 10, .55f), Palette.Gold.Alpha(.7f));
            i.Shape(Box(286, 250, 128, 72, 6), Palette.Lacquer);
            i.Shape(Box(338, 258, 24, 28, 10), Palette.Gold);
            i.At(436, 190, () => i.Shape(Box(-60, -20, 120, 40, 16), Palette.Lacquer), 50);
            i.Shape(Circle(340, 200, 28), Palette.Moss);
            i.Line("M340 186V214M326 200H354", Palette.White, 8);
            Mouse(i, 466, 316, isClicked: true);
        }),
        Page("warning", "赤の外へ逃げる", i =>
        {
            i.Flat(Oval(178, Ground - 6, 160, 50), Palette.Lacquer.Alpha(.5f));
            i.Line(Oval(178, Ground - 6, 160, 50), Palette.Lacquer.Top, 6);
            Stand(i, Ogre, 150, 240);
            Arrow(i, "M250 340H370", 388, 340, 0);
            Stand(i, Hero, 446, 190);
            Mouse(i, 336, 250, isClicked: false);
        }),
        Page("special", "光ったら顔をクリック", i =>
        {
            i.Flat(Star(390, 210, 130, 14, .6f), Palette.Gold.Alpha(.65f));
            Stand(i, Hero, 390, 230, Mood.Anger);
            Band(i);
            i.Flat(Star(104, 290, 100, 18, .7f), Palette.Gold.Alpha(.9f));
            i.Shape(Circle(104, 290, 68), Palette.Gold);
            i.Shape(Circle(104, 290, 46), Palette.Paper, inside: () => i.At(
                104, 500, () => troupe.Draw(i, Hero, Mood.Normal), 0, 260 / troupe.HeightOf(Hero)));
            i.Shape(Box(58, 330, 92, 34, 6), Palette.Lacquer);
            i.Write("奥義", 104, 345, 24, Palette.White, serif: true);
            Click(i, 150, 300);
            Mouse(i, 240, 180, isClicked: true);
        }),
    ];

    private static Picture Page(string name, string title, Action<Ink> draw) => new("img_tutorial_battle_" + name, Width, Height, i =>
    {
        Places.Places.All["road"](new(i, Width, Height));
        i.Flat(Box(-8, -8, Width + 16, Height + 16), Palette.Indigo.Alpha(.62f));
        draw(i);
        i.Flat(Box(56, 14, Width - 112, 58, 29), Palette.Two("#261A08", "#17141C"));
        i.Write(title, Width / 2, 42, 36, Palette.White, serif: true);
    });

    private void Stand(Ink i, int who, float x, float height, Mood mood = Mood.Normal) =>
        i.At(x, Ground, () => troupe.Draw(i, who, mood), 0, height / troupe.HeightOf(who));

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

    private static void Pointer(Ink i, float x, float y) => i.At(x, y, () => i.Shape("M0 0V52L13 41L22 60L32 55L23 37H40Z", Palette.Paper));

    /// <summary>A mouse with its left button lit. Rays say that it is clicked; without them it is held down.</summary>
    private static void Mouse(Ink i, float x, float y, bool isClicked) => i.At(x, y, () =>
    {
        i.Shape("M-32 -12Q-32 -48 0 -48Q32 -48 32 -12V14Q32 48 0 48Q-32 48 -32 14Z", Palette.Paper);
        i.Shape("M-32 -6V-12Q-32 -48 0 -48V-6Z", Palette.Lacquer);
        i.Line("M0 -6H32", Palette.Ink, 4);
        i.Shape(Box(-5, -36, 10, 20, 5), Palette.Paper);
        if (!isClicked) return;
        foreach (var (colour, width) in ((SKColor, int)[])[(Palette.Ink, 11), (Palette.Gold.Top, 6)])
            i.Line("M-42 -30L-58 -34M-34 -48L-47 -61M-16 -57L-20 -73", colour, width);
    });

    /// <summary>The lower edge of the fight's screen, where its buttons are.</summary>
    private static void Band(Ink i) => i.Flat($"M0 336Q256 316 {Width} 336V{Height}H0Z", Palette.Ink);
}
