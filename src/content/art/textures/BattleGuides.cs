using System;
using System.Collections.Generic;
using ONYR.Content.Art.Figures;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Textures;

/// <summary>The pictures of the guides in the tutorial's fight: each shows one thing to do, and the finger that does it.</summary>
public sealed class BattleGuides(Troupe troupe)
{
    private const int Width = 512, Height = 384, Ground = 322;
    private const int Hero = 1001001, Imp = 33110010, Ogre = 33120060;

    public IEnumerable<Picture> All() =>
    [
        Page("run", "押したまま動かす", i =>
        {
            i.Stroke("M40 230H110M24 262H100M48 294H104", Palette.White, 9, 0, 1);
            Stand(i, Hero, 160, 220);
            i.Line(Circle(290, 290, 22), Palette.White, 5);
            Arrow(i, "M306 274L392 200", 408, 186, -40);
            Finger(i, 416, 200);
        }),
        Page("strike", "押して斬る", i =>
        {
            Stand(i, Hero, 120, 220, Mood.Anger);
            Stand(i, Imp, 290, 140);
            i.Stroke("M214 150Q340 180 300 310", Palette.White, 24);
            Tap(i, 428, 214);
        }),
        Page("skill", "札を押して技", i =>
        {
            i.Stroke("M20 250Q170 350 350 220", Palette.Gold.Top, 28);
            foreach (var x in (int[])[56, 290]) Stand(i, Imp, x, 110);
            Stand(i, Hero, 170, 220, Mood.Anger);
            Badge(i, 410, 196, Palette.Lacquer, "技");
            Tap(i, 432, 244);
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
        }),
        Page("warning", "赤の外へ逃げる", i =>
        {
            i.Flat(Oval(178, Ground - 6, 160, 50), Palette.Lacquer.Alpha(.5f));
            i.Line(Oval(178, Ground - 6, 160, 50), Palette.Lacquer.Top, 6);
            Stand(i, Ogre, 150, 240);
            Arrow(i, "M250 340H370", 388, 340, 0);
            Stand(i, Hero, 436, 190);
        }),
        Page("special", "光ったら奥義", i =>
        {
            i.Flat(Star(130, 220, 130, 14, .6f), Palette.Gold.Alpha(.65f));
            Stand(i, Hero, 130, 230, Mood.Anger);
            i.Flat(Star(390, 210, 84, 12, .7f), Palette.Paper.Alpha(.8f));
            Badge(i, 390, 210, Palette.Gold, "奥義");
            Tap(i, 410, 258);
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

    private static void Badge(Ink i, float x, float y, Tone tone, string word)
    {
        i.Shape(Circle(x, y, 52), tone);
        i.Line(Circle(x, y, 44), Palette.Paper.Top, 3);
        i.Write(word, x, y - 2, 36, Palette.White, serif: true, edge: 4);
    }

    private static void Arrow(Ink i, string shaft, float x, float y, float angle)
    {
        foreach (var (colour, width) in ((SKColor, int)[])[(Palette.Ink, 18), (Palette.Gold.Top, 11)]) i.Line(shaft, colour, width);
        i.At(x, y, () => i.Shape("M6 0L-28 -22V22Z", Palette.Gold), angle);
    }

    private static void Tap(Ink i, float x, float y)
    {
        i.Line(Circle(x, y, 14) + Circle(x, y, 25), Palette.White, 4);
        Finger(i, x, y);
    }

    private static void Finger(Ink i, float x, float y) => i.At(x, y, () => i.Shape(
        "M-9 4Q0 -10 9 4V38Q22 30 26 42Q38 36 42 48Q56 44 56 60Q58 96 42 112H-2Q-20 94 -34 66Q-26 52 -9 72Z", Palette.Paper), -14);
}
