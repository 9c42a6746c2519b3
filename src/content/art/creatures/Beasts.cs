/*
 * Builds five beasts, each from a list of parts: a name, the name of the part that it hangs on, a
 * point, and one or two drawing actions. The body hangs on nothing and the other parts lead back
 * to it, though a part may name one that comes later in the list. The lists run from the far side
 * to the near, so near legs and wings come after the body. Where there is a second action, it
 * gives the view from behind, without a face. All parts of a beast share one space, with the
 * ground at y 0 and up negative.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Creatures;

/// <summary>The beasts that live in old weapons: black ink, and one colour that burns in it.</summary>
public static class Beasts
{
    /// <summary>
    /// Shapes take the whole tone, while a plain stroke takes one colour of it, such as Sumi.Top.
    /// </summary>
    private static readonly Tone Sumi = Palette.Two("#3E3746", "#121016");

    /// <summary>The same ink near the ground, for what joins the lower end of a tall shape.</summary>
    private static readonly Tone Depths = Palette.Two("#26212C", "#121016");

    /// <summary>
    /// The glow is the only colour that the caller chooses; ink, eyes, teeth and claws stay the
    /// same for every tiger.
    /// </summary>
    public static Creature Tiger(Tone glow) => new("tiger", 420, (100, -280, 130),
    [
        new("tail", "body", new(-150, -190), i =>
        {
            // Two strokes along nearly the same course make an outlined tail: 40 of ink, then 24
            // of body colour on top, which leaves a rim of about 8 on each side at full width.
            i.Stroke("M-130 -190Q-230 -180 -240 -270Q-246 -330 -200 -350", Palette.Ink, 40, 1, .5f);
            i.Stroke("M-134 -190Q-226 -184 -236 -270Q-240 -320 -204 -342", Sumi.Top, 24, 1, .4f);
            Critters.Flame(i, -200, -336, 1.2f, glow);
        }),
        new("far_legs", "body", new(60, -120), i => { HindLeg(i, -64, Sumi.Dark(.45f)); ForeLeg(i, 122, Sumi.Dark(.45f)); }),
        new("body", null, new(0, -190), i =>
        {
            i.Shape("M-170 -200Q-150 -276 -30 -262Q60 -290 120 -240Q140 -160 80 -130Q-20 -110 -120 -130Q-180 -140 -170 -200Z", Sumi,
                "M-180 -170Q-20 -130 140 -190V-100H-190Z");
            // The stripes are strokes laid over the finished body, so they have to come after its
            // shape.
            i.Stroke(
                "M-130 -262Q-120 -220 -136 -180M-90 -268Q-76 -220 -92 -170M-46 -268Q-30 -220 -48 -166M0 -274Q16 -226 0 -170"
                    + "M44 -276Q62 -230 46 -180",
                glow.Top, 15);
        }),
        new("near_legs", "body", new(40, -120), i =>
        {
            // The near legs stand 66 and 70 to the left of the far ones, at -130 and 52 against
            // -64 and 122. The far pair also has a darker tone, which sets the two apart where
            // they overlap.
            HindLeg(i, -130, Sumi);
            ForeLeg(i, 52, Sumi);
            i.Stroke("M-176 -170Q-150 -160 -136 -176M-176 -136Q-150 -124 -132 -140M24 -170Q48 -160 66 -172M28 -130Q50 -120 68 -132",
                glow.Top, 11);
        }),
        new("jaw", "head", new(110, -236), i => i.Shape("M70 -250Q110 -190 176 -214Q180 -236 160 -246Z", "#6E1812"), Nothing),
        new("head", "body", new(90, -260), i =>
        {
            // From the front the mane comes first, so that the ears and the face cover the inner
            // ends of its tufts.
            Mane(i, glow);
            i.Shape("M46 -372L40 -420L84 -394ZM150 -386L178 -424L178 -366Z", Sumi);
            i.Shape("M26 -300Q26 -386 110 -388Q190 -386 194 -310L206 -272Q196 -236 150 -240Q100 -236 60 -246Q28 -260 26 -300Z", Sumi,
                "M40 -262Q120 -270 206 -280V-230H40Z", light: "M46 -320Q54 -362 90 -372Q70 -348 66 -318Z");
            i.Stroke("M110 -380V-336M90 -376Q94 -356 88 -340M132 -376Q128 -356 134 -340M34 -300L62 -292M34 -276L64 -276", glow.Top, 9);
            i.Shape("M70 -318Q96 -338 118 -306Q90 -298 70 -318ZM184 -322Q160 -336 146 -306Q168 -298 184 -322Z", "#FFE48A");
            // Joining two path strings gives one path with two closed figures, so one call fills
            // both pupils.
            i.Flat(Oval(100, -314, 5, 10) + Oval(162, -314, 5, 10), Palette.Ink);
            i.Shape("M128 -282H164L146 -264Z", glow);
            i.Flat("M92 -246L102 -214L112 -246ZM168 -246L176 -216L186 -248Z", Palette.Paper);
        }, i =>
        {
            i.Shape("M46 -372L40 -420L84 -394ZM150 -386L178 -424L178 -366Z", Sumi);
            i.Shape("M26 -300Q26 -386 110 -388Q190 -386 194 -310Q190 -240 110 -236Q30 -240 26 -300Z", Sumi);
            // From behind the order is reversed: the mane lies over the back of the head. The
            // stripes come last, because they reach 88 from the middle of the mane, where its
            // tufts would hide them.
            Mane(i, glow);
            i.Stroke("M110 -380V-336M90 -376Q94 -356 88 -340M132 -376Q128 -356 134 -340", glow.Top, 9);
        }),
    ]);

    /// <summary>
    /// The tail is four plumes fanned from one point, at -70, -46, -22 and 2 degrees, with glow and
    /// ink in turn. They are listed first, so the body covers the place where they meet.
    /// </summary>
    public static Creature Lion(Tone glow) => new("lion", 440, (70, -290, 140),
    [
        new("tail", "body", new(-140, -200), i => { for (var n = 0; n < 4; n++) i.At(-140, -200, () =>
            i.Shape("M-14 0Q-60 -70 -20 -140Q-10 -110 16 -100Q30 -50 14 0Z", n % 2 == 0 ? glow : Sumi), -70 + n * 24); }),
        new("far_legs", "body", new(60, -120), i => { HindLeg(i, -60, Sumi.Dark(.45f)); ForeLeg(i, 110, Sumi.Dark(.45f)); }),
        new("body", null, new(0, -190), i => i.Shape("M-150 -210Q-120 -280 -10 -270Q90 -270 110 -200Q100 -130 0 -126Q-150 -120 -150 -210Z",
            Sumi, "M-160 -180Q-20 -130 120 -190V-110H-170Z")),
        new("near_legs", "body", new(20, -120), i =>
        {
            HindLeg(i, -118, Sumi);
            ForeLeg(i, 30, Sumi);
            foreach (var (x, y) in ((float, float)[])[(44, -110), (-112, -130)])
                i.Stroke($"M{x - 26} {y}Q{x} {y - 26} {x + 12} {y}Q{x} {y + 16} {x - 8} {y}", glow.Top, 9);
        }),
        new("head", "body", new(60, -260), i =>
        {
            // Thirteen locks, 27.7 degrees apart, make 360.1 degrees and so close the ring; a new
            // count needs a new step. The face is drawn afterwards and hides their roots.
            for (var n = 0; n < 13; n++)
                i.At(70, -284, () => i.Shape("M-26 -70Q-56 -130 0 -156Q30 -150 26 -126Q10 -136 2 -122Q34 -100 26 -66Z", glow,
                    "M4 -160V-60H50V-160Z"), n * 27.7f);
            i.Shape("M-10 -296Q-8 -370 70 -372Q150 -370 152 -296Q150 -218 70 -212Q-8 -218 -10 -296Z", Sumi,
                "M90 -370Q140 -290 80 -210H170V-370Z");
            i.Stroke("M10 -326Q40 -350 58 -318M132 -328Q104 -350 86 -318", glow.Top, 20, .6f, .4f);
            // The left eye is a little larger than the right, 20 against 18, and so is its pupil,
            // which gives the head a slight turn.
            i.Shape(Circle(34, -298, 20) + Circle(110, -298, 18), Palette.Two("#FFF6D8", "#F2D070"));
            i.Flat(Circle(40, -297, 9) + Circle(114, -297, 8), Palette.Ink);
            i.Shape("M48 -276Q72 -292 98 -276Q92 -258 72 -258Q54 -258 48 -276Z", glow);
            i.Shape("M14 -250Q72 -262 130 -250Q122 -216 72 -214Q22 -216 14 -250Z", Palette.Lacquer);
            i.Flat("M22 -250L32 -232L42 -252ZM102 -252L112 -232L122 -250ZM52 -253L60 -242L68 -254ZM78 -254L86 -242L94 -253Z",
                Palette.Paper);
            i.Shape(Circle(70, -186, 24), Palette.Gold, "M50 -186Q70 -170 96 -186V-150H40Z");
            i.Line("M52 -182H88M70 -182V-166", Palette.Ink, 4);
        }, i =>
        {
            i.Shape("M-10 -296Q-8 -370 70 -372Q150 -370 152 -296Q150 -218 70 -212Q-8 -218 -10 -296Z", Sumi);
            // From behind, the mane covers the head in two rings. The outer has 13 locks at 27.7
            // degrees; the inner has 13 - 5 = 8 at 45 degrees, at .6 of the size and darker. The
            // inner is drawn second, so it lies over the roots of the outer.
            for (var ring = 0; ring < 2; ring++)
                for (var n = 0; n < 13 - ring * 5; n++)
                    i.At(70, -284, () => i.Shape("M-26 -70Q-56 -130 0 -156Q30 -150 26 -126Q10 -136 2 -122Q34 -100 26 -66Z", ring == 0
                        ? glow : glow.Dark(.2f), "M4 -160V-60H50V-160Z"), n * (ring == 0 ? 27.7f : 45), 1 - ring * .4f);
        }),
    ]);

    /// <summary>
    /// The far wing is listed first and the near wing last, so the body and the head lie between
    /// them. The four tail feathers turn from 44 to 86 degrees in steps of 14.
    /// </summary>
    public static Creature Crow(Tone glow) => new("crow", 460, (70, -300, 110),
    [
        new("far_wing", "body", new(40, -240), i => Wing(i, glow, 1, 34)),
        new("tail", "body", new(-90, -150), i => { for (var n = 0; n < 4; n++)
            i.At(-80, -160, () => i.Shape("M-14 0Q-26 90 0 150Q26 90 14 0Z", Sumi, "M2 0V150H40V0Z"), 44 + n * 14); }),
        new("legs", "body", new(0, -90), i => { foreach (var x in (float[])[-34, 2, 36])
        {
            // The crow has three legs, at the three values of x. Each is drawn twice along the
            // same path, 14 wide in ink and then 6 wide in the glow, which leaves 4 of ink on
            // either side; the two paths must stay equal.
            i.Line($"M{x} -110L{x + 6} -20M{x + 6} -20L{x + 34} 0M{x + 6} -20L{x - 14} 0M{x + 6} -20L{x + 10} 0", Palette.Ink, 14);
            i.Line($"M{x} -110L{x + 6} -20M{x + 6} -20L{x + 34} 0M{x + 6} -20L{x - 14} 0M{x + 6} -20L{x + 10} 0", glow.Bottom, 6);
        } }),
        new("body", null, new(0, -180), i => i.Shape("M-110 -150Q-90 -250 20 -290Q110 -280 110 -210Q80 -90 -10 -84Q-90 -90 -110 -150Z",
            Sumi, "M-110 -130Q0 -100 110 -220V-70H-120Z")),
        new("head", "body", new(60, -260), i =>
        {
            i.Shape("M10 -350L-34 -380L2 -384L-14 -420L40 -386Z", glow);
            i.Shape("M0 -290Q0 -380 76 -382Q140 -380 150 -330L236 -296Q180 -268 140 -280Q90 -230 30 -250Q0 -264 0 -290Z", Sumi,
                "M20 -262Q90 -270 140 -290L110 -230H10Z", light: "M24 -320Q34 -356 64 -364Q46 -340 46 -316Z");
            i.Shape("M146 -334L238 -296Q180 -266 138 -282Q150 -300 146 -334Z", Palette.Gold, "M140 -300L238 -296L180 -260H130Z");
            i.Shape("M78 -340Q104 -354 122 -322Q96 -312 78 -340Z", glow.Light(.5f));
            i.Flat(Circle(102, -331, 6), Palette.Ink);
        }),
        new("near_wing", "body", new(-20, -230), i => Wing(i, glow, -1, 18)),
    ]);

    public static Creature Spider(Tone glow) => new("spider", 380, (50, -200, 120),
    [
        new("far_legs", "body", new(20, -170), i => Legs(i, glow, 1)),
        new("abdomen", "body", new(-50, -200), i =>
        {
            i.Shape("M-30 -180Q-60 -300 -150 -290Q-230 -260 -210 -170Q-180 -100 -100 -110Q-40 -120 -30 -180Z", Sumi,
                "M-210 -160Q-120 -100 -30 -190V-90H-230Z", light: "M-186 -210Q-180 -256 -140 -270Q-164 -236 -164 -204Z");
            // Two diamonds in one path, which meet in a point at -120, -196.
            i.Shape("M-120 -262L-92 -226L-120 -196L-92 -166L-120 -130L-148 -166L-120 -196L-148 -226Z", glow);
        }),
        new("body", null, new(0, -170), i => i.Shape("M-50 -170Q-40 -230 40 -230Q120 -226 124 -166Q110 -110 40 -110Q-40 -110 -50 -170Z",
            Sumi, "M-50 -150Q40 -110 124 -170V-100H-60Z")),
        new("head", "body", new(60, -170), i =>
        {
            // The front is a pale mask, with everything on it drawn in order on top. The view from
            // behind uses the same silhouette in ink, without the features, so a change to this
            // outline belongs in both.
            i.Shape("M30 -214Q50 -250 90 -244Q140 -236 140 -186Q130 -130 84 -130Q30 -136 30 -214Z", Palette.Paper,
                "M90 -250Q130 -180 80 -130H150V-250Z");
            i.Stroke("M52 -206Q68 -222 80 -200M128 -208Q114 -222 102 -200", Palette.Lacquer.Top, 9, .5f);
            i.Flat("M56 -190Q68 -202 80 -190Q68 -180 56 -190ZM102 -190Q114 -202 126 -190Q114 -180 102 -190Z", Palette.Ink);
            i.Flat(Circle(70, -222, 5) + Circle(90, -228, 6) + Circle(110, -223, 5), Palette.Lacquer.Top);
            i.Shape("M76 -156Q90 -150 106 -156Q104 -146 91 -146Q78 -146 76 -156Z", Palette.Lacquer);
            i.Shape("M70 -136Q60 -110 76 -90Q84 -110 84 -134ZM112 -136Q124 -110 108 -90Q98 -110 98 -134Z", glow);
        }, i => i.Shape("M30 -214Q50 -250 90 -244Q140 -236 140 -186Q130 -130 84 -130Q30 -136 30 -214Z", Sumi,
            light: "M52 -204Q62 -230 88 -232Q70 -216 68 -196Z")),
        new("near_legs", "body", new(0, -170), i => Legs(i, glow, -1)),
    ]);

    /// <summary>
    /// The neck, the trunk and the foot of the tail are one long curve in the body. Only the tail's
    /// outer length is a part of its own, so that it can move apart from the rest.
    /// </summary>
    public static Creature Dragon(Tone glow) => new("dragon", 520, (120, -400, 140),
    [
        new("tail", "body", new(-62, -98), i =>
        {
            // The tail's open end bulges right to about x -38, and the body's open end bulges left
            // to about x -77. They overlap there, and neither has an edge line at that place, so
            // the two look like one piece. Moving either end without the other opens the joint.
            Limb(i, "M-54 -62Q-164 -22 -224 -92Q-262 -150 -232 -212Q-212 -152 -162 -134Q-112 -120 -60 -134", "Q-20 -98 -54 -62Z", Depths,
                "M-240 -110Q-150 -40 -40 -84V-30H-250Z");
            i.Shape("M-232 -206L-262 -250L-226 -238L-214 -270L-206 -220Z", glow);
            foreach (var (x, y, turn) in ((float, float, float)[])[(-182, -144, -36), (-132, -128, -14)])
                i.At(x, y, () => i.Shape("M-11 6L0 -26L11 6Z", glow), turn);
        }),
        new("body", null, new(0, -180), i =>
        {
            // The edge starts at -60, -62 and stops at -56, -134, and the end leads from there
            // back to the start. The gap between these points is the place where the tail joins.
            Limb(i,
                "M-60 -62Q20 -26 100 -40Q220 -70 200 -170Q180 -250 70 -260Q10 -270 20 -320Q30 -360 100 -380L60 -450Q-80 -420 -80 -310"
                    + "Q-80 -210 30 -190Q110 -180 106 -146Q100 -112 50 -116Q0 -118 -56 -134", "Q-96 -98 -60 -62Z", Sumi,
                "M-70 -84Q100 -40 200 -190V-20H-80ZM-80 -300Q-60 -200 60 -190L40 -260Z");
            i.Stroke("M-66 -330Q-70 -220 40 -196M-40 -360Q-52 -250 60 -226M190 -170Q180 -60 90 -56M170 -190Q160 -100 84 -86", glow.Top, 13);
            // A spine points up when its turn is 0, so each turn aims it away from the body: the
            // one at 200, -170 has 90 and points right.
            foreach (var (x, y, turn) in ((float, float, float)[])[(-84, -300, -80), (-70, -350, -60), (-34, -400, -40), (-54, -240, -110),
                (200, -170, 90), (176, -100, 130), (180, -226, 50)])
                i.At(x, y, () => i.Shape("M-14 6L0 -34L14 6Z", glow), turn);
        }),
        new("claw", "body", new(60, -90), i =>
            i.Shape("M50 -100Q20 -60 -6 -60L-40 -30L-14 -36L-26 -6L0 -28L4 0L18 -30Q50 -40 84 -80Z", Sumi)),
        new("jaw", "head", new(110, -370), i => i.Shape("M90 -376Q150 -330 226 -350Q226 -374 190 -380Z", "#6E1812")),
        new("head", "body", new(80, -410), i =>
        {
            i.Shape("M70 -460Q20 -500 -6 -560Q40 -540 64 -520L60 -570Q100 -530 110 -470Z", Palette.Gold,
                "M70 -460L64 -520L60 -570Q100 -530 110 -470Z");
            i.Shape("M50 -440L-20 -460L16 -426L-34 -410L20 -396L-10 -360L50 -372L60 -340L90 -380Z", glow);
            i.Shape("M40 -410Q40 -480 120 -480Q190 -470 214 -426Q250 -420 252 -392Q240 -368 190 -374Q120 -366 70 -374Q40 -386 40 -410Z",
                Sumi, "M50 -386Q140 -396 252 -400V-360H50Z", light: "M62 -420Q70 -456 110 -464Q88 -444 84 -418Z");
            i.Shape("M112 -436Q142 -456 164 -422Q134 -414 112 -436Z", "#FFE48A");
            i.Flat(Oval(142, -431, 5, 10), Palette.Ink);
            i.Stroke("M104 -452Q136 -474 172 -444", glow.Top, 13, .5f);
            // The whiskers are drawn after the snout, from whose tip they grow.
            i.Stroke("M236 -396Q290 -420 300 -480M230 -384Q290 -380 320 -420", glow.Light(.3f).Top, 9, 1, .2f);
            i.Flat("M120 -374L130 -346L140 -374ZM160 -375L168 -350L178 -376ZM206 -374L213 -354L222 -376Z", Palette.Paper);
            i.Flat(Circle(228, -404, 5), Palette.Ink);
        }),
    ]);

    /// <summary>A shape that goes on in another part: the edge has an outline, and the end where they meet has none.</summary>
    private static void Limb(Ink i, string edge, string end, Tone tone, string shade)
    {
        // With the outline at 0 the filled shape gets no edge at all; then the width is put back
        // and only the open edge is drawn. The end must continue from the last point of the edge
        // and close at its first. Without putting the width back, whatever follows on the same ink
        // would lose its outline.
        var width = i.Outline;
        i.Outline = 0;
        i.Shape(edge + end, tone, shade);
        i.Outline = width;
        i.Line(edge, i.OutlineColour, width);
    }

    /// <summary>
    /// Given as the tiger jaw's second action, so that from behind the jaw is not drawn.
    /// </summary>
    private static void Nothing(Ink i) { }

    private static void Mane(Ink i, Tone glow)
    {
        // The count is odd while ink and glow alternate, so the first and the last tuft, n 0 and n
        // 10, are both ink and stand side by side.
        const int count = 11;
        // Tufts start at .6 of this from the centre, about 55, and their tips lie at 1.35 of it,
        // about 124.
        const float reach = 92;
        // The action reads n, and a for loop has a single n for all its rounds. It therefore has
        // to run within its own round; kept for later, every tuft would see the final value. The
        // same holds for the other loops here whose actions use n.
        for (var n = 0; n < count; n++)
            i.At(100, -292, () => i.Shape($"M-22 {-reach * .6f}Q-30 {-reach} 0 {-reach * 1.35f}Q26 {-reach} 22 {-reach * .6f}Z", n % 2 == 0
                ? Sumi : glow), n * 360f / count);
    }

    /// <summary>
    /// Drawn around x 0 with the sole at y 0, so x alone places the leg and the foot stays on the
    /// ground. The tone is a parameter because the far leg is darker.
    /// </summary>
    private static void ForeLeg(Ink i, float x, Tone tone) => i.At(x, 0, () =>
    {
        i.Shape("M-44 -226Q-56 -150 -30 -104Q-20 -70 -28 -30Q-34 0 -14 0H44Q50 -22 24 -28Q20 -70 34 -110Q54 -160 40 -226Q0 -250 -44 -226Z",
            tone, "M4 -240Q10 -100 4 0H70V-240Z");
        i.Flat("M12 0L18 -12L24 0ZM28 0L34 -11L39 0Z", Palette.Paper);
    });

    /// <summary>
    /// Works as ForeLeg does, with the bent shape of a hind leg and claws that also end at y 0.
    /// </summary>
    private static void HindLeg(Ink i, float x, Tone tone) => i.At(x, 0, () =>
    {
        i.Shape(
            "M-50 -216Q-84 -150 -46 -110Q-24 -84 -40 -44L-52 -20Q-56 0 -36 0H22Q28 -22 2 -28Q4 -60 26 -90Q60 -140 34 -214"
                + "Q-10 -240 -50 -216Z",
            tone, "M0 -230Q10 -120 -10 -40L0 0H70V-230Z");
        i.Flat("M-10 0L-4 -12L2 0ZM6 0L12 -11L17 0Z", Palette.Paper);
    });

    /// <summary>
    /// Drawn once, for the far side. A side of -1 mirrors x, and also flips the place and the turn:
    /// the far wing sits at x 30 turned by -34, the near one at x -30 turned by 18.
    /// </summary>
    private static void Wing(Ink i, Tone glow, int side, float turn) => i.At(side * 30, -240, () =>
    {
        // Counts down so that the first feather, the largest, ends up on top. From n 6 to n 0 the
        // turn goes from -130 to -40 degrees and the size from .85 to 1.15; n 0, 3 and 6 take the
        // glow.
        for (var n = 6; n >= 0; n--) i.At(20 + n * 10, -10, () =>
            i.Shape("M-16 0Q-34 120 6 210Q44 120 22 0Z", n % 3 == 0 ? glow : Sumi, "M6 0V210H50V0Z"), -40 - n * 15, 1.15f - n * .05f);
        // The arm of the wing comes last and covers the roots of the feathers. As a Limb it has no
        // line across its lower end, where it runs into them.
        Limb(i, "M-34 34Q30 -92 176 -100Q144 -46 92 -24Q52 4 40 62", "Q-6 84 -34 34Z", new(Sumi.Top, Sumi.Dark(.25f).Top),
            "M180 -110Q60 -50 46 20L120 30Z");
    }, side * -turn, side, 1);

    private static void Legs(Ink i, Tone glow, int side)
    {
        for (var n = 0; n < 4; n++)
        {
            // With side 1 the legs start at x 20, 38, 56 and 74, and with -1 at 0, -18, -36 and
            // -54. The reach grows from 90 to 222 in the same direction, so each leg stands
            // further out than the one before.
            var (x, reach) = (side * 10 + 10 + side * n * 18, side * (90 + n * 44));
            // Hip, knee and foot. For side 1 and n 0 these are 20, -170, then 87.5, -290, then
            // 110, 0; later knees are 26 lower each.
            var leg = $"M{x} -170L{x + reach * .75f} {-290 + n * 26}L{x + reach} 0";
            i.Line(leg, Palette.Ink, 20);
            i.Line(leg, Sumi.Top, 11);
            // The joint repeats the knee's place from the path above, so the two expressions must
            // agree. Drawn last, it covers the bend.
            i.Shape(Circle(x + reach * .75f, -290 + n * 26, 11), glow);
        }
    }
}
